import type { KeyboardEvent, ReactNode } from 'react';

interface TabsProps<Id> {
  /** What is chosen here, for those who don't see it. */
  label: string;
  /** `name` is spoken where the label is a picture. */
  options: readonly { id: Id; label: ReactNode; name?: string; count?: number }[];
  value: Id;
  onChange: (id: Id) => void;
  /** Called on a press, before `onChange`. */
  onPress?: (tab: HTMLElement) => void;
  /** A tab list swaps the view below it; a group's buttons are filters or the values of a field. */
  role?: 'group' | 'tablist';
  className?: string;
  tabClassName?: string;
}

function followKey(event: KeyboardEvent, index: number): void {
  const tabs = [...(event.currentTarget.parentElement?.querySelectorAll('button') ?? [])];
  const next = { ArrowLeft: index - 1, ArrowRight: (index + 1) % tabs.length, Home: 0, End: -1 }[event.key];
  // With Alt or Cmd an arrow is the browser's Back or Forward.
  if (next === undefined || event.altKey || event.metaKey) return;
  event.preventDefault();
  tabs.at(next)?.focus();
  tabs.at(next)?.click();
}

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
                tabIndex: option.id === value ? 0 : -1,
                onKeyDown: (event) => followKey(event, index),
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
