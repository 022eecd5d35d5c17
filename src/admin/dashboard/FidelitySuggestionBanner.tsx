/*
 * Shows a notice that suggests the loyalty card, until the programme is enabled or the member puts
 * the notice off for the session.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { sessionStore } from '../../core/browserStorage';
import { isDismissed, dismiss } from '../../core/page/dismiss';
import { loyaltyProgramQuery } from '../../marketing/loyalty/loyaltyApi';
import '../../styles/ui/notices.css';
import { Link } from '../../ui/Link';

const KEY = 'fidelity-suggestion-dismissed';

/** Suggests the loyalty card while the venue has none. */
export function FidelitySuggestionBanner() {
  // The function form reads the store on the first render only. Later renders rely on the state.
  const [later, setLater] = useState(() => isDismissed(KEY, sessionStore));
  // Once the notice is put off, this component requests nothing. While the programme is loading or
  // couldn't be read, `program` is undefined and nothing is suggested.
  const { data: program } = useQuery({ ...loyaltyProgramQuery, enabled: !later });
  if (later || !program || program.enabled) return null;

  return (
    <div className="notice">
      <p>
        🎁 <strong>La fidelity card non è ancora attiva.</strong> I clienti che tornano sono i più preziosi:
        attiva il programma punti e metti in palio i primi premi — si configura in due minuti.
      </p>
      <div className="notice__actions">
        <Link className="button button--line" to="/admin/loyalty?tab=program">
          Attiva la fidelity card →
        </Link>
        <button
          type="button"
          className="button button--quiet"
          onClick={() => {
            // Writing to the store doesn't cause a render, so the state is set as well to hide the
            // notice at once.
            dismiss(KEY, sessionStore);
            setLater(true);
          }}
        >
          Più tardi
        </button>
      </div>
    </div>
  );
}
