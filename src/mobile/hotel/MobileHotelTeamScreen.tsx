/*
 * Shows the hotel part of the staff team to its owner and sends anyone else to the admin start
 * page. The screen loads the team once and hands it to an inner component, where `hotelTeamOf`
 * splits out hotel permissions, roles and members. Member rows write their changes in place and
 * report failures upward to one message line shared by the whole list. Invitations go through a
 * form in a bottom sheet, which closes itself after a successful send. Roles are read here but not
 * created, so inviting stays blocked while there is no hotel role.
 */
import { useState } from 'react';
import { Navigate } from 'react-router';
import { useAuth } from '../../core/session/staffSession';
import { keysOf, pluralize } from '../../core/text/values';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { Form } from '../../ui/fields/Form';
import { MemberControls } from '../../venue/team/MemberControls';
import { InvitationFields } from '../../venue/team/InvitationFields';
import {
  hotelTeamOf,
  type PermissionInfo,
  type StaffMember,
  type StaffRole,
  type Team,
} from '../../venue/team/teamModel';
import { useInvitation } from '../../venue/team/useInvitation';
import { useMemberChange } from '../../venue/team/useMembers';
import { useTeam } from '../../venue/team/useTeam';
import { MobileButton } from '../MobileButton';
import { IN_PLACE, withHaptics } from '../outcomes';
import { useMobileHeader } from '../mobileHeader';
import { MobileRowList } from '../MobileRowList';
import { MobileSheet } from '../MobileSheet';

/**
 * Counts the members that `hotelTeamOf` selects, not the whole team. The last text is for a count
 * of zero.
 */
const hotelMembersSummary = (team: Team) =>
  pluralize(
    hotelTeamOf(team).hotelMembers.length,
    'membro con accesso hotel',
    'membri con accesso hotel',
    'Nessun membro hotel ancora',
  );

export default function MobileHotelTeamScreen() {
  const { isOwner } = useAuth();
  // This hook and the header hook must stay above the redirect. React needs the same hooks in the
  // same order on each render, and `isOwner` may change while the screen is mounted.
  const read = useTeam(isOwner);
  // Until the team has loaded, `read.data` is undefined and the header gets no subtitle.
  useMobileHeader({ title: 'Team hotel', subtitle: read.data && hotelMembersSummary(read.data) });
  // `replace` drops this address from the history, so the back button doesn't return here and
  // redirect again.
  if (!isOwner) return <Navigate to="/admin" replace />;
  return (
    <AsyncView query={read} what="il team">
      {(team) => <HotelTeam team={team} />}
    </AsyncView>
  );
}

function HotelTeam({ team }: { team: Team }) {
  const { hotelPermissions, hotelRoles, hotelMembers } = hotelTeamOf(team);
  // One value stands for both sheets, so they can't be open together. Undefined means that both
  // are closed.
  const [sheet, setSheet] = useState<'permissions' | 'invitation'>();
  // Shared by all member rows: the latest report from any of them replaces the message before it.
  const [problem, setProblem] = useState<string>();
  const close = () => setSheet(undefined);

  return (
    <div className="stack">
      <FailureLine>{problem}</FailureLine>
      <MobileRowList
        rows={[
          {
            title: 'Permessi hotel disponibili',
            value: String(hotelPermissions.length),
            onOpen: () => setSheet('permissions'),
          },
        ]}
      />
      <section className="form-section">
        <h2>Ruoli hotel</h2>
        {hotelRoles.length === 0 ? (
          <p className="soft">
            Nessun ruolo hotel ancora. Crea i ruoli standard dal gestionale, in Team hotel.
          </p>
        ) : (
          <Rows rows={hotelRoles.map((role) => [role.name, hotelCodesLabel(role, hotelPermissions)])} />
        )}
      </section>
      <section className="form-section">
        <h2>Membri del team hotel</h2>
        {hotelMembers.length === 0 ? (
          <p className="soft">Nessun membro ancora. Invita il personale con un ruolo hotel.</p>
        ) : (
          <ul className="records">
            {hotelMembers.map((member) => (
              <Member key={member.id} member={member} roles={team.roles} onProblem={setProblem} />
            ))}
          </ul>
        )}
      </section>
      <MobileButton block disabled={hotelRoles.length === 0} onClick={() => setSheet('invitation')}>
        Invita membro hotel
      </MobileButton>
      {hotelRoles.length === 0 && (
        <p className="help">Crea prima un ruolo hotel dal gestionale per poter invitare.</p>
      )}
      <MobileSheet open={sheet === 'permissions'} title="Permessi hotel" onClose={close}>
        <Rows rows={hotelPermissions.map(({ label, description }) => [label, description])} />
      </MobileSheet>
      <MobileSheet open={sheet === 'invitation'} title="Invita membro hotel" onClose={close}>
        <MobileHotelInviteForm roles={hotelRoles} onSent={close} />
      </MobileSheet>
    </div>
  );
}

