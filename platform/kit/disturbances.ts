import type { Context, MiddlewareHandler, Next } from 'hono';

interface Disturbance {
  method: string;
  path: string | RegExp;
  /** How many requests it applies to. */
  times: number;
  delay: number;
  status?: number;
  body?: object;
  /** The answer is cut off after this text. */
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

/** Failures that tests ask for: refusals, slow answers, broken streams. Outside tests, nothing fails. */
export class Disturbances {
  #planned: Disturbance[] = [];
  readonly #streams = new Map<CutStream, (text: string) => void>();

  /** Handles every request without a planned disturbance. */
  always: MiddlewareHandler = (_, next) => next();

  /** True if the payment service sends no reports. Payments then only count once the payer's page sends the session. */
  isPaymentServiceSilent = false;

  /** Plans what happens to the next requests to the path: a delay, a refusal, or an answer that is cut off. */
  plan(method: string, path: string | RegExp, what: Partial<Omit<Disturbance, 'method' | 'path'>>): void {
    this.#planned.push({ method, path, times: 1, delay: 0, ...what });
  }

  /** Drops the disturbances that haven't happened yet. */
  clear(): void {
    this.#planned = [];
  }

  /** Breaks all open streams. With `halfWritten`, the start of an event, each stream breaks in the middle of one. */
  async cutStreams(halfWritten = ''): Promise<void> {
    const open = [...this.#streams];
    if (halfWritten) {
      for (const [, write] of open) write(halfWritten);
      await pause(50);
    }
    for (const [cut] of open) cut();
  }

  /** Lets a request through, unless a disturbance is planned for it. */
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
