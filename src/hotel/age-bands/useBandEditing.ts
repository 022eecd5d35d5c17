/*
 * Holds the state behind editing the hotel's age bands: the sorted list, one form that creates or
 * changes a band, and the actions that delete and reorder bands. `opened` picks what the form
 * works on. Saving, removing and ordering are merged into one busy flag and one message. Opening
 * and closing both go through `show`, which also resets the form, the message and the field
 * errors, so nothing from one band carries over to the next.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { fetchNow } from '../../core/cache/fetchNow';
import { serverMessage } from '../../core/http/errors';
import { swapOrderIds } from '../../menu/categories/categoriesModel';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useRowForm } from '../../ui/forms/useRowForm';
import { combineActions, useAction } from '../../ui/writing/useAction';
import {
  bandConflictMessage,
  emptyGuestAgeBandForm,
  findAgeBandProblem,
  guestAgeBandFormToPayload,
  guestAgeBandToForm,
  withTypedPairs,
  type GuestAgeBandForm,
} from '../guestAgeBandForm';
import { isOverlapConflict, MAX_GUEST_AGE_BANDS, sortGuestAgeBands } from '../guestAgeBands';
import { bandKeys, guestAgeBandsQuery, roomTypesQuery } from '../hotelApi';
import type { GuestAgeBand } from '../hotelModel';
import { isBandGone, orderBands, removeBand, saveBand } from '../hotelWrites';

export type BandEditing = ReturnType<typeof useBandEditing>;

/** The hotel's age bands, with one form to edit them, and one message for the last failure. */
export function useBandEditing() {
  const client = useQueryClient();
  const read = useQuery(guestAgeBandsQuery);
  const bands = sortGuestAgeBands(read.data ?? []);
  // Undefined means that the form is closed, and 'new' that it creates a band.
  const [opened, setOpened] = useState<GuestAgeBand | 'new'>();

  const outcome = { refresh: bandKeys, inPlace: true };
  // The type is written out because the callbacks below read `saving` itself, and TypeScript can't
  // infer a type that depends on its own initializer.
  const saving: ReturnType<typeof useRowForm<GuestAgeBand, GuestAgeBandForm>> = useRowForm({
    list: guestAgeBandsQuery,
    row: opened === 'new' ? undefined : opened,
    toForm: (band): GuestAgeBandForm => (band ? guestAgeBandToForm(band) : emptyGuestAgeBandForm()),
    // A new band gets the number of loaded bands as its display order: with three bands it is sent
    // with 3.
    create: (typed) => saveBand(undefined, guestAgeBandFormToPayload(typed, bands.length)),
    // The display order comes from the row passed in, not from the form, so saving other fields
    // doesn't move the band.
    update: (id, typed, { displayOrder }) =>
      saveBand(id, guestAgeBandFormToPayload(withTypedPairs(typed, saving.form), displayOrder)),
    created: 'la fascia è stata creata',
    matches: (band, typed) => band.label.trim() === typed.label.trim(),
    refresh: [roomTypesQuery.queryKey],
    inPlace: true,
    failed: 'Non è stato possibile salvare la fascia. Riprova.',
    describe: (error, fallback) =>
      isOverlapConflict(error)
        ? bandConflictMessage(error, saving.form, bands)
        : serverMessage(error, fallback),
    onDone: () => show(),
  });
  const removal = useAction(removeBand, {
    isDone: isBandGone,
    ...outcome,
    failed: 'Non è stato possibile eliminare la fascia. Riprova.',
  });
  /** Moves the band in a fresh copy of the list, so that a colleague's changes are kept. */
  async function move(id: number, step: -1 | 1): Promise<void> {
    // Without new ids there is nothing to send, and the move ends quietly.
    const ids = swapOrderIds(sortGuestAgeBands(await fetchNow(client, guestAgeBandsQuery)), id, step);
    if (ids) await orderBands(ids);
  }
  const ordering = useAction(move, {
    ...outcome,
    failed: 'Non è stato possibile riordinare le fasce. Riprova.',
  });
  const { busy, error: message, clearError } = combineActions(saving, removal, ordering);

  // `saving.form` exists even while nothing is opened, so `opened` decides whether callers see a
  // form.
  const form = opened && saving.form;
  const problem = form && findAgeBandProblem(form, bands);
  const fields = useFieldErrors<keyof GuestAgeBandForm>(problem ? { [problem.field]: problem.message } : {});

  function show(next?: GuestAgeBand | 'new'): void {
    setOpened(next);
    saving.reset();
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
    open: (band: GuestAgeBand | 'new') => show(band),
    close: () => show(),
    change: saving.change,
    save() {
      clearError();
      // A save is ignored while another action runs or while the fields have a problem.
      if (!busy && fields.check()) void saving.save();
    },
    remove({ id }: GuestAgeBand) {
      // Closes the form first if it shows the band being removed, so it can't be saved during the
      // removal.
      if (form?.id === id) show();
      void removal.run(id);
    },
    move: ({ id }: GuestAgeBand, step: -1 | 1) => void ordering.run(id, step),
  };
}
