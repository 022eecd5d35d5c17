/*
 * Shows one booking as a card with its guest, period, payment and state, and offers the decisions
 * that staff can still take. The status picks the label, holds back the payment mode while a
 * payment is pending, and helps to select the buttons. A decision goes through useStatusChange to
 * decideBeachReservation and ends in a toast.
 */
import { formatDateIt } from '../../core/text/dates';
import { displayEuroCents } from '../../core/text/money';
import { joinWithDots } from '../../core/text/values';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { toast } from '../../ui/notices';
import { umbrellaPlace } from '../beachModel';
import { useStatusChange } from '../../ui/writing/useStatusChange';
import { beachReservationsQuery, decideBeachReservation } from './beachReservationsApi';
import {
  beachReservationLastDay,
  canMarkNoShow,
  freeingSentence,
  lastsSeveralDays,
  refusalQuestion,
  type BeachReservation,
} from './beachReservationsModel';
import { OffSaleMark } from './OffSaleMark';

/**
 * Each status has a label and its CSS classes, in that order, because the card destructures them
 * by position.
 */
const STATES = {
  PENDING: ['Da confermare', 'state state--warning'],
  PENDING_PAYMENT: ['Attesa pagamento', 'state state--info'],
  CONFIRMED: ['Confermata', 'state state--success'],
  NO_SHOW: ['Non presentato', 'state'],
  CANCELLED: ['Rifiutata', 'state state--danger'],
};
const PAYMENT_MODES = { PAY_AFTER: 'Paga sul posto', PAY_BEFORE: 'Pagato online', DEPOSIT: 'Acconto' };

/** Includes the year, because the list covers several seasons. */
const periodWithYear = (reservation: BeachReservation) =>
  lastsSeveralDays(reservation)
    ? `dal ${formatDateIt(reservation.reservationDate)} al ${formatDateIt(beachReservationLastDay(reservation))}`
    : formatDateIt(reservation.reservationDate);

interface BeachReservationCardProps {
  reservation: BeachReservation;
  today: string;
}

export function BeachReservationCard({ reservation, today }: BeachReservationCardProps) {
  // The last line's guards must be real booleans or texts: !! turns a deposit of 0 into false, so
  // no bare 0 is passed on. In the same way, 0 lettini fails the comparison and adds nothing.
  const { status, guestName, guestPhone, guestEmail, lettiniRequested, paymentMode, depositCents } =
    reservation;
  // A status that STATES doesn't list is shown as its raw value in the neutral style. Without the
  // fallback, destructuring undefined would throw.
  const [label, look] = STATES[status] ?? [status, 'state'];
  return (
    <article className="card beach-card">
      <header>
        <h2>⛱️ {umbrellaPlace(reservation)}</h2>
        <span className={look}>{label}</span>
      </header>
      <OffSaleMark reservation={reservation} />
      <p>
        {/* Isolates the name: an Arabic one would reorder the groups of digits in the phone number after it. */}
        <strong dir="auto">{guestName}</strong>
        {guestPhone && ` · ☎ ${guestPhone}`}
        {guestEmail && ` · ✉ ${guestEmail}`}
      </p>
      <p>
        {joinWithDots(
          `📅 ${periodWithYear(reservation)}`,
          lettiniRequested > 0 && `🛋 ${lettiniRequested} lettini`,
        )}
      </p>
      <p className="soft">
        {joinWithDots(
          // Hide the payment mode until the guest has paid: it already says "Pagato online".
          status !== 'PENDING_PAYMENT' && paymentMode && (PAYMENT_MODES[paymentMode] ?? paymentMode),
          !!depositCents && `acconto ${displayEuroCents(depositCents)}`,
        )}
      </p>
      <Decisions reservation={reservation} today={today} />
    </article>
  );
}

/**
 * The two groups of buttons are independent. A PENDING booking that starts today offers all three
 * decisions, while a CONFIRMED one that starts tomorrow offers none and leaves the footer empty.
 */
function Decisions({ reservation, today }: BeachReservationCardProps) {
  const confirm = useConfirm();
  // For a booking from 5 to 7 July, this names 7 July as the last freed day on 6 July, and says
  // only that the umbrella is freed on 7 July. From 8 July it is undefined, so the question and
  // the toast promise no free umbrella.
  const freeing = freeingSentence(reservation, today);
  const outcomes = {
    CONFIRMED: 'Prenotazione confermata',
    CANCELLED: 'Prenotazione rifiutata',
    NO_SHOW: freeing ? 'Mancato arrivo segnato: l’ombrellone è di nuovo libero' : 'Mancato arrivo segnato',
  };
  // The buttons share this busy flag, so no second decision can start from the card while one is
  // running.
  const { run, busy } = useStatusChange(beachReservationsQuery, reservation, decideBeachReservation, {
    failed: 'Errore nell’aggiornamento della prenotazione',
    // decideBeachReservation returns no data, so the message is chosen by the status that was
    // asked for.
    onDone: (_answer, status) => toast.success(outcomes[status]),
  });
  // A no-show is confirmed first, as a refusal is, whereas accepting runs at once. The ?? '' keeps
  // the word "undefined" out of the text for a booking that is already over.
  const askNoShow = () =>
    confirm(
      {
        title: `Segnare il mancato arrivo di ${reservation.guestName}?`,
        text: `${freeing ?? ''} Al cliente non viene mandata alcuna email e non parte alcun rimborso automatico: un eventuale incasso resta dov’è.`,
        confirm: 'Segna il mancato arrivo',
      },
      () => run('NO_SHOW'),
    );

  return (
    <footer>
      {reservation.status === 'PENDING' && (
        <>
          <button
            type="button"
            className="button button--main"
            disabled={busy}
            onClick={() => run('CONFIRMED')}
          >
            ✓ Accetta
          </button>
          <button
            type="button"
            className="button button--danger"
            disabled={busy}
            onClick={() => confirm(refusalQuestion(reservation), () => run('CANCELLED'))}
          >
            ✕ Rifiuta
          </button>
        </>
      )}
      {canMarkNoShow(reservation, today) && (
        <button
          type="button"
          className="button button--plain"
          title="Il cliente non si è presentato: niente email, niente rimborso automatico"
          disabled={busy}
          onClick={askNoShow}
        >
          🚫 Non presentato
        </button>
      )}
    </footer>
  );
}
