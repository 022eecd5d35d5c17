import type { Context, MiddlewareHandler, Next } from 'hono';

interface Disturbance {
  method: string;
  path: string | RegExp;
  /** How many requests it applies to. */
  times: number;
  delay: number;
  status?: number;
  body?: object;
  /** The answer ends once it has said this. */
  cutAfter?: string;
}

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

type CutStream = () => void;

function cutShort(answer: Response, last: string): Response {
  const decoder = new TextDecoder();
  let sent = '';
  const scissors = new TransformStream<Uint8Array, Uint8Array>({
    transform(piece, controller) {
      controller.enqueue(piece);
      sent += decoder.decode(piece, { stream: true });
      if (sent.includes(last)) controller.terminate();
    },
  });
  return new Response(answer.body?.pipeThrough(scissors), answer);
}

/** What tests let go wrong: refusals, slow answers, streams that break. Outside tests nothing ever does. */
export class Disturbances {
  #planned: Disturbance[] = [];
  readonly #streams = new Map<CutStream, (text: string) => void>();

  /** Handles every request for which nothing is planned. */
  always: MiddlewareHandler = (_, next) => next();

  /** A card payment counts only once the payer's page has brought its session. */
  isPaymentServiceSilent = false;

  /** The next requests to the path get this answer, after a delay when one is given. */
  plan(method: string, path: string | RegExp, what: Partial<Omit<Disturbance, 'method' | 'path'>>): void {
    this.#planned.push({ method, path, times: 1, delay: 0, ...what });
  }

  /** Drops what was planned and has not happened. */
  clear(): void {
    this.#planned = [];
  }

  /** Breaks every open stream, after the beginning of an event when one is given. */
  async cutStreams(halfWritten = ''): Promise<void> {
    const open = [...this.#streams];
    if (halfWritten) {
      for (const [, write] of open) write(halfWritten);
      await pause(50);
    }
    for (const [cut] of open) cut();
  }

  /** Lets a request through, unless something was planned for it. */
  async meet(context: Context, next: Next): Promise<Response | void> {
    const { method: sentMethod, path: sentPath } = context.req;
    const met = this.#planned.find(
      ({ times, method, path }) =>
        times > 0 &&
        method === sentMethod &&
        (path instanceof RegExp ? path.test(sentPath) : path === sentPath),
    );
    if (!met) return this.always(context, next);
    met.times -= 1;
    if (met.delay) await pause(met.delay);
    if (met.status === 204) return context.body(null, 204);
    if (met.status) return Response.json(met.body ?? {}, { status: met.status });
    await next();
    if (met.cutAfter) context.res = cutShort(context.res, met.cutAfter);
  }

  watchStream(cut: CutStream, write: (text: string) => void): () => void {
    this.#streams.set(cut, write);
    return () => void this.#streams.delete(cut);
  }
}
