/*
 * Asks the server to mail a reset link to the typed address, then puts a note in place of the
 * form. The note is worded with an "if", because the page itself doesn't know whether the address
 * belongs to an account.
 */
import { useState } from 'react';
import { requestCustomerPasswordReset } from '../../core/session/customerAccountApi';
import { Link } from '../../ui/Link';
import { useAction } from '../../ui/writing/useAction';
import { SuccessNote } from '../portalNotes';
import { EmailField } from './entryFields';
import { EntryForm, PortalEntryCard } from './PortalEntryCard';

export default function CustomerForgotPasswordPage() {
  const [email, setEmail] = useState('');
  const [sent, setSent] = useState(false);
  // The action doesn't capture the address. It is handed over by run(email) on submit, so the
  // request gets the text that the field held at that moment.
  const asking = useAction(requestCustomerPasswordReset, {
    failed: 'Errore durante la richiesta. Riprova.',
    ifUnconfirmed: false,
    inPlace: true,
    onDone: () => setSent(true),
  });

  return (
    <PortalEntryCard
      icon="mail"
      title="Password dimenticata"
      subtitle="Inserisci la tua email per ricevere il link di reset"
      links={<Link to="/cliente/accedi">Torna al login</Link>}
    >
      {sent ? (
        <SuccessNote>
          Se l'email è registrata riceverai un link di reset. Controlla anche la cartella spam.
        </SuccessNote>
      ) : (
        <EntryForm
          submit="Invia link di reset"
          busyText="Invio in corso…"
          action={asking}
          onSubmit={() => asking.run(email)}
        >
          <EmailField value={email} onChange={setEmail} />
        </EntryForm>
      )}
    </PortalEntryCard>
  );
}
