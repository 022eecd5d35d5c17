import { useState } from 'react';
import type { KitchenTicket } from './kitchenTickets';
import { MobileKitchenTicket } from './MobileKitchenTicket';

interface KitchenTicketListProps {
  tickets: readonly KitchenTicket[];
  /** The orders that came in while somebody stood here. */
  heard: ReadonlySet<number>;
  onProblem: (message: string) => void;
}

/** Fewer served tickets than this leave the work in view as they are. */
const WORTH_FOLDING = 3;

const isServed = ({ order }: KitchenTicket) => order.status === 'DELIVERED';

/**
 * The tickets, oldest first. Those at the top that were served before the cook came share one line; what is
 * served from here on stays in its place, with its undo.
 */
export function KitchenTicketList({ tickets, heard, onProblem }: KitchenTicketListProps) {
  const [servedBefore] = useState(() => new Set(tickets.filter(isServed).map(({ order }) => order.id)));
  const firstShown = tickets.findIndex((ticket) => !isServed(ticket) || !servedBefore.has(ticket.order.id));
  const folded = firstShown < WORTH_FOLDING ? 0 : firstShown;

  const draw = (ticket: KitchenTicket) => (
    <MobileKitchenTicket
      key={ticket.order.id}
      {...ticket}
      isFresh={heard.has(ticket.order.id)}
      onProblem={onProblem}
    />
  );

  return (
    <>
      {folded > 0 && (
        <details className="kitchen__served">
          <summary>{folded} biglietti serviti</summary>
          <div className="stack">{tickets.slice(0, folded).map(draw)}</div>
        </details>
      )}
      {tickets.slice(folded).map(draw)}
    </>
  );
}
