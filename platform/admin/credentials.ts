/*
 * Keeps track of which staff addresses are unconfirmed and lets members choose a new password
 * through a mailed link. An account's row in the unverified table blocks sign-in through
 * requireVerified until markVerified removes it. sendPasswordLink mails a token; the reset route
 * spends it, stores the new hash and ends the account's sessions.
 */
import { MIN_PASSWORD_LENGTH } from '../../src/admin/entry/registerModel';
import { HOUR } from '../kit/clock';
import { filledText, readAll, text, type Reader } from '../kit/fields';
import { mailedLinks } from '../kit/mailedLinks';
import { sameEmail } from '../kit/passwordCheck';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { hashPassword } from '../kit/secrets';
import { anyone, type Server } from '../kit/server';
import { closeSessions } from '../kit/sessions';
import { platformTable } from '../kit/store';
import { staffAccounts } from '../venue/staff';

/** The email address and password that members sign in with. The address must be confirmed. */

export const unverified = platformTable<{ id: number; accountId: number }>('unverifiedStaff');
const resets = mailedLinks<{ accountId: number }>('staffPasswordResets', HOUR);

export function requireVerified(platform: Platform, id: number): void {
  if (unverified(platform).find(({ accountId }) => accountId === id))
    refuse(
      403,
      'Conferma prima il tuo indirizzo: apri il link che ti abbiamo mandato. Se è scaduto, premi «Password dimenticata?».',
    );
}

export const markVerified = (platform: Platform, id: number) =>
  unverified(platform).removeWhere(({ accountId }) => accountId === id);

/**
 * Works as a field reader, so a short password is refused while the body is being read. The
 * message spells out the minimum, so it has to change along with MIN_PASSWORD_LENGTH.
 */
export const newPassword: Reader<string> = (value, name) =>
  text(value, name).length >= MIN_PASSWORD_LENGTH
    ? (value as string)
    : refuse(400, 'La password deve avere almeno 8 caratteri.');

/** Sends a link for choosing a new password, or the first one. */
export function sendPasswordLink(
  platform: Platform,
  account: { id: number; email: string },
  letter: { subject: string; text?: string } = { subject: 'Reimposta la tua password' },
): void {
  // Withdraws earlier links, so that only the newest one works for an account.
  resets.revoke(platform, ({ accountId }) => accountId === account.id);
  const about = { accountId: account.id };
  resets.send(platform, about, { ...letter, to: account.email, path: '/admin/reset-password' });
}

export function passwordResetRoutes(server: Server): void {
  server.post('/api/auth/forgot-password', anyone, ({ platform, body }) => {
    const { email } = readAll(body, { email: filledText });
    // Inactive accounts get no link, and the answer below is the same whether or not an account
    // matched.
    const account = staffAccounts(platform).find((row) => row.active && sameEmail(row.email, email));
    if (account) sendPasswordLink(platform, account);
    return { message: "Se l'indirizzo è registrato, riceverai un link per reimpostare la password." };
  });

  server.post('/api/auth/reset-password', anyone, ({ platform, body }) => {
    // The password is checked before the link is spent, so one that is too short leaves the link
    // usable for another try.
    const sent = readAll(body, { token: filledText, newPassword });
    const { accountId } = resets.spend(platform, sent.token);
    // Clearing the failed attempts and the lock lets a member who was locked out sign in at once.
    staffAccounts(platform).change(accountId, {
      passwordHash: hashPassword(sent.newPassword),
      failedAttempts: 0,
      lockedUntil: 0,
    });
    // The link was sent by email, so it confirms the address, too.
    markVerified(platform, accountId);
    // Whoever is still signed in with the old password has to sign in again.
    closeSessions(platform, 'staff', accountId);
    return { message: 'Password aggiornata. Ora puoi accedere.' };
  });
}
