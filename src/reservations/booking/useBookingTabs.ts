import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useSearchParams } from 'react-router';
import { apiClient } from '../../core/http/apiClient';
import { errorStatus } from '../../core/http/errors';
import type { PlaceDetail } from '../../customer/place/clientePlace';
import { publicPath } from '../../ordering/publicPaths';
import { todayInRome } from '../../core/text/dates';
import { nextDayKey, tomorrowKey } from './bookingDays';
import { BOOKING_READ, restaurantPath } from './bookingPaymentApi';

const TABS = [
  { id: 'restaurant', label: '🍽️ Ristorante' },
  { id: 'beach', label: '🏖️ Ombrelloni' },
  { id: 'hotel', label: '🛏️ Camere' },
] as const;

export type BookingTab = (typeof TABS)[number]['id'];

/** The name of each tab in the address. It comes from the kind of search that led here. */
const VERTICALS: Record<BookingTab, string> = { restaurant: 'mangiare', beach: 'mare', hotel: 'dormire' };

export const tabOfVertical = (vertical: string | null) =>
  TABS.find(({ id }) => VERTICALS[id] === vertical)?.id;

/** A server error says nothing about the venue. Trust what is known about it, as the tab itself offers a retry. */
const ifDown = (presumed: boolean | undefined) => (status: number) => presumed === true && status >= 500;

/**
 * Reads umbrellas or rooms to find out if the venue takes bookings for them. Undefined until this is known. `despite`
 * returns true for errors that don't rule it out.
 */
function useProbe(
  path: string,
  params: object,
  enabled: boolean,
  despite: (status: number) => boolean,
): boolean | undefined {
  const { data } = useQuery({
    queryKey: ['booking-probe', path],
    queryFn: () =>
      apiClient.get(path, { params }).then(
        () => true,
        (error) => despite(errorStatus(error) ?? 500),
      ),
    ...BOOKING_READ,
    enabled: ({ state }) => enabled && state.data !== true,
  });
  return enabled && data;
}

/** Assumes that a venue takes table bookings if it couldn't be read. */
function takesTables(place: PlaceDetail | undefined, isForEvent: boolean): boolean {
  if (!place) return true;
  if (place.tablesBookable === false) return false;
  return isForEvent || place.hasRestaurant === true || !(place.hasHotel || place.hasBeach);
}

/** Returns what can be booked at the venue, and the selected tab. Events are booked at a table. */
export function useBookingTabs(
  slug: string,
  place: PlaceDetail | undefined,
  isForEvent: boolean,
  initial: BookingTab,
) {
  const [searchParams, setSearchParams] = useSearchParams();
  const named = tabOfVertical(searchParams.get('m'));
  const [{ chosen, by }, setChoice] = useState({ chosen: initial, by: named });
  // The browser's Back and Forward buttons also switch tabs.
  if (named !== by) setChoice({ chosen: named ?? initial, by: named });
  const tomorrow = tomorrowKey();
  const night = { checkin: `${tomorrow}T14:00`, checkout: `${nextDayKey(tomorrow)}T11:00` };
  const today = { start: todayInRome(), end: todayInRome() };
  const hasBeach = useProbe(
    publicPath(slug, 'beach/menu'),
    { lang: 'it' },
    !isForEvent,
    ifDown(place?.hasBeach),
  );
  // Clubs that don't take online bookings answer 409. Other errors may only be about today.
  const takesUmbrellas = useProbe(
    publicPath(slug, 'beach/availability'),
    today,
    hasBeach === true,
    (status) => status !== 409,
  );
  const bookable = {
    restaurant: takesTables(place, isForEvent),
    beach: hasBeach && takesUmbrellas,
    hotel: useProbe(restaurantPath(slug, 'hotel/availability'), night, !isForEvent, ifDown(place?.hasHotel)),
  };
  const offered = TABS.filter(({ id }) => bookable[id]);
  return {
    offered,
    active: bookable[chosen] ? chosen : offered[0]?.id,
    isSettled: !Object.values(bookable).includes(undefined),
    /** Stores the tab in the address, so that a reload opens the same one. */
    choose(tab: BookingTab): void {
      const there = new URLSearchParams(searchParams);
      there.set('m', VERTICALS[tab]);
      setChoice({ chosen: tab, by: tab });
      setSearchParams(there);
    },
  };
}
