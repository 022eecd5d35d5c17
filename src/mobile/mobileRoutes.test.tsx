/*
 * Checks the phone's routing in two steps: first the path matchers alone, then whole pages opened
 * through a hash router as a member with given permissions. The page tests cover what a member
 * sees at an address with or without the right to it, and where the start address leads.
 */
import { cleanup, render, screen } from '@testing-library/react';
import { createHashRouter, RouterProvider } from 'react-router';
import { afterEach, expect, test } from 'vitest';
import AdminHomeRedirect from '../admin/dashboard/AdminHomeRedirect';
import { StaffAuthContext, type PermissionCode, type StaffAuth } from '../core/session/staffSession';
import { exactPath, MobileRouteOutlet, normalizeMobilePath, pathPattern } from './mobileRoutes';

// Paths are normalized before matching, as the outlet does, which is why the slug 'Eventi' arrives
// as 'eventi'. The last row shows that a dot in a pattern matches only a dot and not any
// character.
test.each([
  [exactPath('/admin/sale'), '/admin/Sale//', {}],
  [exactPath('/admin/sale'), '/admin/sale/2', undefined],
  [pathPattern('/admin/forum/c/:slug'), '/admin/forum/c/Eventi', { slug: 'eventi' }],
  [pathPattern('/admin/forum/c/:slug'), '/admin/forum/c/eventi/t/3', undefined],
  [pathPattern('/a.b/:id'), '/aXb/3', undefined],
])('matches paths regardless of case and trailing slashes (%#)', (matches, path, params) => {
  expect(matches(normalizeMobilePath(path))).toEqual(params);
});

// The tests look for a single heading in the document, so the page of the previous case has to be
// gone.
afterEach(cleanup);

/** Opens a staff page inside the phone frame, as a member with these permissions. */
function openAs(codes: PermissionCode[], path: string) {
  // Holds only the parts of the session that these pages need, hence the casts. The permissions
  // come from the list alone, since the member is neither owner nor platform admin.
  const member = {
    isOwner: false,
    isPlatformAdmin: false,
    isLoading: false,
    hasPermission: (code) => codes.includes(code),
  } as Partial<StaffAuth> as StaffAuth;
  const children = [
    { index: true, element: <AdminHomeRedirect /> },
    { path: '*', element: <h1>La pagina</h1> },
  ];
  // The hash router reads its first location from the address when it is created, so the hash has
  // to be in place before that.
  window.history.replaceState(null, '', `#${path}`);
  const router = createHashRouter([{ path: '/admin', element: <MobileRouteOutlet />, children }]);
  render(
    <StaffAuthContext value={member}>
      <RouterProvider router={router} />
    </StaffAuthContext>,
  );
  return router;
}

// The last column is the text of the link back, undefined if there must be none. '/admin/tables'
// and '/admin/action-log' have no phone screen, so they go through the permission guard to the web
// page, while '/admin' opens the phone's own start screen.
test.each<[string, PermissionCode[], string, string | undefined]>([
  ['/admin/tables', ['TABLES'], 'La pagina', undefined],
  [
    '/admin/action-log',
    ['ORDERS_ADVANCE'],
    'Questa sezione non è nel tuo ruolo',
    'Torna a una sezione che puoi aprire →',
  ],
  ['/admin/action-log', ['DASHBOARD'], 'Questa sezione non è nel tuo ruolo', undefined],
  ['/admin', [], 'Il tuo ruolo non ha ancora nessuna sezione', undefined],
])('%s with the permissions %j shows "%s"', async (path, codes, heading, wayBack) => {
  openAs(codes, path);
  // Waits for the heading, because a phone screen is loaded lazily and isn't there on the first
  // render.
  expect((await screen.findByRole('heading')).textContent).toBe(heading);
  expect(screen.queryByRole('link')?.textContent).toBe(wayBack);
});

test('a member without the dashboard starts in their first section, and Back leaves the app', async () => {
  const router = openAs(['ORDERS_CASH'], '/admin');
  // The redirect happens only after the start screen has loaded, so the address is polled.
  await expect.poll(() => router.state.location.pathname).toBe('/admin/cassa');
  // REPLACE means that the entry for '/admin' was overwritten, so Back can't return to it and be
  // redirected again.
  expect(router.state.historyAction).toBe('REPLACE');
});
