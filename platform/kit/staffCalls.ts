/*
 * Signs in to a running platform over HTTP and returns a function that sends further requests as
 * that member. The calls share one `headers` object, which starts with the CSRF cookie and header
 * and gains the access token after the login.
 */
import type { RunningPlatform } from '../start';

/** Calls a running platform as a member of staff, for tests: `call('PUT', '/api/…', body)`. */
export async function staffCalls({ origin, platform }: RunningPlatform, email: string) {
  const first = await fetch(`${origin}/api/auth/csrf`);
  const { token, headerName } = (await first.json()) as Record<string, string>;
  const headers: Record<string, string> = {
    'Content-Type': 'application/json',
    Cookie: `XSRF-TOKEN=${token}`,
    [headerName ?? '']: token ?? '',
  };

  async function call<Answer>(method: string, path: string, body?: unknown) {
    const response = await fetch(origin + path, { method, headers, body: JSON.stringify(body) });
    const text = await response.text();
    // An answer without a body gives `undefined`, because `JSON.parse('')` would throw.
    return { status: response.status, data: (text ? JSON.parse(text) : undefined) as Answer };
  }

  const password = platform.options.demoPassword;
  const { data } = await call<{ accessToken: string }>('POST', '/api/auth/login', { email, password });
  // `call` reads `headers` at each request, so changing the object here also signs in the later
  // ones.
  headers.Authorization = `Bearer ${data.accessToken}`;
  return call;
}
