/*
 * Loads the team and lays out the panels for members, roles and invitations. The role editor and
 * the creation of standard roles live here, above the panels, so that a template or a saved role
 * can be loaded into the one editor that the middle panel draws. Invitations, retention and the
 * notice are shown to the owner alone.
 */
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

/** Members, roles and invitations. */
export function TeamManager() {
  const read = useTeam();
  const { isOwner } = useAuth();
  const declaredCategories = useDeclaredCategories();
  // Called outside AsyncView, so the draft doesn't depend on whether the team is on screen.
  // Calling it inside a panel would give that panel an editor of its own.
  const editor = useRoleEditor();
  // Its creatingName goes to the picker, which marks the matching row as busy.
  const creation = useTemplateCreation((name) => `Creazione del ruolo «${name}» fallita`);

  return (
    <AsyncView query={read} what="il team">
      {(team) => (
        <div className="stack">
          <MembersPanel team={team} />
          {isOwner && <PendingInvitesPanel />}
          <RoleTemplatePicker
            {...team}
            declaredCategories={declaredCategories}
            creatingName={creation.creatingName}
            onCreate={creation.run}
            onCustomize={editor.load}
          />
          <RoleEditorPanel team={team} editor={editor} />
          <SavedRolesPanel team={team} editor={editor} />
          {isOwner && <AttributionRetentionPanel />}
          {isOwner && <CollaboratorNoticePanel />}
        </div>
      )}
    </AsyncView>
  );
}
