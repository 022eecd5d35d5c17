/** The recipient of an electronic invoice, with the texts as typed. */
export interface InvoiceRequest {
  wantInvoice: boolean;
  invoiceName: string;
  invoiceVat: string;
  invoiceTaxCode: string;
  invoiceAddress: string;
  invoiceCap: string;
  invoiceComune: string;
  invoiceProvincia: string;
  invoiceSdiCode: string;
  invoicePec: string;
}

export type InvoiceField = Exclude<keyof InvoiceRequest, 'wantInvoice'>;

export const EMPTY_INVOICE_REQUEST: InvoiceRequest = {
  wantInvoice: false,
  invoiceName: '',
  invoiceVat: '',
  invoiceTaxCode: '',
  invoiceAddress: '',
  invoiceCap: '',
  invoiceComune: '',
  invoiceProvincia: '',
  invoiceSdiCode: '',
  invoicePec: '',
};

export const INVOICE_FIELDS = Object.keys(EMPTY_INVOICE_REQUEST).filter(
  (name): name is InvoiceField => name !== 'wantInvoice',
);

const isBlank = (text: string) => text.trim() === '';

export type InvoiceErrors = Partial<Record<InvoiceField, string>>;

/** Returns only the first problem, with the field that would solve it. */
export function invoiceFieldProblems(invoice: InvoiceRequest | undefined): InvoiceErrors {
  if (!invoice?.wantInvoice) return {};
  if (isBlank(invoice.invoiceVat) && isBlank(invoice.invoiceTaxCode))
    return { invoiceVat: 'Per la fattura inserisci la Partita IVA o il Codice Fiscale.' };
  const blank = (['invoiceAddress', 'invoiceCap', 'invoiceComune'] as const).find((name) =>
    isBlank(invoice[name]),
  );
  return blank ? { [blank]: 'Per la fattura inserisci indirizzo, CAP e comune del destinatario.' } : {};
}

export const invoiceRequestProblem = (invoice: InvoiceRequest | undefined): string | undefined =>
  Object.values(invoiceFieldProblems(invoice))[0];

/** Fields that users often paste with spaces, such as "IT 012 345 67897". */
const CODES: readonly InvoiceField[] = [
  'invoiceVat',
  'invoiceTaxCode',
  'invoiceCap',
  'invoiceSdiCode',
  'invoicePec',
];
const tidy = (name: InvoiceField, typed: string) =>
  CODES.includes(name) ? typed.replace(/\s/g, '') : typed.trim();

export const filledInvoiceFields = (invoice: InvoiceRequest): Partial<Record<InvoiceField, string>> =>
  Object.fromEntries(
    INVOICE_FIELDS.map((name) => [name, tidy(name, invoice[name])]).filter(([, text]) => text !== ''),
  );

/** Returns the fields for an order or a booking, or none if no invoice is wanted. */
export const invoiceRequestPayload = (invoice: InvoiceRequest | undefined) =>
  invoice?.wantInvoice ? { wantInvoice: true as const, ...filledInvoiceFields(invoice) } : {};
