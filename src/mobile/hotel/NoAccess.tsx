import { EmptyNote } from '../../ui/reading/AsyncView';
import { useMobileHeader } from '../mobileHeader';

/** Shown instead of a screen that the member's role can't open. */
export function NoAccess({ title, children }: { title: string; children: string }) {
  useMobileHeader({ title, subtitle: 'Nessun accesso da questo ruolo' });
  return <EmptyNote>{children}</EmptyNote>;
}
