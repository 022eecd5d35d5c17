/*
 * Checks how an AI answer is merged into a stored page. Each case calls `draftedPage` with the
 * page that was sent, the answer and the page as it is now, and compares the JSON that would be
 * stored. When the last two pages differ, the difference stands for an edit made while the AI was
 * writing.
 */
import { expect, test } from 'vitest';
import { draftedPage } from './draftedPage';

const stored = { heroTitle: 'Chi siamo', heroImageUrl: '/sala.jpg', sectionAText: 'Dal 1962.' };
const sent = JSON.stringify(stored);
/**
 * An undefined draft becomes `null` here instead of a syntax error in `JSON.parse`.
 */
const pageOf = (json: string | undefined) => JSON.parse(json ?? 'null');

// Covers an empty answer, one that was cut off, and valid JSON that is not an object.
test.each(['', '{"heroTitle":', '"Ciao"', '[]', 'null'])('nothing is stored if the AI answers %j', (answer) =>
  expect(draftedPage('about', { sent, answer, isFirst: true }, sent)).toBeUndefined(),
);

test("the AI only changes what it was asked for, and keeps pictures and a colleague's changes", () => {
  const answer = JSON.stringify({ heroTitle: 'La nostra storia', heroImageUrl: '', sectionATitle: 'Ieri' });
  // Only the page as it is now says 1961. The answer doesn't mention `sectionAText`, so 1961 must
  // win over the 1962 that was sent.
  const now = JSON.stringify({ ...stored, sectionAText: 'Dal 1961.' });
  const page = pageOf(draftedPage('about', { sent, answer, isFirst: true }, now));
  expect(page).toMatchObject({
    heroTitle: 'La nostra storia',
    heroImageUrl: '/sala.jpg',
    sectionATitle: 'Ieri',
    sectionAText: 'Dal 1961.',
    sectionAEnabled: true,
  });
});

test("a blank text in the AI's answer only removes a text in a later message", () => {
  const answer = JSON.stringify({ heroTitle: '', sectionAText: 'Dal 1962, sul porto.' });
  const draft = { sent, answer, isFirst: true };
  expect(pageOf(draftedPage('about', draft, sent))).toMatchObject({
    heroTitle: 'Chi siamo',
    sectionAText: 'Dal 1962, sul porto.',
  });
  expect(pageOf(draftedPage('about', { ...draft, isFirst: false }, sent)).heroTitle).toBe('');
});

test('a hidden section only appears if the AI has written it, and has not asked to keep it hidden', () => {
  // The answer has a text for the welcome section and no switch, so that section appears. The
  // closing section also gets a text, but the answer's explicit `false` keeps it hidden.
  const hidden = JSON.stringify({ qualityEnabled: false, closingEnabled: false });
  const answer = JSON.stringify({
    heroTitle: 'Sul porto',
    welcomeText: 'Si mangia sul molo.',
    closingEnabled: false,
    closingText: 'A presto.',
  });
  const page = pageOf(draftedPage('home', { sent: hidden, answer, isFirst: true }, hidden));
  expect(page).toMatchObject({
    welcomeEnabled: true,
    introEnabled: false,
    cardsEnabled: false,
    qualityEnabled: false,
    closingEnabled: false,
    closingText: 'A presto.',
  });
});

test('a later message leaves a section hidden that was hidden in the meantime', () => {
  const hidden = JSON.stringify({ ...stored, sectionAEnabled: false });
  // The empty answer changes nothing, and as this is not the first message, no section is switched
  // on.
  const page = pageOf(draftedPage('about', { sent: hidden, answer: '{}', isFirst: false }, hidden));
  expect(page.sectionAEnabled).toBe(false);
});

test.each([
  ['a beach club', ['BALNEAZIONE'], 'Prenota un ombrellone'],
  ['a beach club with a bar', ['RISTORAZIONE', 'BALNEAZIONE'], 'Prenota'],
])('%s gets no button to book a table', (_venue, categories, button) => {
  const page = pageOf(draftedPage('home', { sent: '', answer: '{}', isFirst: true, categories }, ''));
  expect(page).toMatchObject({ ctaText: button, closingCta1Text: button });
});

test('a beach club with a few tables can have its own button to book one', () => {
  const own = JSON.stringify({ ctaText: 'Prenota un tavolo' });
  const draft = { sent: own, answer: '{}', isFirst: true, categories: ['BALNEAZIONE'] };
  expect(pageOf(draftedPage('home', draft, own)).ctaText).toBe('Prenota un tavolo');
});
