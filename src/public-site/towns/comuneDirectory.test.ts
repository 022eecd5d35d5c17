/*
 * Runs loadComuneDirectory against a mock server, and checks which towns get a page, how many
 * cards they show and how many requests that takes.
 */
import { expect, test } from 'vitest';
import { mockServer } from '../../testing/mockServer';
import { loadComuneDirectory } from './comuneDirectory';

const TOWNS = [{ slug: 'rimini', municipalityId: 7, nome: 'Rimini' }];

/** Mocks a town with `count` hotels. The fifth has no website. */
function townWith(count: number) {
  const places = Array.from({ length: count }, (_, index) => ({ slug: index === 4 ? '' : `hotel-${index}` }));
  // Moves on with each venue request, whatever page was asked for: 45 venues come as 20, 20 and 5.
  let page = 0;
  return mockServer(({ path }) => ({
    data: path.includes('comuni') ? TOWNS : places.slice(20 * page++, 20 * page),
  }));
}

// In the last case, 25 pages of 20 give 500 venues, and 499 without the one that lacks a slug.
test.each([
  [3, 3, 1],
  [20, 19, 2],
  [45, 44, 3],
  [600, 499, 25],
])('a town with %i venues shows %i of them (pages read: %i)', async (count, shown, pages) => {
  const asked = townWith(count);
  const directory = await loadComuneDirectory('hotel', 'rimini');
  expect(directory?.cards).toHaveLength(shown);
  expect(directory?.copy.h1).toBe('Hotel a Rimini');
  expect(asked).toHaveLength(1 + pages);
});

test('a town with only two venues has no page, and neither has an unknown town', async () => {
  townWith(2);
  expect(await loadComuneDirectory('hotel', 'rimini')).toBeNull();
  expect(await loadComuneDirectory('hotel', 'atlantide')).toBeNull();
});
