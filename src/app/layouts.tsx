import { lazy, Suspense, useEffect, useState, type PropsWithChildren } from 'react';
import { Navigate, Outlet, useLocation } from 'react-router';
import { useCustomerPushRegistration, useStaffPushRegistration } from '../core/native/push';
import { useWebPushSubscriber } from '../core/page/webPushSubscriber';
import { AuthProvider } from '../core/session/AuthProvider';
import { CustomerAuthProvider } from '../core/session/CustomerAuthProvider';
import { useAuth } from '../core/session/staffSession';
import { AdultDeclarationGate } from '../customer/account/AdultDeclarationGate';
import { PageLoader } from '../ui/PageLoader';
import { unlockOrderAudio } from '../service/orders/orderChimes';

// Without their code the panel stays as it is: the server refuses what it must.
const StaffGates = lazy(() => import('../venue/account/StaffGates').catch(() => ({ default: () => null })));

/**
 * The staff's session lives while one of their routes is shown. It is checked while the page's code is still
 * on its way.
 */
export function StaffLayout() {
  useEffect(unlockOrderAudio, []);
  return (
    <AuthProvider
      gates={
        <Suspense>
          <StaffGates />
        </Suspense>
      }
    >
      <StaffPush />
      <Suspense fallback={<PageLoader />}>
        <Outlet />
      </Suspense>
    </AuthProvider>
  );
}

// Above the sign-in guard, so that it sees the sign-out and can untie the phone or the browser.
function StaffPush() {
  useStaffPushRegistration();
  useWebPushSubscriber();
  return null;
}

export function CustomerLayout() {
  return (
    <CustomerAuthProvider>
      <CustomerPush />
      <Suspense fallback={<PageLoader />}>
        <AdultDeclarationGate />
      </Suspense>
    </CustomerAuthProvider>
  );
}

function CustomerPush() {
  useCustomerPushRegistration();
  return null;
}

interface GuardProps {
  requireOwner?: boolean;
}

/** Lets members of staff through, or only the owner. Whoever comes signed out returns here after the login. */
export function RequireStaffAuth({ children, requireOwner = false }: PropsWithChildren<GuardProps>) {
  const { isLoading, isAuthenticated, isOwner } = useAuth();
  const { pathname, search } = useLocation();
  const [wasSignedIn, setWasSignedIn] = useState(false);
  if (isAuthenticated && !wasSignedIn) setWasSignedIn(true);

  if (isLoading) return <div className="loading">Caricamento...</div>;
  if (!isAuthenticated) {
    // After a sign-out the next person begins at his own first page.
    const returnTo = wasSignedIn ? '' : `?returnTo=${encodeURIComponent(pathname + search)}`;
    return <Navigate to={`/admin/login${returnTo}`} replace />;
  }
  if (requireOwner && !isOwner) return <Navigate to="/admin" replace />;
  return children;
}
