import { useEffect } from 'react';
import { useAndroidBackButton } from '../core/native/useAndroidBackButton';
import { useDeepLinks, usePushTapNavigation } from '../core/native/useDeepLinks';
import { OfflineBanner } from '../ui/OfflineBanner';

/** Joins the app to the phone around it. In a browser tab only the offline banner is left of it. */
export function NativeShellGlue() {
  useAndroidBackButton();
  usePushTapNavigation();
  useDeepLinks();

  useEffect(() => {
    const { classList } = document.documentElement;
    classList.add('android-shell');
    return () => classList.remove('android-shell');
  }, []);

  return <OfflineBanner />;
}
