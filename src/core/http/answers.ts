import { buildSettings } from '../buildSettings';
import { HttpError, isWrite, send, type HttpAnswer, type HttpRequest } from './send';

/** How long a request waits for its answer, unless it brings a `timeout` of its own. */
export const TIMEOUT_MS = 30_000;
export const LONG_TIMEOUT_MS = 600_000;

/** Calls that the server answers only when an AI or an import has finished. */
const SLOW_PATHS =
  /\bai\b|translate|menu-migration|bom-proposal|print-studio\/projects\/\d+\/[a-z-]+-chat|\/export\b/;

export function timeoutFor({ url, data, responseType }: HttpRequest): number {
  const movesFile = data instanceof FormData || responseType === 'blob';
  return movesFile || SLOW_PATHS.test(url) ? LONG_TIMEOUT_MS : TIMEOUT_MS;
}

/** The failure carries no response, so that it counts as "nobody answered" and never as a refusal. */
const unreadableAnswer = (asked: HttpRequest) =>
  new HttpError(`The answer to ${asked.url} is not the platform's`, asked);

const isWebPage = (contentType: unknown) => /html/i.test(String(contentType));

/** What can't be parsed stays a text: a page under a wrong type, or JSON that was cut. */
const UNPARSED = /^\s*[<{[]/;

/**
 * A hotspot or a proxy answers any request with its own page and the status 200. The platform's answer is
 * JSON or empty, a plain word to a write, or a file where one was asked for.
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

/** The same for a stream, which is opened with `fetch`. */
export function requirePlatformStream({ headers, url }: Response): void {
  if (isWebPage(headers.get('content-type'))) throw new Error(`The answer to ${url} is not the platform's`);
}

/** A request outside every session: it carries no token and no cookie, and a refusal renews nothing. */
export async function sendAsNobody<Answer>(
  method: 'GET' | 'POST',
  path: string,
  data?: object,
): Promise<Answer> {
  const url = buildSettings.platformOrigin + path;
  const answer = await requirePlatformAnswer(await send<Answer>({ method, url, data, timeout: TIMEOUT_MS }));
  return answer.data;
}
