import { useState } from 'react';
import { useAuth } from '../../core/session/staffSession';
import { AsyncView } from '../../ui/AsyncView';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { AttributionRetentionPanel, CollaboratorNoticePanel } from './attributionPanels';
import { OutcomeBanner, useBanner, type Banner } from './banners';
import { InvitationPanel, PendingInvitesPanel } from './invitationPanels';
import { RoleEditorPanel, SavedRolesPanel, useRoleEditor } from './rolePanels';
import { RoleTemplatePicker } from './RoleTemplatePicker';
import { StaffMemberRow } from './StaffMemberRow';
import type { Team } from './teamModel';
import { useDeclaredCategories, useTeam, useTemplateCreation } from './useTeam';

/** Roles, members and invitations. Without `showStaff` it is about roles alone. */
export function TeamManager({ showStaff = true }: { showStaff?: boolean }) {
  const read = useTeam();
  const { isOwner } = useAuth();
  const declaredCategories = useDeclaredCategories();
  const banner = useBanner();
  const editor = useRoleEditor();
  const [invited, setInvited] = useState(0);
  const creation = useTemplateCreation((name) => `Creazione del ruolo «${name}» fallita`, {
    onFailed: banner.fail,
  });

  return (
    <div className="stack">
      <OutcomeBanner banner={banner} />
      <AsyncView query={read} what="il team" loading="Caricamento…" failed="Errore caricamento">
        {(team) => (
          <>
            <PermissionsHelp />
            <RoleTemplatePicker
              {...team}
              declaredCategories={declaredCategories}
              creatingName={creation.creatingName}
              onCreate={(role) => banner.track(() => creation.run(role))}
              onCustomize={editor.load}
            />
            {showStaff && <MembersPanel team={team} banner={banner} />}
            {showStaff && isOwner && (
              <>
                <PendingInvitesPanel reloadKey={invited} />
                <AttributionRetentionPanel />
                <CollaboratorNoticePanel />
              </>
            )}
            <RoleEditorPanel team={team} editor={editor} banner={banner} />
            <SavedRolesPanel team={team} editor={editor} banner={banner} />
            {showStaff && (
              <InvitationPanel
                roles={team.roles}
                banner={banner}
                onPending={() => setInvited((count) => count + 1)}
              />
            )}
          </>
        )}
      </AsyncView>
    </div>
  );
}

const PermissionsHelp = () => (
  <p className="help team-help">
    <strong>Come leggere i permessi</strong> Ogni voce sotto corrisponde a sezioni reali del pannello (menu
    laterale e API). Tutto lo staff può aprire la scheda profilo del locale in <em>lettura</em>; per{' '}
    <b>salvare</b> nome, logo, SEO, AYCE e impostazioni serve il permesso «Impostazioni del locale».
    L'assistente AI e la Gestione Documenti condividono il permesso «Assistente AI e documenti»: chi lo riceve
    legge, scarica ed elimina anche i file dell'archivio, contratti compresi.
  </p>
);

function MembersPanel({ team: { staff, roles }, banner }: { team: Team; banner: Banner }) {
  const mayDelete = useAuth().hasPermission('STAFF_DELETE');
  return (
    <AdminCollapsiblePanel
      title="Membri del team"
      subtitle="Disattiva temporaneamente l'accesso senza eliminare l'account."
      count={staff.length}
      countAriaLabel={`${staff.length} membri del team`}
      defaultOpen
    >
      {staff.length === 0 ? (
        <p className="soft">Nessun membro ancora. Invita il primo collaboratore qui sotto.</p>
      ) : (
        <ul className="records">
          {staff.map((member) => (
            <StaffMemberRow
              key={member.id}
              member={member}
              roles={roles}
              banner={banner}
              mayDelete={mayDelete}
            />
          ))}
        </ul>
      )}
    </AdminCollapsiblePanel>
  );
}
