import { useState } from 'react';
import { useAction } from '../../ui/writing/useAction';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import type { VenueChanges } from '../../venue/restaurant';
import { freshRestaurantQuery, saveVenue } from '../../venue/restaurantApi';
import { useSiteRecord } from '../useSiteRecord';
import { searchFormOf, type SearchForm } from './searchTexts';
import { saveSearchSettings } from './searchTextsApi';

const SAVED_FOR_MS = 3000;

type Switches = Pick<SearchForm, 'searchable' | 'searchEngineNoindex'>;

/** The form of the search settings. Its two switches are only sent if the user has changed them. */
export function useSearchSettings() {
  const [touched, setTouched] = useState<Partial<Record<keyof Switches, true>>>({});
  const record = useSiteRecord({
    query: freshRestaurantQuery,
    toForm: searchFormOf,
    save({ searchable, searchEngineNoindex, ...texts }, venue) {
      // `touched` is lost when the user looks at another page, so a switch that differs is sent, too.
      const stored = searchFormOf(venue);
      const isSent = (name: keyof Switches, value: boolean) => touched[name] || value !== stored[name];
      return saveSearchSettings({
        ...texts,
        ...(isSent('searchable', searchable) && { isSearchable: searchable }),
        ...(isSent('searchEngineNoindex', searchEngineNoindex) && { searchEngineNoindex }),
      });
    },
    failed: 'Errore nel salvataggio SEO',
    done: 'Impostazioni SEO salvate',
    savedForMs: SAVED_FOR_MS,
  });
  return {
    ...record,
    venue: record.read.data,
    flip(fields: Partial<Switches>): void {
      const names = Object.keys(fields).map((name) => [name, true]);
      setTouched((before) => ({ ...before, ...Object.fromEntries(names) }));
      record.change(fields);
    },
  };
}

export type SearchSettings = ReturnType<typeof useSearchSettings>;

/** Saves the venue's municipality as soon as it is selected. The server fills in the city. */
export function useVenueMunicipality(storedId: number | null) {
  return useAction(
    async (id: number | null): Promise<void> => {
      const changes: VenueChanges = { clearGeoMunicipality: id === null && storedId !== null };
      if (id !== null) changes.geoMunicipalityId = id;
      await saveVenue(changes);
    },
    {
      failed: 'Il comune non è stato salvato.',
      isDone: (client, id) =>
        confirmedBy(freshRestaurantQuery, (venue) => (venue.geoMunicipalityId ?? null) === id)(client),
    },
  );
}
