/*
 * Draws one payment request as a card and works out from its data which actions staff are offered.
 * Collecting is handed to the parent, while cancelling, refunding and correcting open dialogs
 * through `usePaymentDialogs`. The three conditions are tested independently, so the refund and
 * correction buttons can appear side by side.
 */
import { useId } from 'react';
import { VazeDideReportButton } from '../../service/orders/VazeDideReportButton';
import { askedAt, canRefund, paymentRequestTitle, type PaymentRequest } from '../cassaModel';
import { usePaymentDialogs } from './paymentDialogs';
import { PaymentRequestFacts, PaymentStatus } from './PaymentRequestFacts';
import { scontrinoEmesso } from './rimborsoScontrino';

interface PaymentRequestCardProps {
  request: PaymentRequest;
  /**
   * The parent owns the collection dialog, so that dialog doesn't unmount when this card leaves
   * the list.
   */
  onCollect: () => void;
}

/** Shows a payment request on the wide screen, with its actions. */
export function PaymentRequestCard({ request, onCollect }: PaymentRequestCardProps) {
  // Many cards are on the page at once, so each needs its own id for `aria-labelledby` to find the
  // right heading.
  const titleId = useId();
  const isWaiting = request.status === 'PENDING';
  const ask = usePaymentDialogs(request);
  return (
    <article
      className={`card desk-bill desk-bill--${request.status.toLowerCase()}`}
      aria-labelledby={titleId}
    >
      <header className="desk-bill__head">
        <h2 id={titleId}>{paymentRequestTitle(request)}</h2>
        <PaymentStatus status={request.status} />
        <time className="soft num" dateTime={request.requestedAt}>
          {askedAt(request)}
        </time>
      </header>
      <PaymentRequestFacts request={request} />
      <footer className="desk-bill__actions">
        {isWaiting && (
          <>
            <button type="button" className="button button--main desk-bill__collect" onClick={onCollect}>
              ✓ Segna pagato
            </button>
            <button type="button" className="button" onClick={ask.cancel}>
              ✕ Annulla
            </button>
            <VazeDideReportButton tableNumber={request.tableNumber} paymentRequestId={request.id} />
          </>
        )}
        {canRefund(request) && (
          <button type="button" className="button" onClick={ask.refund}>
            ↩️ Rimborsa
          </button>
        )}
        {scontrinoEmesso(request) && (
          <button type="button" className="button" onClick={ask.correct}>
            🧾 Rimborsa e annulla
          </button>
        )}
      </footer>
    </article>
  );
}
