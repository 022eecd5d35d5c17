/*
 * Replaces a screen with a note on missing access, sets the header to match and loads the
 * reception styles.
 */
import { EmptyNote } from '../../ui/reading/AsyncView';
import { useMobileHeader } from '../mobileHeader';
import '../../styles/hotel/reception.css';
import '../../styles/mobile/mobile-hotel.css';

export function NoAccess({ title, children }: { title: string; children: string }) {
  useMobileHeader({ title, subtitle: 'Nessun accesso da questo ruolo' });
  return <EmptyNote>{children}</EmptyNote>;
}
