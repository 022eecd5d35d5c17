/*
 * Renders one button for a grid: its title, plus a badge, a value and a state line where they are
 * given. The tile keeps no state of its own. A press gives the haptic tap first and then calls
 * `onClick`, if there is one, and the tone only picks a CSS class.
 */
import type { ReactNode } from 'react';
import { hapticTap } from '../core/native/haptics';

export type MobileTileTone = 'neutral' | 'off' | 'ready' | 'late' | 'other' | 'mine' | 'selected';

interface MobileTileProps {
  title: ReactNode;
  value?: ReactNode;
  state?: ReactNode;
  tone?: MobileTileTone;
  /**
   * Shown from 1 upwards. It is hidden from screen readers, so a count that matters to them has to
   * be in `ariaLabel` too.
   */
  badge?: number;
  onClick?: () => void;
  disabled?: boolean;
  /**
   * Replaces the tile's whole content for screen readers, so value and state go unread unless they
   * are repeated here.
   */
  ariaLabel?: string;
}

/** An item in a grid, as large as a thumb. Its tone shows its status. */
export function MobileTile(props: MobileTileProps) {
  const { title, value, state, tone = 'neutral', badge = 0, onClick, disabled = false, ariaLabel } = props;
  return (
    <button
      type="button"
      className={`m-tile m-tile--${tone}`}
      disabled={disabled}
      aria-label={ariaLabel}
      onClick={() => {
        hapticTap();
        onClick?.();
      }}
    >
      {badge > 0 && (
        <span className="m-tile__badge num" aria-hidden="true">
          {badge}
        </span>
      )}
      <span className="m-tile__title">{title}</span>
      {value && <span className="m-tile__value num">{value}</span>}
      {state && <span className="m-tile__state">{state}</span>}
    </button>
  );
}
