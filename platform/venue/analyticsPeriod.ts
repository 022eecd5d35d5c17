/*
 * Turns the period in a query into the ISO timestamp that many days before the platform clock's
 * current time.
 */
import { ANALYTICS_PERIODS } from '../../src/venue/settings/analyticsModel';
import { DAY } from '../kit/clock';
import { refuse } from '../kit/refusal';
import type { Request } from '../kit/server';

/** Returns when the period in the query starts. */
export function periodStart({ platform, query }: Request): string {
  // A missing period becomes NaN, which equals no entry, so it is refused with 400 like an
  // unlisted number.
  const days =
    ANALYTICS_PERIODS.find((period) => period === Number(query.period)) ??
    refuse(400, 'Il periodo è di 7, 30 o 90 giorni.');
  return new Date(platform.clock.now().getTime() - days * DAY).toISOString();
}
