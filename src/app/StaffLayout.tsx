import { lazy, Suspense, useEffect, useLayoutEffect } from 'react';
import { Outlet } from 'react-router';
import { watchConnection } from '../core/cache/connectionWatch';
import { useStaffPushRegistration } from '../core/native/push';
import { useWebPushSubscriber } from '../core/page/webPushSubscriber';
import { AuthProvider } from '../core/session/AuthProvider';
import { applyAdminTheme } from '../core/theme/adminTheme';
import { unlockOrderAudio } from '../service/orders/orderChimes';
import { CodeBoundary } from '../ui/CodeBoundary';

// If the gates' code fails to load, the page stays usable, because the server enforces them, too.
const StaffGates = lazy(() => import('../venue/account/StaffGates').catch(() => ({ default: () => null })));

/** Makes an icon added to the Home screen open the administration instead of the marketplace. */
function takeStaffIcon() {
  const link = document.querySelector('link[rel="manifest"]');
  link?.setAttribute('href', '/admin.webmanifest');
  return () => link?.setAttribute('href', '/manifest.webmanifest');
}

/** Provides the staff's session on all their pages. It is checked while the page's code is still loading. */
export default function StaffLayout() {
  useEffect(watchConnection, []);
  useEffect(unlockOrderAudio, []);
  useEffect(takeStaffIcon, []);
  useLayoutEffect(() => {
    const applyTheme = () => void applyAdminTheme(window);
    applyTheme();
    // Also called on leaving: the URL is then that of a public page, so this removes the staff theme.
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

// Outside the sign-in guard, so that it notices a sign-out and can unsubscribe the phone or browser from push messages.
function StaffPush() {
  useStaffPushRegistration();
  useWebPushSubscriber();
  return null;
}
