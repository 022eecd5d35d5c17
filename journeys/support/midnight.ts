import { inItaly, MINUTE } from '../../platform/kit/clock';

/**
 * The demo is built for one day. No file lasts five minutes, and some move the platform's clock by a quarter of an hour.
 * One that begins in the day's last 25 minutes is set back by 30, so that midnight doesn't come in the middle of it.
 * Gives the milliseconds, mostly none.
 */
export const setbackAt = (now: Date) => (inItaly(now).time >= '23:35' ? 30 * MINUTE : 0);

/** Runs here and in every page, so it leans on nothing around it. Time goes on; gives what sets it right again. */
export function setDateBack(milliseconds: number): () => void {
  const RealDate = Date;
  const clock = { now: () => RealDate.now() - milliseconds };
  globalThis.Date = new Proxy(RealDate, {
    construct: (target, given, made) =>
      Reflect.construct(target, given.length > 0 ? given : [clock.now()], made),
    get: (target, key) => Reflect.get(key === 'now' ? clock : target, key),
  });
  return () => void (globalThis.Date = RealDate);
}
