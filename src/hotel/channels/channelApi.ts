import { queryOptions } from '@tanstack/react-query';
import { patchRecord, postRecord, putRecord, readRecord } from '../../core/http/apiClient';
import { THIS_VISIT_ONLY } from '../../core/http/queryClient';
import { tidyChannelState, type ChannelMapping, type ChannelRoom, type ChannelState } from './channelModel';

const CHANNEL = '/api/hotel/channel';

export interface ChannelAnswer {
  status: ChannelState;
  message?: string;
}

export const getChannelState = () => readRecord<ChannelState>(CHANNEL);

/** Loaded again on each visit and while updates are waiting, because it says what is being sent right now. */
export const channelStateQuery = queryOptions({
  queryKey: ['hotel-channel'],
  queryFn: getChannelState,
  select: tidyChannelState,
  ...THIS_VISIT_ONLY,
  refetchInterval: ({ state }) => Number(state.data?.pendingCount) > 0 && 5_000,
});

/** A `providerKey` of null keeps the stored one. */
export const saveChannelConnection = (connection: { lcode: string; providerKey: string | null }) =>
  putRecord<ChannelState>(`${CHANNEL}/connection`, connection);

export const verifyChannelConnection = () =>
  postRecord<ChannelAnswer & { rooms?: ChannelRoom[] }>(`${CHANNEL}/verify`);

export const saveChannelMappings = (mappings: ChannelMapping[]) =>
  putRecord<ChannelState>(`${CHANNEL}/mappings`, { mappings });

export const setChannelEnabled = (enabled: boolean) =>
  patchRecord<ChannelState>(`${CHANNEL}/enabled`, { enabled });

/** Queues the availability of all mapped room types again. */
export const resyncChannel = () => postRecord<ChannelAnswer>(`${CHANNEL}/resync`);
