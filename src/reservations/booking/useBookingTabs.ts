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

/** How the address names a tab: by what the guest was after in the search that led here. */
const VERTICALS: Record<BookingTab, string> = { restaurant: 'mangiare', beach: 'mare', hotel: 'dormire' };

export const tabOfVertical = (vertical: string | null) =>
  TABS.find(({ id }) => VERTICALS[id] === vertical)?.id;

/** An outage says nothing: then what is known of the venue holds, and the tab itself offers to try again. */
const ifDown = (presumed: boolean | undefined) => (status: number) => presumed === true && status >= 500;

/**
 * A venue has umbrellas or rooms to book when the read of them succeeds. Undefined until it has ended. `despite` tells
 * which failures don't speak against it.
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

/** A venue that could not be read is given the benefit of the doubt. */
function takesTables(place: PlaceDetail | undefined, isForEvent: boolean): boolean {
  if (!place) return true;
  if (place.tablesBookable === false) return false;
  return isForEvent || place.hasRestaurant === true || !(place.hasHotel || place.hasBeach);
}

/** What can be booked at the venue, and which of it is shown. An event is booked at a table. */
export function useBookingTabs(
  slug: string,
  place: PlaceDetail | undefined,
  isForEvent: boolean,
  initial: BookingTab,
) {
  const [query, setQuery] = useSearchParams();
  const named = tabOfVertical(query.get('m'));
  const [{ chosen, by }, setChoice] = useState({ chosen: initial, by: named });
  // Back and Forward lead from tab to tab.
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
  // A club that takes no bookings online answers 409. Any other refusal may be about today alone.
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
    /** The address keeps it, so that a reload finds the same tab. */
    choose(tab: BookingTab): void {
      const there = new URLSearchParams(query);
      there.set('m', VERTICALS[tab]);
      setChoice({ chosen: tab, by: tab });
      setQuery(there);
    },
  };
}
