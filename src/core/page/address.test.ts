/*
 * Checks how plain paths move into the fragment and where query values are read from. A route's
 * own value wins over the one in the page's address.
 */
import { expect, it, vi } from 'vitest';
import { movePlainPathIntoFragment, readQueryKey } from './address';

it.each([
  ['/r/osteria/order?t=12&qr=a%2Fb#menu', '/#/r/osteria/order?t=12&qr=a%2Fb#menu'],
  ['/admin', '/#/admin'],
  ['/', undefined],
  ['/?session=1#/admin/cassa', undefined],
  ['/index.html', undefined],
])('at the start, %s is moved to %s', (address, moved) => {
  const replaceState = vi.fn<History['replaceState']>();
  const location = new URL(address, 'https://orvetta.example');
  movePlainPathIntoFragment({ location, history: { replaceState } } as unknown as Window);
  // Undefined if `replaceState` was never called, which is how unmoved addresses are recognised.
  expect(replaceState.mock.lastCall?.[2]).toBe(moved);
});

// The value keeps its second "?" and ends at "&". A "?" after the inner "#" starts no query.
it.each([
  ['#/admin/login?returnTo=/admin/orders?table=4&expired=1#top', '/admin/orders?table=4'],
  ['#/admin/login#top?returnTo=/admin', "the page's own"],
  ['#/admin/login', "the page's own"],
])('in %s, the query value is %s', (hash, value) => {
  window.history.replaceState(null, '', `/?returnTo=the page's own${hash}`);
  expect(readQueryKey('returnTo')).toBe(value);
  expect(readQueryKey('missing')).toBeUndefined();
});
