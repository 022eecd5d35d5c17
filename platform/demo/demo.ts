/*
 * Fills a platform with three venues, their staff and roles, and a home page and photos for each.
 * Each venue follows the same order: addVenue returns a record, its id ties accounts and roles to
 * the venue, and at the end hang writes the photos back to the stored venue by that id. The inner
 * functions share the platform and one password hash through the enclosing call. The customer
 * listed in DEMO_ACCOUNTS is not among the accounts added here.
 */
import type { PermissionCode } from '../../src/core/session/staffSession';
import type { HomeContent } from '../../src/site/pages/homeContent';
import type { Demo } from '../kit/area';
import type { Platform } from '../kit/platform';
import { hashPassword } from '../kit/secrets';
import { staffAccounts, staffRoles, venueOf, type StaffAccount } from '../venue/staff';
import { addVenue, restaurants } from '../venue/venues';
import { hangPictures } from './pictures';

/** The accounts for trying the demo. */
export const DEMO_ACCOUNTS = [
  { email: 'titolare@osteria.example', does: 'owner of Osteria del Porto' },
  { email: 'sala@osteria.example', does: 'its dining room' },
  { email: 'cucina@osteria.example', does: 'its kitchen' },
  { email: 'cassa@osteria.example', does: 'its cash desk' },
  { email: 'titolare@belvedere.example', does: 'owner of Hotel Belvedere' },
  { email: 'titolare@lido.example', does: 'owner of Lido Smeraldo' },
  { email: 'consulente@orvetta.example', does: 'a consultant, who brought the first two' },
  { email: 'cliente@orvetta.example', does: 'a customer of the marketplace, at /cliente/accedi' },
];

/** Returns the home page as saved by its owner. Everything that isn't given keeps the editor's default. */
const greeting = (heroTitle: string, heroSubtitle: string, others: Partial<HomeContent> = {}) =>
  JSON.stringify({ heroTitle, heroSubtitle, ...others });

