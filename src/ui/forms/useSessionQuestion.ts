import { useConfirm } from '../dialogs/useConfirm';
import { isFormUnsaved } from './useLeaveQuestion';
import { isKeptTextUnsaved } from './useSessionState';

/** Asks before a sign-out or a change of venue discards unsaved text, on this page or on earlier ones. */
export function useSessionQuestion() {
  const confirm = useConfirm();
  return (leave: () => unknown): void => {
    if (!isFormUnsaved() && !isKeptTextUnsaved()) return void leave();
    confirm(
      {
        title: 'Quello che hai scritto non è stato salvato',
        text: 'Se esci adesso va perso.',
        back: 'Resta',
        confirm: 'Esci lo stesso',
      },
      leave,
    );
  };
}
