/*
 * Lets somebody choose a new password through a mailed link. The token comes from withLinkToken,
 * the two fields are checked locally, and only then does useMailedLink send the request. Its
 * result drives the rest of the page: success shows a message and mounts LoginAfter, while an
 * error that can't be retried offers a new link.
 */
import { useState } from 'react';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useMailedLink } from '../../ui/writing/useMailedLink';
import { resetPassword } from './entryApi';
import { EntryCard, EntryError } from './EntryCard';
import { EntryForm, EntryLink, LoginAfter, NewPasswordField } from './EntryForm';
import { MIN_PASSWORD_LENGTH } from './registerModel';
import { withLinkToken } from './withLinkToken';

const NewLink = () => <EntryLink to="/admin/forgot-password">Richiedi un nuovo link</EntryLink>;

function ResetPasswordPage({ token }: { token: string }) {
  const [password, setPassword] = useState('');
  const [repeated, setRepeated] = useState('');
  // The two rules are independent, so both messages can apply at once: 'abc' repeated as 'abd' is
  // too short and also doesn't match.
  const { errors, check } = useFieldErrors({
    repeated: password !== repeated && 'Le password non corrispondono',
    password: password.length < MIN_PASSWORD_LENGTH && 'La password deve contenere almeno 8 caratteri',
  });
  const { worked, ...saving } = useMailedLink(
    'reset-password',
    token,
    () => resetPassword(token, password),
    'Errore durante il reset della password',
  );

  // This return must stay below the hooks, because React needs the same hooks in the same order on
  // every render.
  if (!token) {
    return (
      <EntryCard subtitle="Reset Password">
        <EntryError>Link non valido o scaduto</EntryError>
        <NewLink />
      </EntryCard>
    );
  }
  return (
    <EntryCard subtitle="Reimposta password">
      <EntryForm
        onSend={() => check() && saving.run()}
        button={saving.busy ? 'Salvataggio...' : 'Reimposta password'}
        disabled={saving.busy || worked !== undefined}
        error={saving.error}
        success={worked && (worked.answer?.message ?? 'La nuova password vale già: entra con quella.')}
      >
        <NewPasswordField
          label="Nuova password"
          required
          minLength={MIN_PASSWORD_LENGTH}
          error={errors.password}
          value={password}
          onChange={setPassword}
        />
        <NewPasswordField
          label="Conferma password"
          required
          minLength={MIN_PASSWORD_LENGTH}
          error={errors.repeated}
          value={repeated}
          onChange={setRepeated}
        />
      </EntryForm>
      {saving.error && !saving.canRetry && <NewLink />}
      <EntryLink>Torna al login</EntryLink>
      {worked && <LoginAfter ms={2_000} />}
    </EntryCard>
  );
}

/**
 * The wrapper uses the token as key, so passwords typed for one link are gone when another link is
 * opened.
 */
export default withLinkToken(ResetPasswordPage);
