import { useState } from 'react';
import { useNavigate, useSearchParams } from 'react-router';
import { exchangeGoogleAppCode } from '../../core/session/customerAccountApi';
import { useCustomer } from '../../core/session/customerSession';
import { conRitornoDopoAccesso } from '../../core/session/returnAfterLogin';
import { Link } from '../../ui/Link';
import { useRunOnce } from '../../ui/writing/useRunOnce';
import { ErrorNote } from '../portalNotes';
import { GOOGLE_FAILED } from './accessoGoogle';
import { chiudiAccessoGoogle, leggiAccessoGoogleInCorso } from './accessoGoogleApp';
import { PortalEntryCard } from './PortalEntryCard';

/** Where Google's page leads back to, with a code that is good once. */
export default function AccessoGooglePage() {
  const [query] = useSearchParams();
  const { refreshCustomer } = useCustomer();
  const navigate = useNavigate();
  const [failed, setFailed] = useState(false);

  async function signIn(): Promise<void> {
    const code = query.get('code');
    const pending = leggiAccessoGoogleInCorso();
    if (query.has('error') || !code || !pending) return setFailed(true);
    chiudiAccessoGoogle();
    await exchangeGoogleAppCode({ code, codeVerifier: pending.verifier });
    await refreshCustomer();
    // For a new customer the adult declaration has replaced this page by now. The address must still move on,
    // or the page would come back after it with a spent code. The sign-in's own page leads whoever is signed in back.
    void navigate(conRitornoDopoAccesso('/cliente/accedi', pending.ritorno), { replace: true });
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
