import { useState } from 'react';
import { buildFiscalPayload, type FiscalDocument } from '../../cassa/fiscal/fiscalChoice';
import { EMPTY_INVOICE_REQUEST, invoiceFieldProblems } from '../../cassa/fiscal/invoiceRequest';
import { tipAmountCents } from '../../ordering/bill/tableCheckoutModel';
import { NO_TIP } from '../../ordering/bill/TipSelector';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';

interface PaymentOffer {
  tipsEnabled?: boolean | null;
  fiscalInvoiceEnabled?: boolean | null;
}

/** What a guest decides before he pays ahead: the tip, and receipt or invoice. Nothing due, nothing asked. */
export function usePaymentChoices(
  offer: PaymentOffer | undefined,
  dueCents: number,
  tipBaseCents = dueCents,
) {
  const [tip, setTip] = useState(NO_TIP);
  const [document, setDocument] = useState<FiscalDocument>('RECEIPT');
  const [invoice, setInvoice] = useState({ ...EMPTY_INVOICE_REQUEST, wantInvoice: true });

  const offersTip = offer?.tipsEnabled === true && dueCents > 0;
  const asksDocument = offer?.fiscalInvoiceEnabled === true && dueCents > 0;
  const wantsInvoice = asksDocument && document === 'INVOICE';
  const tipCents = offersTip ? tipAmountCents(tip.choice, tip.euros, tipBaseCents) : 0;
  const { errors, check } = useFieldErrors(wantsInvoice ? invoiceFieldProblems(invoice) : {});

  return {
    tip: offersTip ? { tip, baseCents: tipBaseCents, cents: tipCents, onChange: setTip } : undefined,
    document: asksDocument
      ? { value: document, onChange: setDocument, invoice, onInvoiceChange: setInvoice, errors }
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
