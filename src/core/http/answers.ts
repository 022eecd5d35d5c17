import { AxiosError, type AxiosRequestConfig, type AxiosResponse } from 'axios';

/** How long a request waits for its answer, unless it brings a `timeout` of its own. */
export const TIMEOUT_MS = 30_000;
export const LONG_TIMEOUT_MS = 600_000;

/** Calls that the server answers only when an AI or an import has finished. */
const SLOW_PATHS = /\bai\b|translate|menu-migration|bom-proposal|placemat-chat|\/export\b/;

export function timeoutFor({ url = '', data, responseType }: AxiosRequestConfig): number {
  const movesFile = data instanceof FormData || responseType === 'blob' || responseType === 'arraybuffer';
  return movesFile || SLOW_PATHS.test(url) ? LONG_TIMEOUT_MS : TIMEOUT_MS;
}

/** The failure carries no response, so that it counts as "nobody answered" and never as a refusal. */
export const unreadableAnswer = ({ config }: AxiosResponse) =>
  new AxiosError(`The answer to ${config.url} is not the platform's`, AxiosError.ERR_BAD_RESPONSE, config);

/**
 * A hotspot or a proxy answers any request with its own page and the status 200. The platform's answer is
 * JSON or empty, or a file where one was asked for. A call for a text says `responseType: 'text'`.
 */
export function requirePlatformAnswer(response: AxiosResponse): AxiosResponse {
  const { data, config, headers } = response;
  const type = String(headers['content-type'] ?? '');
  const { responseType = 'json' } = config;
  const isForeign =
    responseType === 'json'
      ? typeof data === 'string' && data.trim() !== '' && !type.includes('json')
      : responseType !== 'text' && type.includes('text/html');
  if (isForeign) throw unreadableAnswer(response);
  return response;
}
