/*
 * Lays out the header, the current route's page and the tab bar. The path decides who supplies the
 * "main" element: takeaway pages are rendered bare, the others are wrapped in one here. The
 * account link in the header works out its own target from the session and the path.
 */
import { Outlet, useLocation } from 'react-router';
import { useCustomer } from '../../core/session/customerSession';
import { conRitornoDopoAccesso } from '../../core/session/returnAfterLogin';
import { Link } from '../../ui/Link';
import { SkipLink } from '../../ui/page/SkipLink';
import { BarraSezioni, leadUp } from './BarraSezioni';
import { isBuyingPath, isTakeawayPath } from './portalPaths';
import '../../styles/customer/frame.css';

/** The full frame of the customer portal: the header, the page in one column, and the tab bar. */
export default function CorniceCliente() {
  const { pathname } = useLocation();
  return (
    <div className="bk-frame">
      <SkipLink />
      <header className="bk-header">
        <Link
          className="bk-header__brand"
          to="/cliente/cerca"
          onClick={() => leadUp(pathname === '/cliente/cerca')}
        >
          <img src="/icon.svg" alt="" width="28" height="28" />
          Orvetta
        </Link>
        <Link className="bk-header__theme" to="/cliente/account" aria-label="Tema dell'app">
          ◐
        </Link>
        <AccountLink />
      </header>
      {isTakeawayPath(pathname) ? (
        <Outlet />
      ) : (
        <main className="bk-main">
          <Outlet />
        </main>
      )}
      <BarraSezioni />
    </div>
  );
}

function AccountLink() {
  const { pathname, search } = useLocation();
  const { customer, sessionUnverifiable } = useCustomer();
  // A session that couldn't be verified counts as present, so the customer isn't sent to sign in
  // again. The label is then "Il mio profilo", as it is for an empty name.
  const hasSession = customer !== undefined || sessionUnverifiable;
  // Only booking and ordering pages are handed over as the place to return to, with their query.
  const back = isBuyingPath(pathname) ? pathname + search : undefined;
  return (
    <Link
      className="button button--line bk-header__account"
      to={hasSession ? '/cliente' : conRitornoDopoAccesso('/cliente/accedi', back)}
    >
      <span>{hasSession ? customer?.name || 'Il mio profilo' : 'Accedi'}</span>
    </Link>
  );
}
