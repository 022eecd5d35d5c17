/*
 * Checks which entries of the "Altro" sheet a member sees, and what the search finds among them.
 * Each case starts from an owner with every permission and all modules off, and overrides only
 * what it is about. The labels are compared in full, so an entry that shows up without being
 * expected fails the test as well.
 */
import { describe, expect, test } from 'vitest';
import { deriveNavPlatformFlags } from '../../admin/navigation/navConditions';
import {
  alwaysVisibleMoreEntries,
  filterMoreEntries,
  visibleMoreEntries,
  type MobileMoreEntry,
  type MoreContext,
} from './moreEntries';

const owner: MoreContext = {
  hasPermission: () => true,
  isOwner: true,
  hotelModuleEnabled: false,
  beachFeatureEnabled: false,
  takeawayEnabled: false,
  businessCategories: [],
  hiddenKeys: new Set(),
  platformFlags: deriveNavPlatformFlags(undefined),
};
/**
 * Has to switch off `isOwner` as well as replace the permissions, because entries for owners don't
 * look at permissions at all.
 */
const member = (...codes: string[]): Partial<MoreContext> => ({
  isOwner: false,
  hasPermission: (code) => codes.includes(code),
});
const labels = (entries: MobileMoreEntry[]) => entries.map(({ label }) => label);

describe('the hotel entries in the "Altro" sheet', () => {
  const withChannels = deriveNavPlatformFlags({ hotelModule: { channelManagerEnabled: true } });
  // In the first case, even the owner sees no hotel entries, since the module is checked before
  // the owner. The last two cases have the same permission: the platform's flag alone adds "Canali
  // OTA".
  test.each<[string, Partial<MoreContext>, string[]]>([
    ['for a venue without a hotel', {}, []],
    ['for a hotel that is switched off', { businessCategories: ['HOTEL'] }, ['Soggiorni ricevuti']],
    [
      'for a cook, if the hotel is switched off',
      { businessCategories: ['HOTEL'], ...member('ORDERS_ADVANCE') },
      [],
    ],
    [
      'for a hotel',
      { hotelModuleEnabled: true, businessCategories: ['HOTEL'], ...member('HOTEL_ROOMS') },
      ['Camere', 'Impostazioni hotel'],
    ],
    [
      'for a hotel with channels',
      { hotelModuleEnabled: true, platformFlags: withChannels, ...member('HOTEL_ROOMS') },
      ['Camere', 'Impostazioni hotel', 'Canali OTA'],
    ],
  ])('%s', (_name, context, expected) => {
    // The case is spread last, so its values replace the owner's.
    const rows = visibleMoreEntries({ ...owner, ...context });
    expect(labels(rows.filter(({ group }) => group === 'Hotel'))).toEqual(expected);
  });
});

test('a member without a role can still open their account', () => {
  // These two entries ask for neither a permission, nor the owner, nor a module.
  expect(labels(visibleMoreEntries({ ...owner, ...member() }))).toEqual(["Scarica l'app", 'Il mio account']);
  const always = ['Configurazione guidata', 'Impostazioni', 'Il mio account'];
  // The owner could open many more entries; this list stays short because it also requires a key
  // that can't be hidden.
  expect(labels(alwaysVisibleMoreEntries(owner))).toEqual(always);
});

test('the search ignores case and accents, and finds whole groups', () => {
  // With the beach module on, the entry for old data, "Prenotazioni ricevute", disappears. That is
  // why it isn't among those found below.
  const rows = visibleMoreEntries({ ...owner, beachFeatureEnabled: true, hiddenKeys: new Set(['site-seo']) });
  const found = ['Pagina prenotazioni', 'Prenotazioni lido', 'Impostazioni prenotazioni lido'];
  expect(labels(filterMoreEntries(rows, 'PRENOTAZIÒNI '))).toEqual(found);
  // Tests for one label only, because the query also finds the whole "Menu" group.
  expect(labels(filterMoreEntries(rows, 'menu'))).toContain('Menù');
  // Equality also shows that no entry outside the group matches.
  expect(filterMoreEntries(rows, 'sito')).toEqual(rows.filter(({ group }) => group === 'Sito'));
  expect(filterMoreEntries(rows, '  ')).toEqual(rows);
});
