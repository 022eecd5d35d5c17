/*
 * Checks that features still to come stay hidden, and that the link table matches the features
 * shown.
 */
import { expect, test } from 'vitest';
import { LANDING_FEATURES } from '../landingFeatures';
import { dropComingSoonSentences, FEATURE_PAGE_LINKS, OPEN_FEATURES } from './openFeatures';

test('features that are not available yet are neither listed nor mentioned', () => {
  // The count is exact, so this fails when an unavailable feature is added or one opens; update
  // the number then.
  expect(LANDING_FEATURES.length - OPEN_FEATURES.length).toBe(2);
  expect(dropComingSoonSentences('Prenoti il posto. Il pagamento è In Arrivo! E ordini.')).toBe(
    'Prenoti il posto. E ordini.',
  );
  const shown = OPEN_FEATURES.map(({ body }) => dropComingSoonSentences(body)).join(' ');
  expect(shown).not.toMatch(/in arrivo/i);
});

test('each link belongs to a feature that is shown', () => {
  const titles = OPEN_FEATURES.map(({ title }) => title);
  // The keys are typed as plain strings, so only this check catches a misspelled or renamed title.
  expect(Object.keys(FEATURE_PAGE_LINKS).filter((title) => !titles.includes(title))).toEqual([]);
});
