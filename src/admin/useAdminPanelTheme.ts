import { useEffect } from 'react';
import {
  applyAdminTheme,
  clearAdminTheme,
  parseThemeMode,
  saveVenueThemeChoice,
} from '../core/theme/adminTheme';
import { watchDarkScheme } from '../core/theme/deviceChoice';

/** Draws the administration in the venue's theme, unless this device has chosen its own. */
export function useAdminPanelTheme(theme: string): void {
  const choice = parseThemeMode(theme);
  useEffect(() => {
    const apply = () => applyAdminTheme(window, choice);
    saveVenueThemeChoice(choice);
    apply();
    const stop = watchDarkScheme(window, apply);
    return () => {
      stop();
      clearAdminTheme();
    };
  }, [choice]);
}
