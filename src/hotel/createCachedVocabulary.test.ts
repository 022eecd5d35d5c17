/*
 * Checks that four calls make two requests: the first two share the failed one and get empty
 * lists, the third succeeds, and the fourth gets the list that was kept.
 */
import { expect, it } from 'vitest';
import { mockServer } from '../testing/mockServer';
import { createCachedVocabulary } from './createCachedVocabulary';

it('callers share one request, which is only repeated after a failure', async () => {
  const answers = [{ status: 500 }, { data: [{ code: 'TV', label: 'TV' }] }];
  const asked = mockServer(() => answers.shift() ?? { status: 500 });
  const { fetchList } = createCachedVocabulary('/api/public/room-amenities');

  expect(await Promise.all([fetchList(), fetchList()])).toEqual([[], []]);
  await fetchList();
  expect(await fetchList()).toHaveLength(1);
  expect(asked).toHaveLength(2);
});
