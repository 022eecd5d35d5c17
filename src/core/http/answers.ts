import { AxiosError, type AxiosRequestConfig, type AxiosResponse } from 'axios';

/** How long a request waits for its answer, unless it brings a `timeout` of its own. */
export const TIMEOUT_MS = 30_000;
export const LONG_TIMEOUT_MS = 600_000;

/** Calls that the server answers only when an AI or an import has finished. */
const SLOW_PATHS =
  /\bai\b|translate|menu-migration|bom-proposal|print-studio\/projects\/\d+\/[a-z-]+-chat|\/export\b/;

export function timeoutFor({ url = '', data, responseType }: AxiosRequestConfig): number {
  const movesFile = data instanceof FormData || responseType === 'blob';
  return movesFile || SLOW_PATHS.test(url) ? LONG_TIMEOUT_MS : TIMEOUT_MS;
}

/** The failure carries no response, so that it counts as "nobody answered" and never as a refusal. */
export const unreadableAnswer = ({ config }: AxiosResponse) =>
  new AxiosError(`The answer to ${config.url} is not the platform's`, AxiosError.ERR_BAD_RESPONSE, config);

const isWebPage = (contentType: unknown) => /html/i.test(String(contentType));

/** axios hands over as a text what it can't parse: a page under a wrong type, or JSON that was cut. */
const UNPARSED = /^\s*[<{[]/;

/**
 * A hotspot or a proxy answers any request with its own page and the status 200. The platform's answer is
 * JSON or empty, or a file where one was asked for.
 */
export async function requirePlatformAnswer(response: AxiosResponse): Promise<AxiosResponse> {
  const { data, headers } = response;
  const type = String(headers['content-type']);
  const isForeign =
    data instanceof Blob
      ? isWebPage(type) || /^\s*<(!doctype html|html)/i.test(await data.slice(0, 256).text())
      : typeof data === 'string' && data.trim() !== '' && (!type.includes('json') || UNPARSED.test(data));
  if (isForeign) throw unreadableAnswer(response);
  return response;
}

/** The same for a stream, which is opened with `fetch`. */
export function requirePlatformStream({ headers, url }: Response): void {
  if (isWebPage(headers.get('content-type'))) throw new Error(`The answer to ${url} is not the platform's`);
}
