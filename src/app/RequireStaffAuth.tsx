import { useState, type PropsWithChildren } from 'react';
import { useLocation } from 'react-router';
import { useAuth } from '../core/session/staffSession';
import { PageLoader } from '../ui/PageLoader';
import { Redirect } from '../ui/Redirect';

interface GuardProps {
  requireOwner?: boolean;
}

/** Lets members of staff through, or only the owner. Signed-out users return here after the login. */
export function RequireStaffAuth({ children, requireOwner = false }: PropsWithChildren<GuardProps>) {
  const { isLoading, isAuthenticated, isOwner } = useAuth();
  const { pathname, search, hash } = useLocation();
  const [wasSignedIn, setWasSignedIn] = useState(false);
  if (isAuthenticated && !wasSignedIn) setWasSignedIn(true);

  if (isLoading) return <PageLoader />;
  if (!isAuthenticated) {
    // After a sign-out, the next person starts on their own first page.
    const returnTo = wasSignedIn ? '' : `?returnTo=${encodeURIComponent(pathname + search + hash)}`;
    return <Redirect to={`/admin/login${returnTo}`} />;
  }
  if (requireOwner && !isOwner) return <Redirect to="/admin" />;
  return children;
}
