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

/** Only the field, for forms that have their pay buttons between it and the `EmailPrivacyNotice`. */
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

/** The email field for a receipt or an invoice, with the privacy notice. */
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
