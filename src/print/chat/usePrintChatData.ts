/*
 * Joins four separate queries into one result of the same shape: data, error and refetch. The data
 * stays undefined until all four have answered, so a reader never gets a half-filled conversation.
 */
import { useQuery } from '@tanstack/react-query';
import { useRestaurantMe } from '../../venue/restaurantApi';
import type { Restaurant } from '../../venue/restaurant';
import type { PrintStudioAiChatConfig } from '../chatConfigs';
import {
  printChatQuery,
  printMenuSnapshotQuery,
  printQrOptionsQuery,
  type PrintMenuSnapshot,
  type PrintQrOptions,
} from '../printApi';
import type { PrintChatState } from '../printDesign';

export interface PrintChatData {
  id: number;
  config: PrintStudioAiChatConfig;
  chat: PrintChatState;
  qrOptions: PrintQrOptions;
  snapshot: PrintMenuSnapshot;
  venue: Restaurant;
}

/** A project's conversation, for `AsyncView`. It needs all four queries, because they provide the options. */
export function usePrintChatData(id: number, config: PrintStudioAiChatConfig) {
  const chat = useQuery(printChatQuery(id, config));
  const qrOptions = useQuery(printQrOptionsQuery);
  const snapshot = useQuery(printMenuSnapshotQuery);
  const venue = useRestaurantMe();
  const reads = [chat, qrOptions, snapshot, venue];
  // With three answers in and the venue still loading, this is undefined. The checks also narrow
  // the types, so the fields of PrintChatData need no undefined.
  const data: PrintChatData | undefined =
    chat.data && qrOptions.data && snapshot.data && venue.data
      ? {
          id,
          config,
          chat: chat.data,
          qrOptions: qrOptions.data,
          snapshot: snapshot.data,
          venue: venue.data,
        }
      : undefined;
  return {
    data,
    // The user doesn't need to know which of the four has failed.
    error: reads.some(({ error }) => error) ? new Error(config.loadError) : null,
    // Repeats all four queries, including those that succeeded, because the shared error doesn't
    // tell them apart.
    refetch: () => reads.forEach(({ refetch }) => void refetch()),
  };
}
