/*
 * Checks that `keepAskedFields` takes only the requested fields from an AI answer and keeps the
 * photos, both at the top level and in the rows of a list.
 */
import { expect, test } from 'vitest';
import { HOME_CONTENT_DEFAULTS } from '../pages/homeContent';
import { keepAskedFields } from './askedFields';

const sent = { ...HOME_CONTENT_DEFAULTS, heroImageUrl: '/faro.jpg' };
const drafted = {
  ...sent,
  heroTitle: 'Nuovo',
  heroImageUrl: '',
  introText: 'Nuovo',
  closingTitle: 'Nuovo',
  closingOverlay: 'navy',
};
/**
 * Names the fields whose value differs from the one sent. They come in the key order of `sent`,
 * which the result is spread from, hence the overlay before the title below.
 */
const changed = (scope: Parameters<typeof keepAskedFields>[2]) =>
  Object.entries(keepAskedFields(sent, drafted, scope))
    .filter(([name, value]) => value !== sent[name as keyof typeof sent])
    .map(([name]) => name);

test('the AI only changes the requested fields, and never removes a photo', () => {
  // The hero counts as requested unless `includeHero` is false, so its title changes too. Its
  // blanked photo doesn't.
  expect(changed({ sectionIntro: true })).toEqual(['heroTitle', 'introText']);
  expect(changed({ includeHero: false, sectionClosing: true })).toEqual(['closingOverlay', 'closingTitle']);
  expect(changed({ includeHero: false, sectionClosing: true, closingCopyOnly: true })).toEqual([
    'closingTitle',
  ]);
});

test('a card keeps its photo when the AI rewrites its text', () => {
  const [first, ...others] = HOME_CONTENT_DEFAULTS.cards;
  const withPhoto = { ...sent, cards: [{ ...first, imageUrl: '/polpo.jpg' }, ...others] };
  // Blanks the photo of each card, so the first one can only come from the row at the same
  // position in `withPhoto`.
  const answer = {
    ...withPhoto,
    cards: sent.cards.map((card) => ({ ...card, title: 'Nuovo', imageUrl: '' })),
  };
  expect(keepAskedFields(withPhoto, answer, { sectionCards: true }).cards[0]).toMatchObject({
    title: 'Nuovo',
    imageUrl: '/polpo.jpg',
  });
});
