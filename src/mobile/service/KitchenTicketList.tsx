import { pluralize } from '../../core/text/values';
import type { KitchenTicket } from './kitchenTickets';
import { MobileKitchenTicket } from './MobileKitchenTicket';

interface KitchenTicketListProps {
  tickets: readonly KitchenTicket[];
  /** Those of them that share the last line. */
  folded: readonly KitchenTicket[];
  /** The orders that came in while somebody stood here. */
  heard: ReadonlySet<number>;
  atStation: boolean;
  onProblem: (message: string) => void;
}

/** The tickets, oldest first. Those served long ago share one line at the end; a fresh one stays in its place, with its undo. */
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
