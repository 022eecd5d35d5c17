import { useState } from 'react';
import { serverTime, TOLERANCE_MS } from '../../core/http/serverClock';
import { todayInRome } from '../../core/text/dates';
import { usePolling } from './usePolling';

/** A new day counts once it has begun for the server, too: a device may be some seconds fast. */
export const dayBegun = () => todayInRome(new Date(serverTime() - TOLERANCE_MS));

/**
 * Returns the current date in Italy as an ISO date, even if the device's clock is wrong. It changes at midnight if the
 * screen stays open.
 */
export function useToday(): string {
  const [today, setToday] = useState(() => todayInRome());
  usePolling(() => setToday(dayBegun()), 30_000);
  return today;
}