/** Creates the three complete venues and their staff. Each area adds its own records to them. */
export function createDemoVenues(platform: Platform): Demo {
  // Hashed once and spread into each staff record, so the accounts added below all open with the
  // same demoPassword.
  const passwordHash = hashPassword(platform.options.demoPassword);
  const account = { passwordHash, failedAttempts: 0, lockedUntil: 0 };

  // Merges three layers, where the later ones win: the shared login state, the defaults of an
  // ordinary active employee, then fields. That is why { owner: true } is enough for an owner. The
  // fields must stay last, or the defaults would undo them.
  function addStaff(venueId: number, email: string, fields: Partial<StaffAccount>): void {
    staffAccounts(platform).add({
      ...account,
      email,
      venueId,
      owner: false,
      roleId: null,
      active: true,
      platformAdmin: false,
      consultant: false,
      marketingConsent: false,
      onboardingCompleted: true,
      firstLogin: false,
      ...fields,
    });
  }

  // Stores the role with the venue, unlike accounts, which are kept for the whole platform. The
  // calls below use it as an argument, so the role exists and has its id before the account that
  // refers to it is added. Both calls must name the same venue.
  function addRole(venueId: number, name: string, permissionCodes: PermissionCode[]): number {
    return staffRoles(venueOf(platform, venueId)).add({ name, permissionCodes }).id;
  }

  const osteria = addVenue(platform, {
    slug: 'osteria-del-porto',
    name: 'Osteria del Porto',
    ragioneSociale: 'Osteria del Porto S.r.l.',
    businessType: 'Ristorante al tavolo, Pizzeria',
    businessCategories: ['RISTORAZIONE'],
    description: 'Cucina di mare e pizza dal forno a legna, a due passi dal porto vecchio.',
    address: 'Via del Molo 12, Rimini',
    postalCode: '47921',
    phone: '0541 555 0112',
    businessEmail: 'ciao@osteria.example',
    cuisineTypes: ['PESCE', 'PIZZA'],
    menuLocales: ['it', 'en'],
    homeContent: greeting('Il mare di Rimini, in tavola', 'Pesce di giornata e pizza dal forno a legna'),
    takeawayEnabled: true,
    copertoCents: 200,
    anonymousNotesEnabled: true,
    ...TAKES_PAYMENTS,
    maxOrdersPerSlot: 3,
  });
  addStaff(osteria.id, 'titolare@osteria.example', { owner: true });
  addStaff(osteria.id, 'sala@osteria.example', {
    roleId: addRole(osteria.id, 'Sala', [
      'TABLES',
      'ORDERS_READ',
      'ORDERS_TAKE',
      'ORDERS_ADVANCE',
      'RESERVATIONS',
    ]),
  });
  addStaff(osteria.id, 'cucina@osteria.example', {
    roleId: addRole(osteria.id, 'Cucina', ['ORDERS_READ', 'ORDERS_ADVANCE']),
  });
  // ORDERS_CASH is in neither of the two roles above, while the kitchen's codes are a subset of
  // the dining room's.
  addStaff(osteria.id, 'cassa@osteria.example', {
    roleId: addRole(osteria.id, 'Cassa', ['ORDERS_CASH']),
  });

  const belvedere = addVenue(platform, {
    slug: 'hotel-belvedere',
    name: 'Hotel Belvedere',
    ragioneSociale: 'Belvedere S.r.l.',
    businessType: 'Albergo, Ristorante al tavolo',
    businessCategories: ['HOTEL', 'RISTORAZIONE'],
    description: 'Trenta camere affacciate sul lago e un ristorante con terrazza.',
    address: 'Lungolago Garibaldi 3, Stresa',
    postalCode: '28838',
    phone: '0323 555 0140',
    businessEmail: 'reception@belvedere.example',
    homeContent: greeting('Il lago dalla finestra', 'Trenta camere e un ristorante con terrazza', {
      ctaText: 'Prenota una camera',
      ctaLink: 'camere',
    }),
    hotelModuleEnabled: true,
    ...TAKES_PAYMENTS,
    romanaBillEnabled: true,
  });
  addStaff(belvedere.id, 'titolare@belvedere.example', { owner: true });

  // Takes no TAKES_PAYMENTS and switches both platform flags off instead. In the home page,
  // closingEnabled has to be given as false, since a key that is left out falls back to the
  // default.
  const lido = addVenue(platform, {
    slug: 'lido-smeraldo',
    name: 'Lido Smeraldo',
    ragioneSociale: 'Lido Smeraldo S.n.c.',
    businessType: 'Stabilimento balneare',
    businessCategories: ['BALNEAZIONE'],
    description: 'Ombrelloni in prima fila e un chiosco che porta il pranzo al lettino.',
    address: 'Viale delle Dune 88, Alghero',
    postalCode: '07041',
    phone: '079 555 0177',
    businessEmail: 'ciao@lido.example',
    homeContent: greeting(
      'Il mare, visto dal lettino',
      'Ombrelloni in prima fila, e il pranzo arriva da te',
      {
        ctaText: 'Prenota un ombrellone',
        closingEnabled: false,
      },
    ),
    beachFeatureEnabled: true,
    platformPaymentsEnabled: false,
    platformFiscalEnabled: false,
  });
  addStaff(lido.id, 'titolare@lido.example', { owner: true });

  // Consultants don't belong to a venue.
  addStaff(0, 'consulente@orvetta.example', { consultant: true });

  // Parses the home page from the record it is given, adds the hero image and saves it as text
  // again, so the title and button set by greeting survive. It doesn't read the stored venue
  // first, so it must get the current homeContent. Without any photos, photos[0] is undefined and
  // JSON.stringify drops the key.
  function hang({ id, homeContent }: typeof osteria, ...names: string[]): void {
    const photos = hangPictures(platform, venueOf(platform, id), ...names);
    const home = { ...JSON.parse(homeContent ?? '{}'), heroImageUrl: photos[0] };
    restaurants(platform).change(id, { photos, homeContent: JSON.stringify(home) });
  }
  hang(
    osteria,
    'sala',
    'spaghetti-alle-vongole',
    'pizza-margherita',
    'burrata-e-pomodori',
    'orata-alla-griglia',
  );
  hang(belvedere, 'camera', 'aperitivo-in-terrazza', 'tiramisu');
  hang(lido, 'spiaggia', 'aperitivo-in-terrazza');

  // The hash is handed on too, so further accounts can share the password without hashing it
  // again.
  return {
    platform,
    passwordHash,
    osteria: venueOf(platform, osteria.id),
    belvedere: venueOf(platform, belvedere.id),
    lido: venueOf(platform, lido.id),
  };
}

/**
 * Stands below its use, which works because createDemoVenues reads it only when called; a call
 * while this module is still loading would throw. "as const" keeps tablePaymentMode a literal type
 * instead of string. Both venues that spread it get the same vatNumber, so that can't tell them
 * apart.
 */
const TAKES_PAYMENTS = {
  vatNumber: '01234567897',
  tablePaymentMode: 'CUSTOMER_CHOICE',
  tipsEnabled: true,
  stripeConnectOnboarded: true,
  stripeConnectPaymentsEnabled: true,
} as const;
