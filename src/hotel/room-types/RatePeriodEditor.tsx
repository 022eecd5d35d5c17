/*
 * Edits the name, dates and prices of one rate period inside the room type's editor. It holds no
 * state: the values, errors and actions come from the rate periods hook through the props, and
 * each input sends back just the field that changed. Saving is possible with the button or with
 * Enter in a field.
 */
import type { KeyboardEvent } from 'react';
import { TextField } from '../../ui/fields/Field';
import { focusFirstField } from '../../ui/focusFirstField';
import type { BillingUnit } from '../hotelModel';
import { MAX_PERIOD_NAME_LENGTH, periodRange, type RatePeriodForm } from './ratePeriods';
import type { RatePeriods } from './useRatePeriods';

/** Not a form of its own, because it is inside the room type's form, which Enter must not submit. */
export function RatePeriodEditor(props: RatePeriods & { form: RatePeriodForm; unit: BillingUnit }) {
  const { form, unit, errors, busy, isSaving, change, save, close } = props;
  // A period without an id hasn't been stored yet, so the button offers to add it.
  const saveLabel = form.id === undefined ? 'Aggiungi periodo' : 'Salva periodo';

  // Gives the inputs their shared behaviour, so that value, error and Enter handling can't differ
  // between them. The id is excluded because nobody types it.
  const field = (name: Exclude<keyof RatePeriodForm, 'id'>) => ({
    value: form[name],
    error: errors[name],
    disabled: busy,
    autoComplete: 'off',
    onChange: (text: string) => change({ [name]: text }),
    onKeyDown(event: KeyboardEvent) {
      if (event.key !== 'Enter') return;
      // Stops the browser from submitting the surrounding form, which would save the whole room
      // type when only the period was meant.
      event.preventDefault();
      save();
    },
  });

  // The nightly price is offered for each billing unit, while the day or hour price appears only
  // when the room type is billed that way. Cancel depends on the period's own saving and not on
  // the broader busy flag that locks the inputs.
  return (
    <div ref={focusFirstField} className="hotel-fields__inset" role="group" aria-label="Periodo">
      <TextField
        {...field('name')}
        label="Nome del periodo"
        maxLength={MAX_PERIOD_NAME_LENGTH}
        placeholder="es. Alta stagione, Natale, Ponte del 25 aprile"
      />
      <div className="form-grid">
        <TextField {...field('startDate')} label="Dal" type="date" />
        <TextField {...field('endDate')} label="Al (compreso)" type="date" min={form.startDate} />
        <TextField
          {...field('nightlyPrice')}
          label="Prezzo per notte (€)"
          inputMode="decimal"
          placeholder="es. 200 oppure 200,50"
        />
      </div>
      {unit === 'DAILY' && (
        <TextField
          {...field('dailyPrice')}
          label="Prezzo day use (€) — facoltativo"
          inputMode="decimal"
          placeholder="vuoto = vale il prezzo day use della tipologia"
        />
      )}
      {unit === 'HOURLY' && (
        <TextField
          {...field('hourlyPrice')}
          label="Prezzo per ora (€) — facoltativo"
          inputMode="decimal"
          placeholder="vuoto = vale il prezzo orario della tipologia"
        />
      )}
      <DaysHint form={form} />
      <div className="cluster">
        <button type="button" className="button button--main" disabled={busy} onClick={save}>
          {isSaving ? 'Salvataggio…' : saveLabel}
        </button>
        <button type="button" className="button button--plain" disabled={isSaving} onClick={close}>
          Annulla
        </button>
      </div>
    </div>
  );
}

/**
 * Confirms the chosen range once it makes sense, and until then explains that the last day counts.
 */
function DaysHint({ form }: { form: RatePeriodForm }) {
  // Date inputs yield year-month-day texts, whose alphabetical order is the order in time. An
  // empty start is excluded first, because an empty text sorts before any date. An empty end fails
  // the comparison, and equal dates pass as a period of one day.
  if (form.startDate && form.startDate <= form.endDate)
    return (
      <p className="field__hint">
        Vale dal <strong>{periodRange(form)}</strong>, <strong>ultimo giorno compreso</strong>. Fuori da
        queste date resta il prezzo base.
      </p>
    );
  return (
    <p className="field__hint">
      L'ultimo giorno è <strong>compreso</strong> nel periodo: per un solo giorno metti la stessa data in
      entrambi i campi.
    </p>
  );
}
