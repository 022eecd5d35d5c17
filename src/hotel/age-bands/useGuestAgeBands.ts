import { useQuery } from '@tanstack/react-query';
import { sortGuestAgeBands } from '../guestAgeBands';
import { guestAgeBandsQuery } from '../hotelApi';

export type GuestAgeBands = ReturnType<typeof useGuestAgeBands>;

/** Returns the age bands in order. There are none while they are loading, or if that failed. */
export function useGuestAgeBands() {
  const { data, isPending, isError } = useQuery(guestAgeBandsQuery);
  const bands = data && !isError ? sortGuestAgeBands(data) : [];
  return { bands, hasBands: bands.length > 0, isLoading: isPending, isError };
}
