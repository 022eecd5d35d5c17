/*
 * Checks the policy text for a build with some services and for one with none. A small parser
 * turns the text back into lists of sources, so the assertions can name single directives.
 */
import { expect, test } from 'vitest';
import { contentSecurityPolicy } from './contentSecurityPolicy';

const read = (policy: string) =>
  Object.fromEntries(policy.split('; ').map((line) => [line.split(' ', 1)[0], line.split(' ').slice(1)]));

test('a build allows the external services that it uses, its platform and its inline script', () => {
  // Analytics is off and must add no host. The platform's closing slash must disappear.
  const settings = { VITE_STRIPE: 'on', VITE_ANALYTICS: 'off', VITE_PLATFORM_ORIGIN: 'https://api.example/' };
  const policy = read(contentSecurityPolicy(settings, ['alert(1)']));
  expect(policy['script-src']).toEqual([
    "'self'",
    "'sha256-bhHHL3z2vDgxUt0W3dWQOrprscmda2Y5pLsLg4GF+pI='",
    'https://js.stripe.com',
  ]);
  expect(policy['connect-src']).toEqual(["'self'", 'https://api.example', 'https://api.stripe.com']);
  expect(policy['object-src']).toEqual(["'none'"]);
});

test('a build without external services only connects to its own origin', () => {
  const policy = read(contentSecurityPolicy({}, []));
  expect(policy['script-src']).toEqual(["'self'"]);
  expect(policy['connect-src']).toEqual(["'self'"]);
  // Without any frame host the directive must say 'none', not stay empty.
  expect(policy['frame-src']).toEqual(["'none'"]);
});
