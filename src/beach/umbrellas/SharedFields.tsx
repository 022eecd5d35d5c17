/*
 * Draws the fields for row, sector, number of lettini and price. It keeps no state: the values
 * come from `form`, and each edit goes to `onChange` as an object with only the changed field,
 * which the parent has to merge. The two dropdowns take their names from the layout, and without
 * one they offer just the blank option and the current name.
 */
import { DropdownField } from '../../ui/fields/Field';
import { NumberTextField } from '../../ui/fields/NumberField';
import type { BeachLayout, BeachRow } from '../beachModel';
import { PRICE_FIELD } from '../priceText';
import type { SharedForm } from './umbrellaForm';

interface SharedFieldsProps {
  form: SharedForm;
  layout: BeachLayout | undefined;
  errors: { rowLabel?: string };
  onChange: (fields: Partial<SharedForm>) => void;
}

/** The fields that a single umbrella and a block of umbrellas have in common. */
export function SharedFields({ form, layout, errors, onChange }: SharedFieldsProps) {
  return (
    <>
      <DropdownField
        label="Fila"
        error={errors.rowLabel}
        value={form.rowLabel}
        onChange={(rowLabel) => onChange({ rowLabel })}
      >
        <option value="">— seleziona —</option>
        <NameOptions listed={layout?.rows} current={form.rowLabel} />
      </DropdownField>
      <DropdownField label="Settore" value={form.sector} onChange={(sector) => onChange({ sector })}>
        <option value="">— nessuno —</option>
        <NameOptions listed={layout?.sectors} current={form.sector} />
      </DropdownField>
      <NumberTextField
        label="Lettini"
        min={0}
        placeholder="2"
        value={form.lettini}
        onChange={(lettini) => onChange({ lettini })}
      />
      <NumberTextField {...PRICE_FIELD} value={form.price} onChange={(price) => onChange({ price })} />
    </>
  );
}

/** Also offers the umbrella's current name, even if the layout no longer lists it. */
function NameOptions({ listed = [], current }: { listed?: BeachRow[]; current: string }) {
  const names = listed.map(({ name }) => name);
  // With "B" chosen and only "A" and "C" listed, the options are B, A, C. Without the extra one,
  // the dropdown would have no option for its own value. A blank name adds nothing, since the
  // dropdown already has a blank option.
  const offered = current.trim() && !names.includes(current) ? [current, ...names] : names;
  return offered.map((name) => (
    <option key={name} value={name}>
      {name}
    </option>
  ));
}
