/*
 * Frames the team manager with the page's header and the button for inviting staff, and leaves all
 * data and state to the components inside.
 */
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { InviteButton } from './InviteButton';
import { TeamManager } from './TeamManager';

export default function TeamPage() {
  return (
    <AdminPageShell eventsAdmin>
      <AdminPageHeader
        eyebrow="Gestione accessi"
        title="Team e ruoli"
        subtitle="Definisci ruoli con permessi granulari e invita il personale. Solo il titolare gestisce questa pagina."
        actions={<InviteButton />}
        marginBottom={20}
      />
      <TeamManager />
    </AdminPageShell>
  );
}
