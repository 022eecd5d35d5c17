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

/** What a member signs in with: an address that is proven to be his, and a password that he can replace. */

export const unverified = platformTable<{ id: number; accountId: number }>('unverifiedStaff');
const resets = mailedLinks<{ accountId: number }>('staffPasswordResets', HOUR);

export function requireVerified(platform: Platform, id: number): void {
  if (unverified(platform).find(({ accountId }) => accountId === id))
    refuse(403, 'Conferma prima il tuo indirizzo: apri il link che ti abbiamo mandato.');
}

export const markVerified = (platform: Platform, id: number) =>
  unverified(platform).removeWhere(({ accountId }) => accountId === id);

export const newPassword: Reader<string> = (value, name) =>
  text(value, name).length >= MIN_PASSWORD_LENGTH
    ? (value as string)
    : refuse(400, 'La password deve avere almeno 8 caratteri.');

export function passwordResetRoutes(server: Server): void {
  server.post('/api/auth/forgot-password', anyone, ({ platform, body }) => {
    const { email } = readAll(body, { email: filledText });
    const account = staffAccounts(platform).find((row) => row.active && sameEmail(row.email, email));
    if (account) {
      resets.revoke(platform, ({ accountId }) => accountId === account.id);
      const letter = {
        to: account.email,
        subject: 'Reimposta la tua password',
        path: '/admin/reset-password',
      };
      resets.send(platform, { accountId: account.id }, letter);
    }
    return { message: 'Se l’indirizzo è registrato, riceverai un link per reimpostare la password.' };
  });

  server.post('/api/auth/reset-password', anyone, ({ platform, body }) => {
    const sent = readAll(body, { token: filledText, newPassword });
    const { accountId } = resets.spend(platform, sent.token);
    staffAccounts(platform).change(accountId, {
      passwordHash: hashPassword(sent.newPassword),
      failedAttempts: 0,
      lockedUntil: 0,
    });
    // The link came by mail, so it proves the address as well.
    markVerified(platform, accountId);
    closeSessions(platform, 'staff', accountId);
    return { message: 'Password aggiornata. Ora puoi accedere.' };
  });
}
