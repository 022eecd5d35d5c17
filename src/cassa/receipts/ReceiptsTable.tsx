/*
 * Shows receipts as table rows with their status, their delivery to the customer and the actions
 * that each one allows. The row only displays; the buttons take their actions from a shared hook,
 * and voiding goes through a dialog that collects the correction first.
 */
import { useQuery } from '@tanstack/react-query';
import type { ComponentProps } from 'react';
import { DataTable } from '../../ui/DataTable';
import { billOfReceiptQuery } from '../cassaApi';
import { paymentToCorrect } from '../cassaModel';
import { RettificaModal } from '../desk/RettificaModal';
import {
  RECEIPT_STATUS_LABELS,
  awaitsRefund,
  canBeRetried,
  hasPdf,
  receiptDate,
  receiptReference,
  statoRecapito,
  type FiscalReceipt,
  type ReceiptBadge,
} from './receiptsModel';
import { useReceiptActions, useVoidReceipt } from './useReceiptActions';
import { breakable } from '../../ui/breakable';
import { useOpenDialog } from '../../ui/dialogs/DialogHost';

/**
 * The order must match the cells in `ReceiptRow`, which are written out by hand.
 */
const COLUMNS = ['Data', 'Ordine / prenotazione', 'Email cliente', 'Stato', 'Invio al cliente', 'Azioni'];

/**
 * Used for both the receipt's status and its delivery, so a change of colour here affects two
 * columns.
 */
const BADGE_CLASSES: Record<ReceiptBadge, string> = {
  pending: 'state state--warning',
  issued: 'state state--success',
  failed: 'state state--danger',
  cancelled: 'state',
};

export function ReceiptsTable({ receipts }: { receipts: readonly FiscalReceipt[] }) {
  return (
    <DataTable label="Scontrini" columns={COLUMNS} className="receipts-table">
      {receipts.map((receipt) => (
        <ReceiptRow key={receipt.id} receipt={receipt} />
      ))}
    </DataTable>
  );
}

function ReceiptRow({ receipt }: { receipt: FiscalReceipt }) {
  const { status, customerEmail, errorMessage } = receipt;
  // Undefined for a status without a label, in which case the cell shows the raw value instead of
  // staying empty.
  const known = RECEIPT_STATUS_LABELS[status];
  const delivery = statoRecapito(receipt.delivery);
  return (
    <tr>
      <td className="num">{receiptDate(receipt)}</td>
      <th scope="row">{receiptReference(receipt)}</th>
      <td className="receipts-table__email">{breakable(customerEmail || '—')}</td>
      <td>
        {known ? <span className={BADGE_CLASSES[known.badge]}>{known.label}</span> : status}
        {status === 'FAILED' && errorMessage && <p className="field__error">{errorMessage}</p>}
      </td>
      <td>
        <span className={BADGE_CLASSES[delivery.classe]} data-stato-recapito={delivery.stato}>
          {delivery.etichetta}
        </span>
        {delivery.dettaglio && <p className="help">{delivery.dettaglio}</p>}
        {delivery.errore && <p className="field__error">{delivery.errore}</p>}
      </td>
      <td>
        <ReceiptButtons receipt={receipt} />
      </td>
    </tr>
  );
}

/**
 * Each button has its own condition, so a receipt can show several. An issued receipt offers
 * refund and voiding as one step, while `awaitsRefund` offers the refund alone.
 */
function ReceiptButtons({ receipt }: { receipt: FiscalReceipt }) {
  const { retry, download, view, refund, busy } = useReceiptActions(receipt);
  const openDialog = useOpenDialog();
  const correct = () => openDialog((close) => <VoidReceiptDialog receipt={receipt} onClose={close} />);
  return (
    <div className="receipts-table__actions">
      {canBeRetried(receipt) && (
        <RowButton look="main" disabled={retry.busy} onClick={() => void retry.run()}>
          {retry.busy ? 'Riprovo…' : '↻ Riprova'}
        </RowButton>
      )}
      {hasPdf(receipt) && (
        <>
          <RowButton look="plain" disabled={busy} onClick={download}>
            ⬇ Scarica
          </RowButton>
          <RowButton look="plain" disabled={busy} onClick={view}>
            👁 Visualizza
          </RowButton>
        </>
      )}
      {receipt.status === 'ISSUED' && (
        <RowButton look="plain button--danger" disabled={busy} onClick={correct}>
          🧾 Rimborsa e annulla
        </RowButton>
      )}
      {awaitsRefund(receipt) && (
        <RowButton look="danger" disabled={busy} onClick={refund}>
          ↩️ Rimborsa cliente
        </RowButton>
      )}
    </div>
  );
}

/**
 * `look` goes into the class name as it is, so it can carry a second class: "plain button--danger"
 * ends as "button--plain button--danger". The type and class come after the spread, so callers
 * can't replace them.
 */
const RowButton = ({ look, ...button }: ComponentProps<'button'> & { look: string }) => (
  <button {...button} type="button" className={`button button--small button--${look}`} />
);

/**
 * Opens without waiting for the bill. Until that arrives, the dialog has only the receipt's own
 * payment data.
 */
function VoidReceiptDialog({ receipt, onClose }: { receipt: FiscalReceipt; onClose: () => void }) {
  const voiding = useVoidReceipt(receipt, onClose);
  const { paymentRequestId, createdAt, paymentStatus, paymentMethod } = receipt;
  const { data: bill } = useQuery(billOfReceiptQuery(paymentRequestId, createdAt));
  const known = bill && paymentToCorrect(bill);
  // Status and method come after the spread, so the receipt's values win over those of the bill.
  // Any method other than STRIPE asks for a cash withdrawal: TABLE and CASHIER do, and so does a
  // missing method.
  return (
    <RettificaModal
      descrizione={receipt.documentId ? `Documento n. ${receipt.documentId}` : `Scontrino #${receipt.id}`}
      pagamento={{ ...known, status: paymentStatus, paymentMethod }}
      richiedeUscitaDiCassa={paymentMethod !== 'STRIPE'}
      inCorso={voiding.busy}
      errore={voiding.error}
      onAnnulla={onClose}
      onConferma={(correction) => void voiding.run(correction)}
    />
  );
}
