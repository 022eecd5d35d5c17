/*
 * Starts the phone glue on a chosen address with fake plugins, sends it the events that a phone
 * would send, and checks the address that results. Listeners registered through the fakes end up
 * in one shared map, from which `tell` picks those for an event. `start` has to finish first,
 * because an event told before the listeners are registered reaches nobody. The tests also depend
 * on their order: the one about a reload relies on the launch link having been opened by the test
 * before it.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { HashRouter, useNavigate } from 'react-router';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { stubPlugins } from '../core/native/plugins';
import { useBackButtonOverride } from '../core/native/backButtonOverride';
import { NativeShellGlue } from './NativeShellGlue';

/** The app's listeners, with the name of the phone event that each one handles. */
const phone = new Map<(event?: unknown) => void, string>();
/**
 * Both plugins share this function. The map is keyed by listener and not by event name, so several
 * listeners for the same event can coexist, and `remove` takes away only its own.
 */
const addListener = vi.fn(async (name: string, listener: () => void) => {
  phone.set(listener, name);
  return { remove: async () => void phone.delete(listener) };
});
const App = { addListener, exitApp: vi.fn(), getLaunchUrl: vi.fn() };

/**
 * `act` lets React finish the updates caused by the event, so the address can be read right after
 * the `await`.
 */
const tell = (name: string, event?: unknown) =>
  act(async () => phone.forEach((heard, listener) => heard === name && listener(event)));
const address = () => window.location.hash.slice(1);

/** Opens the app on a page, as if it had just been started. */
async function start(route: string, launchUrl?: string, page?: ReactNode): Promise<void> {
  window.location.hash = `#${route}`;
  // React Router keeps its position in the history in the entry's state. Clearing it makes this
  // page count as the first one, whatever the earlier tests visited.
  window.history.replaceState(null, '');
  // Without a launch link the plugin answers undefined, as for an ordinary start.
  App.getLaunchUrl.mockResolvedValue(launchUrl && { url: launchUrl });
  await act(async () => {
    render(
      <HashRouter useTransitions={false}>
        <NativeShellGlue />
        {page}
      </HashRouter>,
    );
  });
  // `PhoneGlue` is lazy and registers its listeners after the first render. A hook that adds or
  // drops a listener changes this number.
  await waitFor(() => expect(phone.size).toBe(4));
}

// Load the phone's code in advance, so that the tests don't have to wait for it.
beforeAll(() => import('./PhoneGlue'));
// Listeners left by an earlier test would upset the count of four in `start`.
beforeEach(() => {
  phone.clear();
  vi.clearAllMocks();
  stubPlugins({ app: { App: App as never }, push: { PushNotifications: { addListener } as never } });
});
afterEach(() => stubPlugins());

const launch = 'orvetta://cliente/eventi?id=3';

test('the app opens the link that launched it, and later links and notifications', async () => {
  await start('/cliente/cerca', launch);
  expect(address()).toBe('/cliente/eventi?id=3');

  await tell('appUrlOpen', { url: 'https://orvetta.example/cliente/prenotazioni' });
  // A link to another host must be ignored, so the address has to stay where the previous link
  // led.
  await tell('appUrlOpen', { url: 'https://altrove.example/cliente/account' });
  expect(address()).toBe('/cliente/prenotazioni');
  await tell('pushNotificationActionPerformed', { notification: { data: { url: '/cliente/account' } } });
  expect(address()).toBe('/cliente/account');
});

test('after a reload, the launch link is not opened again', async () => {
  await start('/cliente/cerca', launch);
  expect(address()).toBe('/cliente/cerca');
});

test("the return from Google's sign-in opens on any page, even if it restarts the app", async () => {
  await start('/cliente/cerca', 'orvetta://cliente/accesso-google?code=uno');
  expect(address()).toBe('/cliente/accesso-google?code=uno');
  await tell('appUrlOpen', { url: 'orvetta://cliente/eventi' });
  await tell('appUrlOpen', { url: 'orvetta://cliente/accesso-google?code=due' });
  expect(address()).toBe('/cliente/accesso-google?code=due');
});

test('the Back button first asks the page, leads home from a page opened directly, and closes the app there', async () => {
  // Returning true means that the page has dealt with the press, so the address must not change.
  // The test later switches it to false to reach the default behaviour.
  const handled = vi.fn(() => true);
  function Booking() {
    useBackButtonOverride(handled);
    const navigate = useNavigate();
    return (
      <button type="button" onClick={() => void navigate('/cliente/accedi', { replace: true })}>
        Accedi
      </button>
    );
  }
  await start('/cliente/prenotazioni', undefined, <Booking />);
  await tell('backButton');
  expect(address()).toBe('/cliente/prenotazioni');

  // A redirect replaces the first page, so there is still no page to go back to.
  handled.mockReturnValue(false);
  fireEvent.click(screen.getByText('Accedi'));
  expect(address()).toBe('/cliente/accedi');
  await tell('backButton');
  expect(address()).toBe('/cliente/cerca');
  expect(App.exitApp).not.toHaveBeenCalled();
  // The previous press led to the home page, so this one has nowhere left to go and closes the
  // app.
  await tell('backButton');
  expect(App.exitApp).toHaveBeenCalledOnce();
});

test('the offline banner shows only while the device is offline', async () => {
  await start('/cliente/cerca');
  // Firing the event doesn't change `navigator.onLine`, so the test sets both, as a real loss of
  // connection would.
  const online = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  fireEvent(window, new Event('offline'));
  expect(screen.getByRole('status').textContent).toBe('Sei offline — controlla la connessione');
  online.mockReturnValue(true);
  fireEvent(window, new Event('online'));
  expect(screen.queryByRole('status')).toBeNull();
});
