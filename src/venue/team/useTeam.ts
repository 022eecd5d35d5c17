/*
 * Loads the three lists that the team screens need and joins them into one result. The queries run
 * side by side, and `data` stays undefined until the last of them has arrived. Roles that aren't
 * listed yet are split off, and only their names are passed on.
 */
import { useQuery } from '@tanstack/react-query';
import type { ActionOptions } from '../../ui/writing/useAction';
import { normalizeBusinessCategories } from '../restaurant';
import { useRestaurantMe } from '../restaurantApi';
import { permissionsQuery, rolesQuery, staffQuery } from './teamApi';
import { isListed, type Team } from './teamModel';

/** How a screen reports the outcome of changes to roles and members. */
export type Telling = Pick<
  ActionOptions<[], unknown>,
  'failed' | 'describe' | 'inPlace' | 'onFailed' | 'onStored'
> & { onDone?: () => void };

/** Reads roles, members and the permission catalogue. They are only useful together. */
export function useTeam(enabled = true) {
  const permissions = useQuery({ ...permissionsQuery, enabled });
  const roles = useQuery({ ...rolesQuery, enabled });
  const staff = useQuery({ ...staffQuery, enabled });
  const reads = [permissions, roles, staff];

  // An empty list is truthy, so a team without staff still gets its data.
  const data: Team | undefined = permissions.data &&
    roles.data &&
    staff.data && {
      permissions: permissions.data,
      roles: roles.data.filter(isListed),
      newRoleNames: roles.data.filter((role) => !isListed(role)).map(({ name }) => name),
      staff: staff.data,
    };
  return {
    data,
    error: reads.find(({ error }) => error)?.error ?? null,
    // Reads all three again, including those that succeeded.
    refetch: () => Promise.all(reads.map(({ refetch }) => refetch())),
  };
}

export const useDeclaredCategories = () =>
  normalizeBusinessCategories(useRestaurantMe().data?.businessCategories);
