import { useState } from 'react';
import { todayInRome } from '../../core/text/dates';
import { usePolling } from './usePolling';

/**
 * The day at the venues, as an ISO day, also on a device whose clock is wrong. A screen that stays open over midnight goes
 * on with the new one.
 */
export function useToday(): string {
  const [today, setToday] = useState(() => todayInRome());
  usePolling(() => setToday(todayInRome()), 30_000);
  return today;
}
