/*
 * Covers where a login leads and how a failed one is explained.
 */
import { expect, test } from 'vitest';
import { acceptedReturnPath, pathAfterLogin, readLoginRefusal } from './loginModel';

const member = { firstLogin: false, consultant: false };

// The rows pin the order of the rules. Without an accepted path, a consultant goes to the
// consultants' area even on a first login, while a first login otherwise beats the requested page.
test.each([
  ['/admin/orders', member, '/admin/orders'],
  ['/admin/login?expired=1', member, '/admin'],
  ['/cliente/cerca', member, '/admin'],
  [null, member, '/admin'],
  ['/admin/orders', { ...member, firstLogin: true }, '/admin/onboarding'],
  [null, { firstLogin: true, consultant: true }, '/consulente'],
  ['/admin/orders', { ...member, consultant: true }, '/admin/orders'],
])('with returnTo %j, the login %j leads to %s', (returnTo, result, path) => {
  expect(pathAfterLogin(result, acceptedReturnPath(returnTo))).toBe(path);
});

const answer = (status: number, data = {}) => ({ response: { status, data } });

// Only a status below 500 may blame the credentials. A 502 or an error without a response says
// nothing about the password.
test.each([
  [answer(401, { message: 'Account bloccato.', attemptsRemaining: 1 }), 'Account bloccato.', true],
  [answer(401, { attemptsRemaining: 2 }), 'Credenziali non valide', false],
  [answer(502), 'Il server ha avuto un problema', false],
  [new Error('Network Error'), 'Non riesco a contattare il server', false],
])('explains a failed login, case %#', (error, message, lastAttempt) => {
  expect(readLoginRefusal(error)).toEqual({ message: expect.stringContaining(message), lastAttempt });
});
