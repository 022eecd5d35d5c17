/*
 * Checks how paths are joined to the platform's origin with exactly one slash, and which slugs get
 * a privacy address.
 */
import { expect, test } from 'vitest';
import { informativaLocale, PLATFORM_BASE_URL, platformUrl } from './platformAddresses';

test('builds addresses on the platform, but no privacy notice for an invalid slug', () => {
  expect(platformUrl('blog?pagina=2')).toBe(`${PLATFORM_BASE_URL}/blog?pagina=2`);
  expect(platformUrl('/blog')).toBe(`${PLATFORM_BASE_URL}/blog`);
  expect(informativaLocale('osteria-del-porto')).toBe(`${PLATFORM_BASE_URL}/osteria-del-porto/privacy`);
  // The empty slug fails because the pattern needs a first character.
  for (const slug of ['Osteria', '-abc', 'due parole', '', undefined]) {
    expect(informativaLocale(slug)).toBeUndefined();
  }
});
