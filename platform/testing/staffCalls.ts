import { openSession } from '../kit/sessions';
import type { RunningPlatform } from '../start';
import { staffAccounts } from '../venue/staff';

type Running = Pick<RunningPlatform, 'origin' | 'platform'>;

/** Calls a running platform as anybody may, for tests: `call('PUT', '/api/…', body)`. */
export async function guestCalls({ origin }: Pick<RunningPlatform, 'origin'>, authorization = '') {
  const first = await fetch(`${origin}/api/auth/csrf`);
  const { token, headerName } = (await first.json()) as Record<string, string>;
  const headers: Record<string, string> = {
    Cookie: `XSRF-TOKEN=${token}`,
    [headerName ?? '']: token ?? '',
    ...(authorization && { Authorization: authorization }),
  };

  return async function call<Answer>(method: string, path: string, body?: unknown) {
    const sent =
      body instanceof FormData
        ? { headers, body }
        : { headers: { ...headers, 'Content-Type': 'application/json' }, body: JSON.stringify(body) };
    const response = await fetch(origin + path, { method, ...sent });
    const text = await response.text();
    return { status: response.status, data: (text ? JSON.parse(text) : undefined) as Answer };
  };
}

/** Calls it as a member of staff. */
export const staffCalls = (running: Running, email: string) =>
  guestCalls(running, `Bearer ${staffToken(running, email)}`);

/** Opens the session without the form: to check a password takes more time than most tests. */
export function staffToken({ platform }: Pick<Running, 'platform'>, email: string): string {
  const member = staffAccounts(platform).find((account) => account.email === email);
  if (!member) throw new Error(`Nobody has the e-mail ${email}.`);
  return openSession(platform, 'staff', member.id).accessToken;
}
