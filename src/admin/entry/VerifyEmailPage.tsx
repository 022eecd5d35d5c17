import { useState } from 'react';
import { useAction } from '../../ui/useAction';
import { useRunOnce } from '../../ui/useRunOnce';
import { verifyEmail } from './entryApi';
import { EntryCard, EntryError, EntryNotice } from './EntryCard';
import { EntryLink, LoginAfter } from './EntryForm';
import { withLinkToken } from './withLinkToken';

function VerifyEmailPage({ token }: { token: string }) {
  const [done, setDone] = useState<{ message?: string }>();
  const verifying = useAction(verifyEmail, {
    failed: 'Errore durante la verifica',
    inPlace: true,
    onDone: ({ message }) => setDone({ message }),
  });
  useRunOnce(() => token && void verifying.run(token));
  const error = token ? verifying.error : 'Token mancante o non valido';

  return (
    <EntryCard subtitle="Verifica Email">
      {!done && !error && <p role="status">Verifica in corso...</p>}
      {error && (
        <>
          <EntryError>{error}</EntryError>
          <EntryLink>Torna al login</EntryLink>
        </>
      )}
      {done && (
        <>
          {done.message && <EntryNotice>{done.message}</EntryNotice>}
          <p>Verrai reindirizzato al login tra pochi secondi...</p>
          <EntryLink>Vai al login</EntryLink>
          <LoginAfter ms={3_000} />
        </>
      )}
    </EntryCard>
  );
}

export default withLinkToken(VerifyEmailPage);
