/*
 * Decides between light and dark for the administration and marks the root element to match.
 * `applyAdminTheme` collects the stored choices as layers, `resolveAdminTheme` picks the mode from
 * them, and the result also names what decided it. Nothing here watches for changes: after a
 * choice is saved or the route changes, the page follows only when `applyAdminTheme` runs again.
 */
import { currentRoutePath } from '../page/address';
import { prefersDarkScheme, readChoice, saveChoice } from './deviceChoice';

/** Light or dark in the administration: the choice on this device, then the venue's, then the device's own scheme. */

export type ThemeMode = 'light' | 'dark';
export type AdminThemeChoice = ThemeMode | 'system';
interface ThemeLayer {
  name: 'user' | 'restaurant';
  choice: AdminThemeChoice | undefined;
}

export const ADMIN_DARK_THEME_ENABLED = true;
export const THEME_DECIDED_BY_SYSTEM = 'system';
export const THEME_DECIDED_BY_SWITCH_OFF = 'switch-off';

export interface ThemeDecision {
  mode: ThemeMode;
  decidedBy:
    | ThemeLayer['name']
    | typeof THEME_DECIDED_BY_SYSTEM
    | typeof THEME_DECIDED_BY_SWITCH_OFF
    | 'not-admin';
}

const CHOICES = ['light', 'dark', 'system'] as const;
const DEVICE_KEY = 'brisko_adminThemeChoice';
const VENUE_KEY = 'brisko_adminThemeLocale';

export const readAdminThemeChoice = () => readChoice(DEVICE_KEY, CHOICES);
export const saveAdminThemeChoice = (choice?: AdminThemeChoice) => saveChoice(DEVICE_KEY, choice);
export const saveVenueThemeChoice = (choice?: AdminThemeChoice) => saveChoice(VENUE_KEY, choice);

/**
 * The order is the precedence, because `resolveAdminTheme` takes the first layer that has a
 * choice.
 */
export const adminThemeLayers = (user?: AdminThemeChoice, restaurant?: AdminThemeChoice): ThemeLayer[] => [
  { name: 'user', choice: user },
  { name: 'restaurant', choice: restaurant },
];

export function resolveAdminTheme(
  layers: ThemeLayer[],
  prefersDark: boolean,
  enabled = ADMIN_DARK_THEME_ENABLED,
): ThemeDecision {
  if (!enabled) return { mode: 'light', decidedBy: THEME_DECIDED_BY_SWITCH_OFF };
  const deviceMode = prefersDark ? 'dark' : 'light';
  // "system" is a choice too and ends the search: with "system" from the user and "dark" from the
  // venue, a light device gets light, decided by "user".
  const deciding = layers.find((layer) => layer.choice !== undefined);
  if (!deciding?.choice) return { mode: deviceMode, decidedBy: THEME_DECIDED_BY_SYSTEM };
  return { mode: deciding.choice === 'system' ? deviceMode : deciding.choice, decidedBy: deciding.name };
}

/** Reads a theme from the server's records ("LIGHT", "DARK"). Anything else counts as no choice. */
export function parseThemeMode(value: unknown): ThemeMode | undefined {
  const text = typeof value === 'string' ? value.trim().toLowerCase() : '';
  return text === 'light' || text === 'dark' ? text : undefined;
}

const MARK = 'data-ovt-theme';
const clearAdminTheme = () => document.documentElement.removeAttribute(MARK);

/** Without a second argument, this uses the venue's choice that was last seen on this device. */
export function applyAdminTheme(page: Window, ...venue: [choice?: AdminThemeChoice]): ThemeDecision {
  // Matches "/admin" and "/admin/orders", but not "/administrators". The length of the rest tuple
  // `venue` tells an explicit undefined, for a venue without a choice, from an omitted argument.
  const decision = /^\/admin(\/|$)/i.test(currentRoutePath())
    ? resolveAdminTheme(
        adminThemeLayers(readAdminThemeChoice(), venue.length ? venue[0] : readChoice(VENUE_KEY, CHOICES)),
        prefersDarkScheme(page),
      )
    : ({ mode: 'light', decidedBy: 'not-admin' } as const);
  // Light has no mark of its own, so a dark mark from an earlier call has to be removed.
  if (decision.mode === 'dark') page.document.documentElement.setAttribute(MARK, 'dark');
  else clearAdminTheme();
  return decision;
}
