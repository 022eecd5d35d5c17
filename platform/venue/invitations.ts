/*
 * Lets an owner invite colleagues by email and turns an accepted invitation into a staff account.
 * The invitation is stored per venue, while the link in the mail carries the IDs of both venue and
 * invitation. Sending and resending share sendLink, which renews the expiry and replaces the link.
 * Accepting spends the link, removes the invitation and adds the account with the invited role.
 * Each step is written to the venue's action log.
 */
import type { StaffInvite } from '../../src/venue/team/teamModel';
import { newPassword } from '../admin/credentials';
import { HOUR } from '../kit/clock';
import { emailAddress, filledText, integer, readAll } from '../kit/fields';
import { mailedLinks } from '../kit/mailedLinks';
import { sameEmail } from '../kit/passwordCheck';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { hashPassword } from '../kit/secrets';
import { anyone, type Server } from '../kit/server';
import { venueTable, type Venue } from '../kit/store';
import { logStaffChange } from './actionLog';
import { owner, staffAccounts, staffRoles, venueOf } from './staff';
import { restaurants } from './venues';

/** Colleagues join by a mailed link, which works once. */

const LASTS = 72 * HOUR;

/**
 * An invitation stays here until it is accepted or revoked. Passing expiresAt doesn't remove it,
 * so the owner can still resend it.
 */
export const invitations = venueTable<{ id: number; email: string; roleId: number; expiresAt: string }>(
  'staffInvites',
);
/**
 * The venue ID is needed because invitations are stored per venue, and whoever opens the link has
 * no session that names one.
 */
const links = mailedLinks<{ venueId: number; inviteId: number }>('staffInviteLinks', LASTS);

const revokeLink = (platform: Platform, id: number) =>
  links.revoke(platform, ({ inviteId }) => inviteId === id);

/**
 * Works for first and repeated mails alike. The expiry shown to the owner uses the same 72 hours
 * as the link, counted from this sending.
 */
function sendLink(platform: Platform, venue: Venue, id: number): void {
  const expiresAt = new Date(platform.clock.now().getTime() + LASTS).toISOString();
  const { email } = invitations(venue).change(id, { expiresAt });
  const subject = `${restaurants(platform).get(venue.id).name} ti invita nel suo team`;
  // Must come before the new link is sent: it removes the links of this invitation, and afterwards
  // it would take the new one as well.
  revokeLink(platform, id);
  links.send(
    platform,
    { venueId: venue.id, inviteId: id },
    { to: email, subject, path: '/admin/staff-invite' },
  );
}

/**
 * Looks at the staff accounts of all venues, because an address can belong to only one account.
 */
function requireNoAccount(platform: Platform, email: string): void {
  if (staffAccounts(platform).find((account) => sameEmail(account.email, email)))
    refuse(409, 'Questo indirizzo ha già un account.');
}

export function invitationRoutes(server: Server): void {
  const BASE = '/api/restaurant/rbac/staff';

  // The role's name is looked up on each read, so a renamed role shows its new name. If the role
  // is gone, the name is undefined.
  server.get(`${BASE}/invites`, owner, ({ venue }): StaffInvite[] =>
    invitations(venue)
      .all()
      .map(({ roleId, ...invite }) => ({
        ...invite,
        roleName: staffRoles(venue).find(({ id }) => id === roleId)?.name,
      })),
  );

  server.post(`${BASE}/invite`, owner, (request) => {
    const { platform, venue, body } = request;
    const { email, roleId } = readAll(body, {
      email: emailAddress,
      roleId: integer,
    });
    // Searches this venue's own roles, so the ID of another venue's role isn't taken over from the
    // body.
    const role = staffRoles(venue).get(roleId);
    requireNoAccount(platform, email);
    if (invitations(venue).find((invite) => sameEmail(invite.email, email)))
      refuse(409, "C'è già un invito in attesa per questo indirizzo: puoi rimandarlo.");
    // The invitation needs an ID before a link can point to it. Its empty expiry is overwritten in
    // sendLink.
    sendLink(platform, venue, invitations(venue).add({ email, roleId: role.id, expiresAt: '' }).id);
    logStaffChange(request, email, 'Invito spedito');
  });

  server.post(`${BASE}/invites/:id/resend`, owner, (request) => {
    const { platform, venue, id } = request;
    sendLink(platform, venue, id);
    logStaffChange(request, invitations(venue).get(id).email, 'Invito rimandato');
  });

  server.delete(`${BASE}/invites/:id`, owner, (request) => {
    const { platform, venue, id } = request;
    // The email is read for the log before the invitation is removed. The link goes too, so the
    // mail already sent stops working.
    logStaffChange(request, invitations(venue).get(id).email, 'Invito revocato');
    invitations(venue).remove(id);
    revokeLink(platform, id);
  });

  server.post('/api/auth/staff-invite/accept', anyone, ({ platform, body }) => {
    const sent = readAll(body, { token: filledText, newPassword });
    // Spending comes first, because the token is the only proof of the invitation. Venue, email
    // and role are taken from what was stored, not from the body.
    const { venueId, inviteId } = links.spend(platform, sent.token);
    const pending = invitations(venueOf(platform, venueId));
    const { email, roleId } = pending.get(inviteId);
    // Checked again, since the address may have got an account after the invitation was sent.
    requireNoAccount(platform, email);
    pending.remove(inviteId);
    const member = staffAccounts(platform).add({
      email,
      venueId,
      roleId,
      passwordHash: hashPassword(sent.newPassword),
      failedAttempts: 0,
      lockedUntil: 0,
      owner: false,
      active: true,
      platformAdmin: false,
      consultant: false,
      marketingConsent: false,
      onboardingCompleted: true,
      firstLogin: false,
    });
    // Nobody is logged in here, so the new member is entered as the one who acted.
    logStaffChange({ platform, member, venue: venueOf(platform, venueId) }, email, 'Invito accettato');
  });
}
