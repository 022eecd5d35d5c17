/*
 * Checks a sign-in against any table of password accounts. Failures and the end of a lock are kept
 * in the account's own record, so each attempt depends on what the previous one stored there.
 */
import { MINUTE } from './clock';
import type { Platform } from './platform';
import { refuse } from './refusal';
import { isPassword } from './secrets';
import type { Table } from './store';

/** The fields of every account that signs in with a password. */
export interface PasswordAccount {
  id: number;
  email: string;
  passwordHash: string;
  failedAttempts: number;
  lockedUntil: number;
}

const ATTEMPTS = 5;
const LOCK_LASTS = 15 * MINUTE;

export const sameEmail = (left: string, right: string) =>
  left.trim().toLowerCase() === right.trim().toLowerCase();

/** Returns the account with this email and password. Too many wrong attempts lock it for a while. */
export function checkPassword<Account extends PasswordAccount>(
  platform: Platform,
  accounts: Table<Account>,
  email: string,
  password: string,
): Readonly<Account> {
  const now = platform.clock.now().getTime();
  const account = accounts.find((candidate) => sameEmail(candidate.email, email));
  if (!account) return refuse(401, 'Email o password non corretti.');
  // Comes before the password check, so even the right password is refused during a lock, and
  // attempts made then don't prolong it.
  if (account.lockedUntil > now)
    return refuse(423, 'Troppi tentativi errati: accesso bloccato. Riprova fra qualche minuto.');

  const note = (failedAttempts: number, lockedUntil: number) =>
    accounts.change(account.id, { failedAttempts, lockedUntil } as Partial<Omit<Account, 'id'>>);
  // Success clears earlier failures, so only consecutive ones add up.
  if (isPassword(password, account.passwordHash)) return note(0, 0);

  const failed = account.failedAttempts + 1;
  const locks = failed >= ATTEMPTS;
  // The fifth failure stores a count of 0 with the lock, so five new attempts are available once
  // its 15 minutes are over.
  note(locks ? 0 : failed, locks ? now + LOCK_LASTS : 0);
  return refuse(401, 'Email o password non corretti.', { attemptsRemaining: ATTEMPTS - failed });
}
