/*
 * Lets invited staff set their first password with the token from the link. Local checks come
 * first, then useMailedLink sends the acceptance. Once that has worked, the form gives way to a
 * notice that also mounts LoginAfter. A missing token doesn't replace the page, but is reported
 * when the form is sent.
 */
import { useState } from 'react';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useMailedLink } from '../../ui/writing/useMailedLink';
import { acceptStaffInvite } from './entryApi';
import { EntryCard, EntryNotice } from './EntryCard';
import { EntryForm, EntryLink, LoginAfter, NewPasswordField } from './EntryForm';
import { MIN_PASSWORD_LENGTH } from './registerModel';
import { withLinkToken } from './withLinkToken';

function StaffInvitePage({ token }: { token: string }) {
  const [password, setPassword] = useState('');
  const [repeated, setRepeated] = useState('');
  const tooShort = password.length < MIN_PASSWORD_LENGTH;
  // At most one message applies at a time, in the order length, match, token. 'abc' and 'abd' give
  // only the length message, and two equal passwords of 8 characters without a token give only the
  // last one. That one belongs to no field, so the form shows it as its general error.
  const { errors, check } = useFieldErrors({
    password: tooShort && 'La password deve avere almeno 8 caratteri',
    repeated: !tooShort && password !== repeated && 'Le password non coincidono',
    token: !tooShort && password === repeated && !token && 'Link non valido (manca il token)',
  });
  const { worked, ...accepting } = useMailedLink(
    'staff-invite',
    token,
    () => acceptStaffInvite(token, password),
    'Impossibile completare la registrazione',
  );

  return (
    <EntryCard title="Accetta invito" subtitle="Imposta la password per accedere al pannello Orvetta.">
      {worked ? (
        <EntryNotice>
          Fatto! Reindirizzamento al login…
          <LoginAfter ms={2_000} />
        </EntryNotice>
      ) : (
        <EntryForm
          onSend={() => check() && accepting.run()}
          button="Conferma"
          disabled={accepting.busy}
          error={errors.token ?? accepting.error}
        >
          <NewPasswordField
            label="Nuova password"
            error={errors.password}
            value={password}
            onChange={setPassword}
          />
          <NewPasswordField
            label="Ripeti password"
            error={errors.repeated}
            value={repeated}
            onChange={setRepeated}
          />
        </EntryForm>
      )}
      {/* Staff may only know this address. After accepting the invitation elsewhere, they open it again to sign in. */}
      <EntryLink>Vai al login</EntryLink>
    </EntryCard>
  );
}

/**
 * The wrapper passes an empty token if the address has none, which the token rule above relies on.
 */
export default withLinkToken(StaffInvitePage);
