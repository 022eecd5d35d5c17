/*
 * Creates, changes and deletes roles, and patches the cached role list after each successful
 * write. A draft with `saved` changes that role, and one without it creates a new role. Creating
 * from a template wraps the same saving hook, and only adds which role is in progress. After a
 * lost answer, the role list decides whether the write took effect.
 */
import { useQueryClient, type QueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { fetchNow } from '../../core/cache/fetchNow';
import { serverMessage } from '../../core/http/errors';
import { byName, useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether, confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { changeRole, createRole, deleteRole, rolesQuery, TEAM_KEY } from './teamApi';
import { isRoleSaved, notListedYet, roleToSave, type RoleDraft } from './teamModel';
import type { Telling } from './useTeam';

/** The changes that the owner can make to roles, on the web pages and on the phone. */

const refresh = [TEAM_KEY];

const readRoles = (client: QueryClient) => fetchNow(client, rolesQuery);

export function useRoleSaving(telling: Telling) {
  const client = useQueryClient();
  const sendOnce = useSendOnce();

  async function create(role: RoleDraft): Promise<void> {
    // The list is patched only after this has resolved, so a failed creation adds no role to it.
    await sendOnce(() => createRole(roleToSave(role)), byName(rolesQuery, role.name));
    // The server doesn't return the new role. Its ID becomes known when the list is read again.
    client.setQueryData(rolesQuery.queryKey, (roles) => roles && [...roles, notListedYet(roleToSave(role))]);
  }

  return useAction(
    async (draft: RoleDraft): Promise<void> => {
      // New roles leave here, so the code below can rely on the ID in `draft.saved`.
      if (!draft.saved) return create(draft);
      const { id } = draft.saved;
      // The role is read again just before the write, so that `roleToSave` gets its current state
      // and not the one from when the draft was opened. It gets undefined if the role is no longer
      // in the list.
      const role = roleToSave(
        draft,
        (await readRoles(client)).find((other) => other.id === id),
      );
      await changeRole(id, role);
      // The entry is replaced, not merged: it keeps its ID, and everything else comes from what
      // was sent.
      client.setQueryData(rolesQuery.queryKey, (roles) =>
        roles?.map((other) => (other.id === id ? { id, ...role } : other)),
      );
    },
    {
      ...telling,
      ifUnconfirmed: unknownWhether('il ruolo è stato salvato', 'i ruoli'),
      // Only for existing roles: `sendOnce` looks for new ones.
      isDone: async (reader, draft) =>
        draft.saved &&
        confirmedBy(rolesQuery, (roles) =>
          roles.some((role) => role.id === draft.saved?.id && isRoleSaved(draft, role)),
        )(reader),
      refresh,
    },
  );
}

/** Creates one standard role at a time. `failed` turns its name into the error message. */
export function useTemplateCreation(failed: (name: string) => string, telling: Omit<Telling, 'failed'> = {}) {
  const [name, setName] = useState('');
  const { describe = serverMessage } = telling;
  const creation = useRoleSaving({
    ...telling,
    failed: '',
    // The fallback message depends on the role's name, so it is built here, and the fixed `failed`
    // above stays empty.
    describe: (error) => describe(error, failed(name)),
  });
  return {
    ...creation,
    creatingName: creation.busy ? name : undefined,
    run(role: RoleDraft): Promise<boolean> {
      // A second call during a creation keeps the first name, so `creatingName` still points to
      // the role that is being created.
      if (!creation.busy) setName(role.name);
      return creation.run(role);
    },
  };
}

export function useRoleRemoval(telling: Telling) {
  const client = useQueryClient();
  return useAction(
    async (id: number): Promise<void> => {
      await deleteRole(id);
      client.setQueryData(rolesQuery.queryKey, (roles) => roles?.filter((role) => role.id !== id));
    },
    {
      ...telling,
      // The removal counts as done when no role has this ID, which is also true of an empty list.
      isDone: (reader, id) =>
        confirmedBy(rolesQuery, (roles) => roles.every((role) => role.id !== id))(reader),
      refresh,
    },
  );
}
