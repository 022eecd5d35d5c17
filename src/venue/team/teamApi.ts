/*
 * Defines the requests behind the team screens: cached queries for reading, and plain functions
 * for changes. The changes don't touch the query cache, so whoever calls them has to refresh or
 * edit it. Queries whose key begins with `team` can be refreshed together, while the two about
 * attribution have separate keys. All queries share the `FRESH` options.
 */
import { queryOptions } from '@tanstack/react-query';
import { apiClient, deleteRecord, putRecord, readList, readRecord } from '../../core/http/apiClient';
import { NEVER_SAVED } from '../../core/http/queryClient';
import type { PermissionCode } from '../../core/session/staffSession';
import { asArray } from '../../core/text/values';
import type {
  AttributionNoticeAddendum,
  AttributionRetention,
  MemberChange,
  PermissionInfo,
  StaffInvite,
  StaffMember,
  StaffRole,
} from './teamModel';

const BASE = '/api/restaurant/rbac';

/** Data about access must be current, and isn't stored on the device. */
const FRESH = { staleTime: 0, meta: NEVER_SAVED };

/** The start of all query keys for the team, so that a change can refresh them together. */
export const TEAM_KEY = ['team'];

export const permissionsQuery = queryOptions({
  ...FRESH,
  queryKey: ['team', 'permissions'],
  queryFn: () => readList<PermissionInfo>(`${BASE}/permissions`),
});

export const rolesQuery = queryOptions({
  ...FRESH,
  queryKey: ['team', 'roles'],
  // `permissionCodes` goes through `asArray` because the rest of the code calls `includes`, `some`
  // and `length` on it without checking.
  async queryFn(): Promise<StaffRole[]> {
    const roles = await readList<StaffRole>(`${BASE}/roles`);
    return roles.map((role) => ({ ...role, permissionCodes: asArray<PermissionCode>(role.permissionCodes) }));
  },
});

export const staffQuery = queryOptions({
  ...FRESH,
  queryKey: ['team', 'staff'],
  queryFn: () => readList<StaffMember>(`${BASE}/staff`),
});

/**
 * The ID is left out of the body. For an existing role it goes in the path.
 */
type RoleFields = Omit<StaffRole, 'id'>;

export const createRole = (role: RoleFields) => apiClient.post(`${BASE}/roles`, role);

/**
 * Sends the name and the full list of permissions, not just the differences, so the caller must
 * merge concurrent changes beforehand.
 */
export const changeRole = (id: number, role: RoleFields) => apiClient.put(`${BASE}/roles/${id}`, role);

export const deleteRole = (id: number) => apiClient.delete(`${BASE}/roles/${id}`);

/**
 * Changes either the active state or the role, never both in one call, as `MemberChange` allows
 * one of the two.
 */
export const changeMember = (id: number, change: MemberChange) =>
  apiClient.patch(`${BASE}/staff/${id}`, change);

/** Returns the day on which the account will be erased, if the server says so. */
export async function deleteStaffAccount(id: number): Promise<string | undefined> {
  // The answer may be null, and so may the date in it. Both become undefined.
  const member = await deleteRecord<Partial<StaffMember> | null>(`${BASE}/staff/${id}/account`);
  return member?.deletionScheduledFor ?? undefined;
}

export const cancelStaffDeletion = (id: number) =>
  apiClient.post(`${BASE}/staff/${id}/account/cancel-deletion`);

/**
 * The key begins with `team`, so refreshing the team reloads the invitations too.
 */
export const invitesQuery = queryOptions({
  ...FRESH,
  queryKey: ['team', 'invites'],
  queryFn: () => readList<StaffInvite>(`${BASE}/staff/invites`),
});

/**
 * Trims the address here, so callers can pass the field as typed.
 */
export const sendStaffInvite = (email: string, roleId: number) =>
  apiClient.post(`${BASE}/staff/invite`, { email: email.trim(), roleId });

/**
 * Waits for the answer but drops it, so callers learn only whether the request failed.
 */
export async function resendInvite(id: number): Promise<void> {
  await apiClient.post(`${BASE}/staff/invites/${id}/resend`);
}

export const revokeInvite = (id: number) => apiClient.delete(`${BASE}/staff/invites/${id}`);

const RETENTION = `${BASE}/attribution-retention`;

/**
 * The key is outside `TEAM_KEY`, so a refresh of the team doesn't reload this.
 */
export const retentionQuery = queryOptions({
  ...FRESH,
  queryKey: ['attribution-retention'],
  queryFn: () => readRecord<AttributionRetention>(RETENTION),
});

export const saveRetention = (months: number) => putRecord<AttributionRetention>(RETENTION, { months });

/**
 * Deletes the venue's own choice, after which the platform's default applies.
 */
export const resetRetention = () => deleteRecord<AttributionRetention>(RETENTION);

const ADDENDUM = `${BASE}/attribution-notice/addendum`;

export const addendumQuery = queryOptions({
  ...FRESH,
  queryKey: ['attribution-addendum'],
  queryFn: () => readRecord<AttributionNoticeAddendum>(ADDENDUM),
});

/**
 * `testo` is the field name that the server uses, also when reading.
 */
export const saveAddendum = (testo: string) => putRecord<AttributionNoticeAddendum>(ADDENDUM, { testo });

export const removeAddendum = () => deleteRecord<AttributionNoticeAddendum>(ADDENDUM);
