import { asArray } from '../../core/text/values';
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

export type Course = CourseProgress['courses'][number];

export const coursesOf = (progress: CourseProgress | undefined) => asArray<Course>(progress?.courses);

/** What was ordered last, wherever the server lists it. */
export const latestCourse = (courses: readonly Course[]): Course | undefined =>
  courses.toSorted((left, right) => left.courseNumber - right.courseNumber).at(-1);

/** How far the course has come, as the width of its bar. */
export function courseProgressWidth(status: string): string {
  if (status === 'DELIVERED' || status === 'TABLE_CLEARED') return '100%';
  if (status === 'READY') return '75%';
  return status === 'CONFIRMED' ? '50%' : '25%';
}
