/*
 * Builds the hotel's team page from a single read of the venue's team. Once the team has loaded,
 * each panel receives the whole of it and takes its own hotel part through `hotelTeamOf`, so the
 * panels share no state and depend on one another only through that data. The suggested roles come
 * first because the panels below need them: without a hotel role, the invitation panel shows a
 * hint instead of its form. Creating a role and sending an invitation go through hooks shared with
 * the venue's team code.
 */
import { useState } from 'react';
import { pluralize } from '../../core/text/values';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { Form } from '../../ui/fields/Form';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { InvitationFields } from '../../venue/team/InvitationFields';
import { PermissionTags } from '../../venue/team/PermissionTags';
import { RoleTemplatePicker } from '../../venue/team/RoleTemplatePicker';
import { HOTEL_ROLE_TEMPLATES } from '../../venue/team/roleTemplates';
import { StaffMemberRow } from '../../venue/team/StaffMemberRow';
import { hotelTeamOf, isHotelCode, type Team } from '../../venue/team/teamModel';
import { useInvitation } from '../../venue/team/useInvitation';
import { useTemplateCreation } from '../../venue/team/useRoles';
import { useTeam } from '../../venue/team/useTeam';

/** Shows the part of the venue's team that works with the hotel. */
export default function HotelTeamPage() {
  const read = useTeam();
  // The failure text is the same whichever template was being created. The hook is called here,
  // outside the `AsyncView` callback, because hooks must run on every render and the callback runs
  // only with a loaded team.
  const creation = useTemplateCreation(() => 'Creazione ruolo fallita');

  return (
    <AdminPageShell eventsAdmin>
      <AdminPageHeader
        eyebrow="Hotel"
        title="Team hotel"
        subtitle="Gestisci il personale con accesso al modulo hotel. Usa il sistema RBAC per assegnare permessi granulari: receptionist, governante, responsabile."
        marginBottom={20}
      />
      <div className="stack">
        <AsyncView query={read} what="il team">
          {(team) => (
            <>
              <PermissionsPanel team={team} />
              <RoleTemplatePicker
                {...team}
                title="Ruoli hotel standard"
                declaredCategories={['HOTEL']}
                templates={HOTEL_ROLE_TEMPLATES}
                creatingName={creation.creatingName}
                onCreate={creation.run}
              />
              <p className="help">
                Questi ruoli coprono le esigenze più comuni. Vai su <b>Team</b> nel menu laterale per creare
                ruoli personalizzati o modificarli.
              </p>
              <RolesPanel team={team} />
              <MembersPanel team={team} />
              <InvitationPanel team={team} />
            </>
          )}
        </AsyncView>
      </div>
    </AdminPageShell>
  );
}

/**
 * Lists the permissions themselves, whether or not a role uses them. The code is printed beside
 * the label so that staff can match it with the roles. This panel has no text of its own for an
 * empty list: the count then reads 0.
 */
function PermissionsPanel({ team }: { team: Team }) {
  const { hotelPermissions } = hotelTeamOf(team);
  const count = hotelPermissions.length;
  return (
    <AdminCollapsiblePanel
      title="Permessi hotel"
      subtitle={`${count} permessi disponibili per il modulo hotel`}
      count={count}
      countAriaLabel={`${count} permessi hotel`}
    >
      <ul className="records">
        {hotelPermissions.map(({ code, label, description }) => (
          <li key={code} className="record">
            <div className="record__main">
              <span className="record__title">{label}</span>
              <span className="record__detail">{description}</span>
            </div>
            <code className="record__detail">{code}</code>
          </li>
        ))}
      </ul>
    </AdminCollapsiblePanel>
  );
}

/**
 * A role belongs here because of its hotel permissions, though it may carry others as well. With
 * no such role, the subtitle and the body both point to the suggested roles above. The panel
 * starts open, unlike the list of permissions, which sets no `defaultOpen`.
 */
