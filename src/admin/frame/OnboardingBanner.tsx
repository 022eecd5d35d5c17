import { useState } from 'react';
import { Link } from 'react-router';
import { useAuth } from '../../core/session/staffSession';
import '../../styles/ui/notices.css';

const KEY = 'brisko_dismissIncompleteOnboardingBanner';

/** The device remembers one venue whose reminder was put aside. */
export function isOnboardingBannerDismissed(restaurantId: number): boolean {
  try {
    return (
      (JSON.parse(localStorage.getItem(KEY) ?? '') as { restaurantId?: number }).restaurantId === restaurantId
    );
  } catch {
    return false;
  }
}

function dismiss(restaurantId: number): void {
  try {
    localStorage.setItem(KEY, JSON.stringify({ restaurantId }));
  } catch {
    // It is hidden until the next reload.
  }
}

/** Reminds the owner of a guided set-up that he has not finished. */
export function OnboardingBanner() {
  const { isOwner, me } = useAuth();
  const [hidden, setHidden] = useState(false);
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
