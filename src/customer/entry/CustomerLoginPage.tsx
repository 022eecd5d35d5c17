/*
 * Signs customers in with email and password or sends them on to Google, and then leads them back
 * to where they came from. The form's action only sends the credentials and reads the session
 * again, without navigating. Leaving happens while rendering, as soon as useRitornoDopoAccesso
 * yields a path. The return path in the address also goes along to Google and to the registration,
 * so a detour doesn't lose it.
 */
import { useState } from 'react';
import { useLocation, useSearchParams } from 'react-router';
import { isNativeApp } from '../../core/native/plugins';
import { OPEN_SOURCE_LICENSES_PATH } from '../../core/page/platformAddresses';
import { customerLogin } from '../../core/session/customerAccountApi';
import { useCustomer } from '../../core/session/customerSession';
import { conRitornoDopoAccesso, ritornoDopoAccesso } from '../../core/session/returnAfterLogin';
import { useRitornoDopoAccesso } from '../../core/session/useRitornoDopoAccesso';
import { Link } from '../../ui/Link';
import { TextField } from '../../ui/fields/Field';
import { useAction } from '../../ui/writing/useAction';
import { GOOGLE_FAILED, GoogleSection } from './accessoGoogle';
import { BackAfterSignIn } from './afterSignIn';
import { EmailField } from './entryFields';
import { loginFailure } from './loginFailure';
import { EntryForm, PortalEntryCard } from './PortalEntryCard';

export default function CustomerLoginPage() {
  const { refreshCustomer } = useCustomer();
  const [searchParams] = useSearchParams();
  const ritorno = ritornoDopoAccesso(searchParams.get('return'));
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  // In the phone app, Google's refusal is a link to this page, which may already be open.
  const visit = useLocation();
  // The location at the time of the last submit. Each navigation brings a new location object,
  // even to the same address, so comparing the objects tells one visit from the next.
  const [submittedOn, setSubmittedOn] = useState<typeof visit>();
  // Arriving with ?error=google shows the message, as nothing has been submitted yet. A submit
  // makes both objects equal and hides it. Another refusal opens a new visit, the objects differ
  // again, and the message is back.
  const googleError =
    searchParams.get('error') === 'google' && submittedOn !== visit ? GOOGLE_FAILED : undefined;
  const signingIn = useAction(
    async () => {
      // Set before the request, so that Google's message is gone while the login runs and isn't
      // taken for its result.
      setSubmittedOn(visit);
      await customerLogin({ email, password });
      // Part of the same action, so a failure here is also worded by loginFailure: without a
      // status it blames the connection, from 500 upwards the server.
      await refreshCustomer();
    },
    { failed: 'Credenziali non valide', describe: loginFailure, ifUnconfirmed: false, inPlace: true },
  );

  // The early return has to stay below all hooks, since React needs the same hooks in the same
  // order at each render.
  const onward = useRitornoDopoAccesso();
  if (onward) return <BackAfterSignIn to={onward} />;
  return (
    <PortalEntryCard
      icon="heart"
      title="Accedi al tuo account"
      subtitle="Consulta i tuoi punti fedeltà"
      links={
        <>
          <Link to="/cliente/password-dimenticata">Password dimenticata?</Link>
          <p>
            Non hai un account?{' '}
            <Link to={conRitornoDopoAccesso('/cliente/registrati', ritorno)}>Registrati</Link>
          </p>
          {!isNativeApp() && (
            <p>
              Gestisci un locale? <Link to="/admin/login">Accedi qui</Link>
            </p>
          )}
          <Link to={OPEN_SOURCE_LICENSES_PATH}>Licenze open source</Link>
          <Link to="/cliente/account">Tema dell'app</Link>
        </>
      }
    >
      <EntryForm
        submit="Accedi"
        busyText="Accesso in corso…"
        action={{ busy: signingIn.busy, error: signingIn.error ?? googleError }}
        onSubmit={signingIn.run}
      >
        <EmailField value={email} onChange={setEmail} />
        <TextField
          label="Password"
          type="password"
          autoComplete="current-password"
          placeholder="••••••••"
          required
          value={password}
          onChange={setPassword}
        />
      </EntryForm>
      <GoogleSection ritorno={ritorno} />
    </PortalEntryCard>
  );
}
