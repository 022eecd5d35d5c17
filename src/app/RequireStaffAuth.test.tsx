/*
 * Renders the guard around the owner's page with a session supplied through the context, and
 * judges it by the text on the page. Other addresses render `Place`, which prints its path and
 * query, so a redirect can be read as text. Rendering again with another session keeps the guard
 * mounted, along with what it remembers.
 */
import { render } from '@testing-library/react';
import { HashRouter, Route, Routes, useLocation } from 'react-router';
import { beforeEach, expect, test } from 'vitest';
import { StaffAuthContext, type StaffAuth } from '../core/session/staffSession';
import { RequireStaffAuth } from './RequireStaffAuth';

function Place() {
  const { pathname, search } = useLocation();
  return pathname + search;
}

/**
 * The cast lets a test give only the fields it needs. The others are undefined, so `nobody` also
 * counts as not loading.
 */
const screens = (auth: Partial<StaffAuth>) => (
  <StaffAuthContext value={auth as StaffAuth}>
    <HashRouter useTransitions={false}>
      <Routes>
        <Route path="/admin/team" element={<RequireStaffAuth requireOwner>Il team</RequireStaffAuth>} />
        <Route path="*" element={<Place />} />
      </Routes>
    </HashRouter>
  </StaffAuthContext>
);

// The query is there to show that it survives the login: `?ruolo=2` comes back encoded as
// `%3Fruolo%3D2`.
beforeEach(() => window.history.replaceState(null, '', '#/admin/team?ruolo=2'));

const member = { isAuthenticated: true, isOwner: false };
const owner = { isAuthenticated: true, isOwner: true };
const nobody = { isAuthenticated: false };

test.each([
  ['sends signed-out users to the login', nobody, '/admin/login?returnTo=%2Fadmin%2Fteam%3Fruolo%3D2'],
  ['sends other members home', member, '/admin'],
  ['opens for the owner', owner, 'Il team'],
])("the owner's page %s", (_, auth, shown) => {
  expect(render(screens(auth)).container.textContent).toBe(shown);
});

test('an address typed without its slash leads to the login, too', () => {
  window.history.replaceState(null, '', '#admin/team');
  expect(render(screens(nobody)).container.textContent).toBe('/admin/login?returnTo=%2Fadmin%2Fteam');
});

test('the loader shows while the session is checked', () => {
  expect(render(screens({ isLoading: true })).getByLabelText('Caricamento...')).toBeTruthy();
});

test('a user who opens another page before the session is refused stays there', () => {
  const { rerender, container } = render(screens({ isLoading: true }));
  // `replaceState` fires no event, so the router still believes it is on the team page when the
  // session is refused. The redirect must not overwrite the newer address.
  window.history.replaceState(null, '', '#/admin/staff-invite?token=abc');
  rerender(screens(nobody));
  expect(container.textContent).not.toContain('/admin/login');
  expect(window.location.hash).toBe('#/admin/staff-invite?token=abc');
});

test("after a sign-out, the login doesn't return to the last page", () => {
  const { rerender, container } = render(screens(owner));
  // The guard has already seen a session, so it leaves `returnTo` out.
  rerender(screens(nobody));
  expect(container.textContent).toBe('/admin/login');
});
