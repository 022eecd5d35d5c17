import { buildFiscalPayload, type FiscalDocument } from '../../cassa/fiscal/fiscalChoice';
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
  document: 'RECEIPT' as FiscalDocument,
  invoice: { ...EMPTY_INVOICE_REQUEST, wantInvoice: true },
});

/** Tip and document of an umbrella or a room are chosen before there is a booking. */
export const choicesDraft = (what: 'umbrella' | 'room', slug: string) => `${what}-payment:${slug}`;

interface AheadPayment {
  dueCents: number;
  /** What the tip is a part of, where that isn't all. */
  tipBaseCents?: number;
  /** The name under which the choices outlive the way to the payment page. */
  draft: string;
}

/** What a guest decides before he pays ahead: the tip, and receipt or invoice. Nothing due, nothing asked. */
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
          onChange: (chosen: FiscalDocument) => change({ document: chosen }),
          invoice,
          onInvoiceChange: (typed: typeof invoice) => change({ invoice: typed }),
          errors,
        }
      : undefined,
    wantsInvoice,
    toPayCents: dueCents + tipCents,
    /** Whether the choices can be sent. If not, the missing field is marked. */
    check,
    /** Their fields in the call that opens the checkout. */
    body: { tipAmountCents: tipCents, ...(asksDocument && buildFiscalPayload(document, invoice)) },
  };
}

export type PaymentChoicesState = ReturnType<typeof usePaymentChoices>;
