/*
 * Adds an umbrella or edits an existing one, depending on whether `umbrella` is given.
 * `useRowForm` holds the typed text and saves it, with the conversions from `umbrellaForm` between
 * stored row, form and request body. An existing umbrella also gets a status field, a rent button
 * and notes about bookings and rentals. `BookedNote` reads bookings and rentals itself, but takes
 * the status from the form, so its text follows a choice that isn't saved yet.
 */
import { useQuery } from '@tanstack/react-query';
import { DropdownField } from '../../ui/fields/Field';
import { NumberTextField } from '../../ui/fields/NumberField';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useRowForm } from '../../ui/forms/useRowForm';
import { useToday } from '../../ui/reading/useToday';
import { umbrellasApi, umbrellasQuery } from '../beachApi';
import {
  isKeptRental,
  UMBRELLA_STATUSES,
  type BeachLayout,
  type BeachUmbrella,
  type BeachUmbrellaStatus,
} from '../beachModel';
import { RentButton } from '../rentals/RentButton';
import { rentalsQuery } from '../rentals/rentalsApi';
import { beachReservationsQuery } from '../reservations/beachReservationsApi';
import { beachPeriodLabel, comingReservations } from '../reservations/beachReservationsModel';
import { UMBRELLA_DAY_LABELS } from '../umbrellaDay';
import { SharedFields } from './SharedFields';
import { EMPTY_UMBRELLA, umbrellaBody, umbrellaProblems, umbrellaToForm } from './umbrellaForm';

interface UmbrellaEditorProps {
  /** Undefined to add a new umbrella. */
  umbrella: BeachUmbrella | undefined;
  layout: BeachLayout | undefined;
  /**
   * Called after a successful save and by the cancel button, which is shown for an existing
   * umbrella but not while adding one.
   */
  onLeave: () => void;
}

export const editorTitle = (umbrella: BeachUmbrella | undefined) =>
  umbrella ? 'Modifica ombrellone' : 'Aggiungi ombrellone';

export function UmbrellaEditor({ umbrella, layout, onLeave }: UmbrellaEditorProps) {
  const { form, change, save, busy } = useRowForm({
    list: umbrellasQuery,
    row: umbrella,
    // The form holds text, so a stored row is converted first. Without a row it starts from the
    // empty form, whose status is LIBERO.
    toForm: (stored) => (stored ? umbrellaToForm(stored) : EMPTY_UMBRELLA),
    create: (typed) => umbrellasApi.create(umbrellaBody(typed)),
    // `umbrellaBody` leaves the status out, so it is added here. A new umbrella is sent without
    // one, as its form has no status field.
    update: (id, typed) => umbrellasApi.update(id, { ...umbrellaBody(typed), status: typed.status }),
    created: "l'ombrellone è stato creato",
    // A new umbrella has no id to look for, so it is recognised by its number. The typed text must
    // be converted first: the stored 12 is never strictly equal to "12".
    matches: ({ number }, typed) => number === Number(typed.number),
    failed: 'Errore nel salvataggio dell’ombrellone',
    done: umbrella ? 'Ombrellone aggiornato' : 'Ombrellone creato',
    onDone: onLeave,
  });
  const { errors, check } = useFieldErrors(umbrellaProblems(form));

  // `noValidate` turns off the browser's own checks, such as `min`, so that the messages from
  // `umbrellaProblems` appear instead. Nothing is saved unless `check` passes.
  return (
    <Form className="stack" aria-label={editorTitle(umbrella)} noValidate onSubmit={() => check() && save()}>
      <div className="beach-fields">
        <NumberTextField
          label="Numero"
          min={1}
          placeholder="12"
          hint={
            umbrella &&
            Number(form.number) !== umbrella.number &&
            `Poi ristampa il QR: quello di prima dice ancora «Ombrellone ${umbrella.number}».`
          }
          error={errors.number}
          value={form.number}
          onChange={(number) => change({ number })}
        />
        <SharedFields form={form} layout={layout} errors={errors} onChange={change} />
        {umbrella && (
          <DropdownField
            label="Stato"
            hint={
              form.status === 'LIBERO'
                ? !umbrella.rentedToName && 'Prenotabile online.'
                : 'Non prenotabile online finché non torna «Libero».'
            }
            value={form.status}
            onChange={(status) => change({ status })}
          >
            {UMBRELLA_STATUSES.map((status) => (
              <option key={status} value={status}>
                {UMBRELLA_DAY_LABELS[status]}
              </option>
            ))}
          </DropdownField>
        )}
      </div>
      {umbrella && <BookedNote umbrella={umbrella} status={form.status} />}
      {umbrella?.rentedToName && form.status === 'LIBERO' && (
        <p className="notice notice--warning" role="status">
          Resta affittato a {umbrella.rentedToName}: per liberarlo annulla il noleggio.
        </p>
      )}
      <div className="cluster">
        <button type="submit" className="button button--main" disabled={busy}>
          {umbrella ? 'Salva' : 'Aggiungi'}
        </button>
        {umbrella && (
          <>
            <RentButton umbrella={umbrella} className="button button--line" />
            <button type="button" className="button button--plain" onClick={onLeave}>
              Annulla
            </button>
          </>
        )}
      </div>
    </Form>
  );
}

interface BookedNoteProps {
  umbrella: BeachUmbrella;
  /**
   * The status chosen in the form, which may differ from `umbrella.status` until it is saved.
   */
  status: BeachUmbrellaStatus;
}

/** Tells staff who has booked the umbrella, or will rent it later. The status doesn't show bookings. */
function BookedNote({ umbrella, status }: BookedNoteProps) {
  const today = useToday();
  // Bookings that are still loading or can't be read count as none, so a missing note doesn't
  // prove that the umbrella is free.
  const bookings = comingReservations(useQuery(beachReservationsQuery).data ?? [], umbrella.id, today);
  // Rentals that start today or earlier are left out: this part is about later renters. The others
  // take the shape of a booking, so that both kinds go through the same label. Their fixed status
  // CONFIRMED keeps them from being marked as "da confermare".
  const renters = (useQuery(rentalsQuery(umbrella.id)).data ?? [])
    .filter((rental) => isKeptRental(rental) && rental.startDate > today)
    .map(({ renterName, startDate, endDate }) => ({
      guestName: renterName,
      reservationDate: startDate,
      endDate,
      status: 'CONFIRMED',
    }));
  const guests = [...bookings, ...renters].map(
    (booking) =>
      `${booking.guestName} (${beachPeriodLabel(booking)}${booking.status === 'PENDING' ? ', da confermare' : ''})`,
  );
  // This must stay below the hooks: React needs the same hooks in the same order on each render,
  // even when there is nothing to show.
  if (guests.length === 0) return null;
  // Searching `bookings` is enough, because renters are CONFIRMED by construction.
  const hasRequest = bookings.some((booking) => booking.status === 'PENDING');
  return (
    <p className="notice notice--warning" role="status">
      È già prenotato: {guests.join(', ')}.
      {status === 'ABBONATO' &&
        hasRequest &&
        ' Finché è di un abbonato, la richiesta da confermare non si può accettare.'}
    </p>
  );
}
