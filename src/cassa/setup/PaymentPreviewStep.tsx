/*
 * Turns the bill request mode and the card flag into the list of buttons that a guest would see,
 * with no state and no working buttons.
 */
import { Fragment } from 'react';
import type { TablePaymentMode } from '../../venue/restaurant';

/** Shows the payment options as guests will see them on their phones. */
export function PaymentPreviewStep({ mode, takesCards }: { mode: TablePaymentMode; takesCards: boolean }) {
  // CUSTOMER_CHOICE gives both the table and the cashier option. With cards on, that makes three
  // entries; with DISABLED and no cards, the list is empty and a sentence says so.
  const ways = [
    (mode === 'TABLE_ONLY' || mode === 'CUSTOMER_CHOICE') && '📳 Chiedi il conto',
    (mode === 'CASHIER_ONLY' || mode === 'CUSTOMER_CHOICE') && '🏪 Paga in cassa',
    takesCards && '💳 Paga con carta',
  ].filter((way) => way !== false);
  // The last entry gets the main style. Of three, the first two are outlined, and "oppure" stands
  // before the second and third.
  return (
    <section className="card form-section">
      <h2>Ecco cosa vedrà il cliente</h2>
      <p className="small soft">Anteprima della sezione pagamento nel menu digitale.</p>
      <figure className="cassa-setup__preview">
        <div className="cassa-setup__phone light">
          <p className="small soft">Il Tuo Ristorante</p>
          <h3>Vuoi pagare?</h3>
          {ways.length === 0 && <p className="small">Nessuna opzione di pagamento abilitata.</p>}
          {ways.map((way, index) => (
            <Fragment key={way}>
              {index > 0 && <p className="help">oppure</p>}
              <span className={`button button--${index === ways.length - 1 ? 'main' : 'line'}`}>{way}</span>
            </Fragment>
          ))}
        </div>
        <figcaption className="help">Come appare sul telefono del cliente</figcaption>
      </figure>
    </section>
  );
}
