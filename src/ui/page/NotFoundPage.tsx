/*
 * Renders a fixed message in Italian for a page that wasn't found, with a link back to the root
 * path.
 */
import { Link } from '../Link';

export default function NotFoundPage() {
  return (
    <main className="page-message">
      <h1>Pagina non trovata</h1>
      <p className="soft">
        La pagina che stai cercando non esiste o è stata spostata. Controlla l'indirizzo oppure torna alla
        home.
      </p>
      <Link className="button button--main" to="/">
        Torna alla home
      </Link>
    </main>
  );
}
