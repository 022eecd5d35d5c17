import { DAY, MINUTE } from './clock';
import type { Platform } from './platform';
import { refuse } from './refusal';
import { fingerprint, newSecret, sameText, signature } from './secrets';
import { platformTable } from './store';

/**
 * Sessions of staff and customers. Access tokens are signed and expire soon. Refresh tokens are random and work once,
 * and only their hash is stored. Removing a session's row invalidates both.
 */

export type SessionKind = 'staff' | 'customer';

interface Session {
  id: number;
  kind: SessionKind;
  accountId: number;
  /** The venue that the member works in, if it isn't their own. Renewing the session keeps it. */
  venueId?: number | null;
  /** The hash of the refresh token. */
  refreshPrint: string;
  refreshUntil: number;
}

const ACCESS_LASTS = 15 * MINUTE;
const REFRESH_LASTS = 30 * DAY;

export const sessions = platformTable<Session>('sessions');
const keys = platformTable<{ id: number; key: string }>('keys');

const signingKey = (platform: Platform) =>
  (keys(platform).all()[0] ?? keys(platform).add({ key: newSecret() })).key;

const sign = (platform: Platform, claim: string) => signature(claim, signingKey(platform));

/** Creates an access token. It includes the venue, so a token from before a switch still opens the previous one. */
function accessTokenOf(platform: Platform, { id, venueId }: Pick<Session, 'id' | 'venueId'>): string {
  const claim = `${id}.${venueId ?? ''}.${platform.clock.now().getTime() + ACCESS_LASTS}`;
  return `${claim}.${sign(platform, claim)}`;
}

/** Creates a refresh token, and the session's fields that it is recognised by. */
function newRefreshToken(platform: Platform) {
  const refreshToken = newSecret();
  const refreshUntil = platform.clock.now().getTime() + REFRESH_LASTS;
  return { refreshToken, fields: { refreshPrint: fingerprint(refreshToken), refreshUntil } };
}

export function openSession(platform: Platform, kind: SessionKind, accountId: number) {
  const { refreshToken, fields } = newRefreshToken(platform);
  const session = sessions(platform).add({ kind, accountId, ...fields });
  return { accessToken: accessTokenOf(platform, session), refreshToken };
}

/** Returns the session that the refresh token can still renew, if any. */
function findRenewable(platform: Platform, kind: SessionKind, refreshToken: string) {
  const hash = fingerprint(refreshToken);
  const now = platform.clock.now().getTime();
  return sessions(platform).find(
    (row) => row.kind === kind && row.refreshPrint === hash && row.refreshUntil >= now,
  );
}

export function renewSession(platform: Platform, kind: SessionKind, spent: string) {
  const session = findRenewable(platform, kind, spent);
  if (!session) return refuse(401, 'La sessione è scaduta. Accedi di nuovo.');
  const { refreshToken, fields } = newRefreshToken(platform);
  sessions(platform).change(session.id, fields);
  return { accessToken: accessTokenOf(platform, session), refreshToken };
}

/** Moves the session to another venue, or back to the member's own. Only the access token changes. */
export function switchSession(platform: Platform, id: number, venueId: number | null): string {
  return accessTokenOf(platform, sessions(platform).change(id, { venueId }));
}

const SCHEMES: Record<SessionKind, string> = { staff: 'Bearer ', customer: 'CustomerBearer ' };

/** Returns the session whose valid access token is in the `Authorization` header, if any. */
export function findSession(platform: Platform, kind: SessionKind, authorization: string | undefined) {
  if (!authorization?.startsWith(SCHEMES[kind])) return undefined;
  const [id = '', venue = '', until = '', signed = ''] = authorization.slice(SCHEMES[kind].length).split('.');
  if (!sameText(sign(platform, `${id}.${venue}.${until}`), signed)) return undefined;
  if (Number(until) < platform.clock.now().getTime()) return undefined;
  const session = sessions(platform).find((row) => row.id === Number(id) && row.kind === kind);
  return session && { ...session, venueId: venue ? Number(venue) : undefined };
}

/** Signs out. The session is found by either of its tokens. */
export function closeSession(
  platform: Platform,
  kind: SessionKind,
  authorization: string | undefined,
  refreshToken = '',
): void {
  const session = findSession(platform, kind, authorization) ?? findRenewable(platform, kind, refreshToken);
  if (session) sessions(platform).remove(session.id);
}

export const closeSessions = (platform: Platform, kind: SessionKind, accountId: number) =>
  sessions(platform).removeWhere((row) => row.kind === kind && row.accountId === accountId);

// ── File cookies ────────────────────────────────────────────────────────────────────────────────────

const proofOf = (platform: Platform, id: number) => `${id}.${sign(platform, `files.${id}`)}`;

/** Returns a cookie for files that browsers load without a token. It opens only this path, until the session ends. */
export const openPathTo = (platform: Platform, { id }: { id: number }, path: string) =>
  `files=${proofOf(platform, id)}; Path=${path}; HttpOnly; SameSite=Lax`;

export function findSessionByCookie(platform: Platform, kind: SessionKind, cookies = '') {
  const proof = /(?:^|; )files=([^;]+)/.exec(cookies)?.[1] ?? '';
  const id = Number(proof.split('.')[0]);
  if (!sameText(proofOf(platform, id), proof)) return undefined;
  const now = platform.clock.now().getTime();
  return sessions(platform).find((row) => row.id === id && row.kind === kind && row.refreshUntil > now);
}
