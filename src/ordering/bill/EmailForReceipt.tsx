import { TextField } from '../../ui/fields/Field';
import { EmailPrivacyNotice } from '../EmailPrivacyNotice';

interface ReceiptEmailFieldProps {
  label?: string;
  email: string;
  onChange: (email: string) => void;
  optional?: boolean;
  problem?: string;
  disabled?: boolean;
}

/** The field alone, for forms whose pay buttons stand between it and its `EmailPrivacyNotice`. */
export function ReceiptEmailField(props: ReceiptEmailFieldProps) {
  const { label = 'Email per lo scontrino digitale', email, onChange, optional, problem, disabled } = props;
  return (
    <TextField
      label={optional ? `${label} (opzionale)` : label}
      type="email"
      inputMode="email"
      autoComplete="email"
      placeholder="nome@posta.example"
      value={email}
      error={problem}
      disabled={disabled}
      onChange={onChange}
    />
  );
}

/** Where a receipt or an invoice is sent to, with what the venue does with the address. */
export function EmailForReceipt({
  venue,
  ...field
}: ReceiptEmailFieldProps & { venue: { name?: string; slug: string } }) {
  return (
    <div className="receipt-email">
      <ReceiptEmailField {...field} />
      <EmailPrivacyNotice restaurantName={venue.name} restaurantSlug={venue.slug} />
    </div>
  );
}
