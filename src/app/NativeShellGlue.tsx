import { lazy, Suspense, useEffect } from 'react';
import { isNativeApp } from '../core/native/plugins';
import { OfflineBanner } from '../ui/OfflineBanner';

// If its code fails to load, the app stays usable, only without the phone's links and notifications.
const PhoneGlue = lazy(() => import('./PhoneGlue').catch(() => ({ default: () => null })));

/** Connects the app to the phone it runs on. In a browser tab, only the offline banner remains. */
export function NativeShellGlue() {
  useEffect(() => {
    const { classList } = document.documentElement;
    classList.add('android-shell');
    return () => classList.remove('android-shell');
  }, []);

  return (
    <>
      <Suspense>{isNativeApp() && <PhoneGlue />}</Suspense>
      <OfflineBanner />
    </>
  );
}
