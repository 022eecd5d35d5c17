/*
 * Lets staff enter a dish's basic facts in a controlled form: nothing is stored here, and each
 * field reports its change as a partial form to the owner. Most of the work lies in translating
 * between the form's values and what the fields can show, such as an emptied number, a VAT rate
 * that isn't in the list, or a limit where empty and 0 mean opposite things. Errors are worked out
 * by the owner and only displayed here.
 */
import { DropdownField, TextField } from '../../ui/fields/Field';
import { EuroField, NumberField } from '../../ui/fields/NumberField';
import { Options } from '../../ui/fields/Options';
import { selectOnFocus } from '../../ui/fields/selectOnFocus';
import { NO_CATEGORY, type DishForm, type DishFormErrors } from './dishForm';
import { DishSectionFields } from './DishSectionFields';
import { FREE_DISH_NOTE } from './dishesModel';
import { FOOD_BADGE_OPTIONS, isFoodBadge } from './foodBadges';
import type { DishCatalogue } from './useDishCatalogue';
import { VAT_CLASS_DESCRIPTIONS, VAT_CLASSES, type VatClass } from './vatRates';
import { useVatRates } from './vatRatesApi';

export interface DishFieldsProps {
  form: DishForm;
  /**
   * Gets just the fields that changed; the owner merges them into the form.
   */
  change: (fields: Partial<DishForm>) => void;
}

/**
 * Takes only the two lists it needs from the catalogue, although a caller may spread the whole
 * catalogue into it.
 */
type DishFactFieldsProps = DishFieldsProps &
  Pick<DishCatalogue, 'categories' | 'subCategories'> & { errors: DishFormErrors };

/** A dish's name, price, VAT, place in the menu and limits. */
export function DishFactFields({ form, change, errors, categories, subCategories }: DishFactFieldsProps) {
  // The options for the VAT dropdown. The form keeps a rate by its value, as a string, with an
  // empty string for no choice yet.
  const rates = useVatRates();
  // If the form's rate isn't among the options, it gets an extra one of its own. Otherwise the
  // dropdown couldn't show it: with rates "4" and "10", a dish stored with "5" would look as if
  // another entry were selected.
  const isOffered = rates.some(({ value }) => value === form.vatRate);

  // Emptied fields differ on purpose: the price falls back to its last value, since a dish needs
  // one, while the display order falls back to 0. A VAT class without a description, including the
  // empty one, shows the general explanation instead. A badge is checked before it enters the
  // form, and anything unknown is stored as an empty string.
  return (
    <div className="dish-form__facts">
      <TextField
        label="Nome *"
        placeholder="es. Spaghetti alla carbonara"
        error={errors.name}
        value={form.name}
        onChange={(name) => change({ name })}
      />
      <EuroField
        label="Prezzo (€) *"
        hint={form.price === 0 && FREE_DISH_NOTE}
        placeholder="es. 12,50"
        min={0}
        neverEmpty
        value={form.price}
        // So that the first digit replaces the "0,00" of a new dish.
        onFocus={selectOnFocus}
        onChange={(price = form.price) => change({ price })}
      />
      <DropdownField
        label="Aliquota IVA *"
        hint="Usata per lo scontrino fiscale elettronico. La scegli tu: noi non la indoviniamo dal nome del piatto."
        error={errors.vatRate}
        value={form.vatRate}
        onChange={(vatRate) => change({ vatRate })}
      >
        <option value="">— scegli l'aliquota —</option>
        {form.vatRate && !isOffered && <option value={form.vatRate}>{form.vatRate}</option>}
        <Options of={rates} />
      </DropdownField>
      <DropdownField
        label="Classe merceologica (per l'asporto)"
        hint={
          VAT_CLASS_DESCRIPTIONS[form.vatClass as VatClass] ??
          'Serve solo per l’asporto: quando il cliente porta via, l’IVA di questo piatto NON è più quella del tavolo, dipende da cosa vendi (un piatto cucinato, una bibita, il vino…). Senza questa scelta, l’asporto rischia l’aliquota sbagliata.'
        }
        value={form.vatClass}
        onChange={(vatClass) => change({ vatClass })}
      >
        <option value="">— non specificata —</option>
        <Options of={VAT_CLASSES} />
      </DropdownField>
      <DropdownField
        label="Badge prodotto (menu pubblico)"
        hint="Icona illustrativa a sinistra del prezzo sul menu pubblico (tooltip con dettaglio)."
        value={form.foodBadge}
        onChange={(badge) => change({ foodBadge: isFoodBadge(badge) ? badge : '' })}
      >
        <option value="">Nessuno</option>
        <Options of={FOOD_BADGE_OPTIONS} />
      </DropdownField>
      <DishSectionFields
        categories={categories}
        subCategories={subCategories}
        place={form}
        onChange={change}
        hint={categories.length === 0 ? NO_CATEGORY : undefined}
        error={errors.categoryId}
        none="— Nessuna sottocategoria —"
        noSubCategories={
          <div className="field">
            <span className="field__label">Sottocategoria</span>
            <p className="soft">Nessuna sottocategoria per questa categoria.</p>
          </div>
        }
      />
      <NumberField
        label="Ordine di visualizzazione"
        value={form.displayOrder}
        onChange={(displayOrder = 0) => change({ displayOrder })}
      />
      <LimitField
        label="Max per tavolo"
        placeholder="Illimitato"
        hint="Lascia vuoto per nessun limite"
        atZero="Con 0 non si ordina dal tavolo."
        limit={form.maxPerTable}
        onChange={(maxPerTable) => change({ maxPerTable })}
      />
      <LimitField
        label="Max per tavolo (AYCE)"
        placeholder="Usa default ristorante"
        hint="Lascia vuoto per usare il limite globale AYCE"
        atZero="Con 0 resta fuori dall'All You Can Eat."
        limit={form.ayceMaxPerTable}
        onChange={(ayceMaxPerTable) => change({ ayceMaxPerTable })}
      />
    </div>
  );
}

interface LimitFieldProps {
  label: string;
  placeholder: string;
  /**
   * Shown for every value. At 0 it follows the atZero text, so staff also read how to remove the
   * limit.
   */
  hint: string;
  /** Explains a limit of 0, which many people read as "no limit". */
  atZero: string;
  /**
   * An empty string means no limit. A number may also arrive as text, so both 0 and "0" are
   * recognised as zero.
   */
  limit: number | string;
  /** Called with an empty string for no limit. */
  onChange: (limit: number | '') => void;
}

/**
 * Maps between the form's empty string and the number field's undefined. Clearing the field
 * reports an empty string, while typing 0 reports 0: the ?? keeps that zero, where || would turn
 * "none may be ordered" into "no limit". The label and placeholder pass through unchanged in
 * texts.
 */
const LimitField = ({ limit, onChange, hint, atZero, ...texts }: LimitFieldProps) => (
  <NumberField
    hint={String(limit) === '0' ? `${atZero} ${hint}` : hint}
    min={0}
    value={limit === '' ? undefined : Number(limit)}
    onChange={(typed) => onChange(typed ?? '')}
    {...texts}
  />
);
