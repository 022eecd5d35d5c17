import { asArray } from '../../core/text/values';
import type { OrderItem } from '../../service/orders/ordersModel';
import type { OrderStatus } from '../../service/orders/orderStatus';

/** The progress of the table's orders, as its guests see it. */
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

/** Returns the course that was ordered last, wherever the server lists it. */
export const latestCourse = (courses: readonly Course[]): Course | undefined =>
  courses.toSorted((left, right) => left.courseNumber - right.courseNumber).at(-1);

/** Returns the width of the course's progress bar. */
export function courseProgressWidth(status: string): string {
  if (status === 'DELIVERED' || status === 'TABLE_CLEARED') return '100%';
  if (status === 'READY') return '75%';
  return status === 'CONFIRMED' ? '50%' : '25%';
}

/** Returns a line with the number of units that were served: "1/3× Pizza al tavolo". */
export function itemProgressText({
  quantity,
  dishName,
  deliveredQuantity = 0,
}: Pick<OrderItem, 'quantity' | 'dishName' | 'deliveredQuantity'>): string {
  if (deliveredQuantity <= 0) return `${quantity}× ${dishName}`;
  if (deliveredQuantity >= quantity) return `${quantity}× ${dishName} · servito`;
  return `${deliveredQuantity}/${quantity}× ${dishName} al tavolo`;
}
