import { useQueryClient } from '@tanstack/react-query';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import {
  cancelStaffDeletion,
  changeMember,
  deleteStaffAccount,
  rolesQuery,
  staffQuery,
  TEAM_KEY,
} from './teamApi';
import type { MemberChange, StaffMember } from './teamModel';
import type { Telling } from './useTeam';

/** The changes that the owner can make to a member, on the web pages and on the phone. */

const refresh = [TEAM_KEY];

/** The server doesn't return the member, so changes are written to the cache. They show even if the refresh fails. */
function useMember({ id }: StaffMember) {
  const client = useQueryClient();
  return {
    now: () => client.getQueryData(staffQuery.queryKey)?.find((member) => member.id === id),
    update: (fields: Partial<StaffMember>) =>
      client.setQueryData(staffQuery.queryKey, (staff) =>
        staff?.map((member) => (member.id === id ? { ...member, ...fields } : member)),
      ),
    is: (matches: (member: StaffMember) => boolean) =>
      confirmedBy(staffQuery, (staff) => staff.some((member) => member.id === id && matches(member)))(client),
  };
}

export function useMemberChange(member: StaffMember, telling: Telling) {
  const client = useQueryClient();
  const { update, is } = useMember(member);
  const nameOf = (roleId: number) =>
    client.getQueryData(rolesQuery.queryKey)?.find(({ id }) => id === roleId)?.name;
  return useAction(
    async (change: MemberChange): Promise<void> => {
      await changeMember(member.id, change);
      update('roleId' in change ? { ...change, roleName: nameOf(change.roleId) } : change);
    },
    {
      ...telling,
      isDone: (_, change) =>
        is((now) =>
          Object.entries(change).every(([name, value]) => now[name as keyof StaffMember] === value),
        ),
      refresh,
    },
  );
}

/** Removes a member from the team. They lose access at once, and their account is erased later. */
export function useMemberRemoval(
  member: StaffMember,
  { onDone, ...telling }: Omit<Telling, 'onDone'> & { onDone?: (day?: string | null) => void },
) {
  const { update, is, now } = useMember(member);
  return useAction(
    async (): Promise<void> => {
      update({ active: false, deletionScheduledFor: await deleteStaffAccount(member.id) });
    },
    {
      ...telling,
      isDone: () => is(({ deletionScheduledFor }) => Boolean(deletionScheduledFor)),
      refresh,
      onDone: () => onDone?.(now()?.deletionScheduledFor),
    },
  );
}

/** Cancels the removal of a member. They stay without access until they are activated again. */
export function useRemovalCancelling(member: StaffMember, telling: Telling & { done?: string }) {
  const { update, is } = useMember(member);
  return useAction(
    async (): Promise<void> => {
      await cancelStaffDeletion(member.id);
      update({ deletionScheduledFor: null });
    },
    { ...telling, isDone: () => is(({ deletionScheduledFor }) => !deletionScheduledFor), refresh },
  );
}
