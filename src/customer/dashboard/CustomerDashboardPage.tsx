/*
 * Builds the signed-in customer's home page from a greeting and four sections. Each section runs
 * its own queries, so one that fails to load leaves the others in place. The session is passed
 * only to the greeting and the cards, which need it.
 */
import { useNavigate } from 'react-router';
import { useCustomer, type CustomerSession } from '../../core/session/customerSession';
import { Link } from '../../ui/Link';
import { SignedInOnly } from '../SignedInOnly';
import { MyCards } from './MyCards';
import { MyEventsSections } from './MyEventsSections';
import { MyFavorites } from './MyFavorites';
import { PointsHistory } from './PointsHistory';
import '../../styles/marketing/loyalty.css';

export default function CustomerDashboardPage() {
  return (
    <div className="loyalty-portal fills-in-order">
      <SignedInOnly>
        {(customer) => (
          <>
            <Greeting customer={customer} />
            <MyCards customer={customer} />
            <PointsHistory />
            <MyEventsSections />
            <MyFavorites />
          </>
        )}
      </SignedInOnly>
    </div>
  );
}

/**
 * A name made only of spaces becomes an empty string, which `||` skips but `??` would keep; the
 * part of the email before the `@` is used then. The warning shows for any `emailVerified` other
 * than `true`, so also when it is missing.
 */
function Greeting({ customer: { name, email, emailVerified } }: { customer: CustomerSession }) {
  const { logout } = useCustomer();
  const navigate = useNavigate();
  function leave(): void {
    logout();
    // `replace` swaps the current history entry, so the back button doesn't return to this page.
    void navigate('/cliente/accedi', { replace: true });
  }
  return (
    <header className="bk-stack">
      <div className="loyalty-head">
        <div>
          <h1>Fedeltà</h1>
          <p className="xs soft">Il tuo portale punti</p>
        </div>
        <Link className="button button--line button--small" to="/cliente/account">
          Il mio account
        </Link>
        <button type="button" className="button button--plain button--small" onClick={leave}>
          Esci
        </button>
      </div>
      <p className="loyalty-portal__greeting">
        Benvenuto, <strong>{name?.trim() || email.split('@')[0]}</strong>
      </p>
      {emailVerified !== true && (
        <p>
          <span className="state state--warning">Email non verificata — controlla la posta</span>
        </p>
      )}
    </header>
  );
}
