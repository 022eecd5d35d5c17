/*
 * Serves the staff's session endpoints. Sign-in checks the password, then whether the address is
 * confirmed, and only then opens a session. The refresh endpoint trades a refresh token for a new
 * pair, and sign-out closes the session named by the Authorization header.
 */
import { filledText, readAll, text } from '../kit/fields';
import { anyone, type Server } from '../kit/server';
import { closeSession, openSession, renewSession } from '../kit/sessions';
import { giveCsrfToken } from '../kit/csrf';
import { describeMember, signIn, staff, staffAccounts } from '../venue/staff';
import { requireVerified } from './credentials';

export function authRoutes(server: Server): void {
  server.app.get('/api/auth/csrf', giveCsrfToken);

  server.post('/api/auth/login', anyone, ({ platform, body }) => {
    const { email, password } = readAll(body, { email: filledText, password: text });
    const account = signIn(platform, email, password);
    // Comes after the password check, so only someone who knows the password learns that the
    // address is unconfirmed.
    requireVerified(platform, account.id);
    // Read before the change below, so that the response to the very first sign-in still reports
    // true.
    const { firstLogin } = account;
    if (firstLogin) staffAccounts(platform).change(account.id, { firstLogin: false });
    return { ...openSession(platform, 'staff', account.id), firstLogin };
  });

  server.post('/api/auth/refresh', anyone, ({ platform, body }) =>
    renewSession(platform, 'staff', readAll(body, { refreshToken: filledText }).refreshToken),
  );

  server.get('/api/auth/me', staff(), describeMember);

  server.post('/api/auth/logout', anyone, ({ platform, header }) =>
    closeSession(platform, 'staff', header('Authorization')),
  );
}
