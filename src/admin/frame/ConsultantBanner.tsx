import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { useLocation } from 'react-router';
import { hasNoPanel } from '../../community/consultants/consultantModel';
import {
  SHOWN_VENUE,
  stayInPanel,
  switchBackToConsultant,
} from '../../community/consultants/consultantSwitch';
import { sessionStore } from '../../core/browserStorage';
import { consultantSwitchQuery } from '../../core/session/consultantVisit';
import { useAuth } from '../../core/session/staffSession';
import { Link } from '../../ui/Link';
import { useSessionQuestion } from '../../ui/forms/useSessionQuestion';
import { FailureLine } from '../../ui/reading/FailureLine';
import { useAction } from '../../ui/writing/useAction';
import { useRestaurantMe } from '../../venue/restaurantApi';
import '../../styles/ui/notices.css';

/** Tells consultants whose panel they are using, and leads them back to their own area. */
export function ConsultantBanner() {
  const { me } = useAuth();
  const { data: status } = useQuery(consultantSwitchQuery);
  if (status?.switchedByConsultantId != null && me) return <InVenue venueId={me.restaurantId} />;
  return status && hasNoPanel(me) ? <OutsideVenues /> : null;
}

function InVenue({ venueId }: { venueId: number }) {
  const { data: venue } = useRestaurantMe();
  const hasChanged = useChangeElsewhere(venueId);
  const { pathname } = useLocation();
  const [isLeaving, setLeaving] = useState(false);
  const returning = useAction(switchBackToConsultant, {
    failed: 'Non è stato possibile tornare alla tua area. Riprova.',
    ifUnconfirmed: false,
    inPlace: true,
    onDone: setLeaving,
  });
  // Consultants who have gone on to another page must not be taken away from it.
  useEffect(() => () => stayInPanel(venueId), [pathname, venueId]);
  const askFirst = useSessionQuestion();
  const busy = returning.busy || isLeaving;

  return (
    <div className="notice notice--warning">
      <div className="stack">
        {/* On the left: notices cover the right corner of the page, and would hide the only way back. */}
        <div className="cluster">
          <p>
            Stai gestendo questo locale come consulente
            {venue && (
              <>
                : <b className="as-typed">{venue.name}</b>
              </>
            )}
          </p>
          <button
            type="button"
            className="button button--line"
            disabled={busy}
            onClick={() => askFirst(returning.run)}
          >
            {busy ? 'Torno...' : 'Torna alla tua area →'}
          </button>
        </div>
        {hasChanged && (
          <p role="status">Hai cambiato locale in un'altra scheda: anche questa ora mostra il nuovo.</p>
        )}
        <FailureLine>{returning.error}</FailureLine>
      </div>
    </div>
  );
}

/** Returns true if the venue was changed in another tab. All tabs share one sign-in, so this one changes, too. */
function useChangeElsewhere(venueId: number): boolean {
  const [before] = useState(() => sessionStore.read(SHOWN_VENUE));
  useEffect(() => void sessionStore.write(SHOWN_VENUE, String(venueId)), [venueId]);
  return before !== undefined && before !== String(venueId);
}

/** For consultants who aren't in any venue. Their own account is still available here. */
const OutsideVenues = () => (
  <div className="notice notice--warning">
    <div className="cluster">
      <p>Non sei in nessuno dei tuoi locali: li apri dalla tua area.</p>
      <Link className="button button--line" to="/consulente">
        Torna alla tua area →
      </Link>
    </div>
  </div>
);
