import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { consultantSwitchQuery, switchBackToConsultant } from '../../community/consultants/consultantSwitch';
import { useAuth } from '../../core/session/staffSession';
import { Link } from '../../ui/Link';
import { FailureLine } from '../../ui/reading/FailureLine';
import { useAction } from '../../ui/writing/useAction';
import '../../styles/ui/notices.css';

/**
 * The way back for a consultant who works in a venue's panel, and for one who comes to `/admin` from his own area:
 * a bookmark, or a tab that was open before he left the venue. There the panel is nobody's.
 */
export function ConsultantBanner() {
  const { me } = useAuth();
  const { data: status } = useQuery(consultantSwitchQuery);
  const [isLeaving, setLeaving] = useState(false);
  const returning = useAction(switchBackToConsultant, {
    failed: 'Non è stato possibile tornare alla tua area. Riprova.',
    ifUnconfirmed: false,
    inPlace: true,
    onDone: () => setLeaving(true),
  });
  const busy = returning.busy || isLeaving;

  if (!status) return null;
  // Who owns a venue besides is at home here.
  if (status.switchedByConsultantId == null) return me?.consultant && !me.owner ? <OutsideVenues /> : null;
  return (
    <div className="notice notice--warning">
      <div className="stack">
        {/* At the left: notices lie over the page's right corner, and would cover the only way back. */}
        <div className="cluster">
          <p>Stai gestendo questo locale come consulente</p>
          <button
            type="button"
            className="button button--line"
            disabled={busy}
            onClick={() => void returning.run()}
          >
            {busy ? 'Torno...' : 'Torna alla tua area →'}
          </button>
        </div>
        <FailureLine>{returning.error}</FailureLine>
      </div>
    </div>
  );
}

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
