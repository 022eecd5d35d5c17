/*
 * Shows a customer's card in a dialog: contact details and totals, then the umbrella rentals and
 * the beach orders. The query is handed to AsyncView, which calls the inner function with the
 * loaded data. Rentals use the shared RentalRow, while orders have their own row here.
 */
import { useQuery } from '@tanstack/react-query';
import { displayEuroCents } from '../../core/text/money';
import { AsyncView } from '../../ui/reading/AsyncView';
import { Dialog } from '../../ui/dialogs/Dialog';
import { formatCentsOrDash, umbrellaPlace } from '../beachModel';
import { beachItemName, type BeachOrder } from '../orders/beachOrdersModel';
import { RentalRow } from './RentalRow';
import { beachCustomerQuery } from './rentalsApi';

export function BeachCustomerCardModal({ customerId, onClose }: { customerId: number; onClose: () => void }) {
  const card = useQuery(beachCustomerQuery(customerId));
  // Missing lists default to empty, so their headings show 0 and a line says that there are none.
  // Loyalty points are compared with undefined, so a balance of 0 is still shown. An empty name
  // falls back to "Cliente", and an empty email is left out.
  return (
    <Dialog title="Scheda cliente" wide onClose={onClose}>
      <AsyncView query={card} what="la scheda" failed="Impossibile caricare la scheda cliente.">
        {({ name, email, totalSpentCents, loyaltyPoints, rentals = [], orders = [] }) => (
          <>
            <p className="cluster">
              <strong>{name || 'Cliente'}</strong>
              {email && <span className="soft">{email}</span>}
              <span className="state state--info">Spesa totale {formatCentsOrDash(totalSpentCents)}</span>
              {loyaltyPoints !== undefined && (
                <span className="state state--violet">{loyaltyPoints} punti fedeltà</span>
              )}
            </p>
            <h3>Noleggi ({rentals.length})</h3>
            <ul className="records">
              {rentals.map((rental) => (
                <RentalRow key={rental.id} rental={rental} title={`⛱️ ${umbrellaPlace(rental)}`} />
              ))}
              {rentals.length === 0 && <li className="record soft">Nessun noleggio.</li>}
            </ul>
            <h3>Ordini balneazione ({orders.length})</h3>
            <ul className="records">
              {orders.map((order) => (
                <OrderRow key={order.id} order={order} />
              ))}
              {orders.length === 0 && <li className="record soft">Nessun ordine.</li>}
            </ul>
          </>
        )}
      </AsyncView>
    </Dialog>
  );
}

/**
 * Shows one order with its total, its discount if there is one, and a line for each item.
 */
function OrderRow({ order }: { order: BeachOrder }) {
  // An order that comes without items still gets its title and total, with no lines below.
  const { id, status, totalCents, discountCents, items = [] } = order;
  // The `!!` matters because React would print a bare 0 for an order with a discount of 0. The
  // discount is already part of the total: 1800 cents with a discount of 200 means 2000 before it.
  // Items without an ID use their index as key, which is enough for rows that hold no state.
  return (
    <li className="record">
      <div className="record__main">
        <span className="record__title">🏖️ {umbrellaPlace(order)}</span>
        <span className="record__detail">
          Ordine #{id} · {formatCentsOrDash(totalCents)}
          {!!discountCents && ` (sconto ${displayEuroCents(discountCents)})`}
        </span>
        {items.map((item, index) => (
          <span key={item.id ?? index}>
            {item.quantity}× {beachItemName(item)}
          </span>
        ))}
      </div>
      <span className="state">{status}</span>
    </li>
  );
}
