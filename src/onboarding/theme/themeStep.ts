/*
 * Reads the venue's stored theme into the form and sends it back as JSON text inside
 * `themeColors`, not as a nested object. Incomplete colours are reported before problems with the
 * button links, one message at a time.
 */
import { isSiteThemeComplete, parseSiteTheme, themeLinkProblems } from '../../site/theme/siteTheme';
import { defineStep } from '../steps/wizardStep';

/** The step for the look of the venue's website. */
export const themeStep = defineStep({
  reads: ['venue'],
  toForm: ({ venue }) => ({ theme: parseSiteTheme(venue.themeColors) }),
  path: 'complete-theme',
  toBody: ({ theme }) => ({ themeColors: JSON.stringify(theme) }),
  problem({ theme }) {
    if (!isSiteThemeComplete(theme)) return 'Completa i colori del tema (formato esadecimale #rrggbb).';
    return Object.values(themeLinkProblems(theme)).some(Boolean)
      ? 'Correggi i link dei pulsanti nella Sezione Benvenuti.'
      : undefined;
  },
  failed: 'Non è stato possibile salvare il tema. Controlla colori (# esadecimale) e riprova.',
});
