import {
  filledInvoiceFields,
  invoiceRequestProblem,
  type InvoiceField,
  type InvoiceRequest,
} from './invoiceRequest';

/** Receipt or invoice: who pays gets one of the two, never both. */
export type FiscalDocument = 'RECEIPT' | 'INVOICE';

/** The choice as it is sent, among the other fields of the call that pays or collects. */
export type FiscalChoice =
  | { fiscalChoice: 'RECEIPT' }
  | ({ fiscalChoice: 'INVOICE'; wantInvoice: true } & Partial<Record<InvoiceField, string>>);

export const buildFiscalPayload = (choice: FiscalDocument, invoice: InvoiceRequest): FiscalChoice =>
  choice === 'INVOICE'
    ? { fiscalChoice: 'INVOICE', wantInvoice: true, ...filledInvoiceFields(invoice) }
    : { fiscalChoice: 'RECEIPT' };

export const validateFiscalChoice = (choice: FiscalDocument, invoice: InvoiceRequest) =>
  choice === 'INVOICE' ? invoiceRequestProblem(invoice) : undefined;
