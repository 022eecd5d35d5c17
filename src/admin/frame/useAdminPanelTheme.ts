import { useEffect } from 'react';
import { applyAdminTheme, parseThemeMode, saveVenueThemeChoice } from '../../core/theme/adminTheme';
import { watchDarkScheme } from '../../core/theme/deviceChoice';
import { useAdminCustomization } from '../navigation/adminCustomizationApi';

/**
 * Draws the administration in the venue's theme, unless this device has chosen its own. Until the venue's
 * record has been read, what this device last saw of it holds.
 */
export function useAdminPanelTheme(): void {
  const { data, loading } = useAdminCustomization();
  const choice = parseThemeMode(data.theme);
  useEffect(() => {
    const apply = () => (loading ? applyAdminTheme(window) : applyAdminTheme(window, choice));
    if (!loading) saveVenueThemeChoice(choice);
    apply();
    return watchDarkScheme(window, apply);
  }, [choice, loading]);

  // The login and the guided set-up have no frame, but are the staff's too.
  useEffect(() => () => void applyAdminTheme(window), []);
}
