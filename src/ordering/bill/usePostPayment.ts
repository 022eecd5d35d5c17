import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { ASK_AGAIN_EVERY, paymentOutcome } from '../../cassa/online/paymentOutcome';
import { errorStatus } from '../../core/http/errors';
import { serverTime } from '../../core/http/serverClock';
import { keepDraft } from '../../core/session/drafts';
import { toast } from '../../ui/notices';
import { useAction } from '../../ui/writing/useAction';
import { usePageReturn } from '../../ui/usePageReturn';
import type { InvoiceRequest } from '../../cassa/fiscal/invoiceRequest';
import { invoiceBlockState, type GuestFiscalChoice, type InvoiceBlock } from './postPaymentModel';
import { documentDraftName, postPaymentStore } from './postPaymentStore';
import { notePayment, noteShare } from './paymentNotes';
import type { TableLink } from '../tableLink';
import { postPaymentQuery, sendFiscalChoice, sendInvoiceRequest } from './tablePaymentApi';
import { useFollowedPayment } from './useFollowedPayment';
import { openBills } from './openBills';
import { visitStore } from './visitStore';

/** The part of the farewell that is shown. Undefined while guests see the normal page. */
type PostPaymentPhase = 'checking' | 'choice' | 'main' | 'done';

/** Most receipts are issued within seconds. After these quick reads, the page asks less often. */
const QUICK_READS = 6;
const RECEIPT_EVERY = 2_000;

/**
 * Tracks a card payment, and what the guest can still request for it. While the outcome isn't known, keeps asking.
 * `sharedIds` are the open orders of a table that pays in equal shares.
 */
export function usePostPayment(link: TableLink, deviceToken: string, sharedIds: readonly number[]) {
  const [ended, setEnded] = useState<'bye' | 'invoice'>();
  const [hasChosen, setChosen] = useState(false);
  const [invoiceBlocked, setInvoiceBlocked] = useState(false);
  const { marker, byAddress, followNewest } = useFollowedPayment(link, ended !== undefined);

  const promised = marker?.returnedAt !== undefined || marker?.confirmed === true;
  const proof = {
    paymentRequestId: marker?.paymentRequestId ?? 0,
    deviceToken: marker?.mode === 'ROMANA' ? deviceToken || undefined : postPaymentStore.readToken(link),
  };
  const sessionId = marker?.confirmed ? undefined : marker?.sessionId;
  const query = postPaymentQuery(link, proof, { promised, sessionId });
  const read = useQuery({
    ...query,
    enabled: marker !== undefined,
    // Keep asking even if the guest seems to have cancelled: they may have paid in a window that they closed.
    refetchInterval: ({ state: { data, error, dataUpdateCount } }) => {
      if (!data?.paid) return errorStatus(error) !== 404 && ASK_AGAIN_EVERY;
      if (data.receiptStatus !== 'PENDING') return false;
      return dataUpdateCount < QUICK_READS ? RECEIPT_EVERY : ASK_AGAIN_EVERY;
    },
  });

  const asked = paymentOutcome(read, marker?.returnedAt);
  // The payment was refunded in the meantime, so there is no document to choose.
  const isRefunded = marker?.confirmed === true && errorStatus(read.error) === 404;
  const status = read.data?.paid && !isRefunded ? read.data : null;
  const isNewlyPaid = status !== null && marker?.confirmed === false;
  const confirm = useEffectEvent(() => {
    if (!marker) return;
    const { mode, orderIds = [] } = marker;
    if (mode === 'ROMANA') noteShare(link, orderIds, { isPaid: true });
    else notePayment(link, orderIds, { isPaid: true });
    postPaymentStore.write(link, { ...marker, confirmed: true });
  });
  useEffect(() => {
    if (isNewlyPaid) confirm();
  }, [isNewlyPaid]);

  // True if only the URL tells of the payment. The phone has lost its record of it, but may still know the orders.
  const isPaidByAddress = !marker && byAddress.outcome === 'paid';
  const isShared = sharedIds.length > 0;
  const settleOrders = useEffectEvent(() => {
    const { orders } = visitStore.read(link);
    if (orders.length === 0 && !isShared) return;
    const [bill, ...others] = openBills(orders);
    // With several bills, it isn't known which one was paid. The server won't accept a second payment for it.
    if (others.length > 0) toast.success('Pagamento completato! Grazie.');
    else if (bill) notePayment(link, bill.orderIds, { isPaid: true });
    // A guest without orders has paid a share. If it isn't stored, they are offered another guest's share next.
    else if (orders.length === 0) noteShare(link, [...sharedIds], { isPaid: true });
    byAddress.dismiss();
  });
  useEffect(() => {
    if (isPaidByAddress) settleOrders();
  }, [isPaidByAddress, isShared]);

  function end(how: 'bye' | 'invoice'): void {
    postPaymentStore.forget(link);
    if (marker) keepDraft(documentDraftName(marker));
    setEnded(how);
    setChosen(false);
    setInvoiceBlocked(false);
  }

  const choosing = useAction(
    (choice: GuestFiscalChoice, invoice: InvoiceRequest, email: string) =>
      sendFiscalChoice(link, proof, choice, invoice, email),
    {
      failed: "Errore nell'invio della scelta. Riprova.",
      refresh: [query.queryKey],
      onDone: (_nothing, choice) => (choice === 'INVOICE' ? end('invoice') : setChosen(true)),
      onFailed: (message, error) => {
        if (errorStatus(error) !== 409) return void toast.error(message);
        toast.info('Non è più possibile scegliere: lo scontrino viene emesso automaticamente.');
        endChoice();
      },
    },
  );
  const requesting = useAction(
    (invoice: InvoiceRequest, email: string) => sendInvoiceRequest(link, proof, invoice, email),
    {
      failed: 'Errore nella richiesta della fattura. Riprova.',
      onDone: () => end('invoice'),
      onFailed: (message, error) => {
        if (errorStatus(error) === 409) setInvoiceBlocked(true);
        toast.error(message);
      },
    },
  );

  function endChoice(): void {
    setChosen(true);
    void read.refetch();
  }

  function lookAgain(): void {
    followNewest();
    if (marker) void read.refetch();
    else if (byAddress.outcome === 'unknown') byAddress.askAgain();
  }
  // The payment page may have been open on top of this one.
  usePageReturn(lookAgain, !ended);

  // As of the server's last answer, not of this moment.
  const invoiceBlock: InvoiceBlock = invoiceBlocked
    ? 'unavailable'
    : invoiceBlockState(status, serverTime(read.dataUpdatedAt));

  function phase(): PostPaymentPhase | undefined {
    if (ended) return 'done';
    if (!marker) return undefined;
    if (status) return status.fiscalChoicePending && !hasChosen ? 'choice' : 'main';
    return promised && asked === 'checking' ? 'checking' : undefined;
  }

  return {
    /** While this is set, the farewell replaces the page. */
    phase: phase(),
    outcome: marker?.confirmed ? 'paid' : marker ? asked : byAddress.outcome,
    status,
    isRefunded,
    marker,
    doneKind: ended,
    invoiceBlock,
    invoiceBlocked,

    chooseDocument: choosing.run,
    isChoosing: choosing.busy,
    /** Call this when the time to choose is over. */
    endChoice,
    requestInvoice: requesting.run,
    isRequesting: requesting.busy,
    decline: () => end('bye'),
    backToMenu: () => setEnded(undefined),
    lookAgain,
  };
}
