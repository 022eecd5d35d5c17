/*
 * Lets the user toggle amenity codes by tapping chips. It keeps no selection of its own: a tap
 * hands a new array to `onChange`, and the chips follow the `value` that comes back.
 */
import { optionText } from '../../hotel/createCachedVocabulary';
import { useRoomAmenities } from '../../hotel/hotelAmenities';

/** Shows every amenity as a chip. Unknown codes come first, and stay until they are tapped. */
export function MobileAmenitiesPicker({
  value,
  onChange,
}: {
  value: string[];
  onChange: (codes: string[]) => void;
}) {
  const { options, loading } = useRoomAmenities();
  if (loading) return <p className="field__hint">Carico le dotazioni…</p>;

  // With `value` ['a', 'x'] and options holding just 'a', 'x' gets a chip labelled with its own
  // code. Without it, a selected code would be invisible and impossible to remove.
  const unknown = value.filter((code) => options.every((option) => option.code !== code));
  const chips = [...unknown.map((code) => ({ code, label: code })), ...options];
  if (chips.length === 0) return <p className="field__hint">Elenco delle dotazioni non disponibile.</p>;

  return (
    <div className="cluster">
      {chips.map((option) => {
        const isChosen = value.includes(option.code);
        return (
          <button
            key={option.code}
            type="button"
            className="chip"
            aria-pressed={isChosen}
            onClick={() =>
              onChange(isChosen ? value.filter((code) => code !== option.code) : [...value, option.code])
            }
          >
            {optionText(option)}
          </button>
        );
      })}
    </div>
  );
}
