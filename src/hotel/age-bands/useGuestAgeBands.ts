import { useQuery } from '@tanstack/react-query';
import { sortGuestAgeBands } from '../guestAgeBands';
import { guestAgeBandsQuery } from '../hotelApi';

export type GuestAgeBands = ReturnType<typeof useGuestAgeBands>;

/** The bands in their order; none while they load and when their read has failed. */
export function useGuestAgeBands() {
  const { data, isPending, isError } = useQuery(guestAgeBandsQuery);
  const bands = data && !isError ? sortGuestAgeBands(data) : [];
  return { bands, hasBands: bands.length > 0, isLoading: isPending, isError };
}
