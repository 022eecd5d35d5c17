import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { serverMessage } from '../../core/http/errors';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { notKnown } from '../../ui/lostAnswers';
import { together, useAction } from '../../ui/useAction';
import { isOverlapConflict } from '../guestAgeBands';
import { createRatePeriod, ratePeriodsQuery, updateRatePeriod } from '../hotelApi';
import type { BillingUnit, RatePeriod } from '../hotelModel';
import { removeRatePeriod } from '../houseWrites';
import {
  findOverlappingPeriod,
  overlapMessage,
  ratePeriodBody,
  ratePeriodToForm,
  validateRatePeriodForm,
  type RatePeriodForm,
} from './ratePeriods';

export type RatePeriods = ReturnType<typeof useRatePeriods>;

/** The periods of one type. Each is saved by itself, whatever becomes of the editor around them. */
export function useRatePeriods(roomTypeId: number, unit: BillingUnit) {
  const query = ratePeriodsQuery(roomTypeId);
  const read = useQuery(query);
  const periods = read.data ?? [];
  const [form, setForm] = useState<RatePeriodForm>();

  const problem = form && validateRatePeriodForm(form, unit, periods);
  const fields = useFieldErrors<keyof RatePeriodForm>(problem ? { [problem.field]: problem.message } : {});

  const outcome = { refresh: [query.queryKey], inPlace: true };
  const saving = useAction(
    (sent: RatePeriodForm) =>
      sent.id === undefined
        ? createRatePeriod(roomTypeId, ratePeriodBody(sent, unit))
        : updateRatePeriod(roomTypeId, sent.id, ratePeriodBody(sent, unit)),
    {
      ...outcome,
      failed: 'Non è stato possibile salvare il periodo. Riprova.',
      describe: (error, fallback) =>
        isOverlapConflict(error)
          ? overlapMessage(form && findOverlappingPeriod(form, periods))
          : serverMessage(error, fallback),
      ifLost: form?.id === undefined ? notKnown('il periodo è stato creato') : undefined,
      onDone: () => show(),
    },
  );
  const removal = useAction((id: number) => removeRatePeriod(roomTypeId, id), {
    ...outcome,
    failed: 'Non è stato possibile eliminare il periodo. Riprova.',
  });
  const { busy, error: message, clearError } = together(saving, removal);

  function show(next?: RatePeriodForm): void {
    setForm(next);
    clearError();
    fields.reset();
  }

  return {
    read,
    form,
    errors: fields.errors,
    message,
    busy,
    isSaving: saving.busy,
    open: (period?: RatePeriod) => show(ratePeriodToForm(period)),
    close: () => show(),
    change: (changed: Partial<RatePeriodForm>) => setForm((now) => now && { ...now, ...changed }),
    save() {
      clearError();
      if (form && !busy && fields.check()) void saving.run(form);
    },
    remove({ id }: RatePeriod) {
      if (form?.id === id) show();
      void removal.run(id);
    },
  };
}
