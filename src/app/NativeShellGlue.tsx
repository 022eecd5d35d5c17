import { lazy, Suspense, useEffect } from 'react';
import { isNativeApp } from '../core/native/plugins';
import { OfflineBanner } from '../ui/OfflineBanner';

const PhoneGlue = lazy(() => import('./PhoneGlue'));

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
