/*
 * Tests the staff's and the guests' themes against a simulated device, with the real colour tokens
 * in the page. The staff's tests set the route in the hash and call `applyAdminTheme` directly.
 * The guests' tests go through the module's own state, which outlives a test and is therefore
 * reset after each one. The native bars are reached by a dynamic import, so expectations about
 * them wait, while those about the root element don't.
 */
import { readFileSync } from 'node:fs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { stubPlugins } from '../native/plugins';
import {
  applyAdminTheme,
  parseThemeMode,
  resolveAdminTheme,
  saveAdminThemeChoice,
  saveVenueThemeChoice,
} from './adminTheme';
import {
  getCustomerTheme,
  setCustomerTheme,
  subscribeCustomerTheme,
  watchCustomerTheme,
} from './customerTheme';

const root = document.documentElement;

/** Simulates a device that can switch between light and dark. */
function device(dark: boolean) {
  // Each `matchMedia` call returns this same object, so `turn` changes what is read later and also
  // reaches listeners added earlier.
  const query = Object.assign(new EventTarget(), { matches: dark });
  vi.stubGlobal('matchMedia', () => query);
  return {
    turn(next: boolean) {
      query.matches = next;
      query.dispatchEvent(new Event('change'));
    },
  };
}

/** Colours are shortened as in the build. */
const tokens = readFileSync('src/styles/tokens.css', 'utf8').replaceAll('#ffffff', '#fff');

beforeEach(() => {
  localStorage.clear();
  // `colourBars` reads its colours from the computed style, so without these tokens it would
  // return before calling the plugin.
  document.head.innerHTML = `<style>${tokens}</style>`;
});

// ── Staff's pages ───────────────────────────────────────────────────────────────────────────────────

test.each([
  ['system', undefined, 'dark', 'user'],
  ['light', 'dark', 'light', 'user'],
  [undefined, 'light', 'light', 'restaurant'],
  [undefined, undefined, 'dark', 'system'],
] as const)(
  'on a dark phone, device choice %s and venue choice %s give %s, decided by %s',
  (user, venue, mode, decidedBy) => {
    device(true);
    window.location.hash = '#/admin/orders?tab=1';
    saveAdminThemeChoice(user);
    saveVenueThemeChoice(venue);
    expect(applyAdminTheme(window)).toEqual({ mode, decidedBy });
    expect(root.getAttribute('data-ovt-theme')).toBe(mode === 'dark' ? 'dark' : null);
  },
);

test('a venue without a choice overrides the one that this device saw last', () => {
  device(false);
  window.location.hash = '#/admin';
  saveVenueThemeChoice('dark');
  // The explicit undefined skips the stored "dark", so the light device decides. Without that
  // argument the result would be dark.
  expect(applyAdminTheme(window, undefined).mode).toBe('light');
});

test('the staff theme does not apply outside the administration', () => {
  device(true);
  // Set beforehand, so that the test shows the mark being removed and not merely absent.
  root.setAttribute('data-ovt-theme', 'dark');
  // Begins with "/admin" but is another route.
  window.location.hash = '#/administrators';
  expect(applyAdminTheme(window)).toEqual({ mode: 'light', decidedBy: 'not-admin' });
  expect(root.hasAttribute('data-ovt-theme')).toBe(false);
});

test('the dark theme can be switched off, and unknown values count as no choice', () => {
  expect(resolveAdminTheme([{ name: 'user', choice: 'dark' }], true, false).mode).toBe('light');
  // A valid value for the guests' theme, but not for this one, so the dark device decides.
  localStorage.setItem('brisko_adminThemeChoice', 'scuro');
  device(true);
  window.location.hash = '#/admin';
  expect(applyAdminTheme(window).decidedBy).toBe('system');
  expect([' Dark ', 'LIGHT', 'BRAND_DEFAULT', 1].map(parseThemeMode)).toEqual([
    'dark',
    'light',
    undefined,
    undefined,
  ]);
});

// ── Guests' pages ───────────────────────────────────────────────────────────────────────────────────

const bars = { imposta: vi.fn(async () => undefined), automatico: vi.fn(async () => undefined) };
let stop = () => {};

afterEach(() => {
  // Stopping comes first, because it clears the watched window. Otherwise the next watch on it
  // would return early, without reading the stored choice or listening to the new device.
  stop();
  setCustomerTheme('automatico');
  stubPlugins();
  vi.clearAllMocks();
});

test('"automatico" follows the phone, a fixed choice does not, and the system bars match', async () => {
  stubPlugins({ 'bar-colours': { TemaDelleBarre: bars } });
  const phone = device(true);
  stop = watchCustomerTheme(window);
  expect(root.getAttribute('data-tema')).toBe('scuro');
  await vi.waitFor(() => expect(bars.automatico).toHaveBeenCalledOnce());

  phone.turn(false);
  expect(root.hasAttribute('data-tema')).toBe(false);

  setCustomerTheme('scuro');
  expect(localStorage.getItem('ovt_cliente_tema')).toBe('scuro');
  await vi.waitFor(() =>
    expect(bars.imposta).toHaveBeenLastCalledWith({ alto: '#181613', basso: '#23201b' }),
  );
  // With a fixed choice, the phone's turn to dark must leave the page light.
  setCustomerTheme('chiaro');
  phone.turn(true);
  expect(root.hasAttribute('data-tema')).toBe(false);
  // White was shortened to "#fff" in the tokens, so "#ffffff" shows that it is expanded again
  // before the plugin gets it.
  await vi.waitFor(() =>
    expect(bars.imposta).toHaveBeenLastCalledWith({ alto: '#f4f1ea', basso: '#ffffff' }),
  );

  // The phone has been dark since its last turn, so the page becomes dark at once.
  setCustomerTheme('automatico');
  expect(localStorage.getItem('ovt_cliente_tema')).toBeNull();
  expect(root.getAttribute('data-tema')).toBe('scuro');
});

test('if the phone refuses the bar colours, the page still changes, and listeners are notified', async () => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  // Only the first call is refused, which is the one from the first "scuro" below.
  bars.imposta.mockRejectedValueOnce(new Error('no'));
  // `phoneBars` keeps the plugin it loaded first, so both tests have to share the one `bars`
  // object.
  stubPlugins({ 'bar-colours': { TemaDelleBarre: bars } });
  device(false);
  const heard = vi.fn();
  const leave = subscribeCustomerTheme(heard);
  setCustomerTheme('scuro');
  // The second change comes after leaving, so `heard` must stay at one call.
  leave();
  setCustomerTheme('scuro');
  expect(getCustomerTheme()).toBe('scuro');
  expect(root.getAttribute('data-tema')).toBe('scuro');
  expect(heard).toHaveBeenCalledOnce();
  await vi.waitFor(() =>
    expect(error).toHaveBeenCalledWith(
      '[tema] il nativo ha rifiutato i colori delle barre:',
      expect.any(Error),
    ),
  );
});
