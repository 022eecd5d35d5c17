/*
 * Edits one schedule of a menu, or a new one when none is passed. Changes are collected as edits
 * on top of the stored values, and the resulting form decides which fields are shown for the
 * chosen type. On saving an existing schedule, the menu is fetched again and the edits are laid
 * over its current state before the request is sent. The time format belongs to the parent and
 * only affects how times are entered and shown here.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { fetchNow } from '../../core/cache/fetchNow';
import { toggled } from '../../core/text/values';
import { focusFirstField } from '../../ui/focusFirstField';
import { FailureLine } from '../../ui/reading/FailureLine';
import { CheckField, DropdownField, TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useEdits, type Edits } from '../../ui/forms/useEdits';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { Options } from '../../ui/fields/Options';
import { menuKeys, menuQuery, saveSchedule, confirmedSchedule } from './menusApi';
import { type MenuSchedule, type MenuWithDishes } from './menusModel';
import {
  EMPTY_SCHEDULE_FORM,
  SCHEDULE_TYPE_LABELS,
  SCHEDULE_WEEK_DAYS,
  scheduleBody,
  scheduleToForm,
  withRequiredTimes,
  type ScheduleFormData,
} from './schedules';
import { ScheduleTimeField } from './ScheduleTimeField';
import type { TimeFormat } from './timeOfDay';

const TIME_FORMATS = [
  { value: '24', label: '24 ore (es. 14:30)' },
  { value: '12', label: '12 ore (es. 2:30 PM)' },
] as const;

interface ScheduleFormProps {
  menu: MenuWithDishes;
  /** Undefined for a new schedule. */
  schedule?: MenuSchedule;
  timeFormat: TimeFormat;
  /**
   * Separate from the form's edits, so changing the format doesn't count as a change to the
   * schedule.
   */
  onTimeFormat: (format: TimeFormat) => void;
  onClose: () => void;
}

