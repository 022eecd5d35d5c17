import type { Restaurant } from '../../venue/restaurant';
import { useVenueForm } from '../../venue/useVenueForm';
import { saveCassaSettings } from './setupApi';
import { cassaSettingsOf } from './setupModel';
import type { FailureTelling } from './useFiscalSetup';

export type CassaSettingsForm = ReturnType<typeof useCassaSettingsForm>;

/** All five settings go with each save: those that were not touched as the server has them then. */
export const useCassaSettingsForm = (venue: Restaurant, describe?: FailureTelling['describe']) =>
  useVenueForm(venue, {
    toForm: cassaSettingsOf,
    save: (settings) => saveCassaSettings(settings),
    failed: 'Non è stato possibile salvare.',
    describe,
    inPlace: true,
  });
