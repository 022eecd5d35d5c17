/*
 * Keeps the customers' accounts and answers the requests for registering, signing in and resetting
 * a password. A newly registered account can't sign in with its password until the address is
 * verified through a mailed link, either the one for verification or the one for a reset. Routes
 * use the `customer` guard to require a signed-in customer, while `signedInCustomer` also lets
 * guests through. The mailed links carry the id of an account, so spending one tells an endpoint
 * whom to change without a session.
 */
import type { CustomerSession } from '../../src/core/session/customerSession';
import { HOUR } from '../kit/clock';
import { emailAddress, filledText, flag, read, readAll, text } from '../kit/fields';
import { mailedLinks } from '../kit/mailedLinks';
import { checkPassword, sameEmail, type PasswordAccount } from '../kit/passwordCheck';
import { refuse } from '../kit/refusal';
import { hashPassword } from '../kit/secrets';
import { anyone, type Guard, type Request, type Server } from '../kit/server';
import { closeSession, closeSessions, findSession, openSession, renewSession } from '../kit/sessions';
import { platformTable } from '../kit/store';

/** The marketplace's customers, and how they sign in. */
export interface CustomerAccount extends PasswordAccount {
  name: string;
  /**
   * Needed to sign in with a password. On its own, it proves the address only for accounts that
   * don't come from Google.
   */
  emailVerified: boolean;
  adultDeclared: boolean;
  viaGoogle?: boolean;
  favoriteIds?: number[];
  /** True once the customer has opened the link that proves that a Google account's address is theirs. */
  emailProven?: boolean;
  proofsSentAt?: number[];
  /** When a confirmed deletion is carried out. */
  deletesAt?: number | null;
}

export const customerAccounts = platformTable<CustomerAccount>('customerAccounts');

export interface CustomerRequest {
  customer: Readonly<CustomerAccount>;
}

/**
 * Returns undefined both without a valid session and if the session's account no longer exists.
 */
export function findCustomer({ platform, header }: Request): Readonly<CustomerAccount> | undefined {
  const session = findSession(platform, 'customer', header('Authorization'));
  return session && customerAccounts(platform).find(({ id }) => id === session.accountId);
}

/**
 * Returns the signed-in customer, if any. An expired token is refused, so that the client renews it. Otherwise, the
 * booking would be missing from the customer's account.
 */
export function signedInCustomer(request: Request): Readonly<CustomerAccount> | undefined {
  const account = findCustomer(request);
  // Requests without this kind of token go on as a guest's.
  if (!account && request.header('Authorization')?.startsWith('CustomerBearer '))
    refuse(401, 'La sessione è scaduta. Accedi di nuovo, o riprova per continuare senza account.');
  return account;
}

/**
 * `refuse` doesn't return, so handlers behind this guard can rely on having a customer.
 */
export const customer: Guard<CustomerRequest> = (request) => ({
  customer: findCustomer(request) ?? refuse(401, 'Accedi per continuare.'),
});

/** An address only counts as proven if the customer has opened a link from this platform. */
export const hasProvenEmail = ({ emailVerified, viaGoogle, emailProven }: Readonly<CustomerAccount>) =>
  emailProven ?? (emailVerified && !viaGoogle);

/**
 * Copies chosen fields, so that the password hash and the count of failed attempts don't reach the
 * client.
 */
function describe(account: Readonly<CustomerAccount>): CustomerSession {
  const { id, email, name, emailVerified, adultDeclared } = account;
  return { id, email, name, emailVerified, emailOwnershipProven: hasProvenEmail(account), adultDeclared };
}

const emailChecks = mailedLinks<{ accountId: number }>('customerEmailChecks', 24 * HOUR);
const passwordResets = mailedLinks<{ accountId: number }>('customerPasswordResets', 24 * HOUR);

// ── Endpoints ───────────────────────────────────────────────────────────────────────────────────────

const BASE = '/api/customer/auth';

