import { serverNow } from '../core/http/serverClock';
import { displayEuroCents, eurosToCents } from '../core/text/money';
import {
  formatDayAndTimeIt,
  formatDayMonthIt,
  formatTimeIt,
  parseIsoDate,
  todayInRome,
} from '../core/text/dates';
import { pluralize, joinWithDots } from '../core/text/values';
import { isOfThisService } from '../service/kitchen/kitchenModel';
import { pickupTimeLabel } from '../service/takeaway/takeawayModel';
import { notaCaparraVersata } from './deposits/caparraVersata';
import { rimborsabile, scontrinoEmesso, type PaymentToCorrect } from './desk/rimborsoScontrino';
import type { PAYMENT_METHODS, SESSION_MODES } from './paymentKinds';

/** Payment requests, as the cash desk shows them. */

type PaymentRequestStatus = 'PENDING' | 'PAID' | 'REFUNDED' | 'CANCELLED';
export type PaymentMethod = (typeof PAYMENT_METHODS)[number];
export type ReceiptStatus = 'PENDING' | 'ISSUED' | 'FAILED' | 'CANCELLED';
export type SessionMode = (typeof SESSION_MODES)[number];

export interface PaymentRequest {
  id: number;
  status: PaymentRequestStatus;
  requestedAt: string;
  tableNumber: number | null;
  orderType: string;
  requestedTime?: string | null;

  reservationId?: number | null;
  reservationDate?: string | null;
  reservationTime?: string | null;
  guestsCount?: number | null;

  splitSessionId?: number | null;
  sessionMode?: SessionMode | null;
  /** How many shares of a split bill this request pays. */
  coverCount?: number | null;
  splitPaidCovers?: number | null;
  splitGuestCount?: number | null;

  paymentMethod: PaymentMethod;
  /** The full bill, in euros, including a deposit that is already paid. */
  total: number;
  caparraAlreadyPaidCents?: number | null;
  tipAmountCents: number;
  discountCents?: number | null;
  notes?: string | null;
  receiptStatus?: ReceiptStatus | null;
}

interface Badge {
  icon: string;
  label: string;
}

export const formatCents = displayEuroCents;
export const formatEuros = (euros: number) => formatCents(euros * 100);

// ── Labels ──────────────────────────────────────────────────────────────────────────────────────────

const NO_TABLE = 'Senza tavolo';

type Titled = Pick<PaymentRequest, 'tableNumber' | 'orderType' | 'requestedTime'>;

export function paymentRequestTitle({ tableNumber, orderType, requestedTime }: Titled): string {
  if (tableNumber != null) return `Tavolo ${tableNumber}`;
  const time = pickupTimeLabel(requestedTime).toLowerCase();
  if (orderType === 'TAKEAWAY') return `Asporto · ritiro ${time}`;
  return orderType === 'DELIVERY' ? `Consegna · ${time}` : NO_TABLE;
}

export const dayAsked = ({ requestedAt }: PaymentRequest) => todayInRome(new Date(requestedAt));
const isOfToday = (request: PaymentRequest) => dayAsked(request) === todayInRome();

/** Returns "21:40", or "31/12, 21:40" if the request isn't from today. */
export const askedAt = (request: PaymentRequest) =>
  (isOfToday(request) ? formatTimeIt : formatDayAndTimeIt)(request.requestedAt);

/** Returns "Tavolo 9". Bills without a table also need the note: "Asporto · ritiro 13:15 · Sara", "Ombrellone 17". */
export function billOwner(request: PaymentRequest): string {
  const title = paymentRequestTitle(request);
  if (request.tableNumber != null || !request.notes) return title;
  return title === NO_TABLE ? request.notes : joinWithDots(title, request.notes);
}

/** Returns "Tavolo 9 · 76,50 €", for dialogs. */
export const billName = (request: PaymentRequest) => `${billOwner(request)} · ${formatEuros(request.total)}`;

/** PENDING only means that the guest has opened the payment page. They may never finish there. */
const CARD_LABELS: Record<PaymentRequestStatus, string> = {
  PENDING: 'Carta: non ancora pagato',
  PAID: 'Pagato con carta',
  REFUNDED: 'Pagato con carta',
  CANCELLED: 'Carta: non pagato',
};

export function paymentMethodBadge({
  paymentMethod,
  status,
}: Pick<PaymentRequest, 'paymentMethod' | 'status'>): Badge {
  if (paymentMethod === 'TABLE') return { icon: '📱', label: 'Paga al tavolo' };
  if (paymentMethod === 'STRIPE') return { icon: '💳', label: CARD_LABELS[status] };
  return { icon: '🏪', label: 'Paga in cassa' };
}

/** True while the guest may be paying by card. If staff collect the bill as well, it is paid twice. */
export const isPayingByCard = ({ paymentMethod, status }: PaymentRequest) =>
  paymentMethod === 'STRIPE' && status === 'PENDING';

export type PaymentOrigin = 'reservation' | 'ayce' | 'normal' | 'romana' | 'notable' | 'table';

