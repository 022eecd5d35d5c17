import { useQueryClient } from '@tanstack/react-query';
import { useRecordForm } from '../ui/useRecordForm';
import { useTimedFlag } from '../ui/useTimedFlag';
import type { Restaurant } from './restaurant';
import { restaurantQuery, venueChanged } from './restaurantApi';

interface VenueFormOptions<Form> {
  toForm: (venue: Restaurant) => Form;
  /** Sends the form; answers the venue's fields that have changed. */
  save: (form: Form, venue: Restaurant) => Promise<Partial<Restaurant>>;
  failed: string;
  describe?: (error: unknown, fallback: string) => string;
  inPlace?: boolean;
  done?: string;
  /** How long `isSaved` lasts. */
  savedForMs?: number;
}

/**
 * A form over some fields of the venue, on a page that has read it. It sends whole groups of fields, so it
 * reads the record again before each save: what a colleague has changed meanwhile is not written over.
 */
export function useVenueForm<Form extends object>(venue: Restaurant, options: VenueFormOptions<Form>) {
  const client = useQueryClient();
  const [isSaved, markSaved] = useTimedFlag(options.savedForMs);
  const { form, change, save, busy, error } = useRecordForm({
    ...options,
    query: restaurantQuery,
    readsFirst: true,
    async save(typed: Form, stored) {
      await venueChanged(await options.save(typed, stored));
      // Another panel may have saved its own fields meanwhile.
      return client.getQueryData(restaurantQuery.queryKey) ?? stored;
    },
  });

  return {
    form: form ?? options.toForm(venue),
    change,
    async save(): Promise<boolean> {
      const worked = await save();
      if (worked) markSaved();
      return worked;
    },
    busy,
    error,
    isSaved: isSaved && !busy && !error,
  };
}
