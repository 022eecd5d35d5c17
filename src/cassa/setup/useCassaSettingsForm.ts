import type { Restaurant } from '../../venue/restaurant';
import { useVenueForm } from '../../venue/useVenueForm';
import { saveCassaSettings } from './setupApi';
import { cassaSettingsOf } from './setupModel';
import type { FailureTelling } from './useFiscalSetup';

export type CassaSettingsForm = ReturnType<typeof useCassaSettingsForm>;

/** Each save sends all five settings. Those that the user didn't touch keep the server's current values. */
export const useCassaSettingsForm = (venue: Restaurant, describe?: FailureTelling['describe']) =>
  useVenueForm(venue, {
    toForm: cassaSettingsOf,
    save: (settings) => saveCassaSettings(settings),
    failed: 'Non è stato possibile salvare.',
    describe,
    inPlace: true,
  });
