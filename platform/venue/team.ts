/*
 * Serves an owner's management of roles and team members, and the scheduling of account deletions.
 * Roles belong to one venue, while accounts sit in a table for the whole platform, so routes that
 * change a member first look the account up through memberOf, which only finds those of the
 * request's venue. Scheduling a deletion deactivates the account at once and adds an entry to
 * removals; as long as that entry exists, the account can't be reactivated. Changes to members are
 * logged under their email address.
 */
import { formatDateIt } from '../../src/core/text/dates';
import type { StaffMember } from '../../src/venue/team/teamModel';
import { DAY, inItaly } from '../kit/clock';
import { filledText, flag, integer, listOf, oneOf, read, readAll } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { closeSessions } from '../kit/sessions';
import { platformTable, type Venue } from '../kit/store';
import { logStaffChange } from './actionLog';
import { invitations } from './invitations';
import { PERMISSIONS } from './permissions';
import { owner, staff, staffAccounts, staffRoles } from './staff';

/** The venue's roles, and the members who have them. */

const BASE = '/api/restaurant/rbac';
/**
 * DAY must be in milliseconds, because this is added to the result of getTime().
 */
const GRACE = 30 * DAY;

/** Members who were removed from the team, and the day on which their accounts are deleted. */
export const removals = platformTable<{ id: number; accountId: number; day: string }>('staffRemovals');

const removalOf = (venue: Venue, id: number) => removals(venue).find(({ accountId }) => accountId === id);

/**
 * Owners and consultants are left out, so no route below can deactivate them, change their role or
 * schedule their deletion: memberOf answers 404 for their IDs.
 */
const membersOf = (platform: Platform, venue: Venue) =>
  staffAccounts(platform).where(
    (account) => account.venueId === venue.id && !account.owner && !account.consultant,
  );

const memberOf = (platform: Platform, venue: Venue, id: number) =>
  membersOf(platform, venue).find((member) => member.id === id) ??
  refuse(404, "Questo collaboratore non c'è più.");

/**
 * Without ownId, as for a new role, the name is compared with all roles of the venue. An update
 * passes its own ID, so that a role can keep its name. Case is ignored: "sala" is refused if
 * "Sala" exists.
 */
function readRole(venue: Venue, body: unknown, ownId?: number) {
  const role = readAll(body, {
    name: filledText,
    permissionCodes: listOf(oneOf(...PERMISSIONS.map(({ code }) => code))),
  });
  if (role.permissionCodes.length === 0) refuse(400, 'Seleziona almeno un permesso');
  if (
    staffRoles(venue).find(({ id, name }) => id !== ownId && name.toLowerCase() === role.name.toLowerCase())
  )
    refuse(409, `C'è già un ruolo «${role.name}».`);
  return role;
}

export function roleRoutes(server: Server): void {
  server.get(`${BASE}/permissions`, owner, () => PERMISSIONS);
  server.get(`${BASE}/roles`, owner, ({ venue }) => staffRoles(venue).all());
  server.post(`${BASE}/roles`, owner, ({ venue, body }) => void staffRoles(venue).add(readRole(venue, body)));
  server.put(
    `${BASE}/roles/:id`,
    owner,
    ({ venue, id, body }) => void staffRoles(venue).change(id, readRole(venue, body, id)),
  );

  server.delete(`${BASE}/roles/:id`, owner, ({ platform, venue, id }) => {
    // Pending invitations count too, because they already carry a role ID. If an assigned role
    // were removed, permissionsOf would find nothing for its members and leave them only the right
    // to read the profile.
    if ([...membersOf(platform, venue), ...invitations(venue).all()].some(({ roleId }) => roleId === id))
      refuse(
        409,
        'Questo ruolo è ancora assegnato: cambia prima il ruolo di chi lo usa, o revoca il suo invito.',
      );
    staffRoles(venue).remove(id);
  });
}

export function memberRoutes(server: Server): void {
  const mayDelete = staff('STAFF_DELETE');

  server.get(`${BASE}/staff`, owner, ({ platform, venue }): StaffMember[] =>
    membersOf(platform, venue).map(({ id, email, active, roleId }) => ({
      id,
      email,
      active,
      roleId,
      roleName: staffRoles(venue).find((role) => role.id === roleId)?.name,
      deletionScheduledFor: removalOf(venue, id)?.day,
    })),
  );

  server.patch(`${BASE}/staff/:id`, owner, (request) => {
    const { platform, venue, id, body } = request;
    // The old role ID is taken before the change is stored, since the log entry below needs the
    // name of the previous role.
    const { email, roleId } = memberOf(platform, venue, id);
    const change = read(body, { active: flag, roleId: integer });
    const newRole = change.roleId === undefined ? undefined : staffRoles(venue).get(change.roleId);
    if (change.active && removalOf(venue, id)) refuse(409, "Annulla prima la cancellazione dell'account.");
    staffAccounts(platform).change(id, change);
    // The guard already turns inactive accounts away. Closing their sessions also keeps these from
    // working again after a reactivation.
    if (change.active === false) closeSessions(platform, 'staff', id);
    if (change.active !== undefined)
      logStaffChange(request, email, change.active ? 'Account riattivato' : 'Account disattivato');
    if (newRole)
      logStaffChange(request, email, 'Ruolo cambiato', {
        valorePrecedente: staffRoles(venue).find((role) => role.id === roleId)?.name,
        valoreNuovo: newRole.name,
      });
  });

  server.delete(`${BASE}/staff/:id/account`, mayDelete, (request) => {
    const { platform, venue, id } = request;
    const { email } = memberOf(platform, venue, id);
    const scheduled = removalOf(venue, id);
    // A repeated request returns the day already set: it neither postpones the deletion nor sends
    // a second email.
    if (scheduled) return { deletionScheduledFor: scheduled.day };
    // The day is the calendar date in Italy 30 days from now: a request on 10 March gives 9 April.
    const { day } = inItaly(new Date(platform.clock.now().getTime() + GRACE));
    removals(venue).add({ accountId: id, day });
    staffAccounts(platform).change(id, { active: false });
    closeSessions(platform, 'staff', id);
    platform.mail.send({
      to: email,
      subject: 'Il tuo account verrà cancellato',
      text: `Il locale ti ha tolto dal team. Il tuo account e i suoi dati vengono cancellati dal ${formatDateIt(day)}.`,
    });
    logStaffChange(request, email, 'Cancellazione programmata');
    return { deletionScheduledFor: day };
  });

  server.post(`${BASE}/staff/:id/account/cancel-deletion`, mayDelete, (request) => {
    const { platform, venue, id } = request;
    const { email } = memberOf(platform, venue, id);
    // This only takes back the schedule. The account stays inactive until the owner reactivates it
    // with the PATCH route, which no longer finds a removal.
    removals(venue).removeWhere(({ accountId }) => accountId === id);
    logStaffChange(request, email, 'Cancellazione annullata');
  });
}
