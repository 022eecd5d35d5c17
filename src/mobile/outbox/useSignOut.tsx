/*
 * Returns a function that leads to `leave` by one of two ways: through `askFirst` if nothing is
 * pending, or else through a dialog that lists the pending actions. Nothing is removed from the
 * outbox here, so those actions stay stored for the member's next session.
 */
import { useNavigate } from 'react-router';
import { useAuth } from '../../core/session/staffSession';
import { pluralize } from '../../core/text/values';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { useSessionQuestion } from '../../ui/forms/useSessionQuestion';
import { useOutbox } from './outbox';

/** Signs the member out. First names what is still waiting for the network, because only their own session sends it. */
export function useSignOut(): () => void {
  const { logout } = useAuth();
  // Given-up actions and those of colleagues are left out, because this member's session wouldn't
  // send them anyway.
  const { pending } = useOutbox();
  const navigate = useNavigate();
  const confirm = useConfirm();
  const askFirst = useSessionQuestion();

  function leave(): void {
    logout();
    void navigate('/admin/login');
  }

  return () => {
    if (pending.length === 0) return askFirst(leave);
    confirm(
      {
        title: `Uscire con ${pluralize(pending.length, 'azione', 'azioni')} in attesa di rete?`,
        text: (
          <>
            <ul>
              {pending.map(({ id, label }) => (
                <li key={id}>{label}</li>
              ))}
            </ul>
            <p>Se esci, non parte nulla finché non rientri tu su questo dispositivo.</p>
          </>
        ),
        back: 'Resta',
        confirm: 'Esci lo stesso',
      },
      leave,
    );
  };
}
