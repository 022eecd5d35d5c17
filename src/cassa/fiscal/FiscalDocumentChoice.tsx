/*
 * Lets someone pick between receipt and invoice, and shows the invoice form or a note depending on
 * the choice. It keeps no state: the choice and the invoice data come from the caller and go back
 * through the two callbacks.
 */
import type { InvoiceErrors, InvoiceRequest } from './invoiceRequest';
import { InvoiceRequestForm } from './InvoiceRequestForm';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import type { ReceiptOrInvoice } from './fiscalChoice';

interface FiscalDocumentChoiceProps {
  value: ReceiptOrInvoice;
  onChange: (value: ReceiptOrInvoice) => void;
  /** Set `wantInvoice`, otherwise missing fields aren't reported. */
  invoice: InvoiceRequest;
  onInvoiceChange: (invoice: InvoiceRequest) => void;
  errors?: InvoiceErrors;
  disabled?: boolean;
  label?: string;
  /**
   * Pass false to show no note. Leaving it out shows the default text, which speaks to a paying
   * customer.
   */
  receiptNote?: string | false;
  invoiceNote?: string;
}

const OPTIONS: { value: ReceiptOrInvoice; label: string }[] = [
  { value: 'RECEIPT', label: '🧾 Scontrino' },
  { value: 'INVOICE', label: '📄 Fattura' },
];

/** Asks whether to issue a receipt or an invoice, and for the invoice's recipient. */
export function FiscalDocumentChoice({
  value,
  onChange,
  invoice,
  onInvoiceChange,
  errors,
  disabled,
  label = 'Cosa vuoi ricevere?',
  receiptNote = 'Riceverai lo scontrino via email. Se ti serve anche la fattura potrai chiederla subito dopo il pagamento.',
  invoiceNote = 'Con la fattura NON riceverai lo scontrino: sono documenti alternativi.',
}: FiscalDocumentChoiceProps) {
  // Switching to the receipt removes the invoice form, but what was typed stays in the caller's
  // `invoice` and is there again on switching back.
  return (
    <>
      <ChoiceGroup
        label={label}
        name="Documento fiscale"
        options={OPTIONS}
        value={value}
        onChange={onChange}
        disabled={disabled}
      />
      {value === 'INVOICE' ? (
        <InvoiceRequestForm
          value={invoice}
          errors={errors}
          onChange={onInvoiceChange}
          disabled={disabled}
          hint={invoiceNote}
          hideToggle
        />
      ) : (
        receiptNote && <p className="small soft">{receiptNote}</p>
      )}
    </>
  );
}
