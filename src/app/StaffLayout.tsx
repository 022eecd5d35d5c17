import { lazy, Suspense, useEffect, useLayoutEffect } from 'react';
import { Outlet } from 'react-router';
import { watchConnection } from '../core/cache/connectionWatch';
import { useStaffPushRegistration } from '../core/native/push';
import { useWebPushSubscriber } from '../core/page/webPushSubscriber';
import { AuthProvider } from '../core/session/AuthProvider';
import { applyAdminTheme } from '../core/theme/adminTheme';
import { unlockOrderAudio } from '../service/orders/orderChimes';
import { CodeBoundary } from '../ui/CodeBoundary';

// If the gates' code fails to load, the page stays usable: the server enforces them too.
const StaffGates = lazy(() => import('../venue/account/StaffGates').catch(() => ({ default: () => null })));

/** An icon that a member puts on his Home screen opens the administration, not the marketplace. */
function takeStaffIcon() {
  const link = document.querySelector('link[rel="manifest"]');
  link?.setAttribute('href', '/admin.webmanifest');
  return () => link?.setAttribute('href', '/manifest.webmanifest');
}

/**
 * The staff's session lives while one of their routes is shown. It is checked while the page's code is still
 * on its way.
 */
export default function StaffLayout() {
  useEffect(watchConnection, []);
  useEffect(unlockOrderAudio, []);
  useEffect(takeStaffIcon, []);
  useLayoutEffect(() => {
    const applyTheme = () => void applyAdminTheme(window);
    applyTheme();
    // Called on leaving, when the address is already that of a public page: this then removes the staff's theme.
    return applyTheme;
  }, []);
  return (
    <AuthProvider
      gates={
        <Suspense>
          <StaffGates />
        </Suspense>
      }
    >
      <StaffPush />
      <CodeBoundary>
        <Outlet />
      </CodeBoundary>
    </AuthProvider>
  );
}

// Above the sign-in guard, so that it sees the sign-out and can unregister the phone from push or the browser.
function StaffPush() {
  useStaffPushRegistration();
  useWebPushSubscriber();
  return null;
}
