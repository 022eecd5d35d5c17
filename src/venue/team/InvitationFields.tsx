/*
 * Draws the email and role fields of an invitation. Values, errors and handlers come from the
 * caller's invitation object, so nothing is stored here.
 */
import { DropdownField, TextField } from '../../ui/fields/Field';
import { RoleOptions } from './RoleOptions';
import type { StaffRole } from './teamModel';
import type { Invitation } from './useInvitation';

interface InvitationFieldsProps {
  invitation: Invitation;
  roles: readonly StaffRole[];
  roleLabel?: string;
  /** The first option, if no role is selected by default. */
  prompt?: string;
}

/**
 * Without a chosen role, the list's value is an empty string, which selects the prompt.
 * InviteDialog passes no prompt and preselects the first role instead.
 */
export const InvitationFields = ({
  invitation,
  roles,
  roleLabel = 'Ruolo',
  prompt,
}: InvitationFieldsProps) => (
  <div className="form-grid">
    <TextField
      label="Email"
      type="email"
      autoComplete="off"
      placeholder="nome@esempio.it"
      error={invitation.errors.email}
      value={invitation.email}
      onChange={invitation.setEmail}
    />
    <DropdownField
      label={roleLabel}
      error={invitation.errors.role}
      value={invitation.roleId ?? ''}
      onChange={invitation.chooseRole}
    >
      {prompt && <option value="">{prompt}</option>}
      <RoleOptions roles={roles} />
    </DropdownField>
  </div>
);
