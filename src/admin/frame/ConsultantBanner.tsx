import { useEffect, useState } from 'react';
import { fetchConsultantSwitchStatus, switchBackToConsultant } from '../../community/consultantSwitch';
import { hardNavigate } from '../../core/page/address';
import '../../styles/ui/notices.css';

/** The way back for a consultant who works in a venue's panel. */
export function ConsultantBanner() {
  const [visiting, setVisiting] = useState(false);
  const [leaving, setLeaving] = useState(false);

  useEffect(() => {
    let gone = false;
    fetchConsultantSwitchStatus()
      .then((status) => gone || setVisiting(status.switchedByConsultantId != null))
      .catch(() => undefined);
    return () => {
      gone = true;
    };
  }, []);

  async function goBack(): Promise<void> {
    setLeaving(true);
    try {
      await switchBackToConsultant();
      hardNavigate('/consulente');
    } catch {
      setLeaving(false);
    }
  }

  if (!visiting) return null;
  return (
    <div className="notice notice--warning">
      <p>Stai gestendo questo locale come consulente</p>
      <button type="button" className="button button--line" disabled={leaving} onClick={goBack}>
        {leaving ? 'Torno...' : 'Torna alla tua area →'}
      </button>
    </div>
  );
}
