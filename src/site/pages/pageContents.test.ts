/*
 * Checks what happens to page content between storage and the editor: reading damaged or old JSON,
 * adapting sample texts, cleaning before a save, summarizing and merging AI drafts. The tests call
 * the real functions with plain values, without a DOM or mocks. Expected results are mostly built
 * from the exported defaults, so rewording a sample text rarely breaks them.
 */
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

// The cases fail at different depths: no text, invalid JSON, valid JSON that is not an object, a
// null value, too few cards, and known keys with a value of the wrong type.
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
])('a stored home page of %j is read as the defaults', (json) =>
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
  'on the page %s, a stored sample text that asks the owner to write is not shown',
  (page, introText) => {
    const { defaults } = VERTICAL_PAGE_VARIANTS[page];
    // The stored text starts like today's sample but goes on with a request to the owner.
    // Comparing with the whole defaults proves that the current introText takes its place.
    expect(readStoredContent(VERTICAL_PAGE_VARIANTS[page], JSON.stringify({ introText }))).toEqual(defaults);
  },
);

test("a hotel's new home page mentions neither a kitchen nor tables", () => {
  // With only 'HOTEL', the kitchen texts become empty and each 'Prenota un tavolo' becomes
  // 'Prenota una camera'.
  const { defaults } = fitSampleTexts(HOME_PAGE, ['HOTEL']);
  expect(defaults).toMatchObject({
    heroSubtitle: '',
    qualityText: '',
    eleganceText: '',
    closingText: '',
    closingCta1Text: 'Prenota una camera',
  });
});

test("an owner's text is kept even if it begins like a sample text", () => {
  // The first words equal the placeholder of section C, so recognizing sample texts by their
  // beginning would delete this one.
  const sectionCText = 'Presenta il tuo team... Mario in cucina, Anna in sala.';
  expect(readStoredContent(ABOUT_PAGE, JSON.stringify({ sectionCText }))).toMatchObject({ sectionCText });
});

test('unknown keys are kept, and missing card fields are filled with the defaults', () => {
  // One card for each fallback: an empty icon next to a text that was cleared, a null card, and a
  // card with only a title.
  const home = parseHomeContent('{"later":1,"cards":[{"icon":"","text":""},null,{"title":"Vini"}]}');
  expect(home).toMatchObject({
    later: 1,
    cards: [{ ...HOME.cards[0], text: '' }, HOME.cards[1], { ...HOME.cards[2], title: 'Vini' }],
  });
});

test('only the exact value "wide" makes a text layout wide', () => {
  // Section A has no stored value and inherits 'wide' from the base, while "Wide" in section B
  // turns into 'twoCol', which the base already has.
  const base = { ...ABOUT_PAGE_DEFAULTS, sectionATextLayout: 'wide' as const };
  expect(parseAboutPageContent('{"sectionBTextLayout":"Wide"}', base)).toEqual(base);
});

test('the home page is saved without invisible characters at the ends, and only its overlay can be transparent', () => {
  const kept = { ...HOME, closingOverlay: 'rgba(1,2,3,0.4)' };
  const typed = {
    heroTitle: '\u200BCiao\u200B a te ',
    heroBgColor: 'rgba(0,0,0,0.5)',
    welcomeBgColor: '',
    introSubtitleColor: 'red',
  };
  // The empty welcome colour and 'red' fall back to values that `kept` already holds, so they need
  // no line here. The invisible character inside the title stays, and the transparent hero colour
  // loses its alpha.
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
] as const)('the summary of the section %s with %j', (section, fields, summary) =>
  expect(summarizeHomeSection(section, { ...HOME, ...fields })).toBe(summary),
);

// Three versions meet: the starting content, the draft and what was typed. The subtitle was
// changed by both, and the typed one wins. In the first card the title comes from the draft and
// the photo from the owner.
test('an AI draft keeps what was typed in the meantime, even in single fields of a card', () => {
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
