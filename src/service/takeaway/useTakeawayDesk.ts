/*
 * Connects the takeaway screens to the server, with reads that stay current and writes that put
 * their result into the shared query cache, from where the screens pick it up. Writes follow two
 * patterns. Moving an order or clearing the day waits for the server and then changes the cache,
 * while switching dishes changes the cache first and takes it back on failure. The capacity form
 * stands apart: it keeps typed text and turns it into numbers just before saving.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useMemo } from 'react';
import { serverNow } from '../../core/http/serverClock';
import { useAuth } from '../../core/session/staffSession';
import { throttle } from '../../core/stream/throttle';
import { ORDERS_CHANGED_EVENT } from '../../core/badges/badgeEvents';
import { useMarkBadgeSeen } from '../../core/badges/useBadgeCounts';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { toast } from '../../ui/notices';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useSeenStatus } from '../../ui/writing/seenStatus';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import { useTodayQuery } from '../../ui/reading/useTodayQuery';
import { awaitedFirst } from '../kitchen/kitchenModel';
import { ordersQuery, setOrderStatus } from '../orders/ordersApi';
import { changedMeanwhile, type Order } from '../orders/ordersModel';
import type { OrderStatus } from '../orders/orderStatus';
import { notifyOrdersChanged, useOrdersStream } from '../orders/orderStream';
import {
  takeawayApi,
  takeawayDailyMenuQuery,
  takeawayOrdersQuery,
  takeawayRepertoireQuery,
  takeawaySettingsQuery,
} from './takeawayApi';
import type { TakeawayMenuEntry, TakeawaySettings } from './takeawayModel';

/** Data and actions for takeaway, shared by the web pages and the phone screens. */

type Telling = Pick<ActionOptions<[], void>, 'failed' | 'describe' | 'inPlace' | 'onFailed' | 'done'>;

export function useTakeawayOrders() {
  useMarkBadgeSeen('takeawayOrders');
  // The event and the stream below ask for a read when something changes; the interval of 20
  // seconds still brings changes if both stay silent. By default React Query pauses an interval
  // while the window is in the background, and the read on focus makes up for that.
  const read = useTodayQuery({
    ...takeawayOrdersQuery,
    // Picked-up orders go to the end. On a busy evening, thirty of them would otherwise come before the next one.
    select: (rows) => rows.toSorted((left, right) => awaitedFirst(left.order, right.order)),
    refetchInterval: 20_000,
    refetchOnWindowFocus: true,
  });
  const { refetch } = read;
  // One throttled function serves both the window event and the stream, so a burst from the two
  // doesn't cause a read per signal. Without the memo, each render would make a new one with a
  // throttle of its own, and the effect would subscribe again.
  const readAgain = useMemo(() => throttle(() => void refetch()), [refetch]);
  useEffect(() => {
    window.addEventListener(ORDERS_CHANGED_EVENT, readAgain);
    return () => window.removeEventListener(ORDERS_CHANGED_EVENT, readAgain);
  }, [readAgain]);
  // Brings changes by colleagues in other windows, and new orders from guests.
  useOrdersStream(readAgain, readAgain);
  return read;
}

/** Moves an order, but only from the status that the member saw: a colleague may have moved it since. */
export function useTakeawayStep(seen: Order, telling: Telling) {
  const client = useQueryClient();
  const { id } = seen;
  const isSeen = useSeenStatus(seen.status);
  const step = useAction(
    async (status: OrderStatus) => {
      // Asks the server directly, so that the check doesn't rest on cached rows. The answer goes
      // into the cache as well, so a colleague's change appears even if the step stops here.
      const rows = await takeawayApi.orders();
      client.setQueryData(takeawayOrdersQuery.queryKey, rows);
      const current = rows.find(({ order }) => order.id === id)?.order.status;
      // Suppose the member saw PENDING and wants CONFIRMED. If the order is gone, the first
      // message appears; if it is READY, the second; if it is already CONFIRMED, none, because the
      // wish is fulfilled. In all three cases nothing is written.
      if (current !== seen.status) {
        if (!current) toast.info(`L'ordine #${id} non è più fra gli asporti di oggi.`);
        else if (current !== status) toast.info(changedMeanwhile(seen));
        return;
      }
      // Must come before the cache is changed: if it throws, the rows still show the old status
      // and nothing has to be undone.
      await setOrderStatus(seen, status);
      const moved = { status, updatedAt: serverNow().toISOString() };
      // With nothing cached, `shown` is undefined, and setQueryData then leaves the cache alone.
      client.setQueryData(takeawayOrdersQuery.queryKey, (shown) =>
        shown?.map((row) => (row.order.id === id ? { ...row, order: { ...row.order, ...moved } } : row)),
      );
      notifyOrdersChanged();
    },
    {
      ...telling,
      refresh: [ordersQuery.queryKey],
      // The predicate wants a row with both this id and the wanted status. An order that has left
      // today's list doesn't confirm the move.
      isDone: (_client, status) =>
        confirmedBy(takeawayOrdersQuery, (rows) =>
          rows.some(({ order }) => order.id === id && order.status === status),
        )(client),
    },
  );
  // If isSeen refuses, the run ends before any request is made.
  return { ...step, run: async (status: OrderStatus) => isSeen(status) && step.run(status) };
}

