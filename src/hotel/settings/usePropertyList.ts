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

/** Edits a list in the venue's record. It is saved as a whole, so it can't be edited before a fresh read. */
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
    /** True after a save, until the next change. */
    isSaved,
  };
}
