import { useState } from 'react';
import { optionText, type Vocabulary } from './createCachedVocabulary';
import { useHotelAmenities, useRoomAmenities } from './hotelAmenities';
import '../styles/hotel/amenities.css';

interface Selection {
  /** The codes, in the order in which they were chosen. */
  value: readonly string[] | null | undefined;
  onChange: (codes: string[]) => void;
  disabled?: boolean;
}

interface AmenitiesPickerProps extends Selection, Vocabulary {
  label: string;
  searchPlaceholder: string;
  loadingText: string;
  emptyText: string;
}

/** Picks amenities from a long list. A chosen code that the list doesn't know stays until it is removed. */
export function AmenitiesPicker(props: AmenitiesPickerProps) {
  const { options, loading, onChange, disabled, label, searchPlaceholder } = props;
  const [search, setSearch] = useState('');
  if (loading) return <p className="field__hint">{props.loadingText}</p>;

  const chosen = props.value ?? [];
  const wanted = search.trim();
  const offered = options.filter(
    (option) => !chosen.includes(option.code) && option.label.toLowerCase().includes(wanted.toLowerCase()),
  );

  function chip(code: string) {
    const isChosen = chosen.includes(code);
    return (
      <button
        key={code}
        type="button"
        className="chip"
        aria-pressed={isChosen}
        disabled={disabled}
        onClick={({ currentTarget }) => {
          // The chip moves to the other list, so the keyboard goes on with its neighbour.
          const neighbour = currentTarget.nextElementSibling ?? currentTarget.previousElementSibling;
          if (neighbour instanceof HTMLElement) neighbour.focus({ preventScroll: true });
          onChange(isChosen ? chosen.filter((other) => other !== code) : [...chosen, code]);
        }}
      >
        {optionText(options.find((option) => option.code === code) ?? { code, label: code })}
      </button>
    );
  }

  return (
    <div className="hotel-amenities" role="group" aria-label={label}>
      {chosen.length > 0 && (
        <>
          <p className="field__hint">Selezionate</p>
          <div className="hotel-amenities__chips">{chosen.map(chip)}</div>
        </>
      )}
      {options.length === 0 ? (
        <p className="field__hint">{props.emptyText}</p>
      ) : (
        <>
          <input
            type="search"
            className="input"
            placeholder={searchPlaceholder}
            aria-label={searchPlaceholder}
            autoComplete="off"
            disabled={disabled}
            value={search}
            onChange={({ target }) => setSearch(target.value)}
            // Enter in a search must not send the form around the picker.
            onKeyDown={(event) => event.key === 'Enter' && event.preventDefault()}
          />
          <div className="hotel-amenities__chips hotel-amenities__chips--offered">
            {offered.map(({ code }) => chip(code))}
            {offered.length === 0 && (
              <p className="field__hint">Nessuna dotazione corrisponde a «{wanted}».</p>
            )}
          </div>
        </>
      )}
    </div>
  );
}

export function HotelAmenitiesPicker(selection: Selection) {
  return (
    <AmenitiesPicker
      {...selection}
      {...useHotelAmenities()}
      label="Dotazioni della struttura"
      searchPlaceholder="Cerca una dotazione (es. piscina, parcheggio…)"
      loadingText="Carico le dotazioni della struttura…"
      emptyText="Elenco delle dotazioni della struttura non disponibile."
    />
  );
}

export function RoomAmenitiesPicker(selection: Selection) {
  return (
    <AmenitiesPicker
      {...selection}
      {...useRoomAmenities()}
      label="Dotazioni della camera"
      searchPlaceholder="Cerca una dotazione (es. minibar, TV…)"
      loadingText="Carico le dotazioni della camera…"
      emptyText="Elenco delle dotazioni della camera non disponibile."
    />
  );
}
