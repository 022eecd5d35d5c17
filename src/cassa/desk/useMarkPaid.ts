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
import { validateFiscalChoice, type ReceiptOrInvoice } from '../fiscal/fiscalChoice';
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
  fiscalChoice: 'RECEIPT' as ReceiptOrInvoice,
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
 * Provides the form for collecting a bill, for the desk's dialog and the phone's panel. Use the request's ID as the
 * `key`, so that each bill starts with an empty form.
 */
export function useMarkPaid(request: PaymentRequest, outcome: MarkPaidOptions) {
  const { id } = request;
  const amounts = amountsOf(request);
  const { totalCents, dueCents } = amounts;
  const client = useQueryClient();
  const { fiscalAvailable } = usePlatformPayments();
  // A failed read must not count as "the platform issues no receipts".
  const venue = useRestaurantMe();
  const isVenueKnown = venue.isSuccess || fiscalAvailable;
  const { data: fiscalStatus } = useQuery(freshFiscalStatusQuery);
  const invoiceOffered = isInvoiceOffered(fiscalStatus);
  const [choices, setChoices] = useState(UNTOUCHED);
  // The amounts that staff have seen. The bill changes if guests order more, or use their deposit for another one.
  const [seen, setSeen] = useState(amounts);
  const isAsSeen = isSame(seen, amounts);

  // Without the fiscal service, there is nothing to choose. If it becomes available in the meantime, staff must choose.
  const emission = fiscalAvailable ? choices.emission : initialEmissionChoice(fiscalAvailable);
  const { cashCents, fiscalChoice, invoice } = choices;
  // If the deposit covers the whole bill, nothing is collected, so there is no need to ask how.
  const isCoveredByDeposit = dueCents === 0 && totalCents > 0;
  const splitMode = isCoveredByDeposit ? 'ELECTRONIC' : choices.splitMode;
  const isEmitting = emission === 'EMIT';
  const splitProblem = isEmitting ? validatePaymentSplit(splitMode, dueCents, cashCents) : null;
  const invoiceProblem =
    isEmitting && invoiceOffered ? (validateFiscalChoice(fiscalChoice, invoice) ?? null) : null;

  /**
   * Throws if the bill has changed: the server collects the current amount, but the list may be 15 seconds old. Goes on
   * if the list can't be read.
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
    /** The amounts that staff saw last, if they have changed since. Otherwise undefined. */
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
    isCoveredByDeposit,
    /** The part of a mixed payment that is paid by card. */
    remainderCents: Math.max(0, dueCents - cashCents),
    splitProblem,
    /** The problem with the entered data, if there is one. */
    problem,
    /** True once everything is chosen. The entered data may still have a `problem`. */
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