export function ScheduleForm({ menu, schedule, timeFormat, onTimeFormat, onClose }: ScheduleFormProps) {
  const client = useQueryClient();
  // Keep only the changed fields, so that saving doesn't undo what colleagues or the schedule's card have changed.
  const stored = schedule ? scheduleToForm(schedule) : EMPTY_SCHEDULE_FORM;
  // Starts from the stored schedule, or from the empty form for a new one, with the edits in a
  // state created here.
  const edits = useEdits(stored, 0, useState<Edits>());
  // Applied here and again when saving, so that the values on screen and the values sent have gone
  // through the same step.
  const form = withRequiredTimes(edits.form as ScheduleFormData);
  // The message about an unknown outcome is given only for a new schedule. isDone compares with
  // the form as shown and gets the id only when there is one.
  const saving = useAction(
    async () => {
      // Reads the menu at the moment of saving, since the one passed in may be out of date. A new
      // schedule has nothing to compare with and skips the request.
      const menuNow = schedule && (await fetchNow(client, menuQuery(String(menu.id))));
      // Undefined for a new schedule, and also when the stored one is no longer in the menu.
      const now = menuNow?.schedules.find(({ id }) => id === schedule?.id);
      // Say the form was opened on 12:00-15:00, enabled, and the end was changed to 16:00 while a
      // colleague disabled the schedule. The edits hold only the end, so 12:00-16:00, disabled, is
      // sent. If no current version was found, the form as shown is used.
      const wanted = now ? withRequiredTimes(edits.applyTo(scheduleToForm(now))) : form;
      // The id is undefined for a new schedule, which is how one function serves both creating and
      // updating.
      await saveSchedule(menu.id, scheduleBody(wanted), schedule?.id);
    },
    {
      failed: 'Errore nel salvataggio della schedulazione',
      refresh: menuKeys,
      ifUnconfirmed: schedule ? undefined : unknownWhether('la schedulazione è stata creata'),
      isDone: confirmedSchedule(menu, form, schedule?.id),
      inPlace: true,
      onDone: onClose,
    },
  );
  // All fields of the schedule go through here, so the error of a failed save disappears with the
  // next change.
  function change(fields: Partial<ScheduleFormData>): void {
    edits.change(fields);
    saving.clearError();
  }
  // A period needs its two dates and may leave the times open; the daily and weekly types need the
  // times. So the label reads "Ora Inizio (opzionale)" for DATE_RANGE and "Ora Inizio *" for
  // WEEKLY, in step with the `optional` passed to the time fields.
  const isPeriod = form.scheduleType === 'DATE_RANGE';
  const mark = isPeriod ? '(opzionale)' : '*';

  // MANUAL hides the format, days, dates and times, leaving the type and the enabled tick.
  // Changing the type reports only `scheduleType`; the values of the fields it hides aren't
  // cleared here.
  return (
    <Form ref={focusFirstField} className="menus-inset stack" onSubmit={saving.run}>
      <h3>{schedule ? 'Modifica Schedulazione' : 'Nuova Schedulazione'}</h3>
      <DropdownField
        label="Tipo di Schedulazione *"
        value={form.scheduleType}
        onChange={(type) => change({ scheduleType: type })}
      >
        <Options of={SCHEDULE_TYPE_LABELS} />
      </DropdownField>
      {form.scheduleType !== 'MANUAL' && (
        <>
          <TimeFormatChoice value={timeFormat} onChange={onTimeFormat} />
          {form.scheduleType === 'WEEKLY' && (
            <WeekdayChoice value={form.daysOfWeek} onChange={(daysOfWeek) => change({ daysOfWeek })} />
          )}
          <div className="form-grid">
            {isPeriod && (
              <>
                <TextField
                  type="date"
                  required
                  label="Data Inizio *"
                  value={form.startDate}
                  onChange={(startDate) => change({ startDate })}
                />
                <TextField
                  type="date"
                  required
                  label="Data Fine *"
                  value={form.endDate}
                  onChange={(endDate) => change({ endDate })}
                />
              </>
            )}
            <ScheduleTimeField
              label={`Ora Inizio ${mark}`}
              format={timeFormat}
              optional={isPeriod}
              value={form.startTime}
              onChange={(startTime) => change({ startTime })}
            />
            <ScheduleTimeField
              label={`Ora Fine ${mark}`}
              format={timeFormat}
              optional={isPeriod}
              value={form.endTime}
              onChange={(endTime) => change({ endTime })}
            />
          </div>
        </>
      )}
      <CheckField label="Abilitata" checked={form.enabled} onChange={(enabled) => change({ enabled })} />
      <FailureLine sign>{saving.error}</FailureLine>
      <div className="cluster">
        <button type="submit" className="button button--main" disabled={saving.busy}>
          {schedule ? 'Aggiorna' : 'Crea'}
        </button>
        <button type="button" className="button" onClick={onClose}>
          Annulla
        </button>
      </div>
    </Form>
  );
}

/**
 * Shared by the two choices below, which hold no state: they show `value` and report the next one
 * in full.
 */
interface ChoiceProps<Value> {
  value: Value;
  onChange: (value: Value) => void;
}

/**
 * The common `name` makes the browser treat the radios as one group, so the arrow keys move
 * between them.
 */
const TimeFormatChoice = ({ value, onChange }: ChoiceProps<TimeFormat>) => (
  <fieldset className="menus-group" role="radiogroup" aria-label="Formato orario">
    <legend className="field__label">Formato orario *</legend>
    <div className="menus-formats">
      {TIME_FORMATS.map(({ value: format, label }) => (
        <label key={format} className="check">
          <input
            type="radio"
            name="Formato orario"
            checked={format === value}
            onChange={() => onChange(format)}
          />
          {label}
        </label>
      ))}
    </div>
  </fieldset>
);

/** Monday is 1. */
const WeekdayChoice = ({ value, onChange }: ChoiceProps<number[]>) => (
  <fieldset className="menus-group">
    <legend className="field__label">Giorni della Settimana *</legend>
    <div className="cluster">
      {SCHEDULE_WEEK_DAYS.map((day, index) => (
        <button
          key={day}
          type="button"
          className="chip"
          aria-pressed={value.includes(index + 1)}
          onClick={() => onChange(toggled(value, index + 1))}
        >
          {day}
        </button>
      ))}
    </div>
  </fieldset>
);
