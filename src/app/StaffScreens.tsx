/*
 * Draws the screen for the current URL: a page from `adminPages` inside the sign-in guard and the
 * staff frame, or, for other paths, the not-found page outside both.
 */
import { useRoutes, type RouteObject } from 'react-router';
import { adminPages } from './adminPages';
import NotFoundPage from '../ui/page/NotFoundPage';
import { RequireStaffAuth } from './RequireStaffAuth';
import { StaffFrame } from './StaffFrame';

const staffScreens: RouteObject[] = [
  {
    element: (
      <RequireStaffAuth>
        <StaffFrame />
      </RequireStaffAuth>
    ),
    children: adminPages,
  },
  { path: '*', element: <NotFoundPage /> },
];

export default function StaffScreens() {
  return useRoutes(staffScreens);
}