const SPLIT_ORIGINS: Record<SessionMode, Badge & { origin: PaymentOrigin }> = {
  AYCE: { origin: 'ayce', icon: '🍽️', label: 'All You Can Eat' },
  NORMAL: { origin: 'normal', icon: '💳', label: 'Paga online il tuo' },
  ROMANA: { origin: 'romana', icon: '🍷', label: 'Alla romana' },
};

/** Returns where the request comes from. `origin` selects the colour. */
export function paymentOriginBadge(request: PaymentRequest): Badge & { origin: PaymentOrigin } {
  const { reservationId, splitSessionId, sessionMode, orderType, tableNumber } = request;
  if (reservationId != null) return { origin: 'reservation', icon: '📅', label: 'Da prenotazione' };
  if (splitSessionId != null) return SPLIT_ORIGINS[sessionMode ?? 'ROMANA'] ?? SPLIT_ORIGINS.ROMANA;
  if (orderType === 'TAKEAWAY') return { origin: 'notable', icon: '🥡', label: 'Asporto' };
  if (orderType === 'DELIVERY') return { origin: 'notable', icon: '🛵', label: 'Consegna' };
  if (tableNumber != null) return { origin: 'table', icon: '🍽️', label: 'Al tavolo' };
  return { origin: 'notable', icon: '🏪', label: 'Senza tavolo' };
}

const shortDay = new Intl.DateTimeFormat('it-IT', { weekday: 'short', day: '2-digit', month: '2-digit' });

/** Returns "sab 05/03 · 20:30 · 4 coperti". */
export function reservationSummaryLine(request: PaymentRequest): string | null {
  const { reservationId, reservationDate, reservationTime, guestsCount } = request;
  const day = parseIsoDate(reservationDate);
  if (reservationId == null || !day) return null;
  const covers = guestsCount == null ? '' : pluralize(guestsCount, 'coperto', 'coperti');
  return joinWithDots(shortDay.format(day), reservationTime?.slice(0, 5), covers);
}

/** Returns the shares of a split bill that this request pays, and the table's progress including them. */
export function splitSessionProgress(request: PaymentRequest) {
  const { splitSessionId, sessionMode, splitGuestCount } = request;
  if (splitSessionId == null || (sessionMode !== 'AYCE' && sessionMode !== 'ROMANA')) return null;
  const shares = request.coverCount ?? 1;
  // The session only counts the request's shares once they are paid.
  const paid = (request.splitPaidCovers ?? 0) + (request.status === 'PENDING' ? shares : 0);
  const done = splitGuestCount != null && paid >= splitGuestCount;
  const { icon, label } = SPLIT_ORIGINS[sessionMode];
  return {
    label: `${icon}\u00a0${label} · ${pluralize(shares, 'quota', 'quote')}`,
    progress: splitGuestCount == null ? null : `quota ${paid}/${splitGuestCount}${done ? ' ✓' : ''}`,
    done,
  };
}

export const requestCaparraNote = ({ caparraAlreadyPaidCents }: PaymentRequest) =>
  notaCaparraVersata(caparraAlreadyPaidCents);

/** Returns the amount that is still to be collected: the bill minus the deposit. */
export const dueCentsOf = ({
  total,
  caparraAlreadyPaidCents,
}: Pick<PaymentRequest, 'total' | 'caparraAlreadyPaidCents'>) =>
  Math.max(0, eurosToCents(total) - Math.round(caparraAlreadyPaidCents ?? 0));

/** True for a payment made with a booking, before any order. Only the booking knows how much of it is a deposit. */
export const isBookingPayment = ({ reservationId, tableNumber }: PaymentRequest) =>
  reservationId != null && tableNumber == null;

/** True if a refund may leave the venue a deposit. Room and umbrella payments name no booking, so check the title. */
export const mayHoldDeposit = (request: PaymentRequest) => paymentRequestTitle(request) === NO_TABLE;

const paidByCardCents = (request: PaymentRequest) => dueCentsOf(request) + (request.tipAmountCents || 0);

/** False if a deposit covered the whole bill: nothing was charged to the card, so there is nothing to refund. */
export const canRefund = (request: PaymentRequest) => rimborsabile(request) && paidByCardCents(request) > 0;

/** Explains the refunded amount if it differs from the bill that staff see. */
export function refundNote(request: PaymentRequest): string | null {
  const { tipAmountCents, caparraAlreadyPaidCents } = request;
  if (mayHoldDeposit(request)) return 'Se comprende la caparra di una prenotazione, quella resta al locale.';
  if (!tipAmountCents && !caparraAlreadyPaidCents) return null;
  const tip = tipAmountCents ? ', mancia compresa' : '';
  const deposit = caparraAlreadyPaidCents ? ', senza la caparra già versata' : '';
  return `Sulla sua carta tornano ${formatCents(paidByCardCents(request))}${tip}${deposit}.`;
}

export const paymentToCorrect = (request: PaymentRequest): PaymentToCorrect => ({
  status: request.status,
  paymentMethod: request.paymentMethod,
  amountPaidCents: dueCentsOf(request),
  tipAmountCents: request.tipAmountCents,
  caparraCents: mayHoldDeposit(request) ? undefined : 0,
  isAtTable: request.tableNumber != null,
});

