/*
 * Lists the team's members, or a hint if there are none yet. It expects a loaded team and hands
 * each row the roles to choose from.
 */
import { useAuth } from '../../core/session/staffSession';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { StaffMemberRow } from './StaffMemberRow';
import type { Team } from './teamModel';

export function MembersPanel({ team: { staff, roles } }: { team: Team }) {
  // Depends on the signed-in user and not on the member, so it is read once here and passed to the
  // rows.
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
        <p className="soft">Nessun membro ancora. Invita il primo collaboratore.</p>
      ) : (
        <ul className="records">
          {staff.map((member) => (
            <StaffMemberRow key={member.id} member={member} roles={roles} mayDelete={mayDelete} />
          ))}
        </ul>
      )}
    </AdminCollapsiblePanel>
  );
}
