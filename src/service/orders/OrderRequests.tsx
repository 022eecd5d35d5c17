/*
 * Shows an order's allergies and the customer's notes, and leaves out whichever is empty.
 */
import '../../styles/service/order-requests.css';
import type { Order } from './ordersModel';
import { allergiesText } from './orderTexts';

export function OrderRequests({ order }: { order: Order }) {
  const allergies = allergiesText(order);
  return (
    <>
      {allergies && <p className="order-allergies">⚠️ {allergies}</p>}
      {order.customerNotes && <p className="order-wish">📝 {order.customerNotes}</p>}
    </>
  );
}