function RolesPanel({ team }: { team: Team }) {
  const { hotelRoles } = hotelTeamOf(team);
  const count = hotelRoles.length;
  return (
    <AdminCollapsiblePanel
      title="Ruoli hotel attivi"
      subtitle={pluralize(
        count,
        'ruolo con permessi hotel',
        'ruoli con permessi hotel',
        'Nessun ruolo hotel ancora. Crea i ruoli suggeriti sopra o vai su Team.',
      )}
      count={count}
      countAriaLabel={`${count} ruoli hotel`}
      defaultOpen
    >
      {count === 0 ? (
        <p className="soft">Nessun ruolo con permessi hotel. Crea i ruoli suggeriti sopra.</p>
      ) : (
        <ul className="records">
          {hotelRoles.map(({ id, name, permissionCodes }) => {
            // Only the hotel codes become tags; the rest are merely counted. A role with five
            // codes, three of them for the hotel, reads "3 permessi hotel · 2 altri permessi" and
            // shows three tags.
            const codes = permissionCodes.filter(isHotelCode);
            // With 0 others the condition below is false, which React renders as nothing, so the
            // suffix disappears.
            const others = permissionCodes.length - codes.length;
            return (
              <li key={id} className="record">
                <div className="record__main">
                  <span className="record__title">{name}</span>
                  <span className="record__detail">
                    {codes.length} permessi hotel{others > 0 && ` · ${others} altri permessi`}
                  </span>
                </div>
                <PermissionTags codes={codes} permissions={team.permissions} />
              </li>
            );
          })}
        </ul>
      )}
    </AdminCollapsiblePanel>
  );
}

/**
 * The members are limited to the hotel's, but each row gets all the roles of the team, not just
 * the hotel ones. Narrowing `roles` here would keep a member's other roles from the row.
 */
function MembersPanel({ team }: { team: Team }) {
  const { hotelMembers } = hotelTeamOf(team);
  const count = hotelMembers.length;
  return (
    <AdminCollapsiblePanel
      title="Membri del team hotel"
      subtitle={pluralize(
        count,
        'membro con accesso hotel',
        'membri con accesso hotel',
        'Nessun membro ancora. Invita il personale assegnando un ruolo hotel.',
      )}
      count={count}
      countAriaLabel={`${count} membri team hotel`}
      defaultOpen
    >
      {count === 0 ? (
        <p className="soft">Nessun membro con ruolo hotel. Invita il personale assegnando un ruolo hotel.</p>
      ) : (
        <ul className="records">
          {hotelMembers.map((member) => (
            <StaffMemberRow key={member.id} member={member} roles={team.roles} />
          ))}
        </ul>
      )}
    </AdminCollapsiblePanel>
  );
}

/**
 * Offers only hotel roles. The same `hotelRoles` list goes to the hook and to the fields, so what
 * can be chosen and what the hook works with stay in step. The badge counts these roles, not the
 * invitations sent.
 */
function InvitationPanel({ team }: { team: Team }) {
  const { hotelRoles } = hotelTeamOf(team);
  // The panel is controlled, unlike the others on this page, because a successful invitation has
  // to close it from code.
  const [open, setOpen] = useState(false);
  // The hook owns the entered values, the busy flag and the error; this panel supplies just the
  // texts for its three outcomes.
  const invitation = useInvitation(hotelRoles, {
    failed: 'Invito fallito',
    incomplete: 'Email e ruolo obbligatori',
    done: "Invito inviato. Il destinatario riceverà un'email con il link di attivazione.",
  });

  // The panel closes only if `send` resolves to a truthy value. Otherwise it stays open, with the
  // entries in place and the reason in `FailureLine`. `noValidate` turns off the browser's own
  // checks, so that a missing email or role is reported by the hook's text. The button is disabled
  // while a request is running, which prevents a second invitation.
  return (
    <AdminCollapsiblePanel
      title="Invita membro hotel"
      subtitle="Invia un invito email con link di attivazione (valido 72 ore)."
      count={hotelRoles.length}
      countAriaLabel={`${hotelRoles.length} ruoli hotel disponibili`}
      open={open}
      onOpenChange={setOpen}
    >
      {hotelRoles.length === 0 ? (
        <p className="soft">Crea prima almeno un ruolo hotel (usa i ruoli suggeriti sopra).</p>
      ) : (
        <Form className="stack" noValidate onSubmit={async () => (await invitation.send()) && setOpen(false)}>
          <FailureLine>{invitation.error}</FailureLine>
          <InvitationFields
            invitation={invitation}
            roles={hotelRoles}
            roleLabel="Ruolo hotel"
            prompt="— Scegli ruolo —"
          />
          <div className="cluster">
            <button type="submit" className="button button--main" disabled={invitation.busy}>
              Invia invito
            </button>
          </div>
        </Form>
      )}
    </AdminCollapsiblePanel>
  );
}
