/*
 * Lets staff pick amenities for a hotel or for a room. The hotel and room wrappers each read their
 * list through a hook and add their own texts, then hand everything to `AmenitiesPicker`, which
 * shows a loading line or the shared chip picker. The selection stays with the caller: it comes in
 * as `value` and goes out through `onChange`.
 */
import { ChipPicker } from '../ui/fields/ChipPicker';
import type { Vocabulary } from './createCachedVocabulary';
import { useHotelAmenities, useRoomAmenities } from './hotelAmenities';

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

/** Lets staff choose amenities from a long list. A chosen code that isn't in the list stays until it is removed. */
export function AmenitiesPicker(props: AmenitiesPickerProps) {
  // What isn't named here, such as `onChange` and `disabled`, goes on to `ChipPicker` in `picker`.
  const { loading, loadingText, label, searchPlaceholder, emptyText, value, ...picker } = props;
  if (loading) return <p className="field__hint">{loadingText}</p>;
  const texts = {
    group: label,
    chosen: 'Selezionate',
    searchPlaceholder,
    noMatch: 'Nessuna dotazione',
    empty: emptyText,
  };
  // A selection that is null or undefined counts as no codes chosen.
  return <ChipPicker {...picker} value={value ?? []} texts={texts} />;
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
