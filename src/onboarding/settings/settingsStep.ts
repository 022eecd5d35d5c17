/*
 * Translates between the venue's record and the settings form. `toForm` fills the form, `problem`
 * checks it, and `toBody` builds what is sent to `path`.
 */
import { readMenuLanguages, storeMenuLanguages } from '../../menu/languages/menuLanguages';
import { defineStep } from '../steps/wizardStep';

/** The step for the menu's languages and the texts for search engines. */
export const settingsStep = defineStep({
  reads: ['venue'],
  // Missing texts become '', because the fields and their counters need strings.
  toForm({ venue }) {
    const { defaultLocale, extraLocales } = readMenuLanguages(venue);
    return {
      menuDefaultLocale: defaultLocale,
      menuLocales: extraLocales,
      seoTitle: venue.seoTitle ?? '',
      seoDescription: venue.seoDescription ?? '',
      seoKeywords: venue.seoKeywords ?? '',
    };
  },
  path: 'complete-settings-page',
  // Trims the texts only here, so that spaces survive while the owner types.
  toBody: (form) => ({
    ...storeMenuLanguages({
      defaultLocale: form.menuDefaultLocale.trim(),
      extraLocales: form.menuLocales,
    }),
    seoTitle: form.seoTitle.trim(),
    seoDescription: form.seoDescription.trim(),
    seoKeywords: form.seoKeywords.trim(),
  }),
  // Trims like `toBody`, so a locale of only spaces counts as missing.
  problem: (form) =>
    form.menuDefaultLocale.trim() ? undefined : 'Seleziona la lingua predefinita del menu.',
  failed: 'Non è stato possibile salvare le impostazioni. Controlla i dati e riprova.',
});
