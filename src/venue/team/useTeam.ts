import { useQuery } from '@tanstack/react-query';
import type { ActionOptions } from '../../ui/writing/useAction';
import { normalizeBusinessCategories } from '../restaurant';
import { useRestaurantMe } from '../restaurantApi';
import { permissionsQuery, rolesQuery, staffQuery } from './teamApi';
import { isListed, type Team } from './teamModel';

/** How a screen words and shows the failure of what the owner does with roles and members. */
export type Telling = Pick<
  ActionOptions<[], unknown>,
  'failed' | 'describe' | 'inPlace' | 'onFailed' | 'onStored'
> & { onDone?: () => void };

/** Roles, members and what a role can grant. They are of use only together. */
export function useTeam(enabled = true) {
  const permissions = useQuery({ ...permissionsQuery, enabled });
  const roles = useQuery({ ...rolesQuery, enabled });
  const staff = useQuery({ ...staffQuery, enabled });
  const reads = [permissions, roles, staff];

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
    refetch: () => Promise.all(reads.map(({ refetch }) => refetch())),
  };
}

export const useDeclaredCategories = () =>
  normalizeBusinessCategories(useRestaurantMe().data?.businessCategories);
