interface Disturbance {
  method: string;
  path: string | RegExp;
  /** How many requests it meets. */
  times: number;
  delay: number;
  status?: number;
  body?: object;
}

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

type CutStream = () => void;

/** What tests let go wrong: refusals, slow answers, streams that break. Outside tests nothing ever does. */
export class Disturbances {
  #planned: Disturbance[] = [];
  readonly #streams = new Map<CutStream, (text: string) => void>();

  /** The next requests to the path get this answer, after a delay when one is given. */
  plan(method: string, path: string | RegExp, what: Partial<Omit<Disturbance, 'method' | 'path'>>): void {
    this.#planned.push({ method, path, times: 1, delay: 0, ...what });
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

  async meet(method: string, path: string): Promise<Response | undefined> {
    const met = this.#planned.find(
      (plan) =>
        plan.times > 0 &&
        plan.method === method &&
        (plan.path instanceof RegExp ? plan.path.test(path) : plan.path === path),
    );
    if (!met) return undefined;
    met.times -= 1;
    if (met.delay) await pause(met.delay);
    return met.status ? Response.json(met.body ?? {}, { status: met.status }) : undefined;
  }

  watchStream(cut: CutStream, write: (text: string) => void): () => void {
    this.#streams.set(cut, write);
    return () => void this.#streams.delete(cut);
  }
}
