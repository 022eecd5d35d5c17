import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { eurosToCents } from '../../core/text/money';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { notKnown } from '../../ui/lostAnswers';
import type { ActionOptions } from '../../ui/useAction';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { EMPTY_INVOICE_REQUEST, invoiceFieldProblems } from '../fiscal/invoiceRequest';
import { applyToRequestLists, fiscalStatusQuery, markPaid, rereadWaitingRequest } from '../cassaApi';
import { dueCentsOf, type PaymentRequest } from '../cassaModel';
import { validateFiscalChoice, type FiscalDocument } from '../fiscal/fiscalChoice';
import { isInvoiceOffered } from '../fiscal/fiscalStatus';
import {
  buildMarkPaidBody,
  buildPaymentComponents,
  initialEmissionChoice,
  validatePaymentSplit,
  type EmissionChoice,
  type PaymentSplitMode,
} from './markPaidModel';
import { usePlatformPayments } from '../online/platformPayments';
import { useBillAction } from './useBillAction';

type MarkPaidOptions = Partial<
  Pick<ActionOptions<[EmissionChoice], void>, 'failed' | 'describe' | 'inPlace' | 'onDone' | 'onFailed'>
>;

const UNTOUCHED = {
  emission: null as EmissionChoice | null,
  splitMode: null as PaymentSplitMode | null,
  cashCents: 0,
  fiscalChoice: 'RECEIPT' as FiscalDocument,
  invoice: { ...EMPTY_INVOICE_REQUEST, wantInvoice: true },
};

/**
 * Collecting one bill, for the desk's dialog and the phone's panel. Draw it with the request's id as key: each
 * begins with nothing chosen.
 */
export function useMarkPaid(request: PaymentRequest, outcome: MarkPaidOptions) {
  const { id, total } = request;
  const dueCents = dueCentsOf(request);
  const client = useQueryClient();
  const { fiscalAvailable } = usePlatformPayments();
  // "No receipt from us" is sent only on the server's word, not for want of an answer.
  const venue = useRestaurantMe();
  const isVenueKnown = venue.isSuccess || fiscalAvailable;
  const invoiceOffered = isInvoiceOffered(useQuery(fiscalStatusQuery).data);
  const [choices, setChoices] = useState(UNTOUCHED);
  const totalCents = eurosToCents(total);
  // Guests may order more while staff take their money.
  const [seenCents, setSeenCents] = useState(totalCents);

  // Without the fiscal service there is nothing to choose. If it comes on meanwhile, staff have to choose.
  const emission = fiscalAvailable ? choices.emission : initialEmissionChoice(fiscalAvailable);
  const { cashCents, fiscalChoice, invoice } = choices;
  // Where the deposit covers the whole bill nothing is taken, so there is nothing to ask.
  const isPaidAhead = dueCents === 0 && totalCents > 0;
  const splitMode = isPaidAhead ? 'ELECTRONIC' : choices.splitMode;
  const isEmitting = emission === 'EMIT';
  const splitProblem = isEmitting ? validatePaymentSplit(splitMode, dueCents, cashCents) : null;
  const invoiceProblem =
    isEmitting && invoiceOffered ? (validateFiscalChoice(fiscalChoice, invoice) ?? null) : null;

  /**
   * The server collects whatever the bill is by then, and the list may be 15 seconds old. A list that can't be read
   * doesn't stop the till.
   */
  async function checkTotal(): Promise<void> {
    const current = await rereadWaitingRequest(request).catch(() => undefined);
    if (!current || eurosToCents(current.total) === totalCents) return;
    applyToRequestLists(client, id, current);
    throw new Error('The bill has changed since staff saw it.');
  }

  const collecting = useBillAction(
    id,
    async (chosen: EmissionChoice) => {
      await checkTotal();
      await markPaid(id, {
        ...buildMarkPaidBody(chosen, { invoiceOffered, fiscalChoice, invoiceForm: invoice }),
        ...(isEmitting && {
          paymentComponents: buildPaymentComponents(splitMode, totalCents, cashCents, totalCents - dueCents),
        }),
      });
    },
    {
      failed: 'Impossibile segnare come pagato. Riprova.',
      ifLost: notKnown('l’incasso è stato registrato', 'lo stato del conto'),
      change: { status: 'PAID' },
      ...outcome,
    },
  );

  const ready =
    isVenueKnown && seenCents === totalCents && emission !== null && (!isEmitting || splitMode !== null);
  const problem = splitProblem ?? invoiceProblem;
  const { errors, check } = useFieldErrors({
    cash: splitProblem,
    ...(invoiceProblem && invoiceFieldProblems(invoice)),
  });

  return {
    ...choices,
    emission,
    change: (fields: Partial<typeof UNTOUCHED>) => setChoices((now) => ({ ...now, ...fields })),
    reset(): void {
      setChoices(UNTOUCHED);
      setSeenCents(totalCents);
    },
    venue,
    isVenueKnown,
    /** The amount that staff had before their eyes, while the bill has become another. */
    changedFromCents: seenCents === totalCents ? undefined : seenCents,
    acceptTotal: () => setSeenCents(totalCents),
    errors,
    fiscalAvailable,
    invoiceOffered,
    totalCents,
    isPaidAhead,
    /** What is left for the card. */
    remainderCents: Math.max(0, dueCents - cashCents),
    splitProblem,
    /** What is still wrong or missing in what was typed. */
    problem,
    /** Everything has been chosen; what was typed may still be wrong. */
    ready,
    confirm(): void {
      if (ready && check()) void collecting.run(emission);
    },
    busy: collecting.busy,
    error: collecting.error,
    clearError: collecting.clearError,
    turn: collecting.turn,
  };
}

export type Collection = ReturnType<typeof useMarkPaid>;
