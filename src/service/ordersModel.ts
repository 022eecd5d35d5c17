import type { EuAllergenCode } from '../menu/allergens';

/** The states of an order, in the order in which it passes them. The last is reached by clearing the table. */
export const ORDER_STATUS_STEPS = ['PENDING', 'CONFIRMED', 'READY', 'DELIVERED', 'TABLE_CLEARED'] as const;
export type OrderStatus = (typeof ORDER_STATUS_STEPS)[number];

export interface OrderItemModifier {
  action: 'ADD' | 'REMOVE';
  name: string;
  quantity?: number;
}

export interface OrderItem {
  id?: number;
  dishId: number;
  dishName: string;
  /** One unit with its options, in euros. */
  dishPrice: number;
  quantity: number;
  deliveredQuantity?: number;
  kdsStation?: string | null;
  modifiers?: OrderItemModifier[];
  note?: string | null;
}

export interface Order {
  id: number;
  tableNumber: number | null;
  status: OrderStatus;
  createdAt: string;
  updatedAt?: string;
  items: OrderItem[];
  /** In euros. */
  total: number;
  paymentStatus?: 'PAID' | 'PENDING' | 'REFUNDED' | null;
  orderType: 'TABLE' | 'TAKEAWAY' | 'DELIVERY';
  requestedTime?: string | null;
  source?: string | null;
  isKiosk?: boolean;
  kioskQueueNumber?: number | null;
  guestCount?: number | null;
  ayceMode?: boolean;
  ayceTableTotal?: number | null;
  menuEventId?: number | null;
  menuEventTitle?: string | null;
  reservationId?: number | null;
  customerNotes?: string | null;
  customerAllergens?: EuAllergenCode[] | null;
}
