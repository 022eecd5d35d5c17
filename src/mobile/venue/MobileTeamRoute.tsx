/*
 * Gives the owner one screen for members, pending invitations, saved roles and standard roles, and
 * opens a sheet for the tapped one. A single team read feeds all but the invitations, which have
 * their own query. Two pieces of state choose the sheet: a role draft, which may come from a saved
 * role, a template or the empty role, and a member id that is looked up in the current staff.
 * Closing a sheet clears its state, and that unmounts it.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { Navigate } from 'react-router';
import { useAuth } from '../../core/session/staffSession';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { PendingInvites } from '../../venue/team/PendingInvites';
import { draftOf, isCreatable, resolveRoleTemplates } from '../../venue/team/roleTemplates';
import { invitesQuery } from '../../venue/team/teamApi';
import {
  draftOfRole,
  EMPTY_ROLE,
  memberStateLabel,
  permissionCountLabel,
  type RoleDraft,
  type StaffRole,
  type Team,
} from '../../venue/team/teamModel';
import { TemplateName } from '../../venue/team/TemplateName';
import { useTemplateCreation } from '../../venue/team/useRoles';
import { useDeclaredCategories, useTeam } from '../../venue/team/useTeam';
import { MobileButton } from '../MobileButton';
import { IN_PLACE, withHaptics } from '../outcomes';
import { useMobileHeader } from '../mobileHeader';
import { MobileTile } from '../MobileTile';
import { MobileInviteButton } from './MobileInviteButton';
import { MobileMemberSheet } from './MobileMemberSheet';
import { MobileRoleSheet } from './MobileRoleSheet';

/**
 * The check stands apart from the screen, so that the hooks of MobileTeamScreen don't run for
 * anyone but the owner. With replace, the redirect takes this page's place in the history, and
 * going back doesn't lead into the redirect again.
 */
export default function MobileTeamRoute() {
  return useAuth().isOwner ? <MobileTeamScreen /> : <Navigate to="/admin" replace />;
}

function MobileTeamScreen() {
  const read = useTeam();
  // Keeps a whole draft and not an id, because the empty role has no entry in the list to look up.
  const [role, setRole] = useState<RoleDraft>();
  const [memberId, setMemberId] = useState<number>();
  // The defaults let the header and the lookup work before the first read has arrived.
  const { staff = [], roles = [] } = read.data ?? {};
  // Looked up on each render, so an open sheet shows the member from the latest read. If the id is
  // no longer in the list, the result is undefined and the sheet goes away.
  const member = staff.find(({ id }) => id === memberId);
  // Five members and three roles read "5 in squadra · 3 ruoli"; without members there is no
  // subtitle. The invite button reads the team by itself, so it needs no props.
  useMobileHeader({
    title: 'Team e ruoli',
    subtitle: staff.length > 0 ? `${staff.length} in squadra · ${roles.length} ruoli` : undefined,
    trailing: <MobileInviteButton />,
  });

  // Both sheets are mounted only while their state is set. MobileRoleSheet relies on this, as it
  // copies its role into a draft on mount.
  return (
    <AsyncView query={read} what="il team">
      {(team) => (
        <div className="stack">
          <Members team={team} onOpen={setMemberId} />
          <Invitations />
          <SavedRoles roles={roles} onOpen={setRole} />
          <MobileRoleTemplates team={team} onCustomize={setRole} />
          {role && (
            <MobileRoleSheet role={role} permissions={team.permissions} onClose={() => setRole(undefined)} />
          )}
          {member && (
            <MobileMemberSheet member={member} roles={roles} onClose={() => setMemberId(undefined)} />
          )}
        </div>
      )}
    </AsyncView>
  );
}

/**
 * Offers two ways from a template to a role, both starting from the same draftOf result: "Crea"
 * stores it at once, "Personalizza" opens it in the role sheet, where nothing is stored until it
 * is saved.
 */
