import { buildSettings } from '../buildSettings';
import { HttpError, isWrite, send, type HttpAnswer, type HttpRequest } from './send';

/** How long requests wait for an answer, unless they set their own `timeout`. */
export const TIMEOUT_MS = 30_000;
export const LONG_TIMEOUT_MS = 600_000;

/** Calls that are answered only once an AI or an import has finished. */
const SLOW_PATHS =
  /\bai\b|translate|menu-migration|bom-proposal|print-studio\/projects\/\d+\/[a-z-]+-chat|\/export\b/;

export function timeoutFor({ url, data, responseType }: HttpRequest): number {
  const movesFile = data instanceof FormData || responseType === 'blob';
  return movesFile || SLOW_PATHS.test(url) ? LONG_TIMEOUT_MS : TIMEOUT_MS;
}

/** Has no `response`, so that it counts as "no answer" and never as a refusal. */
const unreadableAnswer = (asked: HttpRequest) =>
  new HttpError(`The answer to ${asked.url} is not the platform's`, asked);

const isWebPage = (contentType: unknown) => /html/i.test(String(contentType));

/** Matches texts that should have been parsed: a web page with the wrong type, or truncated JSON. */
const UNPARSED = /^\s*[<{[]/;

/**
 * Rejects answers that don't come from the platform: a hotspot or proxy answers any request with its own page and
 * status 200. The platform sends JSON or nothing, a plain word after a write, or the requested file.
 */
export async function requirePlatformAnswer<Data>(answer: HttpAnswer<Data>): Promise<HttpAnswer<Data>> {
  const { data, contentType, config } = answer;
  const mayBeWord = contentType.includes('json') || (isWrite(config) && !isWebPage(contentType));
  const isForeign =
    data instanceof Blob
      ? isWebPage(contentType) || /^\s*<(!doctype html|html)/i.test(await data.slice(0, 256).text())
      : typeof data === 'string' && data.trim() !== '' && (!mayBeWord || UNPARSED.test(data));
  if (isForeign) throw unreadableAnswer(config);
  return answer;
}

/** Like `requirePlatformAnswer`, but for streams, which are opened with `fetch`. */
export function requirePlatformStream({ headers, url }: Response): void {
  if (isWebPage(headers.get('content-type'))) throw new Error(`The answer to ${url} is not the platform's`);
}

/** Sends a request without a session: it has no token and no cookies, and a refusal renews nothing. */
export async function sendAsNobody<Answer>(
  method: 'GET' | 'POST',
  path: string,
  data?: object,
): Promise<Answer> {
  const url = buildSettings.platformOrigin + path;
  const answer = await requirePlatformAnswer(await send<Answer>({ method, url, data, timeout: TIMEOUT_MS }));
  return answer.data;
}
