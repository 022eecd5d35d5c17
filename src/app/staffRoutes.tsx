/*
 * Groups the routes of people who work with the platform under one layout without a path. The
 * guards are applied here, page by page or around a whole group, and rely on the session that the
 * layout provides.
 */
import type { ReactElement } from 'react';
import type { RouteObject } from 'react-router';
import { RequireStaffAuth } from './RequireStaffAuth';
import { page, redirect, screen } from './routeLines';

/** The pages of staff, owners and consultants. Those inside the staff frame are in `adminPages.ts`. */

const signedIn = (shown: ReactElement) => <RequireStaffAuth>{shown}</RequireStaffAuth>;
/**
 * Sends a member of staff who isn't the owner to `/admin`. Someone signed out goes to the login
 * first.
 */
const ownerOnly = (shown: ReactElement) => <RequireStaffAuth requireOwner>{shown}</RequireStaffAuth>;
/**
 * `page` expects a default export, so the named one is passed on as `default`.
 */
const withoutGates = page(async () => ({
  default: (await import('../core/session/SessionGates')).GateSuppressor,
}));

/** The pages that links in e-mails open. No gate covers them. */
const mailedLinkPages: RouteObject[] = [
  screen('/admin/verify-email', () => import('../admin/entry/VerifyEmailPage')),
  screen('/admin/reset-password', () => import('../admin/entry/ResetPasswordPage')),
  screen('/admin/staff-invite', () => import('../admin/entry/StaffInvitePage')),
  screen('/admin/cancella-account', () => import('../admin/entry/CancellaAccountPage')),
];

/**
 * These need no guard of their own, as the one around their layout covers them all.
 */
const consultantPages: RouteObject[] = [
  screen('/consulente', () => import('../community/consultants/ConsultantDashboardPage')),
  screen('/consulente/ristoranti', () => import('../community/consultants/ConsultantRestaurantsPage')),
  screen('/consulente/commissioni', () => import('../community/consultants/ConsultantCommissionsPage')),
  screen('/consulente/onboard', () => import('../community/consultants/ConsultantOnboardPage')),
  screen('/consulente/dati-fiscali', () => import('../community/consultants/ConsultantFiscalDataPage')),
  redirect('/consulente/*', '/consulente'),
];

const staffPages: RouteObject[] = [
  screen('/admin/login', () => import('../admin/entry/LoginPage')),
  screen('/admin/register', () => import('../admin/entry/RegisterPage')),
  screen('/admin/register/success', () => import('../admin/entry/RegisterSuccessPage')),
  screen('/admin/forgot-password', () => import('../admin/entry/ForgotPasswordPage')),
  screen('/admin/welcome', () => import('../admin/entry/WelcomePage'), signedIn),
  screen('/admin/onboarding', () => import('../onboarding/wizard/OnboardingPage'), ownerOnly),
  { element: withoutGates, children: mailedLinkPages },
  {
    element: signedIn(page(() => import('../community/consultants/ConsultantLayout'))),
    children: consultantPages,
  },
  screen('/admin/*', () => import('./StaffScreens')),
];

/**
 * A guarded page has to stay below this layout: `RequireStaffAuth` reads the session from its
 * `AuthProvider`.
 */
export const staffRoutes: RouteObject = {
  element: page(() => import('./StaffLayout')),
  children: staffPages,
};
