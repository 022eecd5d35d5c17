/*
 * Decides whether the user may see the consultants' area and draws the frame around its pages. The
 * answer comes from reading the consultant's own record and is kept in state, so that a later read
 * doesn't take the current page away. Until the first answer there is a skeleton; a refusal
 * replaces the whole frame, and any other outcome opens it. The frame sits inside DialogHost, and
 * the current page appears in the outlet.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { Outlet } from 'react-router';
import { errorBody, isAuthFailure } from '../../core/http/errors';
import { PLATFORM_HOST } from '../../core/page/platformAddresses';
import { useAuth } from '../../core/session/staffSession';
import { DialogHost } from '../../ui/dialogs/DialogHost';
import { useLeaveQuestion } from '../../ui/forms/useLeaveQuestion';
import { useSessionQuestion } from '../../ui/forms/useSessionQuestion';
import { isKeptTextUnsaved } from '../../ui/forms/useSessionState';
import { Link, NavLink } from '../../ui/Link';
import { OvtIcon, type OvtIconName } from '../../ui/OvtIcon';
import { SkipLink } from '../../ui/page/SkipLink';
import { consultantMeQuery } from './consultantApi';
import { Skeleton } from '../../ui/reading/AsyncView';
import '../../styles/community/consultants.css';
import '../../styles/ui/page-parts.css';

/**
 * The first path is a prefix of the others, which is why the links are given the end option.
 * Without it, React Router's matching would mark Dashboard as current on /consulente/ristoranti
 * too.
 */
const SECTIONS: { icon: OvtIconName; label: string; path: string }[] = [
  { icon: 'speed', label: 'Dashboard', path: '/consulente' },
  { icon: 'room', label: 'I miei locali', path: '/consulente/ristoranti' },
  { icon: 'wallet', label: 'Commissioni', path: '/consulente/commissioni' },
  { icon: 'plus', label: 'Registra locale', path: '/consulente/onboard' },
  { icon: 'document', label: 'Dati fiscali', path: '/consulente/dati-fiscali' },
];

/** True if the user isn't a consultant. Somebody who still has to accept new terms is only refused until then. */
const isNoConsultant = (error: unknown) =>
  isAuthFailure(error) && errorBody(error).code !== 'LEGAL_CONSENT_REQUIRED';

/** The consultants' own area. Its navigation is at the side, on phones at the bottom. */
export default function ConsultantLayout() {
  const { logout } = useAuth();
  useLeaveQuestion(isKeptTextUnsaved);
  // Errors other than a refusal, such as a server that can't be reached, count as open here. This
  // layout shows no message for them; the pages have failure texts for their own reads.
  const { isPending, error } = useQuery(consultantMeQuery);
  // Undefined means that no answer has come yet, which is not the same as refused.
  const [access, setAccess] = useState<'open' | 'refused'>();
  // The pages read the same record. Keep the area open while one of them reads it again.
  const answer = isNoConsultant(error) ? 'refused' : 'open';
  // React allows a component to set its own state while rendering and then renders it again at
  // once, before its children. The comparison keeps this from looping. While the query is pending
  // the earlier answer stays, and a read that succeeds after a refusal turns it back into open.
  if (!isPending && access !== answer) setAccess(answer);

  if (!access) return <Skeleton>Caricamento...</Skeleton>;
  // The refusal is drawn outside DialogHost, and its button calls logout directly, without the
  // question that SignOutButton puts first.
  if (access === 'refused') return <Refusal onLogout={logout} />;
  return (
    <DialogHost>
      <div className="consultant-area">
        <SkipLink />
        <header className="consultant-side">
          <p className="consultant-side__title">
            Area Consulente
            <small>{PLATFORM_HOST}</small>
          </p>
          <nav className="consultant-nav" aria-label="Area consulente">
            {SECTIONS.map(({ icon, label, path }) => (
              <NavLink key={path} to={path} end>
                <OvtIcon name={icon} size={22} />
                {label}
              </NavLink>
            ))}
          </nav>
          <div className="consultant-side__foot">
            <Link className="button button--plain" to="/admin/account">
              <OvtIcon name="key" size={20} /> Account
            </Link>
            <SignOutButton onSignOut={logout} />
          </div>
        </header>
        <main className="consultant-area__page">
          <Outlet />
        </main>
      </div>
    </DialogHost>
  );
}

/**
 * Calls its hook beneath DialogHost. Moved up into ConsultantLayout, the call would sit above the
 * host which that component renders.
 */
function SignOutButton({ onSignOut }: { onSignOut: () => void }) {
  // The sign-out is handed over as a function and not called here, so askFirst decides whether it
  // runs.
  const askFirst = useSessionQuestion();
  return (
    <button type="button" className="button button--plain" onClick={() => askFirst(onSignOut)}>
      <OvtIcon name="exit" size={20} /> Logout
    </button>
  );
}

/**
 * Has a main element of its own because it replaces the frame, whose main element is then absent.
 * A page should have just one.
 */
const Refusal = ({ onLogout }: { onLogout: () => void }) => (
  <main className="consultant-refusal">
    <span className="consultant-refusal__sign" aria-hidden="true">
      🚫
    </span>
    <h1>Accesso non autorizzato</h1>
    <p>Questo account non è un consulente o non ha i permessi necessari.</p>
    <div className="cluster">
      <Link className="button button--main" to="/admin">
        Vai al pannello →
      </Link>
      <button type="button" className="button button--line" onClick={onLogout}>
        Entra con un altro account
      </button>
    </div>
  </main>
);
