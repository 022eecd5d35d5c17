import { useState } from 'react';
import { Link, useNavigate, useSearchParams } from 'react-router';
import { resetCustomerPassword } from '../../core/session/customerAccountApi';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useAction } from '../../ui/useAction';
import { ErrorNote } from '../portalNotes';
import { NewPasswordFields, NO_PASSWORD, passwordProblems } from './entryFields';
import { EntryForm, PortalEntryCard } from './PortalEntryCard';

export default function CustomerResetPasswordPage() {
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
  const navigate = useNavigate();
  const [passwords, setPasswords] = useState(NO_PASSWORD);
  const { errors, check } = useFieldErrors(passwordProblems(passwords));
  const saving = useAction(resetCustomerPassword, {
    failed: 'Reset non riuscito. Il link potrebbe essere scaduto.',
    inPlace: true,
    onDone: () => void navigate('/cliente/accedi', { replace: true }),
  });
  return (
    <EntryForm
      submit="Salva nuova password"
      busyText="Salvataggio in corso…"
      action={saving}
      onSubmit={() => check() && saving.run(token, passwords.password)}
    >
      <NewPasswordFields label="Nuova password" value={passwords} onChange={setPasswords} errors={errors} />
    </EntryForm>
  );
}
