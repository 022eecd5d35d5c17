import { expect, test } from 'vitest';
import {
  informativaLocale,
  isPublicMarketingPath,
  PLATFORM_BASE_URL,
  platformUrl,
} from './platformAddresses';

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
])('%j is none', (path) => {
  expect(isPublicMarketingPath(path)).toBe(false);
});

test('addresses on the platform', () => {
  expect(platformUrl('blog?pagina=2')).toBe(`${PLATFORM_BASE_URL}/blog?pagina=2`);
  expect(platformUrl('/blog')).toBe(`${PLATFORM_BASE_URL}/blog`);
  expect(informativaLocale('osteria-del-porto')).toBe(`${PLATFORM_BASE_URL}/osteria-del-porto/privacy`);
  for (const slug of ['Osteria', '-abc', 'due parole', '', undefined]) {
    expect(informativaLocale(slug)).toBeUndefined();
  }
});
