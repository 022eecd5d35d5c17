import type { Platform } from '../../platform/kit/platform';
import { staffAccounts, staffRoles, venueOf } from '../../platform/venue/staff';
import { HOTEL_ROLE_TEMPLATES } from '../../src/venue/team/roleTemplates';

export const OWNER = 'titolare@belvedere.example';

/** Adds a member to the demo hotel's staff, in a standard role without the `lacking` right. Returns the email. */
export function hire(platform: Platform, role: 'Reception' | 'Ai piani', lacking?: string): string {
  const { id: _, ...owner } = staffAccounts(platform).find(({ email }) => email === OWNER)!;
  const { permissionCodes } = HOTEL_ROLE_TEMPLATES.find(({ name }) => name === role)!;
  const roleId = staffRoles(venueOf(platform, owner.venueId)).add({
    name: role,
    permissionCodes: permissionCodes.filter((code) => code !== lacking),
  }).id;
  return staffAccounts(platform).add({
    ...owner,
    email: `staff${roleId}@belvedere.example`,
    owner: false,
    roleId,
  }).email;
}
