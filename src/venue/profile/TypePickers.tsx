/*
 * Offers chips for choosing a venue's categories, business types and cuisines. The pickers keep no
 * selection of their own: they read it from value and hand the complete new selection to onChange.
 * Business types are stored as one text, which is parsed into entries for display and joined again
 * after each click, while the other two pickers work on lists of codes.
 */
import { toggled } from '../../core/text/values';
import { ChipPicker, ChosenCount } from '../../ui/fields/ChipPicker';
import {
  BUSINESS_CATEGORIES,
  BUSINESS_TYPES,
  businessTypesByCategory,
  joinBusinessTypeList,
  MAX_BUSINESS_TYPES,
  parseBusinessTypeList,
} from '../businessTypes';
import { MAX_CUISINE_TYPES, useCuisineTypes } from '../cuisineTypes';
import type { BusinessCategory } from '../restaurant';

interface PickerProps<Value> {
  value: Value;
  /**
   * NonNullable means that a picker may be given null or undefined where its type allows it, but
   * has to answer with a real value.
   */
  onChange: (value: NonNullable<Value>) => void;
}

/** The last selected category can't be switched off. */
export function BusinessCategoryPicker({ value, onChange }: PickerProps<BusinessCategory[]>) {
  return (
    <div className="chip-picker__chips" role="group" aria-label="Cosa gestisci">
      {BUSINESS_CATEGORIES.map(({ code, emoji, label, description }) => {
        // With only HOTEL selected, its chip is disabled; with HOTEL and RISTORAZIONE selected,
        // both can be switched off. An empty list locks nothing, so a first category can be
        // chosen. The rule matters for saving, because shortProfileChanges leaves an empty
        // category list out and the stored categories would remain.
        const isLast = value.length === 1 && value[0] === code;
        return (
          <button
            key={code}
            type="button"
            className="chip"
            aria-pressed={value.includes(code)}
            disabled={isLast}
            title={isLast ? 'Almeno una categoria deve restare attiva' : description}
            onClick={() => onChange(toggled(value, code))}
          >
            {`${emoji}\u00a0${label}`}
          </button>
        );
      })}
    </div>
  );
}

export function BusinessTypePicker({ value, onChange }: PickerProps<string>) {
  const chosen = parseBusinessTypeList(value);
  // Entries that match no known label get a group of their own, so they can be seen and removed.
  // Their chips exist only because the value contains them: once switched off, such a chip is gone
  // after the next render.
  const freeWords = chosen.filter((entry) => !BUSINESS_TYPES.some(({ label }) => label === entry));

  // At the limit only the unselected chips are disabled, so there is always a way to make room.
  // With a maximum of 5 and 5 entries chosen, a sixth can't be added until one is switched off.
  // The comparison uses >= so that a stored list above the limit is locked as well. Free entries
  // count like the known ones.
  const chip = (entry: string, text = entry) => (
    <button
      key={entry}
      type="button"
      className="chip"
      aria-pressed={chosen.includes(entry)}
      disabled={chosen.length >= MAX_BUSINESS_TYPES && !chosen.includes(entry)}
      onClick={() => onChange(joinBusinessTypeList(toggled(chosen, entry)))}
    >
      {text}
    </button>
  );

  // The free entries are mapped through an arrow function because map also passes the index, which
  // chip would take as its text.
  return (
    <div className="chip-picker" role="group" aria-label="Tipi di attività">
      {businessTypesByCategory().map(([category, types]) => (
        <div key={category.code} className="field">
          <p className="field__hint">{`${category.emoji}\u00a0${category.label}`}</p>
          <div className="chip-picker__chips">
            {types.map(({ label, emoji }) => chip(label, `${emoji}\u00a0${label}`))}
          </div>
        </div>
      ))}
      {freeWords.length > 0 && (
        <div className="field">
          <p className="field__hint">Altro</p>
          <div className="chip-picker__chips">{freeWords.map((entry) => chip(entry))}</div>
        </div>
      )}
      <ChosenCount count={chosen.length} max={MAX_BUSINESS_TYPES} />
    </div>
  );
}

const CUISINE_TEXTS = {
  group: 'Tipi di cucina',
  chosen: 'Selezionati',
  searchPlaceholder: 'Cerca una cucina (es. pizza, giapponese…)',
  searchLabel: 'Cerca tipo di cucina',
  noMatch: 'Nessuna cucina',
  empty: 'Elenco dei tipi di cucina non disponibile.',
};

/**
 * A missing value becomes an empty list before it reaches ChipPicker; the rest of the props, here
 * onChange, is passed on unchanged.
 */
export function CuisineTypePicker({ value, ...picker }: PickerProps<string[] | null | undefined>) {
  const { options, loading } = useCuisineTypes();
  // The texts include a message that the list isn't available, which would be premature while the
  // options are still loading.
  if (loading) return <p className="field__hint">Carico i tipi di cucina…</p>;
  return (
    <ChipPicker
      {...picker}
      options={options}
      value={value ?? []}
      max={MAX_CUISINE_TYPES}
      hidesUnknown
      texts={CUISINE_TEXTS}
    />
  );
}
