import type { ComponentProps, ReactNode } from 'react';
import '../../styles/cassa/invoice.css';
import { CheckField, TextField } from '../../ui/fields/Field';
import { VatNumberField } from '../../venue/VatNumberField';
import {
  invoiceFieldProblems,
  type InvoiceErrors,
  type InvoiceField,
  type InvoiceRequest,
} from './invoiceRequest';

type InputProps = ComponentProps<typeof TextField> & { value: string };

interface InvoiceRequestFormProps {
  value: InvoiceRequest;
  onChange: (value: InvoiceRequest) => void;
  /** From `useFieldErrors(invoiceFieldProblems(value))`: marks the fields once the user has tried to send them. */
  errors?: InvoiceErrors;
  disabled?: boolean;
  hint?: string;
  /** For users who have already chosen an invoice. */
  hideToggle?: boolean;
  /** Turns off autocomplete, so that guests don't see each other's data. */
  sharedDevice?: boolean;
}

/** Asks for an electronic invoice and its recipient. Points out missing fields while the user types. */
export function InvoiceRequestForm({
  value,
  onChange,
  errors = {},
  disabled = false,
  hint = 'Con la fattura NON riceverai lo scontrino (documenti alternativi).',
  hideToggle = false,
  sharedDevice = false,
}: InvoiceRequestFormProps) {
  const missing = invoiceFieldProblems(value);
  const field = (
    name: InvoiceField,
    label: string,
    input: Partial<ComponentProps<typeof TextField>> = {},
    Field: (props: InputProps) => ReactNode = TextField,
  ) => (
    <Field
      {...input}
      autoComplete={sharedDevice ? 'off' : input.autoComplete}
      label={label}
      value={value[name]}
      hint={missing[name]}
      error={errors[name]}
      disabled={disabled}
      onChange={(text) => onChange({ ...value, [name]: text })}
    />
  );

  return (
    <div className="invoice">
      {!hideToggle && (
        <CheckField
          label="Ti serve la fattura elettronica?"
          checked={value.wantInvoice}
          disabled={disabled}
          onChange={(wantInvoice) => onChange({ ...value, wantInvoice })}
        />
      )}
      {(hideToggle || value.wantInvoice) && (
        <>
          {field('invoiceName', 'Ragione sociale / Nome', { autoComplete: 'organization' })}
          {field('invoiceVat', 'Partita IVA', { inputMode: 'numeric' }, VatNumberField)}
          {field('invoiceTaxCode', 'Codice Fiscale (se senza P.IVA)', { autoCapitalize: 'characters' })}
          {field('invoiceAddress', 'Indirizzo (via e civico)', { autoComplete: 'street-address' })}
          <div className="invoice__place">
            {field('invoiceCap', 'CAP', { inputMode: 'numeric', autoComplete: 'postal-code' })}
            {field('invoiceComune', 'Comune', { autoComplete: 'address-level2' })}
            {field('invoiceProvincia', 'Prov.', { autoCapitalize: 'characters' })}
          </div>
          {/* No `maxLength`: it would count the spaces in a pasted code, and cut off its end. */}
          {field('invoiceSdiCode', 'Codice Destinatario SDI (7 caratteri)', { autoCapitalize: 'characters' })}
          {field('invoicePec', 'oppure PEC', { type: 'email', inputMode: 'email' })}
          <p className="small soft">{hint}</p>
        </>
      )}
    </div>
  );
}
