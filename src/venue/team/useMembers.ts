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

/** What the owner does with a member, for the web pages and the phone screens alike. */

const refresh = [TEAM_KEY];

/** The calls answer no record, so a change is written into the cache: it shows even if the re-read fails. */
function useMember({ id }: StaffMember) {
  const client = useQueryClient();
  return {
    now: () => client.getQueryData(staffQuery.queryKey)?.find((member) => member.id === id),
    update: (fields: Partial<StaffMember>) =>
      client.setQueryData(staffQuery.queryKey, (staff) =>
        staff?.map((member) => (member.id === id ? { ...member, ...fields } : member)),
      ),
    is: (holds: (member: StaffMember) => boolean) =>
      confirmedBy(staffQuery, (staff) => staff.some((member) => member.id === id && holds(member)))(client),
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

/** Takes a member out of the team: he has no access from now on, and his account is erased later. */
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

/** Takes the removal back. The member stays without access until he is switched on again. */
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
