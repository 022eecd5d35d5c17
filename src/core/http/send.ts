import { unlessLeaving } from '../page/leaving';
import { learnServerTime } from './serverClock';

export interface HttpRequest {
  url: string;
  /** GET by default. */
  method?: string;
  /** Null and undefined values are left out. */
  params?: object;
  headers?: Record<string, string | undefined>;
  /** Forms and files are sent as they are, anything else as JSON. */
  data?: unknown;
  responseType?: 'blob';
  /** How long to wait for the answer, in milliseconds. */
  timeout?: number;
  signal?: AbortSignal;
  /** Sends cookies even to another origin. */
  withCredentials?: boolean;
  onUploadProgress?: (progress: { loaded: number; total: number }) => void;
}

export interface HttpAnswer<Data = unknown> {
  status: number;
  /** The server's text for the status. Empty over HTTP/2. */
  statusText: string;
  /** The parsed JSON, the text if it can't be parsed, or the requested file. */
  data: Data;
  contentType: string;
  config: HttpRequest;
}

/** A request that was refused, or that got no answer. Without an answer, it has no `response`. */
export class HttpError extends Error {
  config: HttpRequest;
  response?: HttpAnswer;
  at = Date.now();

  constructor(message: string, config: HttpRequest, response?: HttpAnswer) {
    super(message);
    this.config = config;
    this.response = response;
  }
}

/** True if the request may change something on the server. */
export const isWrite = ({ method = 'GET' }: Pick<HttpRequest, 'method'>) =>
  /^(post|put|patch|delete)$/i.test(method);

function addressOf({ url, params = {} }: HttpRequest): string {
  const filled = Object.entries(params).filter(([, value]) => value !== undefined && value !== null);
  if (filled.length === 0) return url;
  return `${url}${url.includes('?') ? '&' : '?'}${new URLSearchParams(filled)}`;
}

const goesAsItIs = (data: unknown): data is XMLHttpRequestBodyInit | undefined =>
  data === undefined || data instanceof FormData || data instanceof Blob;

function parse(body: unknown): unknown {
  if (typeof body !== 'string') return body;
  try {
    return JSON.parse(body);
  } catch {
    return body;
  }
}

/** Sends one request. Uses XMLHttpRequest, because `fetch` doesn't report the progress of an upload. */
export function send<Data>(config: HttpRequest): Promise<HttpAnswer<Data>> {
  const { method = 'GET', data, responseType = '', signal, onUploadProgress } = config;
  const body = goesAsItIs(data) ? data : JSON.stringify(data);
  const headers = { ...(body !== data && { 'Content-Type': 'application/json' }), ...config.headers };
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    const fail = (reason: string) => () =>
      void unlessLeaving().then(() => reject(new HttpError(`${method} ${config.url}: ${reason}`, config)));
    const giveUp = fail('given up');
    const abort = () => request.abort();
    if (signal?.aborted) return giveUp();

    request.open(method.toUpperCase(), addressOf(config));
    request.timeout = config.timeout ?? 0;
    request.withCredentials = config.withCredentials ?? false;
    request.responseType = responseType;
    for (const [name, value] of Object.entries(headers)) if (value) request.setRequestHeader(name, value);
    if (onUploadProgress) request.upload.onprogress = onUploadProgress;

    request.onerror = fail('no answer');
    request.ontimeout = fail('no answer in time');
    request.onabort = giveUp;
    request.onload = async () => {
      learnServerTime(request.getAllResponseHeaders());
      const { status, statusText, response } = request;
      const isDone = status >= 200 && status < 300;
      // If a file was requested, the reason for a refusal comes as a file, too.
      const said = !isDone && response instanceof Blob ? await response.text() : response;
      const contentType = request.getResponseHeader('Content-Type') ?? '';
      const answer = { status, statusText, data: parse(said) as Data, contentType, config };
      if (isDone) resolve(answer);
      else reject(new HttpError(`${method} ${config.url}: status ${status}`, config, answer));
    };
    request.onloadend = () => signal?.removeEventListener('abort', abort);

    signal?.addEventListener('abort', abort);
    request.send(body);
  });
}
