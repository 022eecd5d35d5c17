import {
  filledInvoiceFields,
  invoiceRequestProblem,
  type InvoiceField,
  type InvoiceRequest,
} from './invoiceRequest';

/** A payment gets either a receipt or an invoice, never both. */
export type ReceiptOrInvoice = 'RECEIPT' | 'INVOICE';

/** The fields for the chosen document, as sent with a payment. */
export type FiscalChoice =
  | { fiscalChoice: 'RECEIPT' }
  | ({ fiscalChoice: 'INVOICE'; wantInvoice: true } & Partial<Record<InvoiceField, string>>);

export const buildFiscalPayload = (choice: ReceiptOrInvoice, invoice: InvoiceRequest): FiscalChoice =>
  choice === 'INVOICE'
    ? { fiscalChoice: 'INVOICE', wantInvoice: true, ...filledInvoiceFields(invoice) }
    : { fiscalChoice: 'RECEIPT' };

export const validateFiscalChoice = (choice: ReceiptOrInvoice, invoice: InvoiceRequest) =>
  choice === 'INVOICE' ? invoiceRequestProblem(invoice) : undefined;
