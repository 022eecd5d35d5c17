import { pluralize } from '../../core/text/values';
import type { KitchenTicket } from './kitchenTickets';
import { MobileKitchenTicket } from './MobileKitchenTicket';

interface KitchenTicketListProps {
  tickets: readonly KitchenTicket[];
  /** The tickets that are collapsed into the last line. */
  folded: readonly KitchenTicket[];
  /** The orders that came in while this screen was open. */
  heard: ReadonlySet<number>;
  atStation: boolean;
  onProblem: (message: string) => void;
}

/**
 * Shows the tickets, oldest first. Those served a while ago are collapsed at the end, but a recently served one keeps
 * its place, with its undo button.
 */
export function KitchenTicketList(props: KitchenTicketListProps) {
  const { tickets, folded, heard, atStation, onProblem } = props;

  const draw = (ticket: KitchenTicket) => (
    <MobileKitchenTicket
      key={ticket.order.id}
      {...ticket}
      isFresh={heard.has(ticket.order.id)}
      atStation={atStation}
      onProblem={onProblem}
    />
  );

  return (
    <>
      {tickets.filter((ticket) => !folded.includes(ticket)).map(draw)}
      {folded.length > 0 && (
        <details className="kitchen__served">
          <summary>{pluralize(folded.length, 'biglietto servito', 'biglietti serviti')}</summary>
          <div className="stack">{folded.map(draw)}</div>
        </details>
      )}
    </>
  );
}
