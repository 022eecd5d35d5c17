import { hapticTap } from '../core/native/haptics';

interface MobileTabsProps<Id> {
  /** What is chosen here, for those who don't see it. */
  label: string;
  options: readonly { id: Id; label: string }[];
  value: Id;
  onChange: (id: Id) => void;
  /** A few that share the width, or any number in a strip that scrolls. */
  look?: 'shared' | 'strip';
}

/** One of several views or filters. */
export function MobileTabs<Id extends string | number>(props: MobileTabsProps<Id>) {
  const { label, options, value, onChange, look = 'shared' } = props;
  return (
    <div className={look === 'strip' ? 'm-strip' : 'tabs tabs--shared'} role="group" aria-label={label}>
      {options.map((option) => (
        <button
          key={option.id}
          type="button"
          className={look === 'strip' ? 'chip' : undefined}
          aria-pressed={option.id === value}
          onClick={({ currentTarget }) => {
            hapticTap();
            currentTarget.scrollIntoView({ block: 'nearest', inline: 'center' });
            onChange(option.id);
          }}
        >
          {option.label}
        </button>
      ))}
    </div>
  );
}
