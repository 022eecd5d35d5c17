/*
 * Greets the owner of a newly set up restaurant and links to the admin panel.
 */
import { Link } from '../../ui/Link';
import { EntryCard } from './EntryCard';

export default function WelcomePage() {
  return (
    <EntryCard title="🍽️ Orvetta" subtitle="Benvenuto!">
      <p>Il tuo ristorante è pronto. Inizia a configurarlo dal pannello di controllo.</p>
      <Link className="button button--main button--large" to="/admin">
        Vai alla dashboard
      </Link>
    </EntryCard>
  );
}
