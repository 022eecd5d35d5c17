import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { serverMessage } from '../../core/http/errors';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { together, useAction } from '../../ui/writing/useAction';
import {
  bandConflictMessage,
  emptyGuestAgeBandForm,
  findBandProblem,
  guestAgeBandFormToPayload,
  guestAgeBandToForm,
  isOverlapConflict,
  MAX_GUEST_AGE_BANDS,
  sortGuestAgeBands,
  type GuestAgeBandForm,
} from '../guestAgeBands';
import { bandKeys, guestAgeBandsQuery } from '../hotelApi';
import type { GuestAgeBand } from '../hotelModel';
import { isBandGone, newBandIfLost, orderBands, removeBand, saveBand } from '../houseWrites';

export type BandEditing = ReturnType<typeof useBandEditing>;

/** The hotel's bands, the one form that is open on them, and the one message of what failed last. */
export function useBandEditing() {
  const read = useQuery(guestAgeBandsQuery);
  const bands = sortGuestAgeBands(read.data ?? []);
  const [form, setForm] = useState<GuestAgeBandForm>();

  const problem = form && findBandProblem(form, bands);
  const fields = useFieldErrors<keyof GuestAgeBandForm>(problem ? { [problem.field]: problem.message } : {});

  const outcome = { refresh: bandKeys, inPlace: true };
  const saving = useAction(saveBand, {
    ...outcome,
    failed: 'Non è stato possibile salvare la fascia. Riprova.',
    describe: (error, fallback) =>
      form && isOverlapConflict(error)
        ? bandConflictMessage(error, form, bands)
        : serverMessage(error, fallback),
    ifLost: form && form.id === undefined ? newBandIfLost(form) : undefined,
    onDone: () => show(),
  });
  const removal = useAction(removeBand, {
    isDone: isBandGone,
    ...outcome,
    failed: 'Non è stato possibile eliminare la fascia. Riprova.',
  });
  const ordering = useAction(orderBands, {
    ...outcome,
    failed: 'Non è stato possibile riordinare le fasce. Riprova.',
  });
  const { busy, error: message, clearError } = together(saving, removal, ordering);

  function show(next?: GuestAgeBandForm): void {
    setForm(next);
    clearError();
    fields.reset();
  }

  return {
    read,
    bands,
    isFull: bands.length >= MAX_GUEST_AGE_BANDS,
    form,
    errors: fields.errors,
    message,
    busy,
    isSaving: saving.busy,
    open: (band?: GuestAgeBand) => show(band ? guestAgeBandToForm(band) : emptyGuestAgeBandForm()),
    close: () => show(),
    change: (changed: Partial<GuestAgeBandForm>) => setForm((now) => now && { ...now, ...changed }),
    save() {
      clearError();
      if (!form || busy || !fields.check()) return;
      const displayOrder = bands.find(({ id }) => id === form.id)?.displayOrder ?? bands.length;
      void saving.run(form.id, guestAgeBandFormToPayload(form, displayOrder));
    },
    remove({ id }: GuestAgeBand) {
      if (form?.id === id) show();
      void removal.run(id);
    },
    move({ id }: GuestAgeBand, to: number) {
      const others = bands.map((band) => band.id).filter((other) => other !== id);
      void ordering.run(others.toSpliced(to, 0, id));
    },
  };
}
