/** A request that reached the mock server. */
export interface Asked {
  method: string;
  /** The path with its query. */
  url: string;
  path: string;
  headers: Record<string, unknown>;
  body: unknown;
}

interface Answer {
  /** 200 by default. */
  status?: number;
  data?: unknown;
  /** JSON by default. */
  type?: string;
}

export const NO_NETWORK = 'no network';

type Told = Answer | typeof NO_NETWORK;

/**
 * Replaces the server in unit tests. `answer` returns the response, and the returned list grows with every request. The
 * CSRF token that writes need is provided here, and not listed.
 */
export function mockServer(answer: (asked: Asked) => Told | Promise<Told>): Asked[] {
  const log: Asked[] = [];

  function tell(asked: Asked): Told | Promise<Told> {
    if (asked.path === '/api/auth/csrf') {
      document.cookie = 'XSRF-TOKEN=csrf';
      return { data: { token: 'csrf' } };
    }
    log.push(asked);
    return answer(asked);
  }

  /** The part of the browser's `XMLHttpRequest` that the client uses. */
  class Request {
    upload = {};
    responseType = '';
    status = 0;
    response: unknown;
    onload?: () => void;
    onerror?: () => void;
    onloadend?: () => void;
    private type = '';
    private asked: Asked = { method: '', url: '', path: '', headers: {}, body: undefined };

    open = (method: string, url: string) =>
      void Object.assign(this.asked, { method, url, path: url.split('?', 1)[0] });
    setRequestHeader = (name: string, value: string) => void (this.asked.headers[name] = value);
    getResponseHeader = () => this.type;
    getAllResponseHeaders = () => '';
    abort = () => undefined;

    async send(body: unknown): Promise<void> {
      this.asked.body = typeof body === 'string' ? JSON.parse(body) : body;
      const told = await tell(this.asked);
      if (told === NO_NETWORK) this.onerror?.();
      else {
        const { status = 200, data = '', type = 'application/json' } = told;
        this.status = status;
        this.type = type;
        this.response = typeof data === 'string' || data instanceof Blob ? data : JSON.stringify(data);
        this.onload?.();
      }
      this.onloadend?.();
    }
  }
  globalThis.XMLHttpRequest = Request as unknown as typeof XMLHttpRequest;
  return log;
}
