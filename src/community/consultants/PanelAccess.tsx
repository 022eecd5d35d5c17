/*
 * Renders a venue's "Gestisci" button, which hands the venue's id to a shared `EnterPanel`, and
 * the notice for the time when panels are closed.
 */
import { RESTAURANT_SWITCH_SUSPENDED_NOTICE } from './consultantModel';
import type { EnterPanel } from './useEnterPanel';
import '../../styles/ui/notices.css';

export function EnterPanelButton({ id, name, panel }: { id: number; name: string; panel: EnterPanel }) {
  // `entering` holds a single id, so only that venue's button shows progress. Meanwhile
  // `panel.enter` ignores clicks on the others.
  const isEntering = panel.entering === id;
  return (
    <button
      type="button"
      className="button button--line button--small"
      aria-label={isEntering ? undefined : `Gestisci ${name}`}
      disabled={isEntering}
      onClick={() => panel.enter(id)}
    >
      {isEntering ? 'Accesso...' : 'Gestisci'}
    </button>
  );
}

/** Shown instead of the buttons while consultants can't open the venues' panels. */
export const SwitchSuspendedNotice = () => (
  <div className="notice">
    <p>🔒 {RESTAURANT_SWITCH_SUSPENDED_NOTICE}</p>
  </div>
);
