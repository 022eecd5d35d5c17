import { EmptyNote } from '../../ui/reading/AsyncView';
import { useMobileHeader } from '../mobileHeader';

/** In place of a screen that the member's role does not open. */
export function NoAccess({ title, children }: { title: string; children: string }) {
  useMobileHeader({ title, subtitle: 'Nessun accesso da questo ruolo' });
  return <EmptyNote>{children}</EmptyNote>;
}
