import { useEffect } from 'react';
import { applyAdminTheme, parseThemeMode, saveVenueThemeChoice } from '../../core/theme/adminTheme';
import { watchDarkScheme } from '../../core/theme/deviceChoice';
import { useAdminCustomization } from '../navigation/adminCustomizationApi';

/** Applies this device's own theme, or the venue's. While that is loading, the last one that was known is used. */
export function useAdminPanelTheme(): void {
  const { data, loading } = useAdminCustomization();
  const choice = parseThemeMode(data.theme);
  useEffect(() => {
    const apply = () => (loading ? applyAdminTheme(window) : applyAdminTheme(window, choice));
    if (!loading) saveVenueThemeChoice(choice);
    apply();
    return watchDarkScheme(window, apply);
  }, [choice, loading]);

  // The login and the guided set-up don't use this frame, but need the theme, too.
  useEffect(() => () => void applyAdminTheme(window), []);
}
