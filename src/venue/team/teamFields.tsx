/*
 * Provides the form controls for roles, invitations and permissions. They keep no state: values
 * come in as props, and each change goes back to the caller through a callback. The checklist
 * splits the catalogue into groups and draws one block for each, and every click there, on a box
 * or on a button for the whole group, ends in the same function that computes the new selection.
 */
import type { PermissionCode } from '../../core/session/staffSession';
import { SelectField, TextField } from '../../ui/fields/Field';
import {
  groupPermissionsByLabel,
  permissionLabel,
  withCodes,
  type PermissionGroup,
  type PermissionInfo,
  type StaffRole,
} from './teamModel';
import type { Invitation } from './useTeam';
import '../../styles/venue/team.css';

/** The controls that the team's web pages and phone screens have in common. */

export const RoleOptions = ({ roles }: { roles: readonly StaffRole[] }) =>
  roles.map(({ id, name }) => (
    <option key={id} value={id}>
      {name}
    </option>
  ));

/**
 * Shows the tags in the order of `codes`. A code that the catalogue lacks appears as itself, and
 * the title always holds the raw code.
 */
export function PermissionTags({
  codes,
  permissions,
}: {
  codes: readonly PermissionCode[];
  permissions: readonly PermissionInfo[];
}) {
  return (
    <ul className="team-tags">
      {codes.map((code) => (
        <li key={code} title={code}>
          {permissionLabel(permissions, code)}
        </li>
      ))}
    </ul>
  );
}

interface InvitationFieldsProps {
  invitation: Invitation;
  roles: readonly StaffRole[];
  roleLabel?: string;
  /** The first option, where no role is chosen beforehand. */
  prompt?: string;
  /**
   * Either message can be missing. A form that checks both fields as one may fill in just `email`.
   */
  errors?: { email?: string; role?: string };
}

/**
 * An undefined role becomes the empty string, which is also the value of the prompt option, so the
 * prompt is what appears selected until a role is chosen.
 */
export function InvitationFields({
  invitation,
  roles,
  roleLabel = 'Ruolo',
  prompt,
  errors,
}: InvitationFieldsProps) {
  return (
    <div className="form-grid">
      <TextField
        label="Email"
        type="email"
        autoComplete="off"
        placeholder="nome@esempio.it"
        error={errors?.email}
        value={invitation.email}
        onChange={invitation.setEmail}
      />
      <SelectField
        label={roleLabel}
        error={errors?.role}
        value={invitation.roleId ?? ''}
        onChange={invitation.chooseRole}
      >
        {prompt && <option value="">{prompt}</option>}
        <RoleOptions roles={roles} />
      </SelectField>
    </div>
  );
}

interface ChecklistProps {
  /**
   * May contain codes that the catalogue lacks. They have no checkbox, but they stay in the
   * selection when others change.
   */
  selected: readonly PermissionCode[];
  /**
   * Receives the complete new selection, not just the codes that changed.
   */
  onChange: (codes: PermissionCode[]) => void;
  /** For the phone: no codes, and plain words on the buttons. */
  brief?: boolean;
}

/**
 * Groups the catalogue at each render and passes the same full selection to every group.
 * Permissions without a group label end up together under "Altro".
 */
export const PermissionChecklist = ({
  permissions,
  ...list
}: ChecklistProps & { permissions: readonly PermissionInfo[] }) =>
  groupPermissionsByLabel(permissions).map((group) => (
    <PermissionGroupChecklist key={group.label} group={group} {...list} />
  ));

function PermissionGroupChecklist({
  group,
  selected,
  onChange,
  brief,
}: ChecklistProps & { group: PermissionGroup }) {
  // Adds or removes the given items and leaves the other groups alone. With TABLES and INVENTORY
  // selected, switching INVENTORY off leaves TABLES; switching TABLES on again adds no duplicate.
  const set = (items: PermissionInfo[], on: boolean) =>
    onChange(
      withCodes(
        selected,
        items.map(({ code }) => code),
        on,
      ),
    );
  // The buttons state their type because the checklist can stand inside a form, as in the role
  // editor, where a plain button would submit it.
  return (
    <div className="team-group" role="group" aria-label={group.label}>
      <div className="team-group__head">
        <h3>{group.label}</h3>
        <button
          type="button"
          className="button button--plain button--small"
          onClick={() => set(group.items, true)}
        >
          {brief ? 'Tutti' : '✓ Tutti'}
        </button>
        <button
          type="button"
          className="button button--plain button--small"
          onClick={() => set(group.items, false)}
        >
          {brief ? 'Nessuno' : '✕ Nessuno'}
        </button>
      </div>
      {group.items.map((item) => (
        <label key={item.code} className="check team-permission">
          <input
            type="checkbox"
            checked={selected.includes(item.code)}
            onChange={({ target }) => set([item], target.checked)}
          />
          <span>
            <b>{item.label}</b> <small>{item.description}</small> {!brief && <code>{item.code}</code>}
          </span>
        </label>
      ))}
    </div>
  );
}
