import { apiClient } from '../../core/http/apiClient';

const BASE = '/api/restaurant/kiosk';

/** Also calls the order's number on the guests' monitor. */
export const deliverKioskOrder = (orderId: number) => apiClient.post(`${BASE}/queue/deliver`, { orderId });

/** Also voids its receipt. */
export const cancelKioskOrder = (id: number) => apiClient.post(`${BASE}/order/${id}/cancel`);

export const resetKioskMonitor = () => apiClient.post(`${BASE}/queue/reset`);
