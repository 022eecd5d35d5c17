import { useState } from 'react';
import { localIsoDate } from '../../core/text/dates';
import { usePolling } from './usePolling';

/** Today as an ISO day. A screen that stays open over midnight goes on with the new one. */
export function useToday(): string {
  const [today, setToday] = useState(localIsoDate);
  usePolling(() => setToday(localIsoDate()), 30_000);
  return today;
}