const STATUS_LABELS: Partial<Record<string, string>> = {
  PENDING: 'In attesa',
  PAID: 'Pagato',
  REFUNDED: 'Rimborsato',
};

export const paymentRequestStatusLabel = (status: string) => STATUS_LABELS[status] ?? 'Annullato';

// ── Lists ───────────────────────────────────────────────────────────────────────────────────────────

export interface RequestRow {
  id: number;
  title: string;
  value: string;
  /**
   * Tells requests with the same title apart: the day if it isn't today, the note if there is no table, and whether the
   * guest is paying by card.
   */
  detail: string;
  state: string;
  tone: 'ready' | 'neutral';
}

const SPLIT_STATES: Record<SessionMode, string> = {
  AYCE: 'ayce',
  NORMAL: 'paga online',
  ROMANA: 'alla romana',
};

function rowState(request: PaymentRequest): string {
  const { splitSessionId, sessionMode, orderType } = request;
  if (request.status === 'REFUNDED') return 'rimborsato';
  if ((request.caparraAlreadyPaidCents ?? 0) > 0) return 'acconto versato';
  if (splitSessionId != null) return SPLIT_STATES[sessionMode ?? 'ROMANA'] ?? SPLIT_STATES.ROMANA;
  if (request.reservationId != null) return 'da prenotazione';
  if (orderType === 'TAKEAWAY') return 'asporto';
  if (orderType === 'DELIVERY') return 'consegna';
  return paymentMethodBadge(request).label.toLowerCase();
}

const oldestFirst = (requests: readonly PaymentRequest[]) =>
  requests.toSorted((left, right) => Date.parse(left.requestedAt) - Date.parse(right.requestedAt));

const isWaiting = ({ status }: PaymentRequest) => status === 'PENDING';

export const ASKED_LAST_EVENING = 'Chiesti ieri sera';

export const forgottenTitle = ({ length }: readonly unknown[]) =>
  `Ancora aperti dai giorni scorsi (${length})`;

/**
 * Splits the requests for one day's page. In the first hours after midnight, guests who asked for the bill before it
 * still count as today's: they may pay only now. Older open requests are kept apart, or they would bury tonight's.
 */
export function byDay(requests: readonly PaymentRequest[], day: string | undefined, now = serverNow()) {
  if (!day) return { ofDay: [...requests], lastEvening: [], forgotten: [] };
  const isCurrent = (request: PaymentRequest) =>
    dayAsked(request) === day || isOfThisService({ createdAt: request.requestedAt }, now);
  const current = requests.filter(isCurrent);
  const isOfDay = (request: PaymentRequest) => isWaiting(request) || dayAsked(request) === day;
  return {
    ofDay: current.filter(isOfDay),
    lastEvening: current.filter((request) => !isOfDay(request)),
    forgotten: requests.filter((request) => isWaiting(request) && !isCurrent(request)),
  };
}

/** Sorts requests for the wide screen: pending ones first, oldest on top, then the others in the server's order. */
export const waitingFirst = (requests: readonly PaymentRequest[]): PaymentRequest[] => [
  ...oldestFirst(requests.filter(isWaiting)),
  ...requests.filter((request) => !isWaiting(request)),
];

/** Returns the phone's tiles, oldest request first. */
export const buildRequestRows = (requests: readonly PaymentRequest[]): RequestRow[] =>
  oldestFirst(requests).map((request) => {
    const state = rowState(request);
    const method = paymentMethodBadge(request).label.toLowerCase();
    return {
      id: request.id,
      title: paymentRequestTitle(request),
      value: formatEuros(request.total),
      detail: joinWithDots(
        !isOfToday(request) && formatDayMonthIt(request.requestedAt),
        request.tableNumber == null && request.notes,
        isPayingByCard(request) && state !== method && method,
      ),
      state,
      tone: isWaiting(request) ? 'ready' : 'neutral',
    };
  });

export const pendingRequestsLabel = ({ length }: readonly unknown[]) =>
  length === 0 ? 'Nessuna richiesta in attesa' : `${pluralize(length, 'richiesta', 'richieste')} in attesa`;

// ── Actions ─────────────────────────────────────────────────────────────────────────────────────────

/** For the phone, which only voids receipts of card payments. The web page voids any receipt. */
export const canCancelReceipt = (request: PaymentRequest) =>
  request.paymentMethod === 'STRIPE' &&
  (request.status === 'PAID' || request.status === 'REFUNDED') &&
  scontrinoEmesso(request);

/** True until the venue issues receipts through the platform. Until then, it must use its own till. */
export const showFiscalDisclaimer = (venue: { fiscalEnabled?: boolean } | undefined) =>
  venue?.fiscalEnabled !== true;

export const FISCAL_DISCLAIMER =
  'Nota: questa app non emette scontrini o ricevute fiscali. Il ristorante è tenuto ad emettere scontrino/ricevuta con il proprio registratore di cassa ai sensi del D.Lgs. 127/2015.';
