import { Fragment, type ReactNode } from 'react';
import { Navigate, useLocation } from 'react-router';
import { useCustomer, type CustomerSession } from '../core/session/customerSession';
import { conRitornoDopoAccesso } from '../core/session/returnAfterLogin';
import { SessionCheckNotice, SkeletonList } from './portalNotes';

interface SignedInOnlyProps {
  /** Shown to users who aren't signed in. Without it, they are led through the sign-in and back. */
  signedOut?: ReactNode;
  children: (customer: CustomerSession) => ReactNode;
}

/** Handles the four states of a customer's page: loading, session not verified, signed out and signed in. */
export function SignedInOnly({ signedOut, children }: SignedInOnlyProps) {
  const { customer, isLoading, sessionUnverifiable, refreshCustomer } = useCustomer();
  const { pathname } = useLocation();
  if (customer) return <Fragment key={customer.id}>{children(customer)}</Fragment>;
  if (isLoading) return <SkeletonList />;
  if (sessionUnverifiable)
    return <SessionCheckNotice onRetry={() => void refreshCustomer().catch(() => undefined)} />;
  return signedOut ?? <Navigate to={conRitornoDopoAccesso('/cliente/accedi', pathname)} replace />;
}
