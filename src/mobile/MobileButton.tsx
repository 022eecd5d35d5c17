import type { ComponentProps, ReactNode } from 'react';
import { hapticTap } from '../core/native/haptics';

interface MobileButtonProps extends ComponentProps<'button'> {
  variant?: 'primary' | 'secondary' | 'ghost' | 'danger';
  /** "hot" buttons are for wet hands: at least 56 px high. */
  size?: 'regular' | 'hot';
  block?: boolean;
  /** How many items the press applies to. Added to the label. */
  count?: number;
  countNoun?: readonly [one: string, many: string];
  leading?: ReactNode;
  trailing?: ReactNode;
  haptic?: boolean;
}

const LOOKS = { primary: 'main', secondary: 'line', ghost: 'quiet', danger: 'danger' };

/** The button of the phone screens, with haptic feedback. */
export function MobileButton({
  variant = 'primary',
  size = 'regular',
  block = false,
  count = 0,
  countNoun: [one, many] = ['articolo', 'articoli'],
  leading,
  trailing,
  haptic = true,
  type = 'button',
  className = '',
  onClick,
  children,
  ...attributes
}: MobileButtonProps) {
  const classes = [
    'button',
    `button--${LOOKS[variant]}`,
    size === 'hot' ? 'button--hot' : 'button--phone',
    block && 'button--block',
    trailing && 'button--split',
    className,
  ];
  return (
    <button
      {...attributes}
      // oxlint-disable-next-line react/button-has-type
      type={type}
      className={classes.filter(Boolean).join(' ')}
      onClick={(event) => {
        if (haptic) hapticTap();
        onClick?.(event);
      }}
    >
      {leading && <span>{leading}</span>}
      <span>
        {children}
        {count > 0 && ` — ${count} ${count === 1 ? one : many}`}
      </span>
      {trailing && <span className="button__trailing">{trailing}</span>}
    </button>
  );
}
