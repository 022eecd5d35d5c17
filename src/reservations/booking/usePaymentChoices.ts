import { buildFiscalPayload, type ReceiptOrInvoice } from '../../cassa/fiscal/fiscalChoice';
import { EMPTY_INVOICE_REQUEST, invoiceFieldProblems } from '../../cassa/fiscal/invoiceRequest';
import { tipAmountCents } from '../../ordering/bill/tableCheckoutModel';
import { NO_TIP } from '../../ordering/bill/TipSelector';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useDraft } from '../../ui/forms/useDraft';

interface PaymentOffer {
  tipsEnabled?: boolean | null;
  fiscalInvoiceEnabled?: boolean | null;
}

const beginChoices = () => ({
  tip: NO_TIP,
  document: 'RECEIPT' as ReceiptOrInvoice,
  invoice: { ...EMPTY_INVOICE_REQUEST, wantInvoice: true },
});

/** Names the draft for tip and receipt after the venue, because they are chosen before the booking exists. */
export const choicesDraft = (what: 'umbrella' | 'room', slug: string) => `${what}-payment:${slug}`;

interface AheadPayment {
  dueCents: number;
  /** The amount from which the tip is calculated, if it isn't the whole amount due. */
  tipBaseCents?: number;
  /** The draft that keeps the choices while the guest is on the payment page. */
  draft: string;
}

/** The guest's choices for an advance payment: a tip, and a receipt or an invoice. Skipped if nothing is due. */
export function usePaymentChoices(
  offer: PaymentOffer | undefined,
  { dueCents, tipBaseCents = dueCents, draft }: AheadPayment,
) {
  const [{ tip, document, invoice }, change] = useDraft(draft, beginChoices);

  const offersTip = offer?.tipsEnabled === true && dueCents > 0;
  const asksDocument = offer?.fiscalInvoiceEnabled === true && dueCents > 0;
  const wantsInvoice = asksDocument && document === 'INVOICE';
  const tipCents = offersTip ? tipAmountCents(tip.choice, tip.euros, tipBaseCents) : 0;
  const { errors, check } = useFieldErrors(wantsInvoice ? invoiceFieldProblems(invoice) : {});

  return {
    tip: offersTip
      ? {
          tip,
          baseCents: tipBaseCents,
          cents: tipCents,
          onChange: (chosen: typeof tip) => change({ tip: chosen }),
        }
      : undefined,
    document: asksDocument
      ? {
          value: document,
          onChange: (chosen: ReceiptOrInvoice) => change({ document: chosen }),
          invoice,
          onInvoiceChange: (typed: typeof invoice) => change({ invoice: typed }),
          errors,
        }
      : undefined,
    wantsInvoice,
    toPayCents: dueCents + tipCents,
    /** Returns true if the choices can be sent. Otherwise, marks the missing field. */
    check,
    /** The fields for the call that opens the checkout. */
    body: { tipAmountCents: tipCents, ...(asksDocument && buildFiscalPayload(document, invoice)) },
  };
}

export type PaymentChoicesState = ReturnType<typeof usePaymentChoices>;
