/*
 * Defines the three readings of the takeaway page and the call that sends an order. All query keys
 * start with the same prefix, so invalidating that prefix after a refusal or before a new order
 * covers info, menu and slots at once.
 */
import { queryOptions } from '@tanstack/react-query';
import { postRecord, readList, readRecord } from '../../core/http/apiClient';
import { dropNulls } from '../../core/http/dropNulls';
import { NEVER_SAVED } from '../../core/http/queryClient';
import { readGuestMenu } from '../guestMenu';
import { publicPath } from '../publicPaths';
import type { TakeawayInfo, TakeawayOrderRequest, TakeawaySlot } from './takeawayOrderModel';

/** Calls for guests who order takeaway. */

/** The key prefix of all queries below. */
export const publicTakeawayKey = (slug: string) => ['public-takeaway', slug];

export const takeawayInfoQuery = (slug: string) =>
  queryOptions({
    queryKey: [...publicTakeawayKey(slug), 'info'],
    queryFn: () => readRecord<TakeawayInfo>(publicPath(slug, 'takeaway/info')),
    meta: NEVER_SAVED,
  });

export const takeawayMenuQuery = (slug: string) =>
  queryOptions({
    queryKey: [...publicTakeawayKey(slug), 'menu'],
    // Nulls are dropped before the menu is read, so `readGuestMenu` receives the result without
    // them.
    queryFn: async () => readGuestMenu(dropNulls(await readRecord(publicPath(slug, 'takeaway/menu')))),
    meta: NEVER_SAVED,
  });

/** Always refreshed, because other guests take the same slots. */
export const takeawaySlotsQuery = (slug: string) =>
  queryOptions({
    queryKey: [...publicTakeawayKey(slug), 'slots'],
    queryFn: () => readList<TakeawaySlot>(publicPath(slug, 'takeaway/slots')),
    staleTime: 0,
  });

/**
 * The time in the answer may be null or absent, so callers need a fallback for it.
 */
export const sendTakeawayOrder = (slug: string, order: TakeawayOrderRequest) =>
  postRecord<{ id: number; requestedTime?: string | null }>(publicPath(slug, 'takeaway/orders'), order);
