import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { WordedError } from '../../core/http/errors';
import { eurosToCents } from '../../core/text/money';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import type { ActionOptions } from '../../ui/writing/useAction';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { EMPTY_INVOICE_REQUEST, invoiceFieldProblems } from '../fiscal/invoiceRequest';
import { applyToRequestLists, freshFiscalStatusQuery, markPaid, rereadWaitingRequest } from '../cassaApi';
import { dueCentsOf, formatCents, billOwner, type PaymentRequest } from '../cassaModel';
import { validateFiscalChoice, type FiscalDocument } from '../fiscal/fiscalChoice';
import { fiscalConnection, isInvoiceOffered } from '../fiscal/fiscalStatus';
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

const BILL_CHANGED = new WordedError('La cifra è cambiata: controllala, poi premi di nuovo.');

const amountsOf = (request: PaymentRequest) => ({
  totalCents: eurosToCents(request.total),
  dueCents: dueCentsOf(request),
});
type Amounts = ReturnType<typeof amountsOf>;

const isSame = (seen: Amounts, now: Amounts) =>
  seen.totalCents === now.totalCents && seen.dueCents === now.dueCents;

/**
 * Collecting one bill, for the desk's dialog and the phone's panel. Draw it with the request's id as key: each
 * begins with nothing chosen.
 */
export function useMarkPaid(request: PaymentRequest, outcome: MarkPaidOptions) {
  const { id } = request;
  const amounts = amountsOf(request);
  const { totalCents, dueCents } = amounts;
  const client = useQueryClient();
  const { fiscalAvailable } = usePlatformPayments();
  // "No receipt from us" is sent only on the server's word, not for want of an answer.
  const venue = useRestaurantMe();
  const isVenueKnown = venue.isSuccess || fiscalAvailable;
  const { data: fiscalStatus } = useQuery(freshFiscalStatusQuery);
  const invoiceOffered = isInvoiceOffered(fiscalStatus);
  const [choices, setChoices] = useState(UNTOUCHED);
  // Guests may order more while staff take their money, or use up their deposit on another bill.
  const [seen, setSeen] = useState(amounts);
  const isAsSeen = isSame(seen, amounts);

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
  async function checkAmounts(): Promise<void> {
    const current = await rereadWaitingRequest(request).catch(() => undefined);
    if (!current || isSame(amountsOf(current), amounts)) return;
    applyToRequestLists(client, id, current);
    throw BILL_CHANGED;
  }

  const collecting = useBillAction(
    request,
    async (chosen: EmissionChoice) => {
      await checkAmounts();
      await markPaid(id, {
        ...buildMarkPaidBody(chosen, { invoiceOffered, fiscalChoice, invoiceForm: invoice }),
        ...(isEmitting && {
          paymentComponents: buildPaymentComponents(splitMode, totalCents, cashCents, totalCents - dueCents),
        }),
      });
    },
    {
      failed: 'Impossibile segnare come pagato. Riprova.',
      done: `${billOwner(request)}: ${formatCents(dueCents)} incassati`,
      ifUnconfirmed: unknownWhether("l'incasso è stato registrato", 'lo stato del conto'),
      change: { status: 'PAID' },
      ...outcome,
    },
  );

  const ready = isVenueKnown && isAsSeen && emission !== null && (!isEmitting || splitMode !== null);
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
      setSeen(amounts);
    },
    venue,
    isVenueKnown,
    /** What staff had before their eyes, while the bill or what is left of it has become another. */
    changedFrom: isAsSeen ? undefined : seen,
    acceptAmounts(): void {
      setSeen(amounts);
      collecting.clearError();
    },
    errors,
    fiscalAvailable,
    fiscalConnection: fiscalStatus && fiscalConnection(fiscalStatus),
    invoiceOffered,
    totalCents,
    dueCents,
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
