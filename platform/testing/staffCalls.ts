import { openSession } from '../kit/sessions';
import type { RunningPlatform } from '../start';
import { staffAccounts } from '../venue/staff';

type Running = Pick<RunningPlatform, 'origin' | 'platform'>;

/** Returns a function that calls a running platform without signing in: `call('PUT', '/api/…', body)`. */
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

/** Returns a function that calls a running platform as a member of staff. */
export const staffCalls = (running: Running, email: string) =>
  guestCalls(running, `Bearer ${staffToken(running, email)}`);

/** Signs in without the password, because checking it takes longer than most tests. */
export function staffToken({ platform }: Pick<Running, 'platform'>, email: string): string {
  const member = staffAccounts(platform).find((account) => account.email === email);
  if (!member) throw new Error(`Nobody has the e-mail ${email}.`);
  return openSession(platform, 'staff', member.id).accessToken;
}
