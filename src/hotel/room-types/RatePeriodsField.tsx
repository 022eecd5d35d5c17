/*
 * Lists the rate periods of a saved room type and opens an editor for adding or changing one. The
 * periods object carries the loaded list, the open form and the actions, and comes from the
 * parent, which also needs it to save an open period together with the room type. A new room type
 * gets just a note instead, as its periods can't be stored yet.
 */
import { AsyncView } from '../../ui/reading/AsyncView';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { FailureLine } from '../../ui/reading/FailureLine';
import { FieldGroup } from '../FieldGroup';
import type { BillingUnit } from '../hotelModel';
import { RowActions } from '../RowActions';
import { RatePeriodEditor } from './RatePeriodEditor';
import { periodName, periodPrices, periodRange, priceInUnit, sortRatePeriods } from './ratePeriods';
import type { RatePeriods } from './useRatePeriods';

/**
 * Shared by both variants, so the group keeps its title when a new room type becomes a saved one.
 */
const TITLE = 'Tariffe per periodo';

interface RatePeriodsFieldProps {
  /**
   * The same object feeds the list, the message and the editor, so a running action can lock all
   * of them.
   */
  periods: RatePeriods;
  unit: BillingUnit;
  /** The base price as typed in the editor. */
  basePriceCents: number;
}

/** Shown for a new room type, which can't have rate periods until it is saved. */
export const NoRatePeriodsYet = () => (
  <FieldGroup
    label={TITLE}
    hint={
      <>
        Salva prima la tipologia con il suo prezzo base: le tariffe stagionali si impostano subito dopo,
        riaprendola con <strong>Modifica</strong>.
      </>
    }
  />
);

/**
 * Shows the periods in sorted order, whatever order the read returned them in, and asks for
 * confirmation before it removes one.
 */
export function RatePeriodsField({ periods, unit, basePriceCents }: RatePeriodsFieldProps) {
  const confirm = useConfirm();
  // Follows the price and the billing unit as they stand in the unsaved form, so the hint and the
  // empty list quote what the user is typing.
  const basePrice = priceInUnit(basePriceCents, unit);

  // The editor is keyed by the period's id, so switching from period 3 to period 5 mounts a fresh
  // one, which puts the focus in its first field again. While a form is open it takes the place of
  // the add button, so a second one can't be started there.
  return (
    <FieldGroup
      label={TITLE}
      hint={
        <>
          Prezzi diversi in date diverse — «Alta stagione», «Natale»… Nei giorni che <strong>non</strong>{' '}
          rientrano in nessun periodo vale sempre il prezzo base della tipologia: <strong>{basePrice}</strong>
          . Il totale di un soggiorno si calcola notte per notte, quindi una prenotazione a cavallo di due
          stagioni paga la parte giusta a ciascuna.
        </>
      }
    >
      <AsyncView
        query={periods.read}
        what="le tariffe per periodo"
        loading="Carico le tariffe…"
        failed="Non è stato possibile caricare le tariffe per periodo."
        empty={<p>Nessun periodo impostato: la camera costa sempre {basePrice}.</p>}
      >
        {(all) => (
          <ul className="records">
            {sortRatePeriods(all).map((period) => (
              <li key={period.id} className="record">
                <div className="record__main">
                  <span className="record__title">{period.name}</span>
                  <span className="record__detail">{periodRange(period)} (fine compresa)</span>
                </div>
                <span className="record__figure">{periodPrices(period, unit)}</span>
                <RowActions
                  subject={`il periodo ${period.name}`}
                  disabled={periods.busy}
                  onEdit={() => periods.open(period)}
                  onRemove={() =>
                    confirm(
                      { title: `Eliminare il periodo ${periodName(period)}?`, confirm: 'Elimina' },
                      () => periods.remove(period),
                    )
                  }
                />
              </li>
            ))}
          </ul>
        )}
      </AsyncView>
      <FailureLine>{periods.message}</FailureLine>
      {periods.form ? (
        <RatePeriodEditor key={periods.form.id} {...periods} form={periods.form} unit={unit} />
      ) : (
        <div>
          <button
            type="button"
            className="button button--line"
            disabled={periods.busy}
            onClick={() => periods.open('new')}
          >
            + Aggiungi periodo
          </button>
        </div>
      )}
    </FieldGroup>
  );
}
