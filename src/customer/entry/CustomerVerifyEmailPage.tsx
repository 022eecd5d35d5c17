/*
 * Confirms an email address with the token from a mailed link, without asking for a click. The
 * request starts by itself and the page follows it through waiting, success or failure, offering a
 * retry where useMailedLink allows one. A customer who is already signed in has their session read
 * again afterwards, so that it no longer calls the address unverified.
 */
import { useEffect } from 'react';
import { useSearchParams } from 'react-router';
import { verifyCustomerEmail } from '../../core/session/customerAccountApi';
import { useCustomer } from '../../core/session/customerSession';
import { Link } from '../../ui/Link';
import { useMailedLink } from '../../ui/writing/useMailedLink';
import { useRunOnce } from '../../ui/writing/useRunOnce';
import { ErrorNote, RetryNote } from '../portalNotes';
import { PortalEntryCard } from './PortalEntryCard';

export default function CustomerVerifyEmailPage() {
  const token = useSearchParams()[0].get('token');
  // The key gives each token its own Verification. Another link opened in the same place starts
  // afresh instead of showing the outcome of the previous one.
  return token ? (
    <Verification key={token} token={token} />
  ) : (
    <Failure message="Token mancante o non valido." />
  );
}

function Verification({ token }: { token: string }) {
  const { worked, ...verifying } = useMailedLink(
    'customer-email',
    token,
    () => verifyCustomerEmail(token),
    'Verifica non riuscita. Il link potrebbe essere scaduto.',
  );
  // If a customer is already signed in here, their session was read before the link worked.
  const { customer, refreshCustomer } = useCustomer();
  // Compares with false itself, so nothing is read again when nobody is signed in. Once the
  // refreshed customer is verified, this turns false and the effect has nothing more to do.
  const isOutdated = worked !== undefined && customer?.emailVerified === false;
  useEffect(() => {
    // A failed refresh is ignored, because the address is confirmed all the same and the success
    // card should stay.
    if (isOutdated) void refreshCustomer().catch(() => undefined);
  }, [isOutdated, refreshCustomer]);

  const retry = () => void verifying.run();
  useRunOnce(() => worked || retry());

  // Tested before worked, as a failed attempt would otherwise look as if it were still running.
  if (verifying.error)
    return <Failure message={verifying.error} onRetry={verifying.canRetry ? retry : undefined} />;
  if (!worked)
    return (
      <PortalEntryCard icon="mail" title="Verifica in corso…">
        <p role="status">Stiamo verificando il tuo indirizzo email.</p>
      </PortalEntryCard>
    );
  return (
    <PortalEntryCard icon="check" title="Email verificata!">
      <p role="status">
        Il tuo account è ora attivo. Puoi accedere e iniziare a raccogliere punti fedeltà: nel tuo profilo
        trovi anche le carte che un locale ha aperto con questo indirizzo.
      </p>
      <Link className="button button--main" to="/cliente/accedi">
        Vai al login
      </Link>
    </PortalEntryCard>
  );
}

/**
 * With onRetry the outcome is still open, so the card speaks of a pending verification. Without it
 * the failure is final, and the only way on is the login.
 */
function Failure({ message, onRetry }: { message: string; onRetry?: () => void }) {
  if (onRetry)
    return (
      <PortalEntryCard icon="mail" title="Verifica in sospeso">
        <RetryNote onRetry={onRetry}>{message}</RetryNote>
      </PortalEntryCard>
    );
  return (
    <PortalEntryCard icon="cross" tone="danger" title="Verifica non riuscita">
      <ErrorNote>{message}</ErrorNote>
      <Link className="button button--main" to="/cliente/accedi">
        Torna al login
      </Link>
    </PortalEntryCard>
  );
}
