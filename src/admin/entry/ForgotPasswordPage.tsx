/*
 * Asks the server to email a reset link and reports the result above the button of the same form.
 * `sending` holds the busy state and the error, while the success text is kept here, so each new
 * request has to clear it first.
 */
import { useState } from 'react';
import { TextField } from '../../ui/fields/Field';
import { useAction } from '../../ui/writing/useAction';
import { requestPasswordReset } from './entryApi';
import { EntryCard } from './EntryCard';
import { EntryForm, EntryLink } from './EntryForm';

export default function ForgotPasswordPage() {
  const [email, setEmail] = useState('');
  const [success, setSuccess] = useState<string>();
  const sending = useAction(
    () => {
      // Otherwise a second request that fails would show its error next to the success message of
      // the first.
      setSuccess(undefined);
      return requestPasswordReset(email);
    },
    {
      failed: 'Errore durante la richiesta',
      ifUnconfirmed: false,
      inPlace: true,
      onDone(answer) {
        // The fallback text says "if", so it doesn't reveal whether the address has an account.
        setSuccess(answer?.message ?? "Guarda la tua email: se l'indirizzo ha un account, trovi il link.");
        setEmail('');
      },
    },
  );
  return (
    <EntryCard subtitle="Password dimenticata">
      <p>Inserisci la tua email per ricevere il link di reset password.</p>
      <EntryForm
        onSend={sending.run}
        button={sending.busy ? 'Invio...' : 'Invia link di reset'}
        disabled={sending.busy}
        error={sending.error}
        success={success}
      >
        <TextField
          label="Email"
          type="email"
          autoComplete="username"
          required
          value={email}
          onChange={setEmail}
        />
      </EntryForm>
      <EntryLink>Torna al login</EntryLink>
    </EntryCard>
  );
}
