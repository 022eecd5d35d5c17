/*
 * Decides for the current address whether the page, a redirect or a refusal is rendered. The guard
 * looks up the rule for the path and checks it against the session; the cards only explain the
 * outcome. Their headings share one component, which picks the level that fits the frame around
 * them.
 */
import { useContext, type PropsWithChildren } from 'react';
import { Navigate, useLocation } from 'react-router';
import { useAuth } from '../../core/session/staffSession';
import { Link } from '../../ui/Link';
import { FrameTitleContext } from '../../ui/page/frameTitle';
import {
  findFirstAllowedAdminRoute,
  isAdminRouteRuleAllowed,
  matchAdminRouteRule,
  type AccessProbe,
  type AdminRouteRule,
} from './adminAccess';
import '../../styles/admin/access-card.css';

/** Shows the page if the member's role allows it. Otherwise, tells them whom to ask. */
export function AdminPermissionGuard({ children }: PropsWithChildren) {
  const auth = useAuth();
  const rule = matchAdminRouteRule(useLocation().pathname);
  // Until the session is loaded, its permissions can't be relied on. Deciding now could turn away
  // a member who has access.
  if (auth.isLoading) return <p>Caricamento...</p>;
  // A path without a rule is open: "/admin/account" matches no entry of the table, so its page is
  // shown to every role.
  if (!rule || isAdminRouteRuleAllowed(rule, auth)) return children;
  // "/admin" has no rule itself, so this redirect can't end up here again. With `replace`, the
  // refused address leaves the history, and the Back button doesn't return to it.
  return rule.redirectsHome ? (
    <Navigate to="/admin" replace />
  ) : (
    <AdminAccessDenied requirement={rule} probe={auth} />
  );
}

/**
 * The lookup of the first allowed page only decides whether the link is shown. The link itself
 * goes to "/admin", and is left out for a role that opens none of the landing pages.
 */
export function AdminAccessDenied({
  requirement,
  probe,
}: {
  requirement: AdminRouteRule;
  probe: AccessProbe;
}) {
  return (
    <section className="access-card">
      <span className="access-card__icon" aria-hidden="true">
        🔐
      </span>
      <CardTitle>Questa sezione non è nel tuo ruolo</CardTitle>
      <p>
        «{requirement.label}» è riservata a chi ha il permesso corrispondente. Se ti serve per lavorare,
        chiedi al titolare di aggiungerlo al tuo ruolo da <strong>Team e ruoli</strong>.
      </p>
      {findFirstAllowedAdminRoute(probe) && (
        <Link className="button button--main" to="/admin">
          Torna a una sezione che puoi aprire →
        </Link>
      )}
    </section>
  );
}

/**
 * Has no link, unlike the refusal above, since there is no section to send the member to.
 */
export function AdminNoSectionsCard() {
  return (
    <section className="access-card">
      <span className="access-card__icon" aria-hidden="true">
        🗝️
      </span>
      <CardTitle>Il tuo ruolo non ha ancora nessuna sezione</CardTitle>
      <p>
        L'accesso funziona, ma non ti è stato assegnato alcun permesso: non c'è ancora niente da aprire.
        Chiedi al titolare di completare il tuo ruolo da <strong>Team e ruoli</strong> — appena lo fa, la
        sezione compare qui senza bisogno di rientrare.
      </p>
    </section>
  );
}

/** On the phone, the top bar already has the page's first-level heading. */
function CardTitle({ children }: PropsWithChildren) {
  return useContext(FrameTitleContext) ? <h2>{children}</h2> : <h1>{children}</h1>;
}
