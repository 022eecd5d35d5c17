import type { ReactNode } from 'react';
import { takeFocus } from '../../ui/takeFocus';
import '../../styles/reservations/booking.css';
import '../../styles/ui/page-parts.css';

/** The parts that the tabs of the booking page share. */

export interface BookingTabProps {
  restaurantSlug: string;
  /** Called when a booking was made. */
  onPrenotata: () => void;
  /** Called to start over with an empty page. */
  onNewBooking: () => void;
}

interface BookingCardProps {
  title: string;
  subtitle?: ReactNode;
  back?: { label: string; onClick: () => void };
  children: ReactNode;
}

/** When a card replaces another one, scrolls to the top and moves the focus to the new title. */
function arrive(title: HTMLElement | null): void {
  if (!title) return;
  takeFocus(title);
  window.scrollTo({ top: 0 });
}

export function BookingCard({ title, subtitle, back, children }: BookingCardProps) {
  return (
    <section className="card booking-card">
      <header className="booking-card__head">
        {back && (
          <button type="button" className="button button--quiet booking-card__back" onClick={back.onClick}>
            ← {back.label}
          </button>
        )}
        <h2 ref={arrive} tabIndex={-1}>
          {title}
        </h2>
        {subtitle && <p className="small soft">{subtitle}</p>}
      </header>
      {children}
    </section>
  );
}

interface BookingOutcomeProps {
  mark: string;
  title: string;
  tone?: 'success' | 'danger';
  /** "h1" if the outcome fills the whole page. */
  heading?: 'h1' | 'h2';
  children?: ReactNode;
}

/** A large card that says how the booking ended. */
export function BookingOutcome({
  mark,
  title,
  tone,
  heading: Heading = 'h2',
  children,
}: BookingOutcomeProps) {
  return (
    <section className="card booking-outcome" data-tone={tone}>
      <span className="booking-outcome__mark" aria-hidden="true">
        {mark}
      </span>
      <Heading key={title} ref={arrive} tabIndex={-1}>
        {title}
      </Heading>
      {children}
    </section>
  );
}

interface PaymentRefusedProps {
  reason: ReactNode;
  title?: string;
  /** Undefined if this page can't start the payment again. */
  onRetry?: () => void;
  onNewBooking: () => void;
}

/** Shown if nothing was paid. The guest can retry the payment, or start a new booking. */
export const PaymentRefused = ({
  reason,
  title = 'Non è possibile pagare',
  onRetry,
  onNewBooking,
}: PaymentRefusedProps) => (
  <BookingOutcome mark="⚠️" title={title} tone="danger">
    <p>{reason}</p>
    {onRetry && (
      <button type="button" className="button button--line" onClick={onRetry}>
        Riprova il pagamento
      </button>
    )}
    <button type="button" className="button button--line" onClick={onNewBooking}>
      Nuova prenotazione
    </button>
  </BookingOutcome>
);

export const BookingWait = ({ children = 'Caricamento…' }: { children?: string }) => (
  <p className="card booking-wait" role="status">
    {children}
  </p>
);

export function BookingSummary({ rows }: { rows: Record<string, ReactNode> }) {
  return (
    <dl className="card booking-summary">
      {Object.entries(rows).map(([label, value]) => (
        <div key={label}>
          <dt>{label}</dt>
          <dd>{value}</dd>
        </div>
      ))}
    </dl>
  );
}

export function StepDots<Step extends string>({ steps, step }: { steps: readonly Step[]; step: Step }) {
  const current = steps.indexOf(step);
  return (
    <div className="booking-steps" role="img" aria-label={`Passo ${current + 1} di ${steps.length}`}>
      {steps.map((name, index) => (
        <span key={name} data-done={index < current} data-current={index === current} />
      ))}
    </div>
  );
}
