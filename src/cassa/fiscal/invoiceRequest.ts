/** What an electronic invoice needs to know of its recipient. The texts stay as they were typed. */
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

/** What is still missing, one thing at a time, at the field that would supply it. */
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

/** People copy these with the blanks of the paper: "IT 012 345 67897". */
const CODES: readonly InvoiceField[] = [
  'invoiceVat',
  'invoiceTaxCode',
  'invoiceCap',
  'invoiceSdiCode',
  'invoicePec',
];
const tidy = (name: InvoiceField, typed: string) =>
  CODES.includes(name) ? typed.replace(/\s/g, '') : typed.trim();

/** The fields that hold something. */
export const filledInvoiceFields = (invoice: InvoiceRequest): Partial<Record<InvoiceField, string>> =>
  Object.fromEntries(
    INVOICE_FIELDS.map((name) => [name, tidy(name, invoice[name])]).filter(([, text]) => text !== ''),
  );

/** For the body of an order or a booking; nothing while no invoice is wanted. */
export const invoiceRequestPayload = (invoice: InvoiceRequest | undefined) =>
  invoice?.wantInvoice ? { wantInvoice: true as const, ...filledInvoiceFields(invoice) } : {};
