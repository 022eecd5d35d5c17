import { allergenLabels } from '../../menu/allergens/allergens';
import '../../styles/service/order-requests.css';
import type { Order } from './ordersModel';

/** What the guest has asked of the kitchen, wherever staff read the order. */
export function OrderRequests({ order: { customerAllergens, customerNotes } }: { order: Order }) {
  const allergies = allergenLabels(customerAllergens).join(', ');
  return (
    <>
      {allergies && (
        <p className="order-allergies">⚠️ Allergie: {allergies} — da evitare del tutto, tracce comprese</p>
      )}
      {customerNotes && <p className="order-wish">📝 {customerNotes}</p>}
    </>
  );
}
