import { useState } from 'react';
import { serverTime, TOLERANCE_MS } from '../../core/http/serverClock';
import { todayInRome } from '../../core/text/dates';
import { usePolling } from './usePolling';

/** Returns the date of the last day that has also begun on the server. The device may be a few seconds ahead. */
export const dayBegun = () => todayInRome(new Date(serverTime() - TOLERANCE_MS));

/**
 * Returns the current date in Italy as an ISO date, even if the device's clock is wrong. It changes at midnight if the
 * screen stays open.
 */
export function useToday(): string {
  const [today, setToday] = useState(() => todayInRome());
  // `dayBegun` is late, so it must not replace a date that is already right.
  usePolling(() => setToday((shown) => (shown === todayInRome() ? shown : dayBegun())), 30_000);
  return today;
}
