import type { PermissionCode } from '../../core/session/staffSession';
import { pluralize, groupBy } from '../../core/text/values';

/** Who works in the venue and what each may do. The server decides and enforces all of it. */

/** A line of the server's catalogue. */
export interface PermissionInfo {
  code: PermissionCode;
  label: string;
  description?: string | null;
  groupLabel?: string | null;
}

/** What the members who hold it may do. */
export interface StaffRole {
  id: number;
  name: string;
  permissionCodes: PermissionCode[];
}

/** A role in the editor. */
export interface RoleDraft extends Omit<StaffRole, 'id'> {
  /** The saved role that is being changed, as it was when the editor opened. None for a new one. */
  saved?: StaffRole;
  /** What the standard role is for, from which it was made. */
  summary?: string;
}

export const EMPTY_ROLE: RoleDraft = { name: '', permissionCodes: [] };

/** What keeps it from being saved, a sentence for each field. */
export const roleProblems = ({ name, permissionCodes }: RoleDraft) => ({
  name: !name.trim() && 'Nome ruolo obbligatorio',
  codes: permissionCodes.length === 0 && 'Seleziona almeno un permesso',
});

export const draftOfRole = (saved: StaffRole): RoleDraft => ({
  saved,
  name: saved.name,
  permissionCodes: saved.permissionCodes,
});

/** What the owner changed, over the role as it is now: a new name gives nobody a right back. */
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

/** Whether the stored role holds all that the owner has changed. */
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
  /** The day on which the account is erased. Until then it has no access, and can be brought back. */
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
  /** Names of roles that were created here since the list was read. */
  newRoleNames: string[];
  staff: StaffMember[];
}

/** For how many months an order keeps the name of the member who took it. */
export interface AttributionRetention {
  /** The venue's own choice; null while the platform's holds. */
  months?: number | null;
  effectiveMonths: number;
  defaultMonths: number;
  minMonths: number;
  maxMonths: number;
}

/** What the owner adds to the notice for collaborators. */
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

/** A code that the catalogue no longer lists is shown as it is. */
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

/** The share of the team that works in the hotel. */
export function hotelTeamOf({ permissions, roles, staff }: Omit<Team, 'newRoleNames'>) {
  const hotelRoles = roles.filter(({ permissionCodes }) => permissionCodes.some(isHotelCode));
  return {
    hotelPermissions: permissions.filter(({ code }) => isHotelCode(code)),
    hotelRoles,
    hotelMembers: staff.filter(({ roleId }) => hotelRoles.some(({ id }) => id === roleId)),
  };
}

const NO_ID_YET = 0;

/** A role that was just created. The server names its id with the next list. */
export const notListedYet = (role: Omit<StaffRole, 'id'>): StaffRole => ({ id: NO_ID_YET, ...role });

export const isListed = ({ id }: StaffRole) => id !== NO_ID_YET;
