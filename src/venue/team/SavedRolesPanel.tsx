/*
 * Lists the venue's own roles, each with its permissions and with buttons to edit or delete it.
 * Editing happens elsewhere: a row turns its role into a draft and loads it into the shared
 * editor, which asks first if it holds unsaved changes. Deleting asks for confirmation here, and
 * then clears the role from the editor if it was open there.
 */
import { pluralize } from '../../core/text/values';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { PermissionTags } from './PermissionTags';
import type { RoleEditor } from './RoleEditorPanel';
import { draftOfRole, type StaffRole, type Team } from './teamModel';
import { useRoleRemoval } from './useRoles';

interface SavedRolesPanelProps {
  team: Team;
  editor: RoleEditor;
}

export function SavedRolesPanel(props: SavedRolesPanelProps) {
  const { roles } = props.team;
  return (
    <AdminCollapsiblePanel
      title="Ruoli salvati"
      subtitle={pluralize(
        roles.length,
        'ruolo personalizzato',
        'ruoli personalizzati',
        'Crea il primo ruolo nel pannello sopra.',
      )}
      count={roles.length}
      countAriaLabel={`${roles.length} ruoli salvati`}
    >
      {roles.length > 0 && (
        <ul className="records">
          {roles.map((role) => (
            <SavedRole key={role.id} role={role} {...props} />
          ))}
        </ul>
      )}
    </AdminCollapsiblePanel>
  );
}

/**
 * Calls the removal hook for its own role, and its delete button is disabled while that removal is
 * busy. The team is needed for the labels of the role's permission codes.
 */
function SavedRole({ role, team, editor }: SavedRolesPanelProps & { role: StaffRole }) {
  const confirm = useConfirm();
  const removal = useRoleRemoval({
    failed: 'Eliminazione fallita',
    // The editor may hold this very role. Left there, it would still look like a saved role and be
    // sent with an id that no longer exists. A different role in the editor is not touched, as
    // forget compares ids.
    onDone: () => editor.forget(role.id),
  });

  return (
    <li className="record">
      <div className="record__main">
        <span className="record__title">{role.name}</span>
        <span className="record__detail">
          {pluralize(role.permissionCodes.length, 'permesso attivo', 'permessi attivi')}
        </span>
        <PermissionTags codes={role.permissionCodes} permissions={team.permissions} />
      </div>
      <div className="record__actions">
        <button
          type="button"
          className="button button--line button--small"
          onClick={() => editor.load(draftOfRole(role))}
        >
          Modifica
        </button>
        <button
          type="button"
          className="button button--plain button--danger button--small"
          disabled={removal.busy}
          onClick={() =>
            confirm(
              {
                title: 'Eliminare questo ruolo?',
                text: 'I membri non potranno più usarlo.',
                confirm: `Elimina «${role.name}»`,
              },
              () => removal.run(role.id),
            )
          }
        >
          Elimina
        </button>
      </div>
    </li>
  );
}
