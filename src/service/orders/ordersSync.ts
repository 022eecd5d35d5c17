import { sentAt } from './newestOrders';
import type { Order } from './ordersModel';

/** Set while the stream of events is open. `readBackTo` is when the oldest order was sent that was read since then. */
let stream: { readBackTo?: number } | undefined;

/**
 * Knows which orders on the screen are as they are on the server: those read since the stream of events opened, because
 * the stream tells of every change after that.
 */
export const ordersSync = {
  streamOpened(): void {
    stream = {};
  },
  streamBroke(): void {
    stream = undefined;
  },
  /** Call this when the network fails: events may be missing although the stream is still open. */
  eventsMayBeMissing(): void {
    if (stream) stream.readBackTo = undefined;
  },
  /**
   * Call this before a read, and the returned function afterwards, with the time to which the read goes back. The read
   * doesn't count if the stream was opened again in the meantime.
   */
  beginRead() {
    const before = stream;
    return (readBackTo: number): void => {
      if (before) before.readBackTo = Math.min(readBackTo, before.readBackTo ?? Infinity);
    };
  },
  hasRead: () => stream?.readBackTo !== undefined,
  isCurrent: (order: Order) => sentAt(order) >= (stream?.readBackTo ?? Infinity),
};
