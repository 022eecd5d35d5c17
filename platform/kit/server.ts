import type { HttpBindings } from '@hono/node-server';
import { Hono, type Context, type MiddlewareHandler } from 'hono';
import { compress } from 'hono/compress';
import { cors } from 'hono/cors';
import type { html } from 'hono/html';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { checkCsrf } from './csrf';
import { writeEvent } from './events';
import type { Platform } from './platform';
import { refuse, Refusal } from './refusal';

/** A request, as its handler gets it. Guards add who sent it, and which venue it belongs to. */
export interface Request {
  platform: Platform;
  params: Record<string, string>;
  query: Record<string, string>;
  /** The `:id` in the path. */
  id: number;
  body: unknown;
  /** The files and fields of an upload. */
  form: FormData;
  header: (name: string) => string | undefined;
}

/** Lets a request through and adds to what is known about it, or refuses it. */
export type Guard<Known extends object> = (request: Request) => Known;

type Drawn = ReturnType<typeof html> | Response | undefined;

type Handler<Known extends object> = (request: Request & Known) => unknown;

export const anyone: Guard<object> = () => ({});

/** An answer that needs its own status or headers, such as a file. */
export class Reply {
  readonly status: number;
  readonly body: unknown;
  readonly headers: Record<string, string>;

  constructor(status: number, body?: unknown, headers: Record<string, string> = {}) {
    this.status = status;
    this.body = body;
    this.headers = headers;
  }
}

export const file = (bytes: Uint8Array, type: string, headers?: Record<string, string>) =>
  new Reply(200, bytes, { 'Content-Type': type, ...headers });

const HEARTBEAT_MS = 20_000;

/** Keeps other sites from framing the pages, and caches from storing the answers of the API. */
const protectAnswers =
  ({ clock }: Platform): MiddlewareHandler =>
  async (context, next) => {
    await next();
    const { headers } = context.res;
    context.header('X-Content-Type-Options', 'nosniff');
    // Phones set their clocks by this header. Node's own value would ignore that a test has moved the time.
    context.header('Date', clock.now().toUTCString());
    if (headers.get('Content-Type')?.startsWith('text/html'))
      context.header('Content-Security-Policy', "frame-ancestors 'self'");
    if (context.req.path.startsWith('/api/') && !headers.has('Cache-Control'))
      context.header('Cache-Control', 'no-store');
  };

/** The platform's HTTP server. Modules add their endpoints to it. The return value of a handler is the answer. */
export class Server {
  readonly app = new Hono();
  readonly #platform: Platform;
  readonly #routes = new Set<string>();

