/*
 * Confirms an email address as soon as the link is opened, without waiting for a click. The page
 * shows progress until there is a result or an error. Success mounts LoginAfter, and a failure
 * offers another try if useMailedLink allows one.
 */
import { useMailedLink } from '../../ui/writing/useMailedLink';
import { useRunOnce } from '../../ui/writing/useRunOnce';
import { verifyEmail } from './entryApi';
import { EntryCard, EntryError, EntryNotice } from './EntryCard';
import { EntryLink, LoginAfter } from './EntryForm';
import { withLinkToken } from './withLinkToken';

function VerifyEmailPage({ token }: { token: string }) {
  const { worked, ...verifying } = useMailedLink(
    'verify-email',
    token,
    () => verifyEmail(token),
    'Errore durante la verifica',
  );
  // No request goes out without a token, or if the link already counts as worked when this runs.
  useRunOnce(() => token && !worked && void verifying.run());
  // Without a token nothing was sent, so there is no request error to show and the page supplies
  // its own.
  const error = token ? verifying.error : 'Token mancante o non valido';

  return (
    <EntryCard subtitle="Verifica Email">
      {!worked && !error && <p role="status">Verifica in corso...</p>}
      {error && (
        <>
          <EntryError>{error}</EntryError>
          {verifying.canRetry && (
            <button type="button" className="button button--main" onClick={() => void verifying.run()}>
              Riprova
            </button>
          )}
          <EntryLink>Torna al login</EntryLink>
        </>
      )}
      {worked && (
        <>
          <EntryNotice>{worked.answer?.message ?? 'Il tuo indirizzo email è verificato.'}</EntryNotice>
          <p>Verrai reindirizzato al login tra pochi secondi...</p>
          <EntryLink>Vai al login</EntryLink>
          <LoginAfter ms={3_000} />
        </>
      )}
    </EntryCard>
  );
}

export default withLinkToken(VerifyEmailPage);
