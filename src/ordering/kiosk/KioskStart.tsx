/*
 * Holds the address as a draft until the form is submitted, then validates it and hands it to the
 * caller, which stores it. The same form serves a new guest and one who corrects an address: the
 * email prop fills the field and changes the button's label.
 */
import { useState, type FormEvent } from 'react';
import { TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { EmailPrivacyNotice } from '../EmailPrivacyNotice';
import { AbandonedOrder } from './AbandonedOrder';
import { isValidKioskEmail } from './kioskModel';

interface KioskStartProps {
  slug: string;
  name: string;
  /** The email address that the guest has come back to correct. */
  email?: string;
  onConfirm: (email: string) => void;
}

/** Asks for the email address for the receipt. */
export function KioskStart({ slug, name, email, onConfirm }: KioskStartProps) {
  // The prop is just the initial value, so a later change to it doesn't overwrite what the guest
  // is typing.
  const [draft, setDraft] = useState(email ?? '');
  // Validation and onConfirm both trim, so " a@b " passes and is confirmed as "a@b".
  const { errors, check, reset } = useFieldErrors({
    email: !isValidKioskEmail(draft.trim()) && 'Inserisci una email valida.',
  });

  function confirm(event: FormEvent): void {
    // Otherwise the browser would submit the form itself and reload the page.
    event.preventDefault();
    if (check()) onConfirm(draft.trim());
  }

  // Clears this form and leaves the session alone, as the draft was never confirmed.
  function beginAgain(): void {
    setDraft('');
    reset();
  }

  return (
    <main className="kiosk-screen">
      <span className="kiosk-screen__icon" aria-hidden="true">
        🖥️
      </span>
      <h1>{name}</h1>
      <p className="soft">
        Inserisci la tua email per iniziare l'ordine: identifica il tuo ordine ed è lì che inviamo lo
        scontrino. Per il ritiro conta il numero che ti diamo dopo.
      </p>
      <form className="kiosk-screen__form" noValidate onSubmit={confirm}>
        {/* No autocomplete, otherwise the browser suggests the email addresses of other guests. */}
        <TextField
          label="Email"
          type="email"
          autoComplete="off"
          placeholder="nome@esempio.it"
          error={errors.email}
          value={draft}
          onChange={setDraft}
        />
        <button type="submit" className="button button--main button--large">
          {email ? 'Torna al menu' : 'Inizia a ordinare'}
        </button>
        <EmailPrivacyNotice restaurantName={name} restaurantSlug={slug} />
      </form>
      {email === undefined && draft && <AbandonedOrder onNewOrder={beginAgain} />}
    </main>
  );
}
