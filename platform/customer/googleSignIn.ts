/*
 * Walks a customer from a form to an open session in two steps. The posted form finds or creates
 * an account and sends the browser back with a short-lived code; the app then exchanges that code,
 * together with its verifier, for a session. The table of codes links the two steps, and holds
 * only hashes of the codes.
 */
import { html } from 'hono/html';
import { MINUTE } from '../kit/clock';
import { filledText, readAll } from '../kit/fields';
import { sameEmail } from '../kit/passwordCheck';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { fingerprint, hashPassword, newSecret, sameText } from '../kit/secrets';
import { anyone, type Request, type Server } from '../kit/server';
import { openSession } from '../kit/sessions';
import { platformTable } from '../kit/store';
import { customerAccounts } from './customers';

/** Sign-in with Google, simulated by a test page. It accepts any address, so it only opens accounts that it created. */

const GOOGLE = '/api/customer/auth/google';
const CODE_LASTS = 5 * MINUTE;

const codes = platformTable<{
  id: number;
  accountId: number;
  /** The hash of the code. */
  print: string;
  /**
   * The fingerprint of a verifier that the app reveals only during the exchange, so the code alone
   * doesn't open a session.
   */
  challenge: string;
  /**
   * Clock time in milliseconds. The code still works at this exact moment, but not after it.
   */
  until: number;
}>('customerGoogleCodes');

const TEST_PAGE = html`<!doctype html>
  <html lang="it">
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width" />
    <title>Accesso di prova</title>
    <style>
      html {
        color-scheme: light dark;
        font: 1.125rem/1.5 system-ui;
      }
      form,
      label {
        display: grid;
      }
      form {
        gap: 1rem;
        max-width: 24rem;
        margin: 2rem auto;
      }
      input,
      button {
        padding: 0.6rem;
        font: inherit;
      }
    </style>
    <form method="post" enctype="multipart/form-data">
      <h1>Accesso di prova</h1>
      <p>Questa pagina fa le veci di Google: scegli tu chi sei.</p>
      <label>Nome <input name="name" required /></label>
      <label>Email <input name="email" type="email" required /></label>
      <button>Continua</button>
      <button name="cancel" value="yes" formnovalidate>Annulla</button>
    </form>
  </html>`;

/**
 * Returns undefined if the address belongs to an account that wasn't created here, which wayBack
 * treats as a failed sign-in. A new account gets the hash of a random secret that isn't kept, so
 * there is no password to sign in with.
 */
function accountFor(platform: Platform, email: string, name: string) {
  const known = customerAccounts(platform).find((account) => sameEmail(account.email, email));
  if (known) return known.viaGoogle ? known : undefined;
  return customerAccounts(platform).add({
    email,
    name,
    passwordHash: hashPassword(newSecret()),
    failedAttempts: 0,
    lockedUntil: 0,
    emailVerified: true,
    adultDeclared: false,
    viaGoogle: true,
  });
}

function wayBack({
  platform,
  form,
  query: { code_challenge: challenge, return: onward = '/cliente' },
}: Request) {
  const [email = '', name = ''] = ['email', 'name'].map((field) => String(form.get(field) ?? '').trim());
  // accountFor has to come last, because it may add an account. A missing challenge, an empty
  // address or a press on the cancel button stops the chain before that.
  const account = challenge && email && !form.has('cancel') && accountFor(platform, email, name);
  if (!account) return `/cliente/accedi?${new URLSearchParams({ error: 'google', return: onward })}`;
  const code = newSecret();
  const until = platform.clock.now().getTime() + CODE_LASTS;
  codes(platform).add({ accountId: account.id, print: fingerprint(code), challenge, until });
  return `/cliente/accesso-google?code=${code}`;
}

export function googleSignInRoutes(server: Server): void {
  server.page(`${GOOGLE}/start`, () => TEST_PAGE);
  server.page(
    `${GOOGLE}/start`,
    (request) => new Response(null, { status: 303, headers: { Location: wayBack(request) } }),
    'POST',
  );

  server.post(`${GOOGLE}/app-exchange`, anyone, ({ platform, body }) => {
    const { code, codeVerifier } = readAll(body, { code: filledText, codeVerifier: filledText });
    const found = codes(platform).find(({ print }) => print === fingerprint(code));
    // Removed before the checks, so each code gets one attempt: a wrong verifier or a late
    // exchange uses it up too.
    if (found) codes(platform).remove(found.id);
    if (
      !found ||
      found.until < platform.clock.now().getTime() ||
      !sameText(found.challenge, fingerprint(codeVerifier))
    )
      return refuse(400, 'Questo accesso non vale più.');
    // Reached only when the code exists, hasn't expired and the verifier's fingerprint equals the
    // stored challenge.
    return openSession(platform, 'customer', found.accountId);
  });
}
