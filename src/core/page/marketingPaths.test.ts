/*
 * Checks paths on both sides of each rule, such as trailing slashes, "/blogger" beside "/blog",
 * and a second segment after a prefix.
 */
import { expect, test } from 'vitest';
import { isPublicMarketingPath } from './marketingPaths';

test.each([
  '/',
  '/faq',
  '/faq//',
  '/blog/una-storia',
  '/ristoranti',
  '/lidi/rimini',
  '/per-pizzerie-roma',
  '/menu-digitale',
  '/software-bb',
])('%s is a marketing page', (path) => {
  expect(isPublicMarketingPath(path)).toBe(true);
});

test.each([
  '',
  'faq',
  '//',
  '/blogger',
  '/r/osteria/order',
  '/cliente/cerca',
  '/admin/register',
  '/prenota/conferma',
  '/per-bar-roma/menu',
  '/licenze-open-source',
])('%j is not a marketing page', (path) => {
  expect(isPublicMarketingPath(path)).toBe(false);
});
