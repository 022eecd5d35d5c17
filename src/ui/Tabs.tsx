import type { KeyboardEvent, ReactNode } from 'react';

interface TabsProps<Id> {
  /** What is chosen here, for those who don't see it. */
  label: string;
  /** `name` is spoken where the label is a picture. */
  options: readonly { id: Id; label: ReactNode; name?: string; count?: number }[];
  value: Id;
  onChange: (id: Id) => void;
  /** Hears of a press before `onChange`. */
  onPress?: (tab: HTMLElement) => void;
  /** A tab list swaps the view below it; a group's buttons are filters or the values of a field. */
  role?: 'group' | 'tablist';
  className?: string;
  tabClassName?: string;
}

const ARROW_STEPS: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 };

/** One of a page's views or filters. */
export function Tabs<Id extends string | number>(props: TabsProps<Id>) {
  const {
    label,
    options,
    value,
    onChange,
    onPress,
    role = 'group',
    className = 'tabs',
    tabClassName,
  } = props;

  function followArrow({ key, currentTarget }: KeyboardEvent, index: number): void {
    const step = ARROW_STEPS[key];
    if (!step) return;
    const tab =
      currentTarget.parentElement?.querySelectorAll('button')[
        (index + step + options.length) % options.length
      ];
    tab?.focus();
    tab?.click();
  }

  return (
    <div className={className} role={role} aria-label={label}>
      {options.map((option, index) => (
        <button
          key={option.id}
          type="button"
          className={tabClassName}
          aria-label={option.name}
          {...(role === 'tablist'
            ? {
                role: 'tab',
                'aria-selected': option.id === value,
                onKeyDown: (event) => followArrow(event, index),
              }
            : { 'aria-pressed': option.id === value })}
          onClick={({ currentTarget }) => {
            onPress?.(currentTarget);
            onChange(option.id);
          }}
        >
          {option.label}
          {option.count !== undefined && <span className="num"> {option.count}</span>}
        </button>
      ))}
    </div>
  );
}
