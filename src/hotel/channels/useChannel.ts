import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { asArray } from '../../core/text/values';
import { useSessionState } from '../../ui/forms/useSessionState';
import { combineActions, useAction } from '../../ui/writing/useAction';
import {
  channelStateQuery,
  getChannelState,
  resyncChannel,
  saveChannelConnection,
  saveChannelMappings,
  setChannelEnabled,
  verifyChannelConnection,
  type ChannelAnswer,
} from './channelApi';
import { mappingsOf, tidyChannelState, type ChannelRoom, type Choices } from './channelModel';

export type Channel = ReturnType<typeof useChannel>;

/** Unsaved input, kept while staff look at another page. The key isn't kept, because it is a secret. */
interface Typed {
  code?: string;
  /** The channel's rooms, from the last verification. Without them, no mapping can be saved. */
  rooms?: ChannelRoom[];
  choices: Choices;
}
const NOTHING_TYPED: Typed = { choices: {} };

const isUnsaved = ({ code, choices }: Typed) => code !== undefined || Object.keys(choices).length > 0;

/** The channel's status and actions. Only one action runs at a time, and each one returns the whole status. */
export function useChannel() {
  const client = useQueryClient();
  const read = useQuery(channelStateQuery);
  const state = read.data;
  const [typed, changeTyped] = useSessionState('hotel-channel', NOTHING_TYPED, isUnsaved);
  const { rooms, choices } = typed;
  const change = (fields: Partial<Typed>) => changeTyped((now) => ({ ...now, ...fields }));
  const [providerKey, setProviderKey] = useState('');
  const [success, setSuccess] = useState<string>();
  const code = typed.code ?? state?.lcode ?? '';

  function useTask(failed: string, call: () => Promise<ChannelAnswer>, afterFailure?: () => unknown) {
    return useAction(
      async () => {
        setSuccess(undefined);
        const { status, message } = await call();
        await client.cancelQueries(channelStateQuery);
        client.setQueryData(channelStateQuery.queryKey, status);
        change({ code: undefined, choices: {} });
        setSuccess(message);
      },
      { failed, inPlace: true, onFailed: () => void afterFailure?.() },
    );
  }

  const tasks = {
    connect: useTask('Non è stato possibile salvare il collegamento.', async () => {
      const status = await saveChannelConnection({
        lcode: code.trim(),
        providerKey: providerKey.trim() || null,
      });
      setProviderKey('');
      return { status, message: 'Collegamento salvato. Ora premi «Verifica collegamento».' };
    }),
    verify: useTask(
      'Non è stato possibile contattare il canale.',
      async () => {
        const answer = await verifyChannelConnection();
        change({ rooms: asArray(answer.rooms) });
        return answer;
      },
      // Refresh the status, because the server records the failed verification there.
      read.refetch,
    ),
    toggle: useTask('Non è stato possibile cambiare lo stato del canale.', async () => ({
      status: await setChannelEnabled(!state?.enabled),
    })),
    resync: useTask('Non è stato possibile rimettere in coda la disponibilità.', resyncChannel),
    map: useTask('Non è stato possibile salvare gli accostamenti.', async () => {
      // Each save sends all room types, so read them again: a colleague may have changed the others.
      const { roomTypes } = tidyChannelState(await getChannelState());
      return {
        status: await saveChannelMappings(mappingsOf(roomTypes, choices, rooms ?? [])),
        message: 'Accostamenti salvati.',
      };
    }),
  };

  const { busy, error } = combineActions(...Object.values(tasks));

  return {
    ...tasks,
    busy,
    read,
    state,
    outcome: { error, success },
    code,
    setCode: (text: string) => change({ code: text === (state?.lcode ?? '') ? undefined : text }),
    isUnsaved: isUnsaved(typed),
    providerKey,
    setProviderKey,
    rooms,
    choices,
    choose: (roomTypeId: number, choice: string) => change({ choices: { ...choices, [roomTypeId]: choice } }),
  };
}
