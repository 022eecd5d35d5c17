import { readFile } from '../../core/http/apiClient';
import type { Order } from './ordersModel';

/** Reads all orders, and returns those that the screens need. A worker parses them, because they may go back a year. */
export async function readAllOrders(path: string): Promise<Order[]> {
  const answer = await readFile(path);
  const worker = new Worker(new URL('allOrders.worker.ts', import.meta.url), { type: 'module' });
  const needed = await new Promise<Order[] | undefined>((resolve, reject) => {
    worker.onmessage = ({ data }) => resolve(data);
    worker.onerror = reject;
    worker.postMessage(answer);
  }).finally(() => worker.terminate());
  return needed ?? Promise.reject(new Error('the list of orders is damaged'));
}
