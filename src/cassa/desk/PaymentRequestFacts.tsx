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

/** A request for the bill, the amount above all. */
export function PaymentRequestFacts({ request }: { request: PaymentRequest }) {
  const origin = paymentOriginBadge(request);
  const method = paymentMethodBadge(request);
  const reservation = reservationSummaryLine(request);
  const split = splitSessionProgress(request);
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

/** The full bill. Where less is still to be taken, that is the larger figure: see `DepositNote`. */
export function BillTotal({ request }: { request: PaymentRequest }) {
  const isPartlyPaid = request.status === 'PENDING' && requestCaparraNote(request) !== null;
  return (
    <span className={`bill-total num ${isPartlyPaid ? 'bill-total--partly-paid' : ''}`}>
      {formatEuros(request.total)}
    </span>
  );
}

/** Before staff take the money: the guest may be typing his card's number. */
export const CardNote = ({ request }: { request: PaymentRequest }) =>
  isPayingByCard(request) && (
    <p className="notice notice--warning">
      Il cliente ha aperto il pagamento con carta e forse sta pagando ora: chiediglielo prima di incassare.
    </p>
  );

/** Before the guests leave: nobody would ask them for what they ordered after the bill. */
export function LeftOutNote({ request: { tableNumber, splitSessionId } }: { request: PaymentRequest }) {
  // Who pays his share leaves the others' out.
  const isWholeBill = tableNumber != null && splitSessionId == null;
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

/** Whoever collects must take off what was paid before: what is left stays in view while he chooses. */
export function DepositNote({ request }: { request: PaymentRequest }) {
  const note = requestCaparraNote(request);
  if (!note) return null;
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
