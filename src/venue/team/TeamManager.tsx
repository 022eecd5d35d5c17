import { useAuth } from '../../core/session/staffSession';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AttributionRetentionPanel } from './AttributionRetentionPanel';
import { CollaboratorNoticePanel } from './CollaboratorNoticePanel';
import { MembersPanel } from './MembersPanel';
import { PendingInvitesPanel } from './PendingInvitesPanel';
import { RoleEditorPanel, useRoleEditor } from './RoleEditorPanel';
import { RoleTemplatePicker } from './RoleTemplatePicker';
import { SavedRolesPanel } from './SavedRolesPanel';
import { useTemplateCreation } from './useRoles';
import { useDeclaredCategories, useTeam } from './useTeam';

/** Members, roles and invitations. Without `showStaff` it is about roles alone. */
export function TeamManager({ showStaff = true }: { showStaff?: boolean }) {
  const read = useTeam();
  const showsOwnersPart = useAuth().isOwner && showStaff;
  const declaredCategories = useDeclaredCategories();
  const editor = useRoleEditor();
  const creation = useTemplateCreation((name) => `Creazione del ruolo «${name}» fallita`);

  return (
    <AsyncView query={read} what="il team" loading="Caricamento…">
      {(team) => (
        <div className="stack">
          {showStaff && <MembersPanel team={team} />}
          {showsOwnersPart && <PendingInvitesPanel />}
          <RoleTemplatePicker
            {...team}
            declaredCategories={declaredCategories}
            creatingName={creation.creatingName}
            onCreate={creation.run}
            onCustomize={editor.load}
          />
          <RoleEditorPanel team={team} editor={editor} />
          <SavedRolesPanel team={team} editor={editor} />
          {showsOwnersPart && <AttributionRetentionPanel />}
          {showsOwnersPart && <CollaboratorNoticePanel />}
        </div>
      )}
    </AsyncView>
  );
}
