/*
 * Draws a member's row with email, state, switch and role. The row keeps no state of its own:
 * changes go to onChange, and the switch moves once the caller passes an updated member.
 */
import type { ReactNode } from 'react';
import { formatDateIt } from '../../core/text/dates';
import { SwitchField } from '../../ui/fields/Field';
import { MemberRoleSelect } from './MemberRoleSelect';
import type { MemberChange, StaffMember, StaffRole } from './teamModel';
import '../../styles/venue/team.css';

interface MemberControlsProps {
  member: StaffMember;
  roles: readonly StaffRole[];
  busy: boolean;
  /**
   * Gets only the field that changes, such as { active: false } or { roleId: 3 }.
   */
  onChange: (change: MemberChange) => Promise<unknown>;
  switchLabel?: string;
  /**
   * Placed at the end of the row, after the role.
   */
  children?: ReactNode;
}

/** A member with their switch and role. Both show what is stored, so they don't change if a save fails. */
export function MemberControls({
  member,
  roles,
  busy,
  onChange,
  switchLabel = 'Account attivo',
  children,
}: MemberControlsProps) {
  // A scheduled deletion outranks the active flag: the row then shows the date instead of "Attivo"
  // or "Disattivato", and the switch is locked even when nothing is being saved.
  const { email, active, deletionScheduledFor } = member;
  const state = active ? 'Attivo' : 'Disattivato';
  return (
    <li className="record team-member">
      <div className="record__main">
        <span className="record__title">{email}</span>
        {deletionScheduledFor ? (
          <span className="state state--danger">
            Accesso tolto · account cancellato dal {formatDateIt(deletionScheduledFor)}
          </span>
        ) : (
          <span className={active ? 'state state--success' : 'state'}>{state}</span>
        )}
      </div>
      <SwitchField
        label={switchLabel}
        checked={active}
        disabled={busy || Boolean(deletionScheduledFor)}
        onChange={(on) => void onChange({ active: on })}
      />
      <MemberRoleSelect
        aria-label={`Ruolo di ${email}`}
        member={member}
        roles={roles}
        busy={busy}
        onChoose={(roleId) => onChange({ roleId })}
      />
      {children}
    </li>
  );
}
