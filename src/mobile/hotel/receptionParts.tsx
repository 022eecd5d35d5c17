import { hapticFeedback } from '../../core/native/haptics';
import { EmptyNote } from '../../ui/AsyncView';
import { mobileErrorMessage } from '../mobileErrors';
import { useMobileHeader } from '../mobileHeader';
import '../../styles/hotel/reception.css';
import '../../styles/mobile/mobile-hotel.css';

export function NoAccess({ title, children }: { title: string; children: string }) {
  useMobileHeader({ title, subtitle: 'Nessun accesso da questo ruolo' });
  return <EmptyNote>{children}</EmptyNote>;
}

/** For `useAction`: the outcome is felt in the hand, and a failure is told by the screen. */
export const felt = (failed: string, then?: () => void) => ({
  failed,
  describe: mobileErrorMessage,
  onFailed: () => hapticFeedback('error'),
  onDone() {
    hapticFeedback('success');
    then?.();
  },
});
