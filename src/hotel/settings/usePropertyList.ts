import { useState } from 'react';
import { useFreshQuery } from '../../ui/reading/useFreshQuery';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import type { Restaurant, VenueChanges } from '../../venue/restaurant';
import { freshRestaurantQuery, saveVenue } from '../../venue/restaurantApi';

interface PropertyListOptions<Item> {
  listOf: (venue: Restaurant) => Item[];
  toChanges: (list: Item[]) => VenueChanges;
  failed: string;
}

/** A list on the venue's record. It is saved whole, so it can be edited only once it was read afresh. */
export function usePropertyList<Item>({ listOf, toChanges, failed }: PropertyListOptions<Item>) {
  const fresh = useFreshQuery(freshRestaurantQuery);
  const [isSaved, setIsSaved] = useState(false);
  const { read, form, change, save, busy, error } = useRecordForm({
    query: freshRestaurantQuery,
    toForm: (venue) => ({ list: listOf(venue) }),
    save: ({ list }) => saveVenue(toChanges(list)),
    failed,
    inPlace: true,
  });

  return {
    /** For `AsyncView`. */
    read: { ...read, data: fresh.lastAnswer && form?.list },
    change(list: Item[]) {
      setIsSaved(false);
      change({ list });
    },
    save(): void {
      setIsSaved(false);
      void save(() => setIsSaved(true));
    },
    busy,
    error,
    /** Until the next change. */
    isSaved,
  };
}
