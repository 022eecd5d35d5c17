import { useQueryClient } from '@tanstack/react-query';
import { useRecordForm } from '../ui/forms/useRecordForm';
import { useResumedNotice } from '../ui/forms/useResumedNotice';
import { useTimedFlag } from '../ui/useTimedFlag';
import type { Restaurant } from './restaurant';
import { restaurantQuery } from './restaurantApi';

interface VenueFormOptions<Form> {
  toForm: (venue: Restaurant) => Form;
  /** Sends the form, and returns the venue's changed fields. */
  save: (form: Form, venue: Restaurant) => Promise<Partial<Restaurant>>;
  failed: string;
  describe?: (error: unknown, fallback: string) => string;
  inPlace?: boolean;
  done?: string;
  /** How long `isSaved` stays true. */
  savedForMs?: number;
}

/** A form for some of the venue's fields, on a page that has loaded the venue. */
export function useVenueForm<Form extends object>(venue: Restaurant, options: VenueFormOptions<Form>) {
  const client = useQueryClient();
  const [isSaved, markSaved] = useTimedFlag(options.savedForMs);
  const { form, change, save, busy, error, isResumed, reset } = useRecordForm({
    ...options,
    query: restaurantQuery,
    // Another panel may have saved its own fields in the meantime, so use the latest cached venue.
    async save(typed: Form, stored) {
      const changed = await options.save(typed, stored);
      return { ...(client.getQueryData(restaurantQuery.queryKey) ?? stored), ...changed };
    },
  });

  useResumedNotice(isResumed, reset);

  return {
    form: form ?? options.toForm(venue),
    change,
    save: (then?: () => void) =>
      save(() => {
        markSaved();
        then?.();
      }),
    busy,
    error,
    isSaved: isSaved && !busy && !error,
  };
}
