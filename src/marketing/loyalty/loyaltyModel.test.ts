/*
 * Pins the choice of the next reward, and the Italian wording of how long ago something happened,
 * to tables of fixed inputs.
 */
import { expect, test } from 'vitest';
import { nextReward, relativeActivityText } from './loyaltyModel';

/**
 * Two rewards cost 50, so the 40-point case also checks that the first of equals wins.
 */
const rewards = [50, 30, 50].map((pointsRequired, id) => ({
  id,
  name: '',
  pointsRequired,
  active: true,
  displayOrder: 0,
}));

test.each([
  [40, { reward: rewards[0], gap: 10, percent: 80 }],
  [-30, { reward: rewards[1], gap: 60, percent: 0 }],
  [50, undefined],
])('with %i points, the next reward is the cheapest one that the guest cannot afford yet', (points, next) => {
  expect(nextReward(rewards, points)).toEqual(next);
});

test.each([
  [30, 'Pochi secondi fa'],
  [90, '1 minuti fa'],
  [86_399, '23 ore fa'],
  [86_400, '1 giorno fa'],
  [45 * 86_400, '1 mese fa'],
  [95 * 86_400, '3 mesi fa'],
])('%i seconds ago is shown as "%s"', (seconds, text) => {
  // Starting from the epoch makes `now` simply the age in milliseconds.
  expect(relativeActivityText(new Date(0).toISOString(), seconds * 1000)).toBe(text);
});
