/*
 * Shows the dialog that creates a stay, with a room, dates and one adult filled in beforehand.
 * `useRoomChoice` reads the board and the rooms and picks a room, while the other fields are kept
 * in local state. On each render these are put together into `stay`, which is both what gets sent
 * and what a stored stay is compared with. Saving goes through `useSendOnce`, and success
 * refreshes the board's queries and closes the dialog.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { todayInRome } from '../../core/text/dates';
import { addDays } from '../../core/text/period';
import { AsyncView } from '../../ui/reading/AsyncView';
import { DropdownField, TextAreaField, TextField } from '../../ui/fields/Field';
import { NumberField } from '../../ui/fields/NumberField';
import { useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { FormDialog } from '../../ui/forms/FormDialog';
import { Tabs } from '../../ui/Tabs';
import { useAction } from '../../ui/writing/useAction';
import { FieldGroup } from '../FieldGroup';
import { hotelRoomsQuery } from '../hotelApi';
import type { BillingUnit } from '../hotelModel';
import { boardKeys, createStay, reservedStaysQuery, staysBoardQuery } from './staysApi';
import { isSameVisit, roomsHeldTonight } from './staysModel';

/**
 * The ids are the billing units themselves, so the selected tab can be stored without a
 * conversion.
 */
const UNITS = [
  { id: 'NIGHTLY', label: 'Notturno' },
  { id: 'DAILY', label: 'Giornaliero' },
  { id: 'HOURLY', label: 'Orario' },
] as const;

/**
 * Runs from 14:00 today to 11:00 tomorrow, written in the form that a `datetime-local` input
 * takes. It is passed to `useState` as a function, so later renders don't overwrite what the user
 * typed.
 */
function oneNightFromToday() {
  const today = todayInRome();
  return {
    guestName: '',
    guestEmail: '',
    guestPhone: '',
    notes: '',
    checkinAt: `${today}T14:00`,
    checkoutAt: `${addDays(today, 1)}T11:00`,
  };
}

/** Preselects the first room that is free tonight. After that, only the user changes the choice. */
function useRoomChoice() {
  const board = useQuery(staysBoardQuery);
  // Rooms from the cache are held back until a fetch has finished after opening, because their
  // status may have changed since.
  const { data, isFetchedAfterMount, error, refetch } = useQuery(hotelRoomsQuery);
  const [roomId, setRoomId] = useState<number>();
  const rooms = isFetchedAfterMount ? data : undefined;
  // Undefined as long as the board has no data, in which case no room counts as held.
  const held = board.data && roomsHeldTonight(board.data, todayInRome());
  const free = rooms?.filter(({ status }) => status === 'AVAILABLE');
  // Takes an available room that isn't held tonight, else any available one, else the first of the
  // list. If rooms 1 and 2 are available and 1 is held, it is 2; if both are held, it is 1.
  const first = free?.find(({ id }) => !held?.has(id)) ?? free?.[0] ?? rooms?.[0];
  // Sets state during rendering, which would loop without the test for undefined. It waits for the
  // board, as an earlier choice could be a held room and would then stay. A failed fetch counts as
  // fetched too, so the choice is still made.
  if (first && board.isFetchedAfterMount && roomId === undefined) setRoomId(first.id);
  // The room is looked up again in the current list. If a refresh no longer contains it, `room` is
  // undefined, and no other is preselected, because `roomId` is still set.
  return { data: rooms, error, refetch, room: rooms?.find(({ id }) => id === roomId), setRoomId };
}

export function NewStayDialog({ onClose }: { onClose: () => void }) {
  // What remains in `rooms` is the data, error and refetch that `AsyncView` needs.
  const { room, setRoomId, ...rooms } = useRoomChoice();
  const [texts, setTexts] = useState(oneNightFromToday);
  const [billingUnit, setBillingUnit] = useState<BillingUnit>('NIGHTLY');
  const [adults, setAdults] = useState(1);
  const [children, setChildren] = useState(0);
  // Load the list before sending: after a lost answer, it tells the new stay from an older one that looks the same.
  useQuery(reservedStaysQuery);
  // Gives a text field its value and its handler in one spread. The key type allows only fields
  // that exist in `texts`.
  const bind = (field: keyof typeof texts) => ({
    value: texts[field],
    onChange: (text: string) => setTexts({ ...texts, [field]: text }),
  });
  // Optional texts that are empty become undefined, so they are left out of a JSON body. The 0 for
  // a missing room only satisfies the type, since the form is incomplete without a room.
  const stay = {
    ...texts,
    roomId: room?.id ?? 0,
    billingUnit,
    guestEmail: texts.guestEmail || undefined,
    guestPhone: texts.guestPhone || undefined,
    notes: texts.notes || undefined,
    adults,
    children,
  };
  const sendOnce = useSendOnce();
  // Tells `sendOnce` where to look for the stay, and how to recognize it, if an answer is lost.
  const isStored = { list: reservedStaysQuery, matches: isSameVisit(stay) };
  const creating = useAction(() => sendOnce(() => createStay(stay), isStored), {
    refresh: boardKeys,
    done: 'Soggiorno creato.',
    failed: 'Errore durante la creazione.',
    ifUnconfirmed: unknownWhether('il soggiorno è stato creato'),
    inPlace: true,
    onDone: onClose,
  });

  // A cleared number field falls back to the default of its handler, which is 1 adult or 0
  // children. Lower numbers are raised to the same limits, so -2 children become 0.
  return (
    <FormDialog
      title="Nuovo soggiorno"
      form={{ ...creating, save: creating.run }}
      saveLabel="Crea soggiorno"
      busyLabel="Creazione..."
      isIncomplete={!room}
      onClose={onClose}
    >
      <TextField
        label="Nome ospite"
        placeholder="es. Mario Rossi"
        required
        maxLength={255}
        {...bind('guestName')}
      />
      <div className="hotel-fields__pair">
        <TextField label="Email (opzionale)" type="email" {...bind('guestEmail')} />
        <TextField label="Telefono (opzionale)" type="tel" {...bind('guestPhone')} />
      </div>
      <AsyncView query={rooms} what="le camere" empty="Nessuna camera configurata.">
        {(all) => (
          <DropdownField label="Camera" value={room?.id ?? ''} onChange={(id) => setRoomId(Number(id))}>
            {!room && <option value="">Scegli una camera</option>}
            {all.map(({ id, roomNumber, roomTypeName, status }) => (
              <option
                key={id}
                value={id}
              >{`${roomNumber} — ${roomTypeName ?? ''}${status === 'AVAILABLE' ? '' : ` (${status})`}`}</option>
            ))}
          </DropdownField>
        )}
      </AsyncView>
      <FieldGroup label="Tipo soggiorno">
        <Tabs label="Tariffa" options={UNITS} value={billingUnit} onChange={setBillingUnit} />
      </FieldGroup>
      <div className="hotel-fields__pair">
        <TextField label="Check-in" type="datetime-local" required {...bind('checkinAt')} />
        <TextField label="Check-out" type="datetime-local" required {...bind('checkoutAt')} />
      </div>
      <div className="hotel-fields__pair">
        <NumberField
          label="Adulti"
          required
          value={adults}
          onChange={(count = 1) => setAdults(Math.max(1, count))}
        />
        <NumberField
          label="Bambini"
          value={children}
          onChange={(count = 0) => setChildren(Math.max(0, count))}
        />
      </div>
      <TextAreaField label="Note (opzionale)" rows={2} {...bind('notes')} />
    </FormDialog>
  );
}
