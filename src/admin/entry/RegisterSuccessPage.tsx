/*
 * Confirms that a registration was sent, using the router state that useRegistration hands over
 * when it navigates here. The link for a mistyped address passes the same state back to the form,
 * which compares its sentSlug with the current slug.
 */
import { useLocation } from 'react-router';
import { Link } from '../../ui/Link';
import { EntryCard, EntryNotice } from './EntryCard';
import type { RegistrationSent } from './registerModel';

/** Says the same to everybody, so that nobody can find out which addresses have an account. */
export default function RegisterSuccessPage() {
  const { state } = useLocation();
  // The state is null when the page is opened directly. The empty object then leaves email
  // undefined, and the paragraph with the correction link is skipped.
  const { email, again = '/admin/register' } = (state ?? {}) as RegistrationSent;
  return (
    <EntryCard subtitle="Richiesta inviata">
      <EntryNotice>
        Se l'indirizzo email non è già registrato, riceverai un'email con le istruzioni per completare la
        registrazione.
      </EntryNotice>
      <p>Apri la tua email, conferma l'indirizzo, poi torna qui e accedi.</p>
      {email && (
        <p className="small soft">
          Hai scritto <strong>{email}</strong>. Se l'indirizzo è sbagliato, l'email non arriva:{' '}
          <Link to={again} state={state}>
            registrati con quello giusto
          </Link>
          .
        </p>
      )}
      <Link className="button button--main button--large" to="/admin/login">
        Ho confermato, accedi
      </Link>
    </EntryCard>
  );
}
