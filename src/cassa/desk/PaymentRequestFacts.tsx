/*
 * Renders the facts of a payment request in small pieces that the cards and the collection dialog
 * share. `PaymentRequestFacts` puts them together for a card, while the dialog picks the total and
 * the notes it needs. Apart from `LeftOutNote`, which also reads the open orders, the pieces
 * depend only on their props. The notes render nothing when they don't apply, so callers can place
 * them without a check.
 */
import { useQuery } from '@tanstack/react-query';
import { openOrdersAt } from '../../service/orders/orderLists';
import { ordersQuery } from '../../service/orders/ordersApi';
import { leftOutCents } from '../../service/orders/ordersModel';
import {
  dueCentsOf,
  formatCents,
  formatEuros,
  isPayingByCard,
  paymentMethodBadge,
  paymentOriginBadge,
  paymentRequestStatusLabel,
  requestCaparraNote,
  reservationSummaryLine,
  splitSessionProgress,
  type PaymentOrigin,
  type PaymentRequest,
} from '../cassaModel';
import '../../styles/cassa/cassa.css';

/**
 * A status without an entry gets no tone class, because the lookup falls back to an empty string.
 * Its label is still shown.
 */
const STATUS_TONES: Partial<Record<string, string>> = {
  PENDING: 'state--warning',
  PAID: 'state--success',
  REFUNDED: 'state--info',
};

export const PaymentStatus = ({ status }: { status: string }) => (
  <span className={`state ${STATUS_TONES[status] ?? ''}`}>
    {status === 'REFUNDED' && '↩️ '}
    {paymentRequestStatusLabel(status)}
  </span>
);

const ORIGIN_TONES: Partial<Record<PaymentOrigin, string>> = {
  reservation: 'state--info',
  ayce: 'state--violet',
  normal: 'state--success',
  romana: 'state--warning',
};

export function PaymentRequestFacts({ request }: { request: PaymentRequest }) {
  const origin = paymentOriginBadge(request);
  const method = paymentMethodBadge(request);
  const reservation = reservationSummaryLine(request);
  const split = splitSessionProgress(request);
  // The discount can be missing, so it counts as 0 before the comparison. A tip or discount of 0
  // gets no line.
  const { tipAmountCents, discountCents, notes } = request;
  return (
    <>
      <p>
        <BillTotal request={request} />
      </p>
      <DepositNote request={request} />
      <div className="bill-facts">
        <p>
          <span className={`state bill-origin ${ORIGIN_TONES[origin.origin] ?? ''}`}>
            {`${origin.icon}\u00a0${origin.label}`}
          </span>{' '}
          {method.label} <span aria-hidden="true">{method.icon}</span>
        </p>
        {reservation && <p>🗓️ {reservation}</p>}
        {split && (
          <p>
            {split.label}
            {split.progress && (
              <>
                {' · '}
                <b className={split.done ? 'bill-facts__done' : undefined}>{split.progress}</b>
              </>
            )}
          </p>
        )}
        {tipAmountCents > 0 && <p>Mancia: {formatCents(tipAmountCents)}</p>}
        {(discountCents ?? 0) > 0 && <p>Sconto: {formatCents(discountCents ?? 0)}</p>}
        {notes && <p className="bill-facts__notes">{notes}</p>}
      </div>
    </>
  );
}

/** Shows the full bill. If a deposit was paid, `DepositNote` shows the amount due in larger type. */
export function BillTotal({ request }: { request: PaymentRequest }) {
  // The total keeps the full amount even after a deposit. For a bill of €50 with €20 paid in
  // advance, this shows €50 in the partly paid style and `DepositNote` names the €30 due. Once the
  // request is no longer PENDING, the normal style returns.
  const isPartlyPaid = request.status === 'PENDING' && requestCaparraNote(request) !== null;
  return (
    <span className={`bill-total num ${isPartlyPaid ? 'bill-total--partly-paid' : ''}`}>
      {formatEuros(request.total)}
    </span>
  );
}

/** Warns staff before they collect, because the guest may be paying by card right now. */
export const CardNote = ({ request }: { request: PaymentRequest }) =>
  isPayingByCard(request) && (
    <p className="notice notice--warning">
      Il cliente ha aperto il pagamento con carta e forse sta pagando ora: chiediglielo prima di incassare.
    </p>
  );

/** Warns staff if guests have ordered more since they asked for the bill. They could leave without paying for it. */
export function LeftOutNote({ request: { tableNumber, splitSessionId } }: { request: PaymentRequest }) {
  // A share of a split bill always leaves out the others' shares.
  const isWholeBill = tableNumber != null && splitSessionId == null;
  // Orders already in the cache may be older than the guests' latest ones, so the note waits for a
  // read that finishes after mounting. `isWholeBill` is tested again below because a disabled
  // query can still return cached data.
  const { data = [], isFetchedAfterMount } = useQuery({ ...ordersQuery, enabled: isWholeBill });
  const cents = isWholeBill && isFetchedAfterMount ? leftOutCents(openOrdersAt(data, tableNumber)) : 0;
  return (
    cents > 0 && (
      <p className="notice notice--warning">
        Questo conto non comprende altri {formatCents(cents)} ordinati al tavolo.
      </p>
    )
  );
}

/** Shows the deposit, and the amount that is still due. Stays visible while staff choose how to collect the bill. */
export function DepositNote({ request }: { request: PaymentRequest }) {
  // A null note means that there is no deposit to report, so this check must come before the
  // status is looked at.
  const note = requestCaparraNote(request);
  if (!note) return null;
  // Nothing is left to collect on a request that isn't PENDING, so only the deposit is shown,
  // without an amount due.
  if (request.status !== 'PENDING')
    return (
      <p className="bill-deposit">
        <b>Acconto già versato</b>{' '}
        <span className="num">{formatCents(request.caparraAlreadyPaidCents ?? 0)}</span>
      </p>
    );
  return (
    <>
      <p className="bill-deposit">
        <b>⚠️ Acconto già versato</b>
        <strong>
          Da incassare: <span className="bill-deposit__due num">{formatCents(dueCentsOf(request))}</span>
        </strong>
      </p>
      <p className="small soft">{note}</p>
    </>
  );
}
