import { useState } from 'react';
import { serverTime } from '../../core/http/serverClock';
import { todayInRome } from '../../core/text/dates';
import { usePolling } from './usePolling';

const todayByServer = () => todayInRome(new Date(serverTime()));

/**
 * The day at the venues, as an ISO day, also on a device whose clock is wrong. A screen that stays open over midnight goes
 * on with the new one.
 */
export function useToday(): string {
  const [today, setToday] = useState(todayByServer);
  usePolling(() => setToday(todayByServer()), 30_000);
  return today;
}
