import { readFile } from '../../core/http/apiClient';
import type { Order } from './ordersModel';

/** Reads the whole list, and gives what the screens need of it. A worker parses it, since it may hold a year's orders. */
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
