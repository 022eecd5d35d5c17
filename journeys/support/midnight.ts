import { inItaly, MINUTE } from '../../platform/kit/clock';

/**
 * Returns by how many milliseconds to set the clock back, usually 0. The demo is built for one day, so no file may run
 * past midnight. A file takes less than five minutes, and may move the platform's clock on by a quarter of an hour.
 */
export const setbackAt = (now: Date) => (inItaly(now).time >= '23:35' ? 30 * MINUTE : 0);

/** Sets the date back, and returns a function that restores it. Also runs in pages, so it uses nothing outside. */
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