/**
 * Counts the listed permissions that the role holds, not the role's own codes. A role with five
 * codes, two of them in `listed`, counts as 2, so permissions from outside the hotel don't raise
 * the number.
 */
const hotelCodesLabel = ({ permissionCodes }: StaffRole, listed: PermissionInfo[]) =>
  pluralize(
    listed.filter(({ code }) => permissionCodes.includes(code)).length,
    'permesso hotel',
    'permessi hotel',
  );

function Rows({ rows }: { rows: [title: string, detail: string | null | undefined][] }) {
  // The rows carry no id, so their keys are derived from the titles and matched by position.
  // `keys` must therefore keep the order and length of `rows`.
  const keys = keysOf(rows.map(([title]) => title));
  return (
    <ul className="records">
      {rows.map(([title, detail], index) => (
        <li key={keys[index]} className="record">
          <div className="record__main">
            <span className="record__title">{title}</span>
            <span className="record__detail">{detail}</span>
          </div>
        </li>
      ))}
    </ul>
  );
}

/**
 * Wires one member's controls to its own change action, so `busy` blocks this row while the others
 * stay usable.
 */
function Member({
  member,
  roles,
  onProblem,
}: {
  member: StaffMember;
  /**
   * These are all the roles of the team, not just the hotel ones, so a member can also be given a
   * role from outside the hotel. The invitation form gets hotel roles only.
   */
  roles: StaffRole[];
  onProblem: (message?: string) => void;
}) {
  const change = useMemberChange(member, {
    ...IN_PLACE,
    failed: 'Non è stato possibile aggiornare il membro del team.',
    onFailed: onProblem,
    // Empties the shared line after a successful change, whichever member had written to it.
    onStored: () => onProblem(''),
  });
  return (
    <MemberControls
      member={member}
      roles={roles}
      switchLabel="Attivo"
      busy={change.busy}
      onChange={(fields) => {
        // Clears the old failure before the new attempt, so that a message seen afterwards belongs
        // to a later result.
        onProblem();
        return withHaptics(change.run(fields));
      }}
    />
  );
}

/**
 * The first hotel role serves as the fallback choice. `roles` may be empty, because the sheet's
 * content is described even while its opening button is disabled, hence the `?.` on the first
 * role.
 */
function MobileHotelInviteForm({ roles, onSent }: { roles: StaffRole[]; onSent: () => void }) {
  const invitation = useInvitation(roles, {
    ...IN_PLACE,
    failed: "Non è stato possibile inviare l'invito.",
    incomplete: 'Email e ruolo sono obbligatori.',
    fallbackRoleId: roles[0]?.id,
  });

  // `onSubmit` waits for the send and calls `onSent` only on a truthy result. After a failure the
  // sheet stays open with the typed text and the error. `noValidate` turns off the browser's own
  // checks, which leaves the messages to the invitation hook.
  return (
    <Form
      className="stack"
      noValidate
      onSubmit={async () => (await withHaptics(invitation.send())) && onSent()}
    >
      <FailureLine>{invitation.error}</FailureLine>
      <p className="help">Un invito email con link di attivazione, valido 72 ore.</p>
      <InvitationFields invitation={invitation} roles={roles} roleLabel="Ruolo hotel" />
      <MobileButton type="submit" block disabled={invitation.busy}>
        {invitation.busy ? 'Invio…' : 'Invia invito'}
      </MobileButton>
    </Form>
  );
}
