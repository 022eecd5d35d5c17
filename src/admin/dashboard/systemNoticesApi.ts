import { queryOptions } from '@tanstack/react-query';
import { apiClient, readList } from '../../core/http/apiClient';
import { dismissAlso, readDismissed } from '../../core/page/dismiss';

/** An announcement from the platform to the staff of all venues. */
export interface SystemNotice {
  id: number;
  type: 'WARNING' | 'MAINTENANCE' | 'INFO';
  title: string;
  message: string;
}

const PATH = '/api/notifications';
const CLOSED_KEY = 'ovt_dismissed_notifications';

/** The notices that the member hasn't closed yet, neither here nor on another device. */
export const systemNoticesQuery = queryOptions({
  queryKey: ['system-notices'],
  queryFn: async () => {
    const closedElsewhere = readList<number>(`${PATH}/dismissed`).catch(() => []);
    const active = await readList<SystemNotice>(`${PATH}/active`);
    dismissAlso(CLOSED_KEY, await closedElsewhere);
    const closed = readDismissed(CLOSED_KEY);
    return active.filter(({ id }) => !closed.includes(id));
  },
  staleTime: 0,
});

/** Closes the notice here at once, and on the member's other devices as soon as the server knows. */
export function closeSystemNotice(id: number): void {
  dismissAlso(CLOSED_KEY, [id]);
  apiClient.post(`${PATH}/${id}/dismiss`).catch(() => undefined);
}
