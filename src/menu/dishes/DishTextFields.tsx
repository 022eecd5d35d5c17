/*
 * Lays out the long texts of the dish form around the allergen picker. It holds no state: every
 * value is read from the form, and each edit goes back through change as a patch with just the
 * fields that were touched. The background colour is handed to the description editor alone.
 */
import { AdminMiniRichText } from '../../ui/rich-text/AdminMiniRichText';
import { DishAllergenPicker } from '../allergens/AllergenPicker';
import type { DishFieldsProps } from './DishFactFields';

/** The texts about a dish, and the declaration of its allergens. */
export function DishTextFields({
  form,
  change,
  backgroundColor,
}: DishFieldsProps & { backgroundColor: string | undefined }) {
  // The picker reports its codes and the declared flag together, and both go into one change call,
  // so the form doesn't pass through a state where new codes sit beside an old declaration. The
  // flag is separate because codes can be present without anyone having confirmed them. The
  // free-text note below is its own field, so picking icons leaves it as it was written.
  return (
    <div className="dish-form__texts">
      <AdminMiniRichText
        label="Descrizione"
        placeholder="Breve descrizione, elenchi, colori…"
        hint="Stesso formato ricco del menu pubblico. Usa ✨ Modifica con AI in alto per compilare o aggiornare tutta la scheda."
        backgroundColor={backgroundColor}
        value={form.description}
        onChange={(description) => change({ description })}
      />
      <AdminMiniRichText
        label="Ingredienti"
        placeholder="Es. Pasta, uova, guanciale…"
        hint="Visibili nelle schede admin; stesso formato ricco se in futuro esposti al cliente."
        value={form.ingredients}
        onChange={(ingredients) => change({ ingredients })}
      />
      <DishAllergenPicker
        codes={form.allergenCodes}
        declared={form.allergensDeclared}
        onChange={({ codes, declared }) => change({ allergenCodes: codes, allergensDeclared: declared })}
      />
      <AdminMiniRichText
        label="Nota sugli allergeni"
        placeholder="Es. Glutine (farro); può contenere tracce di frutta a guscio"
        hint="Testo libero mostrato al cliente accanto alle icone, per i dettagli che un codice non dice: «Glutine: farro», «può contenere tracce di sesamo». Le icone qui sopra non lo riscrivono mai."
        value={form.allergens}
        onChange={(allergens) => change({ allergens })}
      />
      <AdminMiniRichText
        label="Informazioni su materie prime"
        placeholder="Es. Origine carni, pesca, lotto, riferimenti normativi…"
        hint="Visibile nel menu pubblico e nell'ordine da QR (con traduzioni se configurate)."
        value={form.rawMaterialsInfo}
        onChange={(rawMaterialsInfo) => change({ rawMaterialsInfo })}
      />
    </div>
  );
}
