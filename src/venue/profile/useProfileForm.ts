/*
 * Holds the state of the profile editor: the typed values, the field errors, the running save and
 * a success line that clears itself. A save first checks the fields, then sends what
 * `profileChanges` derives from the form and the stored profile; on success it announces the
 * result and invalidates the queries that depend on the profile. The caller shares the same
 * success line by reporting its own events through `announce`.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import type { Restaurant } from '../restaurant';
import { saveVenue } from '../restaurantApi';
import { useVenueForm } from '../useVenueForm';
import { PROFILE_DEPENDENT_KEYS } from './profileApi';
import { profileChanges, profileProblems, profileSaveError, toProfile } from './profileModel';

const SUCCESSES = {
  saved: { text: 'Salvato!', ms: 2_000 },
  logo: { text: 'Logo caricato!', ms: 2_000 },
  description: { text: 'Descrizione aggiornata! Controlla il testo e premi Salva.', ms: 3_500 },
};

/** Edits the whole profile. A single line shows the latest success. */
export function useProfileForm(venue: Restaurant) {
  const client = useQueryClient();
  const { form, change, save, busy, error } = useVenueForm(venue, {
    toForm: toProfile,
    save: (profile, stored) => saveVenue(profileChanges(profile, stored)),
    failed: 'Salvataggio non riuscito.',
    describe: profileSaveError,
    inPlace: true,
  });

  const { errors, check } = useFieldErrors(profileProblems(form));
  const [success, setSuccess] = useState<{ text: string; ms: number }>();
  // The copy gives each announcement a new identity. Setting the same object twice would not run
  // the effect again, so a repeated success would vanish on the first one's timer.
  const announce = (what: keyof typeof SUCCESSES) => setSuccess({ ...SUCCESSES[what] });
  useEffect(() => {
    if (!success) return;
    const timer = setTimeout(() => setSuccess(undefined), success.ms);
    return () => clearTimeout(timer);
  }, [success]);

  async function saveProfile(): Promise<void> {
    setSuccess(undefined);
    if (!check()) return;
    await save(() => {
      announce('saved');
      for (const queryKey of PROFILE_DEPENDENT_KEYS) void client.invalidateQueries({ queryKey });
    });
  }

  return {
    fields: { form, change },
    errors,
    save: saveProfile,
    busy,
    error,
    success: success?.text,
    announce,
  };
}
