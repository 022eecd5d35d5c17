import { useQuery } from '@tanstack/react-query';
import { venueInfoQuery } from './publicVenueApi';
import { readTableVenue, type TableVenue } from './tableVenue';

/** Without an answer the guest orders all the same, from a venue with nothing special. */
export function useTableVenue(slug: string): TableVenue {
  const { data, isFetched } = useQuery(venueInfoQuery(slug));
  const venue = readTableVenue(data ?? {});
  return { ...venue, isKnown: data !== undefined, name: venue.name || (isFetched ? slug : '') };
}
