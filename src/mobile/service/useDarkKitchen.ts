import { useLayoutEffect } from 'react';
import { readAdminThemeChoice } from '../../core/theme/adminTheme';

/** Bright tickets on a dark ground carry furthest. Whoever has chosen a light panel on this device keeps it. */
export function useDarkKitchen(): void {
  useLayoutEffect(() => {
    const { classList } = document.documentElement;
    classList.toggle('dark', readAdminThemeChoice() !== 'light');
    return () => classList.remove('dark');
  }, []);
}
