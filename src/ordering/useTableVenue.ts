import { useQuery } from '@tanstack/react-query';
import { venueInfoQuery } from './publicVenueApi';
import { readTableVenue, type TableVenue } from './tableVenue';

/** If the venue can't be loaded, guests can still order, with default settings. */
export function useTableVenue(slug: string): TableVenue {
  const { data, isFetched } = useQuery(venueInfoQuery(slug));
  const venue = readTableVenue(data ?? {});
  return { ...venue, isKnown: data !== undefined, name: venue.name || (isFetched ? slug : '') };
}
