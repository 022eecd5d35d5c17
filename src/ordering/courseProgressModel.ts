import type { OrderItem } from '../service/ordersModel';
import type { OrderStatus } from '../service/orderStatus';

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
