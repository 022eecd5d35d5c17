import type { PermissionCode } from '../../core/session/staffSession';
import { pluralize, groupBy } from '../../core/text/values';

/** The venue's staff and their permissions. The server decides and enforces all of it. */

/** An entry in the server's catalogue of permissions. */
export interface PermissionInfo {
  code: PermissionCode;
  label: string;
  description?: string | null;
  groupLabel?: string | null;
}

export interface StaffRole {
  id: number;
  name: string;
  permissionCodes: PermissionCode[];
}

/** A role in the editor. */
export interface RoleDraft extends Omit<StaffRole, 'id'> {
  /** The saved role that is being changed, as it was when it was loaded. Undefined for a new role. */
  saved?: StaffRole;
  /** The purpose of the standard role from which this one was made. */
  summary?: string;
}

export const EMPTY_ROLE: RoleDraft = { name: '', permissionCodes: [] };

/** Returns the error messages by field. */
export const roleProblems = ({ name, permissionCodes }: RoleDraft) => ({
  name: !name.trim() && 'Nome ruolo obbligatorio',
  codes: permissionCodes.length === 0 && 'Seleziona almeno un permesso',
});

export const draftOfRole = (saved: StaffRole): RoleDraft => ({
  saved,
  name: saved.name,
  permissionCodes: saved.permissionCodes,
});

/** Applies the owner's changes to the current role: a rename must not restore a permission removed in the meantime. */
export function roleToSave({ saved, name, permissionCodes }: RoleDraft, now = saved): Omit<StaffRole, 'id'> {
  const typed = name.trim();
  if (!saved || !now) return { name: typed, permissionCodes };
  const before = saved.permissionCodes;
  const removed = before.filter((code) => !permissionCodes.includes(code));
  const added = permissionCodes.filter((code) => !before.includes(code));
  return {
    name: typed === saved.name ? now.name : typed,
    permissionCodes: withCodes(withCodes(now.permissionCodes, removed, false), added, true),
  };
}

/** Returns true if the stored role contains all of the owner's changes. */
export function isRoleSaved(draft: RoleDraft, now: StaffRole): boolean {
  const { name, permissionCodes } = roleToSave(draft, now);
  return (
    name === now.name &&
    permissionCodes.length === now.permissionCodes.length &&
    permissionCodes.every((code) => now.permissionCodes.includes(code))
  );
}

export interface StaffMember {
  id: number;
  email: string;
  active: boolean;
  roleId: number | null;
  roleName?: string | null;
  /** The day on which the account will be erased. Until then it has no access, and can be restored. */
  deletionScheduledFor?: string | null;
}

export type MemberChange = { active: boolean } | { roleId: number };

export interface StaffInvite {
  id: number;
  email: string;
  roleName?: string | null;
  expiresAt: string;
}

export interface Team {
  permissions: PermissionInfo[];
  roles: StaffRole[];
  /** Names of roles that were created here after the list was read. */
  newRoleNames: string[];
  staff: StaffMember[];
}

/** How many months an order keeps the name of the member who took it. */
export interface AttributionRetention {
  /** The venue's own choice. Null while the platform's default applies. */
  months?: number | null;
  effectiveMonths: number;
  defaultMonths: number;
  minMonths: number;
  maxMonths: number;
}

/** The text that the owner adds to the notice for staff. */
export interface AttributionNoticeAddendum {
  testo?: string | null;
  maxCaratteri: number;
  mesiDiAttribuzione: number;
}

export interface PermissionGroup {
  label: string;
  items: PermissionInfo[];
}

export const groupPermissionsByLabel = (permissions: readonly PermissionInfo[]): PermissionGroup[] =>
  [...groupBy(permissions, ({ groupLabel }) => groupLabel || 'Altro')].map(([label, items]) => ({
    label,
    items,
  }));

/** Returns the code itself if the catalogue no longer lists it. */
export const permissionLabel = (permissions: readonly PermissionInfo[], code: PermissionCode) =>
  permissions.find((permission) => permission.code === code)?.label ?? code;

export const permissionCountLabel = (count: number) => pluralize(count, 'permesso', 'permessi');

export const withCodes = (chosen: readonly PermissionCode[], codes: readonly PermissionCode[], on: boolean) =>
  on ? [...new Set([...chosen, ...codes])] : chosen.filter((code) => !codes.includes(code));

export function memberStateLabel({ active, deletionScheduledFor }: StaffMember): string {
  if (deletionScheduledFor) return 'cancellazione programmata';
  return active ? 'attivo' : 'disattivato';
}

export const HOTEL_PERMISSION_CODES: readonly PermissionCode[] = [
  'HOTEL_ROOMS',
  'HOTEL_STAYS',
  'HOUSEKEEPING',
  'HOTEL_CHARGES',
  'HOTEL_BOOKING',
];

export const isHotelCode = (code: PermissionCode) => HOTEL_PERMISSION_CODES.includes(code);

/** Returns the part of the team that works in the hotel. */
export function hotelTeamOf({ permissions, roles, staff }: Omit<Team, 'newRoleNames'>) {
  const hotelRoles = roles.filter(({ permissionCodes }) => permissionCodes.some(isHotelCode));
  return {
    hotelPermissions: permissions.filter(({ code }) => isHotelCode(code)),
    hotelRoles,
    hotelMembers: staff.filter(({ roleId }) => hotelRoles.some(({ id }) => id === roleId)),
  };
}

const NO_ID_YET = 0;

/** A role that was just created. Its ID becomes known when the list is read again. */
export const notListedYet = (role: Omit<StaffRole, 'id'>): StaffRole => ({ id: NO_ID_YET, ...role });

export const isListed = ({ id }: StaffRole) => id !== NO_ID_YET;
