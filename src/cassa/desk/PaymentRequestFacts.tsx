import {
  dueCentsOf,
  formatCents,
  formatEuro,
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
      <p className="bill-total num">{formatEuro(request.total)}</p>
      <DepositNote request={request} />
      <div className="bill-facts">
        <p>
          <span className={`state bill-origin ${ORIGIN_TONES[origin.origin] ?? ''}`}>
            {origin.icon} {origin.label}
          </span>{' '}
          {method.label} {method.icon}
        </p>
        {reservation && <p>🗓️ {reservation}</p>}
        {split && (
          <p>
            {split.label}{' '}
            {split.progress && (
              <b className={split.done ? 'bill-facts__done' : undefined}>{split.progress}</b>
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

/** Whoever collects must take off what was paid before: what is left stays in view while he chooses. */
export function DepositNote({ request }: { request: PaymentRequest }) {
  const note = requestCaparraNote(request);
  if (!note) return null;
  return (
    <>
      <p className="bill-deposit">
        <b>⚠️ Acconto già versato</b>
        {request.status === 'PENDING' && (
          <strong className="num">Da incassare: {formatCents(dueCentsOf(request))}</strong>
        )}
      </p>
      <p className="small soft">{note}</p>
    </>
  );
}
