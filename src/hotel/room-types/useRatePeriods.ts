import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { serverMessage } from '../../core/http/errors';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { notKnown } from '../../ui/writing/lostAnswers';
import { together, useAction } from '../../ui/writing/useAction';
import { isOverlapConflict } from '../guestAgeBands';
import { createRatePeriod, ratePeriodsQuery, updateRatePeriod } from '../hotelApi';
import type { BillingUnit, RatePeriod } from '../hotelModel';
import { removeRatePeriod } from '../houseWrites';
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
 * The periods of one type, none while it is new. Each is saved by itself, whatever becomes of the editor around
 * them; the editor's own save takes along the one that is still open.
 */
export function useRatePeriods(typeId: number | undefined, unit: BillingUnit) {
  const roomTypeId = typeId ?? 0;
  const query = ratePeriodsQuery(roomTypeId);
  const read = useQuery({ ...query, enabled: typeId !== undefined });
  const periods = read.data ?? [];
  const [opened, setOpened] = useState<RatePeriodForm>();
  const [typed, setTyped] = useState<Partial<RatePeriodForm>>({});
  const form = opened && { ...opened, ...typed };
  const isTyped = Object.entries(typed).some(
    ([name, text]) => text !== opened?.[name as keyof RatePeriodForm],
  );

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
      ifLost:
        form && form.id === undefined
          ? { say: notKnown('il periodo è stato creato'), find: { list: query, isIt: hasDaysOf(form) } }
          : undefined,
      onDone: () => show(),
    },
  );
  const removal = useAction((id: number) => removeRatePeriod(roomTypeId, id), {
    ...outcome,
    failed: 'Non è stato possibile eliminare il periodo. Riprova.',
  });
  const { busy, error: message, clearError } = together(saving, removal);

  function show(next?: RatePeriodForm): void {
    setOpened(next);
    setTyped({});
    clearError();
    fields.reset();
  }

  async function save(sent: RatePeriodForm): Promise<boolean> {
    clearError();
    return !busy && fields.check() && saving.run(sent);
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
    change: (changed: Partial<RatePeriodForm>) => setTyped((now) => ({ ...now, ...changed })),
    save: () => void (form && save(form)),
    /** True when nothing that was typed is left unsaved. A period that can't be saved is marked. */
    saveTyped: async () => !form || !isTyped || save(form),
    remove({ id }: RatePeriod) {
      if (form?.id === id) show();
      void removal.run(id);
    },
  };
}
