import { lazy, type ComponentType, type ReactElement } from 'react';
import { Navigate, type RouteObject } from 'react-router';
import { GateSuppressor } from '../core/session/AuthProvider';
import { RequireStaffAuth, StaffLayout } from './layouts';

/**
 * Which screen every address shows. A screen is one line: its path, and where its code is. That code is
 * fetched when the address is first opened.
 */

type ScreenModule = Promise<{ default: ComponentType }>;

function screen(path: string, load: () => ScreenModule, wrap = (page: ReactElement) => page): RouteObject {
  const Screen = lazy(load);
  return { path, element: wrap(<Screen />) };
}

const redirect = (path: string, to: string): RouteObject => ({ path, element: <Navigate to={to} replace /> });

const signedIn = (page: ReactElement) => <RequireStaffAuth>{page}</RequireStaffAuth>;

const staffRoutes: RouteObject[] = [screen('/admin/login', () => import('../admin/LoginPage'))];

export const routes: RouteObject[] = [
  redirect('/', '/cliente/cerca'),
  { element: <StaffLayout />, children: staffRoutes },
  redirect('/superadmin/*', '/cliente/cerca'),
  screen('*', () => import('./NotFoundPage')),
];
void signedIn;
void GateSuppressor;
