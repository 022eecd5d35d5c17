import { useState } from 'react';
import { todayInRome } from '../../core/text/dates';
import { usePolling } from './usePolling';

/**
 * Returns the current date in Italy as an ISO date, even if the device's clock is wrong. It changes at midnight if the
 * screen stays open.
 */
export function useToday(): string {
  const [today, setToday] = useState(() => todayInRome());
  usePolling(() => setToday(todayInRome()), 30_000);
  return today;
}
