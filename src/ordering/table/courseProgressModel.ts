import type { OrderItem } from '../../service/orders/ordersModel';
import type { OrderStatus } from '../../service/orders/orderStatus';

/** How the table's orders get on, as its guests see it. */
export interface CourseProgress {
  courses: {
    orderId: number;
    courseNumber: number;
    ayceMode: boolean;
    status: OrderStatus;
    statusLabel: string;
    items: Pick<OrderItem, 'dishName' | 'quantity' | 'deliveredQuantity'>[];
    createdAt: string;
  }[];
}

/** How far the course has come, as the width of its bar. */
export function courseProgressWidth(status: string): string {
  if (status === 'DELIVERED' || status === 'TABLE_CLEARED') return '100%';
  if (status === 'READY') return '75%';
  return status === 'CONFIRMED' ? '50%' : '25%';
}
