/*
 * Runs the changes and PDF actions behind a receipt's buttons. The changes to a receipt share one
 * path: send the request, apply the expected fields to the receipts held by the query client, and,
 * if the answer was lost, read the receipt again to see whether the change arrived. Downloading
 * and viewing change nothing on the receipt, so they skip that path and only fetch the file.
 * Voiding has its own hook, because it also needs a correction from the caller.
 */
import { useQueryClient } from '@tanstack/react-query';
import { openExternalUrlFrom } from '../../core/native/externalUrl';
import { saveFile } from '../../core/page/saveFile';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { toast } from '../../ui/notices';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { cassaKeys, refundPayment } from '../cassaApi';
import type { CorrectionRequest } from '../deposits/caparraVersata';
import { testoRettificaFatta } from '../desk/rimborsoScontrino';
import { applyToReceipts, fetchReceiptPdf, rereadReceipt, retryReceipt, voidReceipt } from './receiptsApi';
import type { FiscalReceipt } from './receiptsModel';

/** Long enough for the new window to load the file. */
const PDF_ADDRESS_LASTS_MS = 60_000;

interface ReceiptChangeOptions<Arguments extends unknown[]> extends Omit<
  ActionOptions<Arguments, void>,
  'isDone'
> {
  change: Partial<FiscalReceipt>;
  /** Returns true if the receipt shows the change. Called after a lost answer. */
  shows: (now: FiscalReceipt) => boolean;
}

/**
 * `change` and `shows` have to agree: the first is what gets written locally after success, the
 * second is how the same success is recognised in a receipt read from the server.
 */
function useReceiptChange<Arguments extends unknown[]>(
  receipt: FiscalReceipt,
  call: (...args: Arguments) => Promise<unknown>,
  { change, shows, ...options }: ReceiptChangeOptions<Arguments>,
) {
  const client = useQueryClient();
  // The server's answer is dropped, so the local update relies on `change` and not on what the
  // call returned.
  return useAction(async (...args: Arguments) => void (await call(...args)), {
    ...options,
    onStored: () => applyToReceipts(client, receipt.id, change),
    // Undefined instead of `false`, because the tax agency or the bank may still be processing the change.
    async isDone() {
      const now = await rereadReceipt(receipt);
      // A receipt that couldn't be read and one without the change both give undefined, which
      // means "not known" and not "failed".
      return (now && shows(now)) || undefined;
    },
    ifUnconfirmed: unknownWhether("l'operazione è riuscita"),
    refresh: cassaKeys,
  });
}

async function pdfAddress(id: number): Promise<string> {
  const address = URL.createObjectURL(await fetchReceiptPdf(id));
  // An object URL keeps the PDF in memory until it is revoked. Revoking it at once could leave the
  // new window with nothing to load, hence the delay.
  setTimeout(() => URL.revokeObjectURL(address), PDF_ADDRESS_LASTS_MS);
  return address;
}

/** Provides the actions for the buttons of a receipt's row. */
export function useReceiptActions(receipt: FiscalReceipt) {
  const { id, documentId, paymentRequestId } = receipt;
  const confirm = useConfirm();
  const retry = useReceiptChange(receipt, () => retryReceipt(id), {
    change: { status: 'PENDING' },
    // Any status but FAILED proves that the retry started, as the receipt may already have moved
    // on from PENDING to ISSUED.
    shows: ({ status }) => status !== 'FAILED',
    done: 'Riemissione avviata.',
    failed: 'Riemissione non riuscita.',
  });
  const refunding = useReceiptChange(receipt, refundPayment, {
    change: { paymentStatus: 'REFUNDED' },
    shows: ({ paymentStatus }) => paymentStatus === 'REFUNDED',
    done: 'Cliente rimborsato.',
    failed: 'Rimborso non riuscito.',
  });
  const downloading = useAction(
    async () => {
      toast('Download in corso...');
      // The file is fetched before saveFile runs, so a failed request saves nothing. The name uses
      // the document ID, or the receipt's own ID if there is none.
      saveFile(`scontrino-${documentId || id}.pdf`, await fetchReceiptPdf(id));
    },
    { failed: 'Download del PDF non riuscito.' },
  );
  const viewing = useAction(
    () => {
      toast('Apertura scontrino...');
      // Passes a function instead of an address, because the address exists only once the PDF has
      // been fetched.
      return openExternalUrlFrom(() => pdfAddress(id));
    },
    { failed: 'Apertura dello scontrino non riuscita.' },
  );

  function refund(): void {
    // Without a payment there is nothing to refund, so this stops before the dialog. The check
    // also narrows the ID to a number for refunding.run.
    if (paymentRequestId == null)
      return void toast.error('Nessun pagamento da rimborsare per questo scontrino.');
    confirm(
      {
        title: `Restituire al cliente il denaro del pagamento #${paymentRequestId}?`,
        text: 'L’importo torna sulla carta del cliente e gli parte un’email di conferma. L’operazione non è reversibile. Lo scontrino resta annullato e in archivio: il rimborso non lo cancella.',
        confirm: 'Rimborsa cliente',
      },
      () => refunding.run(paymentRequestId),
    );
  }

  // `retry` is returned whole and brings its own busy flag, so the shared `busy` covers the other
  // three actions.
  return {
    retry,
    refund,
    download: () => void downloading.run(),
    view: () => void viewing.run(),
    busy: refunding.busy || downloading.busy || viewing.busy,
  };
}

/**
 * After success both statuses are updated locally. After a lost answer, the receipt's CANCELLED
 * status alone confirms the correction.
 */
export const useVoidReceipt = (receipt: FiscalReceipt, onDone: () => void) =>
  useReceiptChange(receipt, (correction: CorrectionRequest) => voidReceipt(receipt.id, correction), {
    change: { status: 'CANCELLED', paymentStatus: 'REFUNDED' },
    shows: ({ status }) => status === 'CANCELLED',
    done: testoRettificaFatta({ status: receipt.paymentStatus }),
    failed: 'Rettifica non riuscita.',
    inPlace: true,
    onDone,
  });
