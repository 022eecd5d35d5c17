/*
 * Shows the fields of one option and reports each edit to the parent, which owns the values and
 * does the saving. The kind decides the rest of the form: an option that leaves something out gets
 * other labels and no allergen picker.
 */
import { CheckField, DropdownField, TextField } from '../../ui/fields/Field';
import { OptionAllergenPicker } from '../allergens/AllergenPicker';
import { kitchenPreview, optionFormProblem, type OptionForm } from './dishModifierForm';
import { ModifierForm } from './ModifierForm';

interface DishModifierOptionFormProps {
  /**
   * The form has no state of its own, so an edit shows only once the parent passes the changed
   * values back.
   */
  form: OptionForm;
  onChange: (form: OptionForm) => void;
  submitLabel: string;
  busy: boolean;
  onSubmit: () => void;
  onCancel: () => void;
}

/** One option: something to add or choose, or an ingredient to leave out. */
export function DishModifierOptionForm({ form, onChange, ...actions }: DishModifierOptionFormProps) {
  // Makes a new object for each edit. DishModifierOptions relies on this, as it detects unsaved
  // changes by comparing objects.
  const change = (fields: Partial<OptionForm>) => onChange({ ...form, ...fields });
  const problem = optionFormProblem(form);
  // Switching the kind only hides the allergens and leaves them in the form, so they reappear if
  // the user switches back.
  const leavesOut = form.kind === 'REMOVE';

  // The dropdown reports plain text, so it is narrowed to the two kinds: whatever isn't REMOVE
  // counts as ADD.
  return (
    <ModifierForm
      label={actions.submitLabel}
      problem={problem}
      isNamed={form.name.trim() !== ''}
      {...actions}
    >
      <div className="modifier-form__fields">
        <DropdownField
          label="Tipo"
          value={form.kind}
          onChange={(kind) => change({ kind: kind === 'REMOVE' ? 'REMOVE' : 'ADD' })}
        >
          <option value="ADD">Con (aggiunge o sceglie)</option>
          <option value="REMOVE">Senza (toglie un ingrediente)</option>
        </DropdownField>
        <TextField
          label={leavesOut ? 'Ingrediente da togliere *' : 'Nome *'}
          hint={`In cucina: «${kitchenPreview(form)}»`}
          maxLength={120}
          placeholder={leavesOut ? 'es. cipolla' : 'es. Mozzarella, Ben cotta'}
          value={form.name}
          onChange={(name) => change({ name })}
        />
        <TextField
          label="Supplemento (€)"
          hint="0 = gratis · col meno è uno sconto"
          // An iPhone's numeric keyboard has no minus sign.
          inputMode="text"
          autoComplete="off"
          value={form.priceDelta}
          onChange={(priceDelta) => change({ priceDelta })}
        />
      </div>
      <CheckField
        label="Disponibile"
        checked={form.available}
        onChange={(available) => change({ available })}
      />
      {leavesOut ? (
        <p className="small soft">
          Un’opzione «senza» toglie un ingrediente e non aggiunge allergeni: non c’è niente da dichiarare.
        </p>
      ) : (
        <OptionAllergenPicker {...form.allergens} onChange={(allergens) => change({ allergens })} />
      )}
    </ModifierForm>
  );
}
