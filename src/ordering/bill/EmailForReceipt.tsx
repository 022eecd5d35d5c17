import { TextField } from '../../ui/fields/Field';
import { EmailPrivacyNotice } from '../EmailPrivacyNotice';

interface EmailForReceiptProps {
  label?: string;
  email: string;
  onChange: (email: string) => void;
  optional?: boolean;
  problem?: string;
  disabled?: boolean;
  venue: { name?: string; slug: string };
}

/** Where a receipt or an invoice is sent to, with what the venue does with the address. */
export function EmailForReceipt(props: EmailForReceiptProps) {
  const {
    label = 'Email per lo scontrino digitale',
    email,
    onChange,
    optional,
    problem,
    disabled,
    venue,
  } = props;
  return (
    <div className="receipt-email">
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
      <EmailPrivacyNotice restaurantName={venue.name} restaurantSlug={venue.slug} />
    </div>
  );
}
