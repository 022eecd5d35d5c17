/*
 * Checks that a venue gets a specific noun just when it is either a hotel or a beach resort, and
 * the general one for none, both or a restaurant.
 */
import { expect, test } from 'vitest';
import type { BusinessCategory } from '../../venue/restaurant';
import { venueNounPhrase } from './seoChecklistModel';

test.each<[BusinessCategory[], string]>([
  [[], 'del tuo locale'],
  [['HOTEL'], 'della tua struttura'],
  [['BALNEAZIONE'], 'del tuo stabilimento'],
  [['HOTEL', 'BALNEAZIONE'], 'del tuo locale'],
  [['HOTEL', 'RISTORAZIONE'], 'del tuo locale'],
])('a venue with the categories %j is called "%s"', (categories, phrase) => {
  const { of, noun } = venueNounPhrase(categories);
  expect(`${of} ${noun}`).toBe(phrase);
});