  constructor(platform: Platform) {
    this.#platform = platform;
    this.app.use(protectAnswers(platform));
    this.app.use(
      cors({
        origin: (asking) => (asking === platform.options.appOrigin ? asking : undefined),
        credentials: true,
        exposeHeaders: ['Content-Disposition', 'Date'],
      }),
    );
    this.app.use('/api/*', compress({ contentTypeFilter: /^application\/json/ }));
    this.app.use('/api/*', (context, next) => platform.disturbances.meet(context, next));
    // Answer a change only once it is on the disk, so that it survives a crash. Mailed links change records with a GET.
    this.app.use(async (context, next) => {
      const { changeCount } = platform.store;
      await next();
      if (context.req.method !== 'GET' || platform.store.changeCount !== changeCount)
        await platform.store.settle();
    });
    this.app.onError((error, context) => this.#refused(error, context));
  }

  get = this.#verb('GET');
  post = this.#verb('POST');
  put = this.#verb('PUT');
  patch = this.#verb('PATCH');
  delete = this.#verb('DELETE');

  /** Adds a check that runs before the endpoints added after it, and may refuse their requests. */
  before(
    pattern: string,
    check: (platform: Platform, call: { path: string; authorization?: string }) => void,
  ): void {
    this.app.use(pattern, ({ req }, next) => {
      check(this.#platform, { path: req.path, authorization: req.header('Authorization') });
      return next();
    });
  }

  /** Adds a stream of the events published under a topic. */
  stream<Known extends object>(
    path: string,
    guard: Guard<Known>,
    topicOf: (request: Request & Known) => string,
  ): void {
    this.app.get(this.#claim('GET', path), async (context) => {
      const request = await this.#read(context);
      const topic = topicOf({ ...request, ...guard(request) });
      const lastId = Number(request.header('Last-Event-ID')) || undefined;
      // Destroy the socket to simulate a broken connection: closing the stream would end it properly.
      const { outgoing } = context.env as HttpBindings;
      return this.#openStream(topic, lastId, () => outgoing.destroy());
    });
  }

  /** Adds a page that the platform renders, or handles its form. If `draw` returns undefined, the client takes over. */
  page(path: string, draw: (request: Request) => Drawn, method: 'GET' | 'POST' = 'GET'): void {
    this.app.on(method, path, async (context, next) => {
      const drawn = draw(await this.#read(context));
      if (drawn instanceof Response) return drawn;
      return drawn === undefined ? next() : context.html(drawn);
    });
  }

  /** Throws if the route exists, because only one handler would run. `:id` only matches digits, not `/reorder`. */
  #claim(method: string, path: string): string {
    const pattern = path.replace(/:id\b/, ':id{[0-9]+}');
    const route = `${method} ${pattern.replace(/:\w+/g, ':')}`;
    if (this.#routes.has(route)) throw new Error(`${method} ${path} is answered twice.`);
    this.#routes.add(route);
    return pattern;
  }

  #verb(method: string) {
    return <Known extends object>(path: string, guard: Guard<Known>, handler: Handler<Known>): void => {
      this.app.on(method, this.#claim(method, path), async (context) => {
        const request = await this.#read(context);
        checkCsrf(context);
        return answer(context, await handler({ ...request, ...guard(request) }));
      });
    };
  }

  async #read(context: Context): Promise<Request> {
    const { req } = context;
    const isUpload = req.header('Content-Type')?.startsWith('multipart/form-data') ?? false;
    const written = isUpload ? '' : await req.text();
    return {
      platform: this.#platform,
      params: req.param() as Record<string, string>,
      query: req.query(),
      id: Number(req.param('id')),
      body: written ? parseJson(written) : undefined,
      form: isUpload ? await req.formData() : new FormData(),
      header: (name) => req.header(name),
    };
  }

  #openStream(topic: string, lastId: number | undefined, cut: () => void): Response {
    const { events, disturbances } = this.#platform;
    const encoder = new TextEncoder();
    let close = () => {};
    const body = new ReadableStream<Uint8Array>({
      start(controller) {
        const write = (text: string) => controller.enqueue(encoder.encode(text));
        // Send a comment, so that the headers leave at once.
        write(':\n\n');
        const heartbeat = setInterval(() => write(':\n\n'), HEARTBEAT_MS);
        const unfollow = events.follow(topic, lastId, (event) => write(writeEvent(event)));
        const forget = disturbances.watchStream(cut, write);
        close = () => {
          clearInterval(heartbeat);
          unfollow();
          forget();
        };
      },
      cancel: () => close(),
    });
    return new Response(body, {
      headers: { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-cache' },
    });
  }

  #refused(error: Error, context: Context): Response {
    if (error instanceof Refusal) {
      return context.json({ message: error.message, ...error.details }, error.status as ContentfulStatusCode);
    }
    console.error(`${context.req.method} ${context.req.path}`, error);
    return context.json({ message: 'Il server ha avuto un problema. Riprova fra poco.' }, 500);
  }
}

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return refuse(400, 'La richiesta non è leggibile.');
  }
}

function answer(context: Context, result: unknown): Response {
  if (result instanceof Response) return result;
  const { status, body, headers } = result instanceof Reply ? result : new Reply(200, result);
  for (const [name, value] of Object.entries(headers)) context.header(name, value);
  if (body === undefined) return context.body(null, 204);
  if (body instanceof Uint8Array) return context.body(new Uint8Array(body), status as ContentfulStatusCode);
  return context.json(body as object, status as ContentfulStatusCode);
}
