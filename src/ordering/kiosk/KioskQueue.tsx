import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef } from 'react';
import { Link } from 'react-router';
import type { PaymentOutcome } from '../../cassa/online/paymentOutcome';
import { PaymentUnknownNote } from '../../cassa/online/PaymentUnknownNote';
import { kioskQueueQuery } from './kioskApi';
import { hasTurnPassed } from './kioskModel';

interface KioskQueueProps {
  slug: string;
  name: string;
  number: number;
  /** The server gave the number. One that only the address names proves nothing, and is not followed. */
  isPaid: boolean;
  onPassed: () => void;
}

export function KioskQueue({ slug, name, number, isPaid, onPassed }: KioskQueueProps) {
  const { data: queue } = useQuery({ ...kioskQueueQuery(slug, 3_000), enabled: isPaid });
  const serving = queue && (queue.currentServing ?? 0);
  const isTurn = serving === number;
  const wasCalled = useRef(false);
  const pass = useEffectEvent(onPassed);

  useEffect(() => {
    if (serving === number) wasCalled.current = true;
    else if (serving !== undefined && hasTurnPassed(number, serving, wasCalled.current)) pass();
  }, [serving, number]);

  return (
    <main className="kiosk-screen">
      <h1>{name}</h1>
      {isPaid && <p className="soft">{isTurn ? 'È il tuo turno!' : 'Ordine completato'}</p>}
      <section className={`kiosk-ticket${isTurn ? ' kiosk-ticket--turn' : ''}`} aria-live="polite">
        {isPaid && (
          <h2>
            <span aria-hidden="true">{isTurn ? '🔔' : '✓'}</span>{' '}
            {isTurn ? 'Tocca a te! Mostra questo schermo' : 'Pagamento confermato!'}
          </h2>
        )}
        <p>
          Il tuo numero è: <strong className="kiosk-ticket__number num">{number}</strong>
        </p>
        <p>{isTurn ? 'Ritira il tuo ordine al banco.' : 'Aspetta che venga chiamato il tuo numero.'}</p>
      </section>
      {serving !== undefined && (
        <p>
          Numero attualmente servito: <b className="num">{serving || '—'}</b>
        </p>
      )}
      <Link className="button button--quiet" to={`/r/${slug}/kiosk/monitor`}>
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

/** Between the payment page and the server's word. */
export function KioskPaymentCheck({ name, outcome, onAskAgain, onBack }: KioskPaymentCheckProps) {
  return (
    <main className="kiosk-screen" aria-live="polite">
      <h1>{name}</h1>
      {outcome === 'checking' && <p>Verifica del pagamento in corso…</p>}
      {outcome === 'unknown' && <PaymentUnknownNote onAskAgain={onAskAgain} />}
      {outcome === 'unpaid' && (
        <>
          <h2>Pagamento non riuscito</h2>
          <p>Il pagamento non risulta e l’ordine non è partito. Se vedi un addebito, chiedi al banco.</p>
          <button type="button" className="button button--main button--large" onClick={onBack}>
            Torna al menu
          </button>
        </>
      )}
    </main>
  );
}
