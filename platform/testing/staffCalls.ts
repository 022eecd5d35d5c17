import type { RunningPlatform } from '../start';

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
export async function staffCalls(running: Running, email: string) {
  return guestCalls(running, `Bearer ${await staffToken(running, email)}`);
}

export async function staffToken(running: Running, email: string): Promise<string> {
  const call = await guestCalls(running);
  const password = running.platform.options.demoPassword;
  return (await call<{ accessToken: string }>('POST', '/api/auth/login', { email, password })).data
    .accessToken;
}
