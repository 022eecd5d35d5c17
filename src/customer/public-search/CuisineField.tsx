/*
 * Offers a text field with cuisine suggestions for the restaurant search. The parent owns the
 * typed text and the cuisine list. Choosing a suggestion passes its label back through the same
 * callback as typing, so the code is derived from the text on each render and is not stored.
 */
import { Combobox } from '../../ui/fields/Combobox';
import { Field } from '../../ui/fields/Field';
import type { CuisineType } from '../../venue/cuisineTypes';
import { cuisineCodeFromText, cuisineSuggestions } from './publicSearchModel';

interface CuisineFieldProps {
  options: CuisineType[];
  loading: boolean;
  text: string;
  onChange: (text: string) => void;
}

export function CuisineField({ options, loading, text, onChange }: CuisineFieldProps) {
  // Undefined for blank or unmatched text. The hint trims the text so that blanks, which set no
  // filter, bring no warning.
  const code = cuisineCodeFromText(text, options);
  return (
    <Field
      label="Tipo cucina"
      hint={text.trim() && !code && 'Nessuna cucina con questo nome: il filtro non verrà applicato.'}
    >
      {(attributes) => (
        <Combobox
          {...attributes}
          placeholder={loading ? 'Carico…' : 'Scrivi una cucina (es. Pizza, Giapponese…)'}
          disabled={loading}
          text={text}
          onType={onChange}
          options={cuisineSuggestions(text, options)}
          keyOf={(cuisine) => cuisine.code}
          nameOf={({ label }) => label}
          draw={({ emoji, label }) => `${emoji}\u00a0${label}`}
          chosen={code}
          onChoose={({ label }) => onChange(label)}
          listLabel="Cucine suggerite"
        />
      )}
    </Field>
  );
}
