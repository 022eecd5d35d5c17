import { apiClient } from '../../core/http/apiClient';

const BASE = '/api/restaurant/kiosk';

/** The request that hands over a kiosk order. It also calls the order's number on the guests' monitor. */
export const deliverKioskOrder = (orderId: number) =>
  ({ method: 'POST', url: `${BASE}/queue/deliver`, body: { orderId } }) as const;

/** Also voids the order's receipt. */
export const cancelKioskOrder = (id: number) => apiClient.post(`${BASE}/order/${id}/cancel`);

export const resetKioskMonitor = () => apiClient.post(`${BASE}/queue/reset`);
