import { unlessLeaving } from '../page/leaving';
import { learnServerTime } from './serverClock';

export interface HttpRequest {
  url: string;
  /** GET by default. */
  method?: string;
  /** What has no value is left out. */
  params?: object;
  headers?: Record<string, string | undefined>;
  /** A form or a file is sent as it is, anything else as JSON. */
  data?: unknown;
  responseType?: 'blob';
  /** How long to wait for the answer, in milliseconds. */
  timeout?: number;
  signal?: AbortSignal;
  /** Cookies go along also to another origin. */
  withCredentials?: boolean;
  onUploadProgress?: (progress: { loaded: number; total: number }) => void;
}

export interface HttpAnswer<Data = unknown> {
  status: number;
  /** The server's own word for the status; none over HTTP/2. */
  statusText: string;
  /** What the JSON says; the text where it can't be read, or the file that was asked for. */
  data: Data;
  contentType: string;
  config: HttpRequest;
}

/** A request that was refused, or that nobody answered: then it has no `response`. */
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

/** Whether a request may change something on the server. */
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

/** Sends one request. XMLHttpRequest, since `fetch` doesn't tell how much of a video has left. */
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
      // Whoever asked for a file gets the reason of a refusal as one, too.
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
