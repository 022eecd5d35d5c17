/*
 * Draws two sections of the menu step's form: the fixed price per person and the allergen filter
 * for guests. Neither section keeps state: values come from `form`, and each edit goes back as a
 * partial update through `change`. The dependent fields are drawn only while their switch is on,
 * and switching off doesn't clear them. The texts of the price and the limit may therefore linger
 * in the form, and `languagesAndAyce` sends null for them unless the choice is "yes".
 */
import { CheckField, DropdownField } from '../../ui/fields/Field';
import { NumberTextField } from '../../ui/fields/NumberField';
import type { MenuStepProps } from './menuStepProps';

/** Options of the menu: a fixed price for all you can eat, and a filter for allergens. */

export const AycePriceFields = ({ form, change }: MenuStepProps) => (
  <section className="stack">
    <DropdownField
      label="Modalità «mangia quanto vuoi» (AYCE) — opzionale"
      value={form.ayceChoice}
      onChange={(choice) => change({ ayceChoice: choice === 'yes' ? 'yes' : 'no' })}
    >
      <option value="no">No, prezzi à la carte</option>
      <option value="yes">Sì, prezzo fisso a persona</option>
    </DropdownField>
    {form.ayceChoice === 'yes' && (
      <div className="form-grid">
        <NumberTextField
          label="Prezzo a persona (€)"
          placeholder="25,00"
          decimals={2}
          value={form.aycePrice}
          onChange={(aycePrice) => change({ aycePrice })}
        />
        <NumberTextField
          label="Limite globale per voce (opzionale)"
          placeholder="es. 10"
          min={1}
          max={99}
          value={form.ayceMax}
          onChange={(ayceMax) => change({ ayceMax })}
        />
      </div>
    )}
  </section>
);

/**
 * The keys are the values of `allergenFilterPlacement` in the form and in the step's body, so they
 * can't be renamed like the texts. The form's value must be one of them, because the hint reads
 * `.detail` without a fallback. The dropdown lists them in the order written here.
 */
const PLACEMENTS = {
  TOP: {
    option: "Sopra tutto il menu — un filtro solo, per l'intero listino",
    detail:
      'Un unico filtro in cima alla pagina: quello che il cliente spunta nasconde i piatti in tutto il menu, in ogni categoria e sottocategoria. È la scelta più semplice, comoda se il listino non è lunghissimo.',
  },
  CATEGORY: {
    option: 'Nelle categorie — un filtro per categoria',
    detail:
      'Un filtro all’inizio di ogni categoria: nasconde i piatti di quella categoria, comprese le sue sottocategorie. Il cliente può filtrare gli antipasti senza toccare i dolci.',
  },
  SUBCATEGORY: {
    option: 'Nelle sottocategorie — un filtro per sottocategoria',
    detail:
      'Un filtro dentro ogni sottocategoria: nasconde solo le voci di quella sottocategoria. È la scelta più minuta — utile con sottocategorie lunghe, ma il cliente deve ripetere la scelta in ognuna.',
  },
};

/**
 * The placement is hidden, not reset, while the filter is off. `toBody` sends both fields either
 * way, so a filter that is switched on again starts with the placement chosen before.
 */
export const AllergenFilterFields = ({ form, change }: MenuStepProps) => (
  <section className="stack">
    <h3>Filtro allergeni per i tuoi clienti — opzionale</h3>
    <p className="help">
      Chi visita il menu può spuntare i propri allergeni e vedere sparire i piatti che li contengono. Quello
      che sceglie resta sul suo telefono: non arriva a te e non viene salvato da nessuna parte. I piatti per
      cui non hai ancora dichiarato gli allergeni non vengono mai nascosti né dati per sicuri: restano
      visibili con un avviso.
    </p>
    <div>
      <CheckField
        label="Mostra il filtro allergeni nel menu del sito"
        checked={form.allergenFilterEnabled}
        onChange={(allergenFilterEnabled) => change({ allergenFilterEnabled })}
      />
    </div>
    {form.allergenFilterEnabled && (
      <DropdownField
        label="Dove deve comparire"
        hint={PLACEMENTS[form.allergenFilterPlacement].detail}
        value={form.allergenFilterPlacement}
        onChange={(placement) => change({ allergenFilterPlacement: placement })}
      >
        {Object.entries(PLACEMENTS).map(([value, { option }]) => (
          <option key={value} value={value}>
            {option}
          </option>
        ))}
      </DropdownField>
    )}
  </section>
);
