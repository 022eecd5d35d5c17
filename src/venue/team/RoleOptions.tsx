/*
 * Turns roles into select options whose value is the role's id.
 */
import type { StaffRole } from './teamModel';

export const RoleOptions = ({ roles }: { roles: readonly StaffRole[] }) =>
  roles.map(({ id, name }) => (
    <option key={id} value={id}>
      {name}
    </option>
  ));