/** Never shows yesterday's list, which would look as if it were on sale: each day starts with an empty one. */
export const useDailyMenu = () => ({
  repertoire: useTodayQuery({ ...takeawayRepertoireQuery, staleTime: 0 }),
  daily: useTodayQuery({ ...takeawayDailyMenuQuery, staleTime: 0 }).data,
  /** Whether guests can order at all, for members who may read the settings. */
  settings: useTodayQuery({
    ...takeawaySettingsQuery,
    staleTime: 0,
    enabled: useAuth().hasPermission('RESTAURANT_SETTINGS'),
  }).data,
});

/**
 * Used when the server changes a whole day's list. The repertoire carries the publishedToday flag
 * of the dishes, and the daily menu carries the warning and the last list, so both are out of date
 * afterwards.
 */
const BOTH_LISTS = [takeawayRepertoireQuery.queryKey, takeawayDailyMenuQuery.queryKey];

type ListFlag = 'publishedToday' | 'inRepertoire';

/** Adds dishes to one of the two lists, or removes them. An optimistic update, undone if the server refuses it. */
export function useListSwitch(flag: ListFlag, telling: Telling) {
  const client = useQueryClient();
  const { queryKey } = takeawayRepertoireQuery;
  // Today's list also affects emptyWarning, which belongs to the daily menu query, so that query
  // is refreshed. A repertoire change refreshes nothing, because `mark` has already put the flag
  // into the cache.
  const isToday = flag === 'publishedToday';

  // Works for the change and for the undo: `valueOf` gets each dish as the caller held it, and
  // returns either the new value or the old one. Entries that aren't in `dishes` keep their flag.
  function mark(dishes: readonly TakeawayMenuEntry[], valueOf: (before: TakeawayMenuEntry) => boolean): void {
    const values = new Map(dishes.map((dish) => [dish.id, valueOf(dish)]));
    // `??` and not `||`, because false is a real value here. When a dish is switched off, `||`
    // would fall back to its old true.
    client.setQueryData(queryKey, (entries) =>
      entries?.map((entry) => ({ ...entry, [flag]: values.get(entry.id) ?? entry[flag] })),
    );
  }

  return useAction(
    async (dishes: readonly TakeawayMenuEntry[], on: boolean) => {
      // A read that is still running would bring the old value back.
      await client.cancelQueries({ queryKey });
      mark(dishes, () => on);
      try {
        await (isToday ? takeawayApi.publishToday : takeawayApi.setRepertoire)(
          dishes.map(({ id }) => id),
          on,
        );
      } catch (error) {
        // `mark` builds new entries, so `dishes` still hold the old flags. If dish 1 was on and
        // dish 2 off, a failed switch to on gives back on and off; setting both to `!on` would
        // also switch off dish 1.
        mark(dishes, (before) => before[flag]);
        // The old flags may be out of date by now, and the read that could have corrected them was
        // cancelled above.
        void client.invalidateQueries({ queryKey });
        // Without this, the action would resolve and a refused write would look like a success.
        throw error;
      }
    },
    { ...telling, refresh: isToday ? [takeawayDailyMenuQuery.queryKey] : [] },
  );
}

export const useCopyLast = (telling: Telling) =>
  useAction(takeawayApi.copyLast, { ...telling, refresh: BOTH_LISTS });

export function useClearToday(telling: Telling) {
  const client = useQueryClient();
  return useAction(
    async () => {
      // Comes before the flags are cleared, so a refusal needs no undo.
      await takeawayApi.clearToday();
      client.setQueryData(takeawayRepertoireQuery.queryKey, (entries) =>
        entries?.map((entry) => ({ ...entry, publishedToday: false })),
      );
    },
    { ...telling, refresh: BOTH_LISTS },
  );
}

/**
 * Number would turn blank text into 0, which is not the same as no value.
 */
const numberOrNull = (text: string) => (text.trim() ? Number(text) : null);

/**
 * Returns the message, or false if the text is fine. Blank text passes, and so does "007", which
 * is saved as 7; "0", "-5" and "1,5" fail.
 */
const countProblem = (text = '') =>
  !/^(0*[1-9]\d*)?$/.test(text.trim()) && 'Scrivi un numero intero da 1 in su, o lascia vuoto.';

export function useTakeawayCapacity(telling: Telling) {
  const capacity = useRecordForm({
    ...telling,
    query: takeawaySettingsQuery,
    toForm: ({ slotIntervalMinutes, maxOrdersPerSlot }: TakeawaySettings) => ({
      interval: String(slotIntervalMinutes ?? ''),
      most: String(maxOrdersPerSlot ?? ''),
    }),
    save: ({ interval, most }) =>
      takeawayApi.saveSettings({
        slotIntervalMinutes: numberOrNull(interval),
        maxOrdersPerSlot: numberOrNull(most),
      }),
  });
  const { errors, check } = useFieldErrors({
    interval: countProblem(capacity.form?.interval),
    most: countProblem(capacity.form?.most),
  });
  // `save` must come after the spread, or callers would get the unchecked one from `capacity`.
  // numberOrNull relies on the check, because it would turn "1,5" into NaN.
  return { ...capacity, errors, save: async () => check() && capacity.save() };
}
