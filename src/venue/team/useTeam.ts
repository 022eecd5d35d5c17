import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { serverMessage } from '../../core/http/errors';
import { notKnown } from '../../ui/lostAnswers';
import { useAction, type ActionOptions } from '../../ui/useAction';
import { normalizeBusinessCategories } from '../restaurant';
import { useRestaurantMe } from '../restaurantApi';
import {
  cancelStaffDeletion,
  changeMember,
  deleteRole,
  deleteStaffAccount,
  invitesQuery,
  saveRole,
  sendStaffInvite,
  teamQuery,
} from './teamApi';
import type { MemberChange, RoleDraft, StaffMember, Team } from './teamModel';

/** What the owner does with roles and members, for the web pages and the phone screens alike. */

/** How a screen words and shows a failure. */
export type Telling = Pick<
  ActionOptions<[], void>,
  'failed' | 'ifLost' | 'describe' | 'inPlace' | 'onFailed'
>;

const refresh = [teamQuery.queryKey];

const ROLE_NOT_KNOWN = notKnown('il ruolo è stato salvato', 'i ruoli');
export const INVITE_NOT_KNOWN = 'Non è arrivata risposta: controlla gli inviti in attesa prima di riprovare.';

export const useTeam = (enabled = true) => useQuery({ ...teamQuery, enabled });

export const useDeclaredCategories = () =>
  normalizeBusinessCategories(useRestaurantMe().data?.businessCategories);

/** The calls answer no record, so a change is written into the cache: it shows even if the re-read fails. */
function useTeamCache() {
  const client = useQueryClient();
  return (change: (team: Team) => Partial<Team>) =>
    client.setQueryData(teamQuery.queryKey, (team) => team && { ...team, ...change(team) });
}

/** One standard role at a time. `failed` gets the role's name. */
export function useTemplateCreation(failed: (name: string) => string, telling: Omit<Telling, 'failed'>) {
  const [name, setName] = useState('');
  const latest = useRef('');
  const { describe = serverMessage } = telling;
  const creation = useAction(
    (draft: RoleDraft) => {
      latest.current = draft.name;
      setName(draft.name);
      return saveRole(draft);
    },
    {
      ...telling,
      failed: '',
      ifLost: ROLE_NOT_KNOWN,
      describe: (error) => describe(error, failed(latest.current)),
      refresh,
    },
  );
  return { ...creation, creatingName: creation.busy ? name : undefined };
}

export function useRoleSaving(telling: Telling) {
  const update = useTeamCache();
  return useAction(
    async (draft: RoleDraft) => {
      await saveRole(draft);
      update(({ roles }) => ({
        roles: roles.map((role) => (role.id === draft.id ? { ...role, ...draft } : role)),
      }));
    },
    { ...telling, ifLost: ROLE_NOT_KNOWN, refresh },
  );
}

export function useRoleRemoval(telling: Telling) {
  const update = useTeamCache();
  return useAction(
    async (id: number) => {
      await deleteRole(id);
      update(({ roles }) => ({ roles: roles.filter((role) => role.id !== id) }));
    },
    { ...telling, refresh },
  );
}

function useMemberCache(id: number) {
  const update = useTeamCache();
  return (fields: Partial<StaffMember>) =>
    update(({ staff }) => ({
      staff: staff.map((member) => (member.id === id ? { ...member, ...fields } : member)),
    }));
}

export function useMemberChange({ id }: StaffMember, telling: Telling) {
  const update = useMemberCache(id);
  return useAction(
    async (change: MemberChange) => {
      await changeMember(id, change);
      update(change);
    },
    { ...telling, refresh },
  );
}

export function useAccountDeletion(
  { id }: StaffMember,
  telling: Telling & { onDone?: (day?: string) => void },
) {
  const update = useMemberCache(id);
  return useAction(
    async () => {
      const deletionScheduledFor = await deleteStaffAccount(id);
      update({ active: false, deletionScheduledFor });
      return deletionScheduledFor;
    },
    { ...telling, refresh },
  );
}

export function useDeletionCancelling({ id }: StaffMember, telling: Telling) {
  const update = useMemberCache(id);
  return useAction(
    async () => {
      await cancelStaffDeletion(id);
      update({ deletionScheduledFor: null });
    },
    { ...telling, refresh },
  );
}

/** The invitation form. A role that was deleted meanwhile is no longer chosen; `fallbackRoleId` stands in. */
export function useInvitation(roles: readonly { id: number }[], telling: Telling, fallbackRoleId?: number) {
  const [email, setEmail] = useState('');
  const [chosen, chooseRole] = useState('');
  const roleId = roles.find(({ id }) => id === Number(chosen))?.id ?? fallbackRoleId;
  const sending = useAction(
    async () => {
      await sendStaffInvite(email, Number(roleId));
      setEmail('');
    },
    { ifLost: INVITE_NOT_KNOWN, ...telling, refresh: [invitesQuery.queryKey, ...refresh] },
  );
  return {
    email,
    setEmail,
    roleId,
    chooseRole,
    isComplete: email.trim() !== '' && roleId !== undefined,
    sending,
  };
}

export type Invitation = ReturnType<typeof useInvitation>;
