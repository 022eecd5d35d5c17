import { useState } from 'react';
import { Combobox } from '../ui/fields/Combobox';
import { Field } from '../ui/fields/Field';
import type { GeoMunicipality, MunicipalityScope } from '../ui/geography/geographyApi';
import { useMunicipalityHits } from '../ui/geography/useMunicipalityHits';

const TYPING_PAUSE_MS = 220;
const FEWEST_LETTERS = 2;

interface TownFieldProps {
  label: string;
  placeholder: string;
  /** The typed text, or the name of the selected town. */
  text: string;
  chosenId: number | null;
  /** The area that is searched. */
  scope: MunicipalityScope;
  /** Called when the text changes. This doesn't select a town yet. */
  onType: (text: string) => void;
  onChoose: (town: GeoMunicipality) => void;
}

/** A search only takes a selected town into account, not the typed text, so the field says if none is selected. */
export function TownField({ label, placeholder, text, chosenId, scope, onType, onChoose }: TownFieldProps) {
  const looking = chosenId === null && text.trim().length >= FEWEST_LETTERS;
  const { hits, searching, failed } = useMunicipalityHits(looking ? text : '', scope, TYPING_PAUSE_MS);
  const [typing, setTyping] = useState(false);
  const isOpen = looking && !searching && !failed;
  return (
    <Field
      label={label}
      hint={
        isOpen &&
        (hits.length === 0
          ? 'Nessun comune con questo nome: la ricerca non ne tiene conto.'
          : !typing && "Scegli il comune dall'elenco: la ricerca non ne tiene ancora conto.")
      }
    >
      {(attributes) => (
        <Combobox
          {...attributes}
          placeholder={placeholder}
          onFocus={() => setTyping(true)}
          onBlur={() => setTyping(false)}
          text={text}
          onType={onType}
          options={hits}
          searching={searching}
          keyOf={({ id }) => id}
          nameOf={({ denominazione }) => denominazione}
          onChoose={(town) => {
            onChoose(town);
            // On a phone, the keyboard covers the results.
            document.getElementById(attributes.id)?.blur();
          }}
          listLabel="Comuni suggeriti"
        />
      )}
    </Field>
  );
}
