import type { PermissionCode } from '../core/session/staffSession';

/** What the members who hold it may do. */
export interface StaffRole {
  id: number;
  name: string;
  permissionCodes: PermissionCode[];
}
