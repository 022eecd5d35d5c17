/*
 * Draws the form for one age band, new or existing. The state lives outside: `form`, `errors` and
 * the busy flags come in as props, and edits go out through `change` as a partial form. The price
 * field depends on the pricing mode, and some edits also clear a field that depends on them.
 * Submitting calls `save`, and the cancel button calls `close`.
 */
import { CheckField, TextField } from '../../ui/fields/Field';
import { NumberTextField } from '../../ui/fields/NumberField';
import { Form } from '../../ui/fields/Form';
import { focusFirstField } from '../../ui/focusFirstField';
import { type GuestAgeBandForm } from '../guestAgeBandForm';
import { BAND_PRICING_LABELS, MAX_BAND_LABEL_LENGTH, MAX_GUEST_AGE } from '../guestAgeBands';
import { ToggleChips } from '../ToggleChips';
import type { BandEditing } from './useBandEditing';

/**
 * The fields edited as text, ages and numbers included, so an empty input can be held as it is.
 * Each name is also the key of its message in `errors`, on which `field` relies.
 */
type TextName = 'label' | 'minAge' | 'maxAge' | 'priceInput' | 'freeQuantity';

/**
 * Shared by both age fields, so their limits can't drift apart.
 */
const AGE = { min: 0, max: MAX_GUEST_AGE };

export function GuestAgeBandEditor(props: BandEditing & { form: GuestAgeBandForm }) {
  const { form, errors, busy, isSaving, change, save, close } = props;
  // A form without an id is a new band. The test is against undefined, so an id of 0 would still
  // count as existing.
  const saveLabel = form.id === undefined ? 'Aggiungi fascia' : 'Salva fascia';
  // Supplies the value, the error and the handler of one text field, to be spread into it.
  const field = (name: TextName) => ({
    value: form[name],
    error: errors[name],
    // The key is computed: typing 3 as the minimum age sends `{ minAge: '3' }` and leaves the
    // other fields out.
    onChange: (text: string) => change({ [name]: text }),
  });

  // `noValidate` turns off the browser's own checks, so the messages come from `errors`. Ticking
  // or unticking the box for no maximum age empties `maxAge`. Changing the pricing mode empties
  // `priceInput`, because one text serves as percentage and as euros: 50 typed as 50% would
  // otherwise become €50. The free quantity is disabled for `INCLUDED` unless it has an error, so
  // that the value can still be corrected.
  return (
    <Form ref={focusFirstField} className="card" aria-label="Fascia d'età" noValidate onSubmit={save}>
      <div className="form-grid">
        <TextField
          {...field('label')}
          label="Nome della fascia"
          maxLength={MAX_BAND_LABEL_LENGTH}
          placeholder="es. Neonati, Bambini 3-11, Adulti"
        />
        <NumberTextField {...field('minAge')} {...AGE} label="Età minima" />
        <NumberTextField
          {...field('maxAge')}
          {...AGE}
          label="Età massima (compresa)"
          disabled={form.noMaxAge}
        />
      </div>
      <div>
        <CheckField
          label="Nessuna età massima (adulti)"
          hint={
            <>
              La fascia senza età massima è quella degli <strong>adulti</strong>: ce ne può essere una sola,
              ed è quella che continua a valorizzare il numero di adulti della prenotazione.
            </>
          }
          error={errors.noMaxAge}
          checked={form.noMaxAge}
          onChange={(noMaxAge) => change({ noMaxAge, maxAge: '' })}
        />
      </div>
      <ToggleChips
        label="Come incide sul prezzo"
        labels={BAND_PRICING_LABELS}
        value={form.pricingMode}
        onChange={(pricingMode) => change({ pricingMode, priceInput: '' })}
      />
      <div className="form-grid">
        {form.pricingMode === 'INCLUDED' && (
          <p className="small soft">Questa fascia non aggiunge nulla al prezzo della camera.</p>
        )}
        {form.pricingMode === 'PERCENT' && (
          <NumberTextField
            {...field('priceInput')}
            label="Percentuale del prezzo camera (%)"
            hint={
              <>
                Percentuale del prezzo della camera <strong>di quella notte</strong>: se hai una tariffa
                stagionale più alta, il supplemento la segue da solo.
              </>
            }
            min={0}
            max={100}
            placeholder="es. 50"
          />
        )}
        {form.pricingMode === 'FIXED' && (
          <TextField
            {...field('priceInput')}
            label="Supplemento a persona per notte (€)"
            inputMode="decimal"
            placeholder="es. 15 oppure 12,50"
          />
        )}
        <NumberTextField
          {...field('freeQuantity')}
          label="Quanti non pagano il supplemento"
          hint="«Il primo bambino non paga»: scrivi 1. Con 0 pagano tutti quelli della fascia."
          min={0}
          disabled={form.pricingMode === 'INCLUDED' && !errors.freeQuantity}
        />
      </div>
      <div>
        <CheckField
          label="Occupa un posto nella capienza della camera"
          hint="Togli la spunta per chi dorme senza occupare un posto letto — tipicamente i neonati in culla: è quello che permette a «2 adulti + 1 neonato» di stare in una camera doppia."
          checked={form.countsTowardCapacity}
          onChange={(countsTowardCapacity) => change({ countsTowardCapacity })}
        />
      </div>
      <div className="save-bar">
        <button type="button" className="button" disabled={isSaving} onClick={close}>
          Annulla
        </button>
        <button type="submit" className="button button--main" disabled={busy}>
          {isSaving ? 'Salvataggio…' : saveLabel}
        </button>
      </div>
    </Form>
  );
}
