/*
 * Reads a period from a query and tests whether an instant falls within it, judged by the calendar
 * day in Italy.
 */
import type { Period } from '../../src/core/text/period';
import { hourInItaly } from '../kit/clock';
import { matching, readAll } from '../kit/fields';

const day = matching(/^\d{4}-\d{2}-\d{2}$/, 'Il periodo non è valido.');

export const readPeriod = (query: unknown): Period => readAll(query, { from: day, to: day });

export const dayOf = (instant: string) => hourInItaly(instant).day;

export function isWithin({ from, to }: Period, instant: string | null): boolean {
  // Days are compared as text, and both end days count. A null instant is never within a period.
  const itsDay = instant && dayOf(instant);
  return itsDay !== null && itsDay >= from && itsDay <= to;
}
