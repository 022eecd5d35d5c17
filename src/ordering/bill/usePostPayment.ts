import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { toast } from 'sonner';
import { ASK_AGAIN_EVERY, paymentOutcome } from '../../cassa/online/paymentOutcome';
import { usePaymentReturn } from '../../cassa/online/usePaymentReturn';
import { errorStatus } from '../../core/http/errors';
import { useAction } from '../../ui/useAction';
import { usePageReturn } from '../../ui/usePageReturn';
import type { InvoiceRequest } from '../../cassa/fiscal/invoiceRequest';
import { invoiceBlockState, type GuestFiscalChoice, type InvoiceBlock } from './postPaymentModel';
import { postPaymentStore } from './postPaymentStore';
import type { TableLink } from '../tableLink';
import { postPaymentQuery, sendFiscalChoice, sendInvoiceRequest, tablePaymentQuery } from './tablePaymentApi';

/** Which part of the farewell is shown; none while the guest's page is. */
export type PostPaymentPhase = 'checking' | 'choice' | 'main' | 'done';

const RECEIPT_READS = 6;
const RECEIPT_EVERY = 2_000;

/**
 * What became of a card payment, and what the guest may still ask for. It knows three outcomes: paid, not
 * paid, and not known yet, which it goes on asking about by itself.
 */
export function usePostPayment(link: TableLink, deviceToken: string) {
  const back = usePaymentReturn();
  const [marker, setMarker] = useState(() => postPaymentStore.read(link));
  const [ended, setEnded] = useState<'bye' | 'invoice'>();
  const [hasChosen, setChosen] = useState(false);
  const [invoiceBlocked, setInvoiceBlocked] = useState(false);

  // What the payment service said holds for the payment that he came back from, not for one begun afterwards.
  const paymentId = marker?.paymentRequestId;
  const [told, setTold] = useState({ back, paymentId });
  if (told.back !== back) setTold({ back, paymentId: postPaymentStore.read(link)?.paymentRequestId });
  const promised = (back?.paid === true && told.paymentId === paymentId) || marker?.confirmed === true;
  const proof = {
    paymentRequestId: paymentId ?? 0,
    deviceToken: marker?.mode === 'ROMANA' ? deviceToken || undefined : postPaymentStore.readToken(link),
  };
  const query = postPaymentQuery(link, proof, promised);
  const read = useQuery({
    ...query,
    enabled: marker !== undefined,
    refetchInterval: ({ state: { data, error, dataUpdateCount } }) => {
      if (!data?.paid) return promised && errorStatus(error) !== 404 && ASK_AGAIN_EVERY;
      return data.receiptStatus === 'PENDING' && dataUpdateCount < RECEIPT_READS && RECEIPT_EVERY;
    },
  });
  const byAddress = useQuery({
    ...tablePaymentQuery(link, back?.sessionId),
    enabled: marker === undefined && !ended && back?.sessionId !== undefined,
    refetchInterval: ({ state: { data, error } }) =>
      promised && !data?.paid && errorStatus(error) !== 404 && ASK_AGAIN_EVERY,
  });
  const asked = marker ? read : byAddress;

  const outcome = paymentOutcome(asked, promised);
  const status = read.data?.paid ? read.data : null;
  if (status && marker?.confirmed === false) setMarker({ ...marker, confirmed: true });
  useEffect(() => {
    if (marker?.confirmed) postPaymentStore.write(link, marker);
  }, [link, marker]);

  function end(how: 'bye' | 'invoice'): void {
    postPaymentStore.forget(link);
    setMarker(undefined);
    setEnded(how);
  }

  const choosing = useAction(
    (choice: GuestFiscalChoice, invoice: InvoiceRequest, email: string) =>
      sendFiscalChoice(link, proof, choice, invoice, email),
    {
      failed: 'Errore nell’invio della scelta. Riprova.',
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
    setMarker(postPaymentStore.read(link));
    if (marker || back?.sessionId) void asked.refetch();
  }
  // The payment page may have lain over this one.
  usePageReturn(lookAgain, !ended);

  // As it stood when the server was last asked.
  const invoiceBlock: InvoiceBlock = invoiceBlocked
    ? 'unavailable'
    : invoiceBlockState(status, read.dataUpdatedAt);

  function phase(): PostPaymentPhase | undefined {
    if (ended) return 'done';
    if (!marker) return undefined;
    if (status) return status.fiscalChoicePending && !hasChosen ? 'choice' : 'main';
    return promised && outcome === 'checking' ? 'checking' : undefined;
  }

  return {
    /** With a phase the farewell takes the place of the page. */
    phase: phase(),
    outcome: marker || back?.sessionId ? outcome : undefined,
    status,
    marker,
    doneKind: ended,
    invoiceBlock,
    invoiceBlocked,

    chooseDocument: choosing.run,
    isChoosing: choosing.busy,
    /** The time to choose is over. */
    endChoice,
    requestInvoice: requesting.run,
    isRequesting: requesting.busy,
    decline: () => end('bye'),
    backToMenu: () => setEnded(undefined),
    lookAgain,
  };
}