function MobileRoleTemplates({ team, onCustomize }: { team: Team; onCustomize: (role: RoleDraft) => void }) {
  const resolved = resolveRoleTemplates({ ...team, declaredCategories: useDeclaredCategories() });
  // One hook serves the whole list, so the failure text is a function of the role's name.
  const creation = useTemplateCreation((name) => `Creazione del ruolo «${name}» non riuscita.`, IN_PLACE);
  // Must stay below the hooks: React needs the same hook calls on each render, whether or not
  // there are templates.
  if (resolved.length === 0) return null;

  return (
    <section className="form-section">
      <h2>Ruoli standard</h2>
      <p className="help">
        {resolved.some(isCreatable)
          ? 'Un tocco e il ruolo è pronto, con i permessi del mestiere già scelti.'
          : 'Hai già creato tutti i ruoli standard per il tuo tipo di locale.'}
      </p>
      <FailureLine>{creation.error}</FailureLine>
      <ul className="records">
        {resolved.map((one) => {
          // Missing permissions come first and leave no button at all: one code gives "manca il
          // permesso", two or more give "mancano i permessi" with the codes joined by commas. An
          // existing role of that kind hides only "Crea", so it can still be customized.
          const { template, missingCodes, existingRoleName } = one;
          // While one creation runs, each "Crea" button is disabled, but only the row whose name
          // matches creatingName changes its text.
          return (
            <li key={template.name} className="record team-template" aria-label={template.name}>
              <div className="record__main">
                <TemplateName resolved={one} />
                <span className="record__detail">{template.summary}</span>
              </div>
              {missingCodes.length > 0 ? (
                <p>
                  Non disponibile: {missingCodes.length === 1 ? 'manca il permesso' : 'mancano i permessi'}{' '}
                  {missingCodes.join(', ')}.
                </p>
              ) : (
                <div className="record__actions">
                  <button
                    type="button"
                    className="button button--plain button--small"
                    onClick={() => onCustomize(draftOf(one))}
                  >
                    Personalizza
                  </button>
                  {!existingRoleName && (
                    <button
                      type="button"
                      className="button button--line button--small"
                      disabled={creation.busy}
                      onClick={() => void withHaptics(creation.run(draftOf(one)))}
                    >
                      {creation.creatingName === template.name ? 'Creazione…' : 'Crea'}
                    </button>
                  )}
                </div>
              )}
            </li>
          );
        })}
      </ul>
    </section>
  );
}

function Members({ team: { staff }, onOpen }: { team: Team; onOpen: (id: number) => void }) {
  // A tile passes on just the id, and the screen finds the member. The state label is used for the
  // eye and for the aria label alike, so the two agree; a missing role name is read as a dash.
  return (
    <section className="form-section">
      <h2>Membri del team{staff.length > 0 && ` · ${staff.length}`}</h2>
      {staff.length === 0 && <p className="soft">Nessun membro ancora. Invita il primo.</p>}
      <div className="team-tiles team-tiles--wide">
        {staff.map((member) => (
          <MobileTile
            key={member.id}
            title={member.email}
            value={member.roleName}
            state={memberStateLabel(member)}
            tone={member.active ? 'neutral' : 'late'}
            ariaLabel={`${member.email}, ruolo ${member.roleName ?? '—'}, ${memberStateLabel(member)}`}
            onClick={() => onOpen(member.id)}
          />
        ))}
      </div>
    </section>
  );
}

function Invitations() {
  const read = useQuery(invitesQuery);
  // Boolean() is needed here: a bare length of 0 before && would be rendered as "0" next to the
  // title. It also covers the time before the first read.
  return (
    <section className="form-section">
      <h2>Inviti in attesa{Boolean(read.data?.length) && ` · ${read.data?.length}`}</h2>
      <AsyncView query={read} what="gli inviti">
        {(invites) => <PendingInvites invites={invites} />}
      </AsyncView>
    </section>
  );
}

/**
 * onOpen takes drafts only, so a saved role is converted by draftOfRole, while the last button
 * passes EMPTY_ROLE to start from nothing.
 */
function SavedRoles({ roles, onOpen }: { roles: StaffRole[]; onOpen: (role: RoleDraft) => void }) {
  return (
    <section className="form-section">
      <h2>Ruoli salvati{roles.length > 0 && ` · ${roles.length}`}</h2>
      {roles.length === 0 && (
        <p className="soft">Crea il primo ruolo qui sotto, o da zero con «+ Nuovo ruolo».</p>
      )}
      <div className="team-tiles">
        {roles.map((role) => {
          // Worked out once for both the visible value and the aria label.
          const count = permissionCountLabel(role.permissionCodes.length);
          return (
            <MobileTile
              key={role.id}
              title={role.name}
              value={count}
              ariaLabel={`Ruolo ${role.name}, ${count}`}
              onClick={() => onOpen(draftOfRole(role))}
            />
          );
        })}
      </div>
      <MobileButton variant="ghost" onClick={() => onOpen(EMPTY_ROLE)}>
        + Nuovo ruolo
      </MobileButton>
    </section>
  );
}
