/*
 * Sets a new password with the token from a mailed link. Without a token there is no form, only an
 * error and a way to ask for another link. With one, the form checks both password fields, runs
 * the reset through useMailedLink and goes to the login once that has worked.
 */
import { useState } from 'react';
import { Navigate, useSearchParams } from 'react-router';
import { resetCustomerPassword } from '../../core/session/customerAccountApi';
import { Link } from '../../ui/Link';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useMailedLink } from '../../ui/writing/useMailedLink';
import { ErrorNote } from '../portalNotes';
import { NewPasswordFields, NO_PASSWORD, passwordProblems } from './entryFields';
import { EntryForm, PortalEntryCard } from './PortalEntryCard';

export default function CustomerResetPasswordPage() {
  // An address ending in "?token=" gives an empty text, which the tests below treat like a missing
  // token.
  const token = useSearchParams()[0].get('token');
  return (
    <PortalEntryCard
      icon="shield"
      title="Nuova password"
      subtitle="Scegli una password sicura per il tuo account"
      links={
        token ? (
          <Link to="/cliente/accedi">Torna al login</Link>
        ) : (
          <Link to="/cliente/password-dimenticata">Richiedi un nuovo link</Link>
        )
      }
    >
      {token ? <NewPasswordForm token={token} /> : <ErrorNote>Link non valido o scaduto.</ErrorNote>}
    </PortalEntryCard>
  );
}

function NewPasswordForm({ token }: { token: string }) {
  const [passwords, setPasswords] = useState(NO_PASSWORD);
  const { errors, check } = useFieldErrors(passwordProblems(passwords));
  // The callback reads the passwords of the current render, so run() needs no arguments.
  // Everything except worked stays together as the action that EntryForm shows.
  const { worked, ...saving } = useMailedLink(
    'customer-password',
    token,
    () => resetCustomerPassword(token, passwords.password),
    'Reset non riuscito. Il link potrebbe essere scaduto.',
  );
  // Replaces the history entry, so going back from the login doesn't reopen a form whose link has
  // been used.
  if (worked) return <Navigate to="/cliente/accedi" replace />;
  return (
    <EntryForm
      submit="Salva nuova password"
      busyText="Salvataggio in corso…"
      action={saving}
      onSubmit={() => check() && saving.run()}
    >
      <NewPasswordFields label="Nuova password" value={passwords} onChange={setPasswords} errors={errors} />
    </EntryForm>
  );
}
