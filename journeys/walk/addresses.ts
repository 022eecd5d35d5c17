import { Window } from 'happy-dom';
import { isValidElement } from 'react';
import { Navigate, type RouteObject } from 'react-router';
import { vi } from 'vitest';
import { CUSTOMER } from '../support/customer';
import { umbrellaOrderPath } from '../../platform/beach/umbrellas';
import { venueOf } from '../../platform/venue/staff';
import type { Platform } from '../../platform/kit/platform';
import { demoTableAddress } from '../../platform/service/demo/diningRoom';

// The modules with the routes need a browser, but only while they load.
const browser = new Window({ url: 'http://localhost' });
vi.stubGlobal('window', browser).stubGlobal('document', browser.document);
const { routes } = await import('../../src/app/routes');
const { landingPages } = await import('../../src/app/landingPages');
const { adminPages } = await import('../../src/app/adminPages');
const { MOBILE_ROUTES } = await import('../../src/mobile/mobileRoutes');
vi.unstubAllGlobals();

function patternsOf(table: RouteObject[], parent = ''): string[] {
  return table.flatMap(({ path = '', element, children }) => {
    const pattern = path.startsWith('/') ? path : [parent, path].filter(Boolean).join('/');
    if (children) return patternsOf(children, pattern);
    return isValidElement(element) && element.type === Navigate ? [] : [pattern];
  });
}

/** All screens of the route tables. A new route is tested automatically, but may need a sample below. */
export const PATTERNS = [
  ...new Set([
    ...patternsOf(routes).filter((pattern) => pattern !== '/admin/*'),
    ...patternsOf(adminPages, '/admin'),
    ...MOBILE_ROUTES.map(({ path }) => path),
  ]),
];

export const READ_NOTHING = new Set(patternsOf(landingPages));

/** Addresses that need a record of the demo. Without an entry here, `:slug` is the Osteria. */
const SAMPLES: Record<string, (platform: Platform) => string> = {
  '*': () => '/questa-pagina-non-esiste',

  // Ordering
  '/r/:slug/ombrellone': (platform) => umbrellaOrderPath(platform, venueOf(platform, 3), 17),
  '/:slug/ombrellone': (platform) =>
    umbrellaOrderPath(platform, venueOf(platform, 3), 17).replace('/r/', '/'),
  '/r/:slug/order': (platform) => demoTableAddress(platform).replace(platform.options.origin, ''),

  // Menu
  '/admin/menus/:id': () => '/admin/menus/1',
  '/admin/print-studio/:id': () => '/admin/print-studio/1',
  '/admin/print-studio/:id/editor': () => '/admin/print-studio/2/editor',

  // Public site
  '/blog/:slug': () => '/blog/menu-digitale-per-ristoranti-guida-completa',
  '/ristoranti/:comune': () => '/ristoranti/torino',
  '/hotel/:comune': () => '/hotel/torino',
  '/lidi/:comune': () => '/lidi/riccione',

  // Marketing
  '/loyalty/:restaurantId': () => '/loyalty/2',
  '/cliente/carta/:restaurantId': () => '/cliente/carta/2',
  '/eventi/:slug': () => '/eventi/festa-del-pesce-azzurro',
  '/cliente/eventi/:slug': () => '/cliente/eventi/festa-del-pesce-azzurro',

  // Community
  '/admin/forum/c/:categorySlug': () => '/admin/forum/c/gestione',
  '/admin/forum/c/:categorySlug/t/:threadId': () => '/admin/forum/c/gestione/t/2',
};

export function addressOf(pattern: string, platform: Platform): string {
  const address = SAMPLES[pattern]?.(platform) ?? pattern.replace(':slug', 'osteria-del-porto');
  if (/\/[:*]/.test(address)) throw new Error(`${pattern} needs a line in SAMPLES.`);
  return address;
}

/** The accounts that open the addresses. The first match counts, and without one the visitor is signed out. */
const VISITORS: [RegExp, string | undefined][] = [
  [/^\/admin\/(login|register|forgot-password|reset-password|verify-email|staff-invite)/, undefined],
  [/^\/cliente(\/(carta|prenotazioni|account).*)?$/, CUSTOMER],
  [/^\/consulente/, 'consulente@orvetta.example'],
  [/^\/admin\/(loyalty|hotel|site\/rooms)/, 'titolare@belvedere.example'],
  [/^\/admin\/(beach|site\/beach)/, 'titolare@lido.example'],
  [/^\/admin/, 'titolare@osteria.example'],
];

export const visitorOf = (pattern: string) => VISITORS.find(([paths]) => paths.test(pattern))?.[1];

/** Screens that are complete without their reads, so they don't have to report a failure. */
export const WHOLE_WITHOUT_READS: string[] = [
  // The platform's list of questions only replaces the client's own.
  '/faq',
  // All articles are there. The venue's record only hides those for other types of venue.
  '/admin/guide',
  // Only the link to the app's download is missing.
  '/app',
  '/app-cliente',
  // A form that reads nothing before it is sent.
  '/consulente/onboard',
  // Only the venues are missing, and the page links to the search for them.
  '/mappa-sito',
  // The form that finds a loyalty card, with a generic title.
  '/loyalty/:restaurantId',
  // Only the venue's name is missing. Each step reports its own reads.
  '/cliente/prenota/:slug',
  // A display in the room, where nobody can press "Riprova". It retries by itself.
  '/r/:slug/kiosk/monitor',
];
