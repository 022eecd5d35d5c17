/*
 * Signs staff in with email and password, or sends them on without the form if a stored session
 * has been resumed. Both ways compute their target with `pathAfterLogin` from the same `returnTo`,
 * and both replace the login in the history or load the target directly. `busy` ties them
 * together: while a sign-in runs or the page is being left, the form is locked and the automatic
 * redirect is held back.
 */
import { useState, type SubmitEvent } from 'react';
import { Navigate, useNavigate, useSearchParams } from 'react-router';
import { hardNavigate } from '../../core/page/address';
import { useAuth } from '../../core/session/staffSession';
import { outlivesReload } from '../../core/session/tokens';
import { Link } from '../../ui/Link';
import { TextField } from '../../ui/fields/Field';
import { useAction } from '../../ui/writing/useAction';
import { EntryCard, EntryError, EntryNotice } from './EntryCard';
import { acceptedReturnPath, pathAfterLogin, readLoginRefusal } from './loginModel';

export default function LoginPage() {
  const { login, sessionUnverifiable, isResumed, me } = useAuth();
  const navigate = useNavigate();
  const [searchParams] = useSearchParams();
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [isLastAttempt, setLastAttempt] = useState(false);
  const [isLeaving, setLeaving] = useState(false);
  // The parameter comes from the address, which anyone can write, so navigation uses only what
  // `acceptedReturnPath` gives back.
  const returnTo = acceptedReturnPath(searchParams.get('returnTo'));

  const signingIn = useAction(() => login(email, password), {
    failed: '',
    ifUnconfirmed: false,
    // The text comes from the refusal itself, and the same reading of the error decides about the
    // warning below.
    describe: (error) => readLoginRefusal(error).message,
    // Set on each failure, so a later refusal without the flag takes the warning away again.
    onFailed: (_, error) => setLastAttempt(Boolean(readLoginRefusal(error).lastAttempt)),
    onDone(result) {
      // Has to come before the navigation. The request is over by then, so without this flag
      // `busy` would drop to false, the button would work again, and the redirect for resumed
      // sessions could step in with `firstLogin: false` instead of the real result.
      setLeaving(true);
      const next = pathAfterLogin(result, returnTo);
      // A full page load drops what is held in memory, so it is used only if the staff session
      // outlives it. Otherwise the router changes the screen within the running page.
      if (outlivesReload('staff')) hardNavigate(next);
      else void navigate(next, { replace: true });
    },
  });
  const { error } = signingIn;
  // The redirect below also looks at the typed email. An empty field or the session's own address,
  // ignoring case and outer spaces, lets it continue, while a different address keeps the form
  // open.
  const busy = signingIn.busy || isLeaving;

  function enter(event: SubmitEvent): void {
    event.preventDefault();
    if (!busy) void signingIn.run();
  }

  // Continue with the stored session, unless somebody else has started to sign in.
  if (isResumed && me && !busy && ['', me.email.toLowerCase()].includes(email.trim().toLowerCase()))
    return (
      <Navigate to={pathAfterLogin({ firstLogin: false, consultant: me.consultant }, returnTo)} replace />
    );

  return (
    <EntryCard subtitle="Accedi">
      {searchParams.get('expired') === '1' && (
        <EntryNotice>
          La tua sessione è scaduta per inattività. Accedi di nuovo per continuare — le eventuali modifiche
          non salvate vanno rifatte.
        </EntryNotice>
      )}
      {sessionUnverifiable && (
        <EntryNotice>
          <strong>Non riesco a raggiungere il server.</strong> Controlla la connessione, o se il Wi-Fi chiede
          di accedere. Non serve la password: appena il server risponde rientri in automatico.
        </EntryNotice>
      )}
      <form className="entry__form" onSubmit={enter}>
        <TextField
          label="Email"
          type="email"
          autoComplete="username"
          required
          value={email}
          onChange={setEmail}
        />
        <TextField
          label="Password"
          type="password"
          autoComplete="current-password"
          required
          value={password}
          onChange={setPassword}
        />
        {error && <EntryError>{error}</EntryError>}
        {error && isLastAttempt && (
          <EntryError>
            Attenzione: al prossimo tentativo errato l'accesso sarà bloccato per 15 minuti.{' '}
            <Link to="/admin/forgot-password">Non ricordi la password?</Link>
          </EntryError>
        )}
        <button type="submit" className="button button--main button--large" disabled={busy}>
          {busy ? 'Accesso...' : 'Accedi'}
        </button>
      </form>
      <nav className="entry__links">
        <Link to="/admin/forgot-password">Password dimenticata?</Link>
        <span>
          Non hai un account? <Link to="/admin/register">Registrati</Link>
        </span>
      </nav>
    </EntryCard>
  );
}
