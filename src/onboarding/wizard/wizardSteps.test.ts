/*
 * Checks the pure functions behind the set-up with small tables of inputs and expected results:
 * which steps are listed, how messages of the conversation are read, and how titles, tables and
 * prices are formed. The cases share no state, so they can run in any order.
 */
import { expect, it } from 'vitest';
import type { BusinessCategory } from '../../venue/restaurant';
import { suggestHeroTitle } from '../../site/pages/heroTitle';
import { lastSaveErrorOf } from '../steps/onboardingApi';
import { domainAnswer, domainRequest, readMessages, warning } from '../../venue/settings/setupConversation';
import { computeNavStepsInArrivo, navStepsFor, normalizeStepId, progressPercent } from './wizardSteps';
import { centsToPriceText, menuTableRowsToPayload } from '../steps/wizardValues';

/**
 * Follows the order of the navigation, where the site's pages are merged into SITE_PAGES.
 */
const COMMON_STEPS = 'THEME SITE_PAGES SETTINGS_PAGE ROLES PAYMENTS NOTIFICATIONS DOMAIN COMPLETED';

// Without categories MENU is listed, but STRUCTURES needs at least one category and KIOSK needs
// RISTORAZIONE itself.
it.each<[BusinessCategory[], string]>([
  [[], `WELCOME MENU ${COMMON_STEPS}`],
  [['HOTEL', 'BALNEAZIONE'], `WELCOME STRUCTURES ${COMMON_STEPS}`],
  [
    ['HOTEL', 'RISTORAZIONE'],
    `WELCOME STRUCTURES MENU ${COMMON_STEPS.replace('PAYMENTS', 'PAYMENTS KIOSK')}`,
  ],
])('a venue with the categories %j only gets the steps that it needs', (categories, steps) => {
  // HOME_PAGE counts as SITE_PAGES, which is listed anyway, so the open step doesn't affect these
  // results.
  expect(navStepsFor(categories, 'HOME_PAGE').join(' ')).toBe(steps);
});

it('lists the open step even if the venue no longer needs it, and marks steps that need payments as coming soon', () => {
  // HOTEL alone doesn't bring KIOSK; it is listed only because it is open.
  const steps = navStepsFor(['HOTEL'], 'KIOSK');
  expect(steps).toContain('KIOSK');
  // After PAYMENTS come KIOSK, NOTIFICATIONS, DOMAIN and COMPLETED. The open step and the closing
  // one are left out.
  expect(computeNavStepsInArrivo(steps, true, 'KIOSK')).toEqual(['NOTIFICATIONS', 'DOMAIN']);
  expect(computeNavStepsInArrivo(steps, false, 'KIOSK')).toEqual([]);
  // With 12 steps the last index is 11, and 11 / 11 gives 100.
  expect([progressPercent(0, 12), progressPercent(11, 12)]).toEqual([0, 100]);
  // Former IDs are translated. SITE_PAGES exists only in the navigation, and 'constructor' shows
  // that names inherited by objects aren't taken for steps.
  expect(['MULTILANGUAGE', 'MENU_MIGRATION', 'SITE_PAGES', 'constructor', null].map(normalizeStepId)).toEqual(
    ['THEME', 'MENU', undefined, undefined, undefined],
  );
});

it('drops invalid messages, and shows the last error until the assistant answers again', () => {
  expect(readMessages('{"role":"user"}')).toBeUndefined();
  // One message with an unknown role is dropped without losing the rest of the list.
  expect(readMessages('[{"role":"system","content":"x"},{"role":"user","content":"y"}]')).toHaveLength(1);
  const failed = [warning('Manca il CAP.'), { role: 'user' as const, content: 'Salta' }];
  // The owner's message after the warning doesn't clear the error.
  expect(lastSaveErrorOf(failed)).toBe('⚠️ Manca il CAP.');
  expect(lastSaveErrorOf([...failed, { role: 'assistant', content: 'Salvato.' }])).toBeUndefined();
});

it("shows the answers to the last domain request, up to the owner's next message", () => {
  const say = (content: string) => ({ role: 'assistant' as const, content });
  const ask = (content: string) => ({ role: 'user' as const, content });
  expect(domainAnswer([say('Salvato.')])).toEqual([]);
  // 'Vecchio.' belongs to an earlier request, the warning isn't an answer, and 'Chiudi' ends the
  // range before 'Chiusa.'.
  expect(
    domainAnswer([
      ask(domainRequest('old.example')),
      say('Vecchio.'),
      ask(domainRequest('faro.example')),
      say('Record A verso 203.0.113.10.'),
      say('Poi aspetta.'),
      warning('Riprova.'),
      ask('Chiudi'),
      say('Chiusa.'),
    ]),
  ).toEqual(['Record A verso 203.0.113.10.', 'Poi aspetta.']);
});

// A name that already says what the place is, such as 'Pizzeria' or 'B&B', gets no further kind.
// 'Il Barone' merely contains 'Bar', so it does get one. HOTEL wins over RISTORAZIONE, and a blank
// name gives no title.
it.each<[string, string, string[], string | undefined]>([
  [' Il   Faro ', 'Cervia', ['RISTORAZIONE'], 'Il Faro — Ristorante a Cervia'],
  ['Pizzeria Il Faro', 'Cervia', ['RISTORAZIONE'], 'Pizzeria Il Faro a Cervia'],
  ['Il Faro', 'Cervia', ['RISTORAZIONE', 'HOTEL'], 'Il Faro — Hotel a Cervia'],
  ['B&B Il Faro', '', ['HOTEL'], 'B&B Il Faro'],
  ['Il Barone', '', [], 'Il Barone — Ristorante'],
  ['  ', 'Cervia', [], undefined],
])('suggests a title for the home page of «%s»', (name, city, categories, title) => {
  expect(suggestHeroTitle(name, city, categories)).toBe(title);
});

it('reads the tables that were typed, without duplicates and incomplete rows', () => {
  const row = (tableNumber: string, capacity = '4') => ({ id: tableNumber, tableNumber, capacity });
  // '5a' is read as table 5 and comes first, so its capacity of 4 stays and the later '5' is
  // dropped. Zero seats or an empty number also drop a row.
  expect(menuTableRowsToPayload([row('5a'), row('5', '2'), row('3', '0'), row('', '4')])).toEqual([
    { tableNumber: 5, capacity: 4 },
  ]);
  // Whole amounts lose their decimals, others keep two.
  expect([8000, 1250, null].map(centsToPriceText)).toEqual(['80', '12.50', '']);
});
