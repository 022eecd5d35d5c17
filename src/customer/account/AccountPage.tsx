/*
 * Builds the account page from parts that are shown with or without a session, such as the theme
 * choice and the footer, and one part that depends on it. A signed-in customer gets the data
 * download, the deletion and the logout.
 */
import { useNavigate } from 'react-router';
import { OPEN_SOURCE_LICENSES_PATH } from '../../core/page/platformAddresses';
import { useCustomer, type CustomerSession } from '../../core/session/customerSession';
import { Link } from '../../ui/Link';
import { InformativaPrivacyLink } from '../../venue/privacy/InformativaPrivacyLink';
import { InvitoAppCliente } from '../invitation/InvitoAppCliente';
import { EmptyState, SessionCheckNotice } from '../portalNotes';
import { AccountDeletion } from './AccountDeletion';
import { PersonalData } from './PersonalData';
import { SceltaTema } from './SceltaTema';
import '../../styles/customer/account.css';

/**
 * The order of the checks matters: a known customer comes first, then a session that couldn't be
 * verified, and only without either is the visitor treated as signed out. Using the ID as key
 * remounts the signed-in part when the customer changes, so an open deletion panel or its message
 * doesn't carry over. The retry swallows a rejected refresh, which would otherwise be an unhandled
 * rejection.
 */
export default function AccountPage() {
  const { customer, sessionUnverifiable, refreshCustomer } = useCustomer();
  return (
    <div className="bk-account">
      <h1>Il mio account</h1>
      <section className="card">
        <h2>Aspetto</h2>
        <SceltaTema />
      </section>
      {customer ? (
        <SignedIn key={customer.id} customer={customer} />
      ) : sessionUnverifiable ? (
        <SessionCheckNotice onRetry={() => void refreshCustomer().catch(() => undefined)} />
      ) : (
        <SignedOut />
      )}
      <InvitoAppCliente contesto="ACCOUNT" />
      <footer className="bk-small-print">
        <InformativaPrivacyLink />
        <Link to={OPEN_SOURCE_LICENSES_PATH}>Licenze open source</Link>
      </footer>
    </div>
  );
}

function SignedIn({ customer }: { customer: CustomerSession }) {
  const { logout } = useCustomer();
  const navigate = useNavigate();

  // Replacing the history entry means that going back from the search page doesn't return to the
  // account page just left.
  function leave(): void {
    logout();
    void navigate('/cliente/cerca', { replace: true });
  }

  return (
    <>
      <section className="card">
        <h2>{customer.email}</h2>
        <PersonalData customer={customer} />
      </section>
      <AccountDeletion customerId={customer.id} />
      <button type="button" className="button button--line" onClick={leave}>
        Esci
      </button>
    </>
  );
}

function SignedOut() {
  return (
    <EmptyState
      title="Accedi per gestire il tuo account"
      text="Da qui puoi scaricare i tuoi dati o cancellare l'account."
    >
      <Link className="button button--main" to="/cliente/accedi?return=/cliente/account">
        Accedi
      </Link>
    </EmptyState>
  );
}
