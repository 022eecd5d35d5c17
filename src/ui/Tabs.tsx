import type { KeyboardEvent, ReactNode } from 'react';

interface TabsProps<Id> {
  /** The purpose of the tabs, for screen readers. */
  label: string;
  /** `name` is read out instead of the label if that is a picture. */
  options: readonly { id: Id; label: ReactNode; name?: string; count?: number }[];
  value: Id;
  onChange: (id: Id) => void;
  /** Called with the clicked tab, before `onChange`. */
  onPress?: (tab: HTMLElement) => void;
  /** A tab list switches the view below it. The buttons of a group are filters, or the values of a field. */
  role?: 'group' | 'tablist';
  className?: string;
  tabClassName?: string;
}

function followKey(event: KeyboardEvent, index: number): void {
  const tabs = [...(event.currentTarget.parentElement?.querySelectorAll('button') ?? [])];
  const next = { ArrowLeft: index - 1, ArrowRight: (index + 1) % tabs.length, Home: 0, End: -1 }[event.key];
  // With Alt or Cmd, arrow keys are the browser's Back and Forward.
  if (next === undefined || event.altKey || event.metaKey) return;
  event.preventDefault();
  tabs.at(next)?.focus();
  tabs.at(next)?.click();
}

/** Selects one of a page's views or filters. */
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
