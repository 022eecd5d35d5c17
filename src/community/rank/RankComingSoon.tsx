/*
 * Renders a warning notice while the ranking isn't enabled for the venue.
 */
import { COMING_SOON_BADGE } from '../../cassa/online/platformPayments';
import { useRankAvailability } from './rankApi';
import { RANK_COMING_SOON_TEXT, RANK_COMING_SOON_TITLE } from './rankFormat';
import '../../styles/ui/notices.css';

/** Shown above the ranking until the platform opens it. */
export function RankComingSoon() {
  const { comingSoon, loading } = useRankAvailability();
  // `comingSoon` is also true while the venue is still loading, so without `loading` the notice
  // would flash where the ranking is open.
  if (!comingSoon || loading) return null;
  return (
    <div className="notice notice--warning">
      <p>
        <span className="state state--warning">{COMING_SOON_BADGE}</span> <b>{RANK_COMING_SOON_TITLE}</b>{' '}
        {RANK_COMING_SOON_TEXT}
      </p>
    </div>
  );
}
