/*
 * Completes a Google sign-in when the browser comes back with a code. The code from the address is
 * paired with the verifier that this device stored at the start, and both go to the server. The
 * customer is then read again, because their email is needed to prepare the page they return to. A
 * refusal, a missing part or an exception all end in the same failed state, which links back to
 * the login.
 */
import { useState } from 'react';
import { useNavigate, useSearchParams } from 'react-router';
import { exchangeGoogleAppCode } from '../../core/session/customerAccountApi';
import { useCustomer } from '../../core/session/customerSession';
import { ritornoDopoAccesso } from '../../core/session/returnAfterLogin';
import { Link } from '../../ui/Link';
import { useRunOnce } from '../../ui/writing/useRunOnce';
import { ErrorNote } from '../portalNotes';
import { GOOGLE_FAILED } from './accessoGoogle';
import { chiudiAccessoGoogle, leggiAccessoGoogleInCorso } from './accessoGoogleApp';
import { AFTER_SIGN_IN, prepareReturn } from './afterSignIn';
import { PortalEntryCard } from './PortalEntryCard';

/** The page to which Google returns, with a code that only works once. */
export default function AccessoGooglePage() {
  const [searchParams] = useSearchParams();
  const { refreshCustomer } = useCustomer();
  const navigate = useNavigate();
  const [failed, setFailed] = useState(false);

  async function signIn(): Promise<void> {
    const code = searchParams.get('code');
    const pending = leggiAccessoGoogleInCorso();
    // A stored sign-in counts for 600,000 ms, so one begun eleven minutes ago reads as null and
    // ends here, even with a good code.
    if (searchParams.has('error') || !code || !pending) return setFailed(true);
    // Removed before the exchange, so a second run finds nothing pending and stops above instead
    // of sending the code again.
    chiudiAccessoGoogle();
    await exchangeGoogleAppCode({ code, codeVerifier: pending.verifier });
    const { email } = await refreshCustomer();
    const ritorno = ritornoDopoAccesso(pending.ritorno);
    // Comes before the navigation, so that what it writes to the session storage is already there
    // when the next page renders.
    prepareReturn(ritorno, email);
    // New customers already see the adult declaration instead. Leave this page all the same, otherwise it would come
    // back afterwards with a used code.
    void navigate(ritorno, AFTER_SIGN_IN);
  }
  useRunOnce(() => void signIn().catch(() => setFailed(true)));

  return (
    <PortalEntryCard
      icon={failed ? 'cross' : 'shield'}
      tone={failed ? 'danger' : undefined}
      title="Accesso con Google"
    >
      {failed ? (
        <>
          <ErrorNote>{GOOGLE_FAILED}</ErrorNote>
          <Link className="button button--main" to="/cliente/accedi">
            Torna all'accesso
          </Link>
        </>
      ) : (
        <p role="status">Accesso in corso…</p>
      )}
    </PortalEntryCard>
  );
}