export function customerRoutes(server: Server): void {
  server.post(`${BASE}/register`, anyone, ({ platform, body }) => {
    const fields = readAll(body, { name: filledText, email: emailAddress, password: filledText });
    // Read apart from the required fields, because the flag may be missing. It then counts as not
    // declared.
    const { adultDeclared = false } = read(body, { adultDeclared: flag });
    // Checked before the address is looked up, so that a short password gets the same answer for
    // known and unknown addresses.
    if (fields.password.length < 8) refuse(400, 'La password deve avere almeno 8 caratteri.');
    // The answer is the same if the address is known. Only the email to its owner says that it is registered.
    if (customerAccounts(platform).find(({ email }) => sameEmail(email, fields.email))) {
      // Leads to the page for requesting a reset and carries no token.
      const link = platform.link('/cliente/password-dimenticata');
      const text = `Se non riesci ad accedere, scegli una nuova password:\n${link}`;
      platform.mail.send({ to: fields.email, subject: 'Hai già un account', text, link });
      return {};
    }
    const account = customerAccounts(platform).add({
      name: fields.name,
      email: fields.email,
      passwordHash: hashPassword(fields.password),
      failedAttempts: 0,
      lockedUntil: 0,
      emailVerified: false,
      adultDeclared,
    });
    const letter = {
      to: account.email,
      subject: 'Conferma il tuo indirizzo',
      path: '/cliente/verifica-email',
    };
    emailChecks.send(platform, { accountId: account.id }, letter);
    return {};
  });

  server.post(`${BASE}/verify-email`, anyone, ({ platform, body }) => {
    const { token } = readAll(body, { token: filledText });
    // For a registered account that isn't from Google, this also makes `hasProvenEmail` true, so
    // bookings made with the address show up in its list.
    customerAccounts(platform).change(emailChecks.spend(platform, token).accountId, { emailVerified: true });
  });

  server.post(`${BASE}/login`, anyone, ({ platform, body }) => {
    const { email, password } = readAll(body, { email: filledText, password: text });
    const account = checkPassword(platform, customerAccounts(platform), email, password);
    // Comes after the password check, so that only somebody who knows the password learns that the
    // address is unverified.
    if (!account.emailVerified)
      refuse(
        403,
        "Conferma prima il tuo indirizzo: ti abbiamo scritto un'email. Se il link è scaduto, premi «Password dimenticata?».",
      );
    return openSession(platform, 'customer', account.id);
  });

  server.post(`${BASE}/refresh`, anyone, ({ platform, body }) =>
    renewSession(platform, 'customer', readAll(body, { refreshToken: filledText }).refreshToken),
  );

  server.post(`${BASE}/forgot-password`, anyone, ({ platform, body }) => {
    const { email } = readAll(body, { email: filledText });
    const account = customerAccounts(platform).find((candidate) => sameEmail(candidate.email, email));
    // An unknown address gets the same empty answer, so the form doesn't tell who has an account.
    if (account) {
      const letter = {
        to: account.email,
        subject: 'Scegli una nuova password',
        path: '/cliente/reset-password',
      };
      passwordResets.send(platform, { accountId: account.id }, letter);
    }
  });

  server.post(`${BASE}/reset-password`, anyone, ({ platform, body }) => {
    const { token, newPassword } = readAll(body, { token: filledText, newPassword: filledText });
    // Comes before the token is spent, so that a password that is too short doesn't use up the
    // link.
    if (newPassword.length < 8) refuse(400, 'La password deve avere almeno 8 caratteri.');
    const { accountId } = passwordResets.spend(platform, token);
    // Invalidate other links, so that the password can't be changed again by somebody who reads the emails later.
    passwordResets.revoke(platform, (about) => about.accountId === accountId);
    // Clearing the failed attempts and the lock lets the owner sign in at once with the new
    // password.
    customerAccounts(platform).change(accountId, {
      passwordHash: hashPassword(newPassword),
      failedAttempts: 0,
      lockedUntil: 0,
      // The link was sent by email, so it proves the address, too.
      emailVerified: true,
      emailProven: true,
    });
    // Signs out devices that still use a session from before the reset.
    closeSessions(platform, 'customer', accountId);
  });

  server.get(`${BASE}/me`, customer, (request) => describe(request.customer));

  // Open to anyone, so that a customer whose access token has expired can still sign out with the
  // refresh token.
  server.post(`${BASE}/logout`, anyone, ({ platform, header, body }) => {
    const { refreshToken } = read(body, { refreshToken: text });
    closeSession(platform, 'customer', header('Authorization'), refreshToken);
  });

  server.post('/api/customer/me/adult-declaration', customer, (request) => {
    customerAccounts(request.platform).change(request.customer.id, { adultDeclared: true });
  });
}
