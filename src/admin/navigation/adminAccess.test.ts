/*
 * Checks the access rules with small made-up sessions instead of a real login. The first table
 * goes from an address to the section that refuses it, so it covers both finding a rule and
 * evaluating it. The others pin down the start page of a role, and addresses in unusual spelling.
 */
import { describe, expect, test } from 'vitest';
import type { PermissionCode } from '../../core/session/staffSession';
import {
  findFirstAllowedAdminRoute,
  isAdminRouteRuleAllowed,
  matchAdminRouteRule,
  type AccessProbe,
} from './adminAccess';

/**
 * Both role flags are false, so such a member is refused by owner rules whatever codes are listed.
 */
const member = (...codes: PermissionCode[]): AccessProbe => ({
  hasPermission: (code) => codes.includes(code),
  isOwner: false,
  isPlatformAdmin: false,
});
/**
 * Passes each permission check, but isn't a platform admin. That's why "/admin/setup-requests"
 * refuses the owner below.
 */
const owner: AccessProbe = { hasPermission: () => true, isOwner: true, isPlatformAdmin: false };
/**
 * Built from a member without codes, so that only the platform flag can open a page. "/admin/team"
 * stays closed.
 */
const platformAdmin: AccessProbe = { ...member(), isPlatformAdmin: true };

/** Returns the name of the section that refuses the member, or undefined if the page opens. */
function refusal(path: string, probe: AccessProbe): string | undefined {
  // No rule means no refusal. "/admin/ordersx" gives undefined because it only shares its first
  // letters with "/admin/orders" and isn't below it.
  const rule = matchAdminRouteRule(path);
  return rule && !isAdminRouteRuleAllowed(rule, probe) ? rule.label : undefined;
}

describe('access to the page', () => {
  test.each<[string, AccessProbe, string | undefined]>([
    ['/admin/orders/', member('ORDERS_TAKE'), undefined],
    ['/admin/orders/', member('TABLES'), 'Ordini'],
    ['/admin/ordersx', member(), undefined],
    ['/admin/account', member(), undefined],
    ['/admin/cassa', member('RESTAURANT_SETTINGS'), 'Pagamenti e scontrino'],
    ['/admin/cassa/setup', member('ORDERS_CASH'), 'Configurazione cassa'],
    ['/admin/site/reservations', member('RESERVATIONS'), undefined],
    ['/admin/site/theme', member('RESERVATIONS'), 'Sito del locale'],
    ['/admin/sub-categories', member('MENU_CATEGORIES'), 'Sottocategorie'],
    ['/admin/menus/12', member('MENU_DISHES'), undefined],
    ['/admin/team', member('DASHBOARD'), 'Team e ruoli'],
    ['/admin/team', owner, undefined],
    ['/admin/setup-requests', owner, 'Richieste setup'],
    ['/admin/setup-requests', platformAdmin, undefined],
    ['/admin/team', platformAdmin, 'Team e ruoli'],
  ])('%s', (path, probe, refusedBy) => {
    expect(refusal(path, probe)).toBe(refusedBy);
  });
});

// The order of the landing pages counts, not that of the codes: in the second row the site's theme
// comes before the settings and the profile. DASHBOARD alone opens none of the landing pages, so
// its result is undefined.
test.each<[PermissionCode[], string | undefined]>([
  [['ORDERS_READ', 'RESERVATIONS'], '/admin/orders'],
  [['SITE_BUILDER', 'RESTAURANT_SETTINGS', 'RESTAURANT_PROFILE_READ'], '/admin/site/theme'],
  [['ORDERS_CASH'], '/admin/cassa'],
  [['DASHBOARD'], undefined],
  [[], undefined],
])('the first allowed page of a member with %j is %s', (codes, first) => {
  expect(findFirstAllowedAdminRoute(member(...codes))).toBe(first);
});

// %64 is the code of the letter "d", so all three addresses are "/admin/dishes" once decoded and
// in lower case.
test.each(['/admin/Dishes', '/ADMIN/dishes/', '/admin/%64ishes'])(
  '%s follows the rule of the page that it opens',
  (path) => {
    expect(matchAdminRouteRule(path)?.label).toBe('Listino');
  },
);
