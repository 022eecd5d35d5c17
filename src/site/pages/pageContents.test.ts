import { expect, test } from 'vitest';
import { applyDraft, readStoredContent } from '../editor/contentModel';
import { ABOUT_PAGE, ABOUT_PAGE_DEFAULTS, parseAboutPageContent } from './aboutContent';
import { fitSampleTexts } from './bookingTexts';
import {
  HOME_CONTENT_DEFAULTS as HOME,
  HOME_PAGE,
  homeContentSanitize,
  parseHomeContent,
  summarizeHomeSection,
  withCard,
} from './homeContent';
import { VERTICAL_PAGE_VARIANTS } from './verticalContent';

test.each([
  null,
  '',
  'not json',
  'null',
  '[1]',
  '{}',
  '{"heroTitle":null}',
  '{"cards":[{},{}]}',
  '{"cards":"x"}',
  '{"heroTitle":["Benvenuti"],"heroBgColor":7}',
])('a stored home of %j reads as the defaults', (json) =>
  expect(readStoredContent(HOME_PAGE, json)).toEqual(HOME),
);

test.each([
  [
    'rooms',
    'Ogni camera è pensata per farti sentire a casa: descrivi qui gli ambienti, i comfort e i servizi inclusi.',
  ],
  [
    'beach',
    'Rilassati in spiaggia con tutti i comfort: descrivi qui gli spazi, i servizi e l’atmosfera del tuo stabilimento.',
  ],
] as const)(
  'a stored sample text of the page %s that asks the owner to write is not shown',
  (page, introText) => {
    const { defaults } = VERTICAL_PAGE_VARIANTS[page];
    expect(readStoredContent(VERTICAL_PAGE_VARIANTS[page], JSON.stringify({ introText }))).toEqual(defaults);
  },
);

test("a hotel's new home promises neither a kitchen nor a table", () => {
  const { defaults } = fitSampleTexts(HOME_PAGE, ['HOTEL']);
  expect(defaults).toMatchObject({
    heroSubtitle: '',
    qualityText: '',
    eleganceText: '',
    closingText: '',
    closingCta1Text: 'Prenota una camera',
  });
});

test('a text of the owner that begins like a sample is his', () => {
  const sectionCText = 'Presenta il tuo team... Mario in cucina, Anna in sala.';
  expect(readStoredContent(ABOUT_PAGE, JSON.stringify({ sectionCText }))).toMatchObject({ sectionCText });
});

test('unknown keys survive, and each card is completed from the one in its place', () => {
  const home = parseHomeContent('{"later":1,"cards":[{"icon":"","text":""},null,{"title":"Vini"}]}');
  expect(home).toMatchObject({
    later: 1,
    cards: [{ ...HOME.cards[0], text: '' }, HOME.cards[1], { ...HOME.cards[2], title: 'Vini' }],
  });
});

test('a layout is wide only when it says exactly so, or the base does', () => {
  const base = { ...ABOUT_PAGE_DEFAULTS, sectionATextLayout: 'wide' as const };
  expect(parseAboutPageContent('{"sectionBTextLayout":"Wide"}', base)).toEqual(base);
});

test('the home is saved without invisible ends and with plain colours, but keeps its overlay', () => {
  const kept = { ...HOME, closingOverlay: 'rgba(1,2,3,0.4)' };
  const typed = {
    heroTitle: '\u200BCiao\u200B a te ',
    heroBgColor: 'rgba(0,0,0,0.5)',
    welcomeBgColor: '',
    introSubtitleColor: 'red',
  };
  expect(homeContentSanitize({ ...kept, ...typed })).toEqual({
    ...kept,
    heroTitle: 'Ciao\u200B a te ',
    heroBgColor: '#000000',
  });
});

test.each([
  ['hero', { heroTitle: 'x'.repeat(53) }, `${'x'.repeat(52)}…`],
  ['hero', { heroTitle: '  ' }, 'Titolo, immagine e pulsante CTA'],
  ['intro', {}, 'Sezione nascosta'],
  ['intro', { introEnabled: true, introText: ' ', introSubtitle: 'Dal 1962' }, 'Dal 1962'],
  ['cards', { cardsEnabled: true }, 'Cucina autentica · Ingredienti selezionati'],
] as const)('the summary of %s with %j', (section, fields, summary) =>
  expect(summarizeHomeSection(section, { ...HOME, ...fields })).toBe(summary),
);

test('a draft lands around what was typed while it was on its way, down to the fields of a card', () => {
  const drafted = parseHomeContent(
    '{"heroTitle":"AI","heroSubtitle":"AI","cards":[{"title":"AI"},{},{"text":"AI"}]}',
  );
  const typed = withCard({ ...HOME, heroSubtitle: 'Mio', closingText: 'Mio' }, 0, {
    ...HOME.cards[0]!,
    imageUrl: '/mia.jpg',
  });
  expect(applyDraft(HOME, drafted, typed)).toMatchObject({
    heroTitle: 'AI',
    heroSubtitle: 'Mio',
    closingText: 'Mio',
    cards: [{ title: 'AI', imageUrl: '/mia.jpg' }, HOME.cards[1], { text: 'AI' }],
  });
});
