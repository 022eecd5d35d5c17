/*
 * Shows a notice with a link back to the guided set-up, and hides it once it is dismissed. The
 * dismissal is kept twice: in the browser's storage, so that it outlasts a reload, and in the
 * component's state, so that the click takes effect at once.
 */
import { useState } from 'react';
import { localStore } from '../../core/browserStorage';
import { useAuth } from '../../core/session/staffSession';
import { isRecord } from '../../core/text/json';
import '../../styles/ui/notices.css';
import { Link } from '../../ui/Link';

const KEY = 'brisko_dismissIncompleteOnboardingBanner';

/** The device only remembers the last venue whose reminder was dismissed. */
export const isOnboardingBannerDismissed = (restaurantId: number) =>
  localStore.readJson(KEY, isRecord)?.restaurantId === restaurantId;

/**
 * Replaces the stored record: after dismissing venue 7 and then venue 8, the reminder for 7 shows
 * again.
 */
const dismiss = (restaurantId: number) => localStore.writeJson(KEY, { restaurantId });

/** Reminds the owner of a guided set-up that isn't finished. */
export function OnboardingBanner() {
  const { isOwner, me } = useAuth();
  const [hidden, setHidden] = useState(false);
  // Only an explicit false shows the reminder. A missing or null value counts as nothing to
  // report.
  if (!isOwner || !me?.restaurantId || me.onboardingCompleted !== false) return null;
  if (hidden || isOnboardingBannerDismissed(me.restaurantId)) return null;

  return (
    <div className="notice">
      <p>
        La configurazione guidata non è segnata come completata: quando tornerai nella chat ripartirai
        dall'ultimo passaggio salvato.
      </p>
      <div className="notice__actions">
        <button
          type="button"
          className="button button--quiet"
          onClick={() => {
            // Writing to the storage doesn't render the banner again, so the state has to change
            // as well.
            dismiss(me.restaurantId);
            setHidden(true);
          }}
        >
          Ignora
        </button>
        <Link className="button button--line" to="/admin/onboarding">
          Riprendi →
        </Link>
      </div>
    </div>
  );
}
