import { matchesSearch } from '../../core/text/searchText';
import { useState } from 'react';
import '../../styles/ui/chip-picker.css';

interface ChipOption {
  code: string;
  label: string;
  emoji?: string;
}

interface ChipPickerProps {
  options: readonly ChipOption[];
  /** The chosen codes, in the order in which they were chosen. */
  value: readonly string[];
  onChange: (codes: string[]) => void;
  disabled?: boolean;
  max?: number;
  /** True if chosen codes that are missing from the options aren't shown. They stay chosen in any case. */
  hidesUnknown?: boolean;
  texts: {
    group: string;
    chosen: string;
    searchPlaceholder: string;
    searchLabel?: string;
    /** The beginning of "Nessuna cucina corrisponde a «…»". */
    noMatch: string;
    /** Shown if the list couldn't be loaded. */
    empty: string;
  };
}

/** Picks several items from a long list. */
export function ChipPicker(props: ChipPickerProps) {
  const { options, value, onChange, disabled, max, hidesUnknown = false, texts } = props;
  const [search, setSearch] = useState('');
  const wanted = search.trim();
  const isFull = value.length >= (max ?? Infinity);

  const chosen = value.flatMap(
    (code) => options.find((option) => option.code === code) ?? (hidesUnknown ? [] : { code, label: code }),
  );
  const offered = options.filter(({ code, label }) => !value.includes(code) && matchesSearch(label, wanted));

  function chip({ code, label, emoji }: ChipOption) {
    const isChosen = value.includes(code);
    return (
      <button
        key={code}
        type="button"
        className="chip"
        aria-pressed={isChosen}
        disabled={disabled || (isFull && !isChosen)}
        onClick={({ currentTarget }) => {
          // The chip moves to the other list, so its neighbour gets the focus.
          const neighbour = currentTarget.nextElementSibling ?? currentTarget.previousElementSibling;
          if (neighbour instanceof HTMLElement) neighbour.focus({ preventScroll: true });
          onChange(isChosen ? value.filter((other) => other !== code) : [...value, code]);
        }}
      >
        {emoji ? `${emoji}\u00a0${label}` : label}
      </button>
    );
  }

  return (
    <div className="chip-picker" role="group" aria-label={texts.group}>
      {chosen.length > 0 && (
        <>
          <p className="field__hint">{texts.chosen}</p>
          <div className="chip-picker__chips">{chosen.map(chip)}</div>
        </>
      )}
      {options.length === 0 ? (
        <p className="field__hint">{texts.empty}</p>
      ) : (
        <>
          <input
            type="search"
            className="input"
            placeholder={texts.searchPlaceholder}
            aria-label={texts.searchLabel ?? texts.searchPlaceholder}
            autoComplete="off"
            disabled={disabled}
            value={search}
            onChange={({ target }) => setSearch(target.value)}
            // Enter must not submit the form around the picker.
            onKeyDown={(event) => event.key === 'Enter' && event.preventDefault()}
          />
          {/* If no chip can be pressed, keyboard users need to focus the list itself to scroll it. */}
          <div
            className="chip-picker__chips chip-picker__chips--offered"
            // oxlint-disable-next-line jsx-a11y/no-noninteractive-tabindex
            tabIndex={disabled || isFull ? 0 : undefined}
          >
            {offered.map(chip)}
            {offered.length === 0 && (
              <p className="field__hint">{`${texts.noMatch} corrisponde a «${wanted}».`}</p>
            )}
          </div>
          {max !== undefined && <ChosenCount count={value.length} max={max} />}
        </>
      )}
    </div>
  );
}

export const ChosenCount = ({ count, max }: { count: number; max: number }) => (
  <p className="field__hint num" aria-live="polite">
    {count}/{max} selezionati{count >= max && ' — massimo raggiunto, deseleziona per cambiare'}
  </p>
);
