import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import type { PaymentOutcome } from '../../cassa/online/paymentOutcome';
import { PaymentUnknownNote } from '../../cassa/online/PaymentUnknownNote';
import { Link } from '../../ui/Link';
import { kioskQueueQuery } from './kioskApi';
import { followTicket, ticketTurn, type KioskTicket, type TicketTurn } from './kioskModel';
import { FROM_KIOSK, isVenueScreen } from './venueScreen';

/** Long enough to read that one's turn has passed, and to ask at the counter. */
const FAREWELL_MS = 60_000;

interface KioskQueueProps {
  slug: string;
  name: string;
  ticket: KioskTicket;
  /** Called when the queue has changed the ticket. */
  onFollowed: (ticket: KioskTicket) => void;
  onNewOrder: () => void;
}

/** Follows the queue for a guest who has paid, until their turn is over. */
export function KioskQueue({ ticket: kept, onFollowed, ...card }: KioskQueueProps) {
  const { data: queue, dataUpdatedAt } = useQuery({
    ...kioskQueueQuery(card.slug, 3_000),
    enabled: !kept.isOver,
  });
  const ticket = queue ? followTicket(kept, queue, dataUpdatedAt) : kept;
  const keep = useEffectEvent(onFollowed);
  useEffect(() => {
    if (ticket !== kept) keep(ticket);
  }, [ticket, kept]);

  // On the venue's screen, make room for the next guest. A guest's own phone keeps the number.
  const isLeft = ticket.isOver === true && isVenueScreen();
  const makeRoom = useEffectEvent(card.onNewOrder);
  useEffect(() => {
    if (!isLeft) return;
    const timer = setTimeout(makeRoom, FAREWELL_MS);
    return () => clearTimeout(timer);
  }, [isLeft]);

  return (
    <KioskNumber
      {...card}
      number={ticket.number}
      turn={ticketTurn(ticket, queue)}
      serving={ticket.isOver ? undefined : queue && (queue.currentServing ?? 0)}
    />
  );
}

const WORDING: Record<TicketTurn, { icon: string; title: string; hint: string }> = {
  waiting: {
    icon: '✓',
    title: 'Pagamento confermato!',
    hint: 'Aspetta che venga chiamato il tuo numero.',
  },
  overtaken: {
    icon: '✓',
    title: 'Pagamento confermato!',
    hint: 'Aspetta che venga chiamato il tuo numero. Se ti è sfuggito, mostra questo schermo al banco.',
  },
  called: {
    icon: '🔔',
    title: 'Tocca a te! Mostra questo schermo',
    hint: 'Ritira il tuo ordine al banco.',
  },
  over: {
    icon: '✓',
    title: 'Il tuo turno è passato',
    hint: 'Se non hai ancora ritirato, mostra questo schermo al banco.',
  },
};

interface KioskNumberProps {
  slug: string;
  name: string;
  number: number;
  /** Undefined for a number that only the URL contains: it proves no payment, and isn't followed. */
  turn?: TicketTurn;
  serving?: number;
  onNewOrder: () => void;
}

export function KioskNumber({ slug, name, number, turn, serving, onNewOrder }: KioskNumberProps) {
  const isTurn = turn === 'called';
  // The venue may have only one screen, which must not stay with its last guest.
  const makesRoom = turn !== 'waiting' || isVenueScreen();
  const isWaiting = turn === 'waiting' || turn === 'overtaken';
  const { icon, title, hint } = WORDING[turn ?? 'waiting'];
  return (
    <main className="kiosk-screen">
      <h1>{name}</h1>
      {turn && <p className="soft">{isTurn ? 'È il tuo turno!' : 'Ordine completato'}</p>}
      <section className={`kiosk-ticket${isTurn ? ' kiosk-ticket--turn' : ''}`} aria-live="polite">
        {turn && (
          <h2>
            <span aria-hidden="true">{icon}</span> {title}
          </h2>
        )}
        <p>
          Il tuo numero è: <strong className="kiosk-ticket__number num">{number}</strong>
        </p>
        <p>{hint}</p>
        {isWaiting && makesRoom && <p>Ricordalo: il prossimo ordine lo toglie da questo schermo.</p>}
      </section>
      {serving !== undefined && (
        <p>
          Numero attualmente servito: <b className="num">{serving || '—'}</b>
        </p>
      )}
      {makesRoom && (
        <button type="button" className="button button--line button--large" onClick={onNewOrder}>
          Inizia un nuovo ordine
        </button>
      )}
      <Link className="button button--quiet" to={`/r/${slug}/kiosk/monitor`} state={FROM_KIOSK}>
        Guarda il display →
      </Link>
    </main>
  );
}

interface KioskPaymentCheckProps {
  name: string;
  outcome: PaymentOutcome;
  onAskAgain: () => void;
  onBack: () => void;
}

/** Shown after the payment page, until the server has confirmed the payment. */
export function KioskPaymentCheck({ name, outcome, onAskAgain, onBack }: KioskPaymentCheckProps) {
  return (
    <main className="kiosk-screen" aria-live="polite">
      <h1>{name}</h1>
      {outcome === 'checking' && <p>Verifica del pagamento in corso…</p>}
      {outcome === 'unknown' && <PaymentUnknownNote onAskAgain={onAskAgain} />}
      {outcome === 'unpaid' && (
        <>
          <h2>Pagamento non riuscito</h2>
          <p>Il pagamento non risulta e l'ordine non è partito. Se vedi un addebito, chiedi al banco.</p>
          <button type="button" className="button button--main button--large" onClick={onBack}>
            Torna al menu
          </button>
        </>
      )}
    </main>
  );
}
