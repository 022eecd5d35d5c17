import { buildSettings, type AppFlavour } from '../buildSettings';
import { parseAddress } from '../text/webAddress';
import { CUSTOMER_HOME_PATH, HOME_PATHS } from './homePaths';

/** Decides where links and notifications may lead, in the staff's app and in the customers' app. */

const PREFIXES: Record<AppFlavour, string[]> = { locale: ['/admin'], booking: ['/cliente'] };

export function isAllowedInAppPath(path: string, flavour: AppFlavour): boolean {
  const plain = path.split(/[?#]/, 1)[0] ?? '';
  return PREFIXES[flavour].some((prefix) => plain === prefix || plain.startsWith(`${prefix}/`));
}

const GOOGLE_RETURN_PATH = '/cliente/accesso-google';

/** Returns the path that an address opens in the app, or undefined if the address isn't one of the app's. */
export function validateDeepLink(address: unknown, flavour: AppFlavour): string | undefined {
  const url = typeof address === 'string' && parseAddress(address.trim());
  if (!url) return undefined;
  const path = /^https?:$/.test(url.protocol) ? webPath(url) : schemePath(url);
  if (path === undefined) return undefined;
  const target = path + url.search;
  return isAllowedInAppPath(target, flavour) ? target : undefined;
}

const webPath = (url: URL) =>
  buildSettings.platformHosts.includes(url.hostname.toLowerCase()) ? url.pathname : undefined;

/** Returns the path of an address with the app's own scheme. Its host, if any, is the first segment of the path. */
function schemePath({ host, pathname }: URL): string | undefined {
  const [first = '', ...rest] = pathname.replace(/^\/+/, '').split('/');
  const path = host ? `/${host.toLowerCase()}${pathname}` : `/${[first.toLowerCase(), ...rest].join('/')}`;
  // The Google sign-in waits for its own return address, and reads it itself.
  const plain = path.toLowerCase().replace(/\/+/g, '/').replace(/\/$/, '');
  return plain === GOOGLE_RETURN_PATH ? undefined : path;
}

/** Returns where a tapped notification leads: to its own address if the app may open it, otherwise to the home page. */
export function pushTapTarget(tap: unknown, flavour: AppFlavour): string {
  const member = (value: unknown, name: string) =>
    typeof value === 'object' && value !== null ? (value as Record<string, unknown>)[name] : undefined;
  const url = member(member(member(tap, 'notification'), 'data'), 'url');
  const path = typeof url === 'string' ? url.trim() : '';
  return isAllowedInAppPath(path, flavour) ? path : HOME_PATHS[flavour];
}

// ── Back button ─────────────────────────────────────────────────────────────────────────────────────

/** Pages on which Back closes the app. */
export const BACK_ROOT_PATHS: Record<AppFlavour, string[]> = {
  locale: ['/admin', '/admin/login'],
  booking: [CUSTOMER_HOME_PATH],
};
/** Pages on which Back always leads to the same page, wherever the user came from. */
export const BACK_UP_TARGETS: Record<string, string> = { '/cliente': CUSTOMER_HOME_PATH };

type BackAction = { type: 'exit-app' } | { type: 'navigate-back' } | { type: 'navigate-up'; to: string };

export function backNavigationAction(
  pathname: string,
  canGoBack: boolean,
  flavour: AppFlavour = buildSettings.flavour,
): BackAction {
  const path = pathname === '/' ? pathname : pathname.replace(/\/$/, '');
  const up = BACK_UP_TARGETS[path];
  if (BACK_ROOT_PATHS[flavour].includes(path)) return { type: 'exit-app' };
  if (up) return { type: 'navigate-up', to: up };
  if (canGoBack) return { type: 'navigate-back' };
  // The staff's home page redirects to the member's first page, so going up from there would never end.
  return flavour === 'locale' ? { type: 'exit-app' } : { type: 'navigate-up', to: CUSTOMER_HOME_PATH };
}
