import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import MobileSiteMenuScreen from './MobileSiteMenuScreen';

/** The phone's editor of the menu page under a heading, for the desk, which has no editor of its own for it. */
export default function WideSiteMenuScreen() {
  return (
    <AdminPageShell eventsAdmin>
      <AdminPageHeader eyebrow="Sito web" title="Menu del sito" />
      <MobileSiteMenuScreen />
    </AdminPageShell>
  );
}
