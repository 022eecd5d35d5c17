import type { PermissionCode, StaffSession } from '../../src/core/session/staffSession';
import type { StaffRole } from '../../src/venue/team/teamModel';
import { checkPassword, type PasswordAccount } from '../kit/passwordCheck';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { findSession } from '../kit/sessions';
import type { Guard } from '../kit/server';
import { platformTable, venueTable, type Venue } from '../kit/store';

export interface StaffAccount extends PasswordAccount {
  venueId: number;
  owner: boolean;
  roleId: number | null;
  active: boolean;
  platformAdmin: boolean;
  consultant: boolean;
  marketingConsent: boolean;
  onboardingCompleted: boolean;
  /** True until the first login, which leads to the guided set-up. */
  firstLogin: boolean;
}

export const staffAccounts = platformTable<StaffAccount>('staffAccounts');
export const staffRoles = venueTable<StaffRole>('staffRoles');

export const venueOf = (platform: Platform, id: number): Venue => ({ id, store: platform.store });

export interface StaffRequest {
  member: Readonly<StaffAccount>;
  venue: Venue;
}

/** Returns the permissions of the member's role. All members can also read the venue's profile. */
export function permissionsOf(member: Readonly<StaffAccount>, venue: Venue): PermissionCode[] {
  const granted = staffRoles(venue).find(({ id }) => id === member.roleId)?.permissionCodes ?? [];
  return [...new Set<PermissionCode>(['RESTAURANT_PROFILE_READ', ...granted])];
}

export const ownerOf = (venue: Venue) =>
  staffAccounts(venue).find((account) => account.owner && account.venueId === venue.id);

/** True for a consultant who works in a client's venue, where they have the owner's rights. */
export const isVisiting = ({ member, venue }: StaffRequest) =>
  member.consultant && member.venueId !== venue.id;

/** Lets signed-in members through if they have one of these permissions. Without any, lets all members through. */
export const staff =
  (...anyOf: PermissionCode[]): Guard<StaffRequest> =>
  ({ platform, header }) => {
    const session = findSession(platform, 'staff', header('Authorization'));
    const account = session && staffAccounts(platform).find(({ id }) => id === session.accountId);
    if (!account?.active) return refuse(401, 'Accedi per continuare.');
    const venue = venueOf(platform, session?.venueId ?? account.venueId);
    const member = isVisiting({ member: account, venue }) ? { ...account, owner: true } : account;
    const held = permissionsOf(member, venue);
    if (anyOf.length > 0 && !member.owner && !anyOf.some((code) => held.includes(code)))
      return refuse(403, 'Il tuo ruolo non permette questa operazione.');
    return { member, venue };
  };

export const owner: Guard<StaffRequest> = (request) => {
  const known = staff()(request);
  return known.member.owner ? known : refuse(403, 'Solo il titolare può farlo.');
};

export function describeMember(request: StaffRequest): StaffSession {
  const { member, venue } = request;
  const { email, platformAdmin, consultant, marketingConsent } = member;
  // The guided set-up belongs to the owner: consultants have none of their own.
  const { onboardingCompleted } = (isVisiting(request) && ownerOf(venue)) || member;
  return {
    email,
    owner: member.owner,
    permissions: permissionsOf(member, venue),
    platformAdmin,
    consultant,
    marketingConsent,
    onboardingCompleted,
    restaurantId: venue.id,
  };
}

export function signIn(platform: Platform, email: string, password: string): Readonly<StaffAccount> {
  const account = checkPassword(platform, staffAccounts(platform), email, password);
  return account.active ? account : refuse(403, 'Questo account è disattivato.');
}
