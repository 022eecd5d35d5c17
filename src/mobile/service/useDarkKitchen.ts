import { useLayoutEffect } from 'react';
import { readAdminThemeChoice } from '../../core/theme/adminTheme';

/** Bright tickets on a dark background can be read from furthest away. A device that is set to light stays light. */
export function useDarkKitchen(): void {
  useLayoutEffect(() => {
    const { classList } = document.documentElement;
    classList.toggle('dark', readAdminThemeChoice() !== 'light');
    return () => classList.remove('dark');
  }, []);
}
