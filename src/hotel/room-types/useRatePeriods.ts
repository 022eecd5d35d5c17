/*
 * Holds the state behind a room type's list of rate periods: which one is open, its form, its
 * errors, and the saving and removal of periods. `opened` picks the row for `useRowForm`, the
 * typed form is validated on each render, and `save` sends it only if the check passes. Opening,
 * closing and a finished save go through `show`, which clears what the previous form left behind.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { serverMessage } from '../../core/http/errors';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useRowForm } from '../../ui/forms/useRowForm';
import { combineActions, useAction } from '../../ui/writing/useAction';
import { isOverlapConflict } from '../guestAgeBands';
import { createRatePeriod, ratePeriodsQuery, updateRatePeriod } from '../hotelApi';
import type { BillingUnit, RatePeriod } from '../hotelModel';
import { isRatePeriodGone, removeRatePeriod } from '../hotelWrites';
import {
  findOverlappingPeriod,
  hasDaysOf,
  overlapMessage,
  ratePeriodBody,
  ratePeriodToForm,
  validateRatePeriodForm,
  type RatePeriodForm,
} from './ratePeriods';

export type RatePeriods = ReturnType<typeof useRatePeriods>;

/**
 * The rate periods of a room type, empty while the type is new. Each period is saved on its own, even if the editor is
 * then cancelled. Saving the editor also saves the period that is still open.
 */
export function useRatePeriods(typeId: number | undefined, unit: BillingUnit) {
  const roomTypeId = typeId ?? 0;
  const query = ratePeriodsQuery(roomTypeId);
  // A new type has no id, so the query is disabled and `periods` stays empty.
  const read = useQuery({ ...query, enabled: typeId !== undefined });
  const periods = read.data ?? [];
  const [opened, setOpened] = useState<RatePeriod | 'new'>();

  // The type is written out because `describe` refers to `saving` inside its own initializer,
  // where TypeScript can't infer it.
  const saving: ReturnType<typeof useRowForm<RatePeriod, RatePeriodForm>> = useRowForm({
    list: query,
    row: opened === 'new' ? undefined : opened,
    toForm: ratePeriodToForm,
    create: (typed) => createRatePeriod(roomTypeId, ratePeriodBody(typed, unit)),
    update: (id, typed) => updateRatePeriod(roomTypeId, id, ratePeriodBody(typed, unit)),
    created: 'il periodo è stato creato',
    // Tells whether a listed period is the typed one by its dates alone, since a period being
    // created has no id to compare.
    matches: (period, typed) => hasDaysOf(typed)(period),
    inPlace: true,
    failed: 'Non è stato possibile salvare il periodo. Riprova.',
    // The server can report an overlap that the form check missed. If the list now contains the
    // colliding period, the message names it; otherwise `overlapMessage` gets undefined and uses
    // its general text.
    describe: (error, fallback) =>
      isOverlapConflict(error)
        ? overlapMessage(findOverlappingPeriod(saving.form, periods))
        : serverMessage(error, fallback),
    onDone: () => show(),
  });
  const removal = useAction((id: number) => removeRatePeriod(roomTypeId, id), {
    isDone: isRatePeriodGone(roomTypeId),
    refresh: [query.queryKey],
    inPlace: true,
    failed: 'Non è stato possibile eliminare il periodo. Riprova.',
  });
  const { busy, error: message, clearError } = combineActions(saving, removal);

  const form = opened && saving.form;
  const problem = form && validateRatePeriodForm(form, unit, periods);
  // Holds at most one error, because validation stops at the first problem.
  const fields = useFieldErrors<keyof RatePeriodForm>(problem ? { [problem.field]: problem.message } : {});

  function show(next?: RatePeriod | 'new'): void {
    setOpened(next);
    saving.reset();
    clearError();
    fields.reset();
  }

  async function save(): Promise<boolean> {
    clearError();
    // The order matters: while a save or removal is running, nothing is checked or sent, and
    // `saving.save` isn't reached unless the fields pass.
    return !busy && fields.check() && saving.save();
  }

  return {
    read,
    form,
    errors: fields.errors,
    message,
    busy,
    isSaving: saving.busy,
    open: (period: RatePeriod | 'new') => show(period),
    close: () => show(),
    change: saving.change,
    save: () => void save(),
    /** Saves the open period if it was changed. If that fails, returns false and marks the problem. */
    saveTyped: async () => !form || !saving.dirty || save(),
    remove({ id }: RatePeriod) {
      // Closes the form if it shows the period being removed, so that it can't be saved
      // afterwards. A form open on another period stays as it is.
      if (form?.id === id) show();
      void removal.run(id);
    },
  };
}
