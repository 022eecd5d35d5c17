/*
 * Pins down the rules of the search texts: how an AI draft is read, which source wins in a link
 * preview, and how hosts and long texts are shortened.
 */
import { expect, test } from 'vitest';
import {
  readSearchTexts,
  resolveSharePreview,
  searchFormOf,
  shareHostLabel,
  truncateWithEllipsis,
} from './searchTexts';

test('an AI draft only changes the texts that it contains, cut to their limits, and is ignored if it is invalid', () => {
  // 75 characters come back as 60. The description is a number, so it is dropped and not converted
  // to "4".
  expect(readSearchTexts(JSON.stringify({ seoTitle: 'x'.repeat(75), seoDescription: 4 }))).toEqual({
    seoTitle: 'x'.repeat(60),
  });
  expect(readSearchTexts('{"seoTitle":')).toBeUndefined();
  // Valid JSON, but a list and not a record.
  expect(readSearchTexts('[]')).toBeUndefined();
});

test('the preview of a shared link falls back to the search texts, then to the venue', () => {
  // The home content is deliberately broken JSON: it must count as having no cover, not throw.
  const venue = { name: 'Osteria', description: 'Pesce', logoUrl: '/logo.png', homeContent: '{' };
  // The blank `ogTitle` must be skipped like a missing one.
  const form = searchFormOf({ seoTitle: 'Osteria — Pesce', ogTitle: '  ' });
  expect(resolveSharePreview(form, venue)).toEqual({
    source: 'logo',
    imageUrl: '/logo.png',
    title: 'Osteria — Pesce',
    description: 'Pesce',
  });
  const withCover = { ...venue, homeContent: '{"heroImageUrl":"/sala.jpg"}' };
  expect(resolveSharePreview(form, withCover)).toMatchObject({ source: 'cover', imageUrl: '/sala.jpg' });
  expect(resolveSharePreview(form, { ...venue, logoUrl: '' }).source).toBe('platform');
});

test.each([
  ['https://www.orvetta.example/osteria', 'orvetta.example'],
  ['www.orvetta.example/osteria', 'orvetta.example'],
])('%s is shown as %s', (address, label) => expect(shareHostLabel(address)).toBe(label));

test('a text is only cut if it is too long, and never after a space', () => {
  // The limit applies after trimming: five characters become three, which fit.
  expect(truncateWithEllipsis(' abc ', 3)).toBe('abc');
  expect(truncateWithEllipsis('ab cd', 3)).toBe('ab…');
});
