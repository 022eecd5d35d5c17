import type { OrderTerms } from '../table/orderTerms';
import type { PaymentWays } from './tableCheckoutModel';

type Method = NonNullable<OrderTerms['billBy']>;

interface BillButtonsProps {
  ways: PaymentWays;
  disabled: boolean;
  /** Why the last request failed. Shown here, because a notice may be gone before guests look at their phone again. */
  problem?: string;
  onAsk: (method: Method) => void;
}

/** Buttons to have staff bring the bill, or to pay at the cash desk. */
export function BillButtons({ ways, disabled, problem, onAsk }: BillButtonsProps) {
  const button = (method: Method, label: string) => (
    <button
      type="button"
      className="button button--line button--large"
      disabled={disabled}
      onClick={() => onAsk(method)}
    >
      {label}
    </button>
  );
  return (
    <>
      {ways.card && (ways.table || ways.cashier) && <p className="bill__or">oppure</p>}
      {ways.table && button('TABLE', '📱 Richiedi il conto al tavolo')}
      {ways.cashier && button('CASHIER', '🏪 Paga in cassa')}
      {problem && <p className="notice notice--danger">{problem}</p>}
    </>
  );
}

interface CardButtonProps {
  /** True while the payment page is opening. */
  busy: boolean;
  disabled: boolean;
  onClick: () => void;
}

export const CardButton = ({ busy, ...button }: CardButtonProps) => (
  <button type="button" className="button button--main button--large" {...button}>
    {busy ? '⏳ Reindirizzamento…' : '💳 Paga con carta'}
  </button>
);

/** Guests who paid and closed the window look the same as those who cancelled, until the confirmation arrives. */
export const UnpaidNote = () => (
  <p className="bill__unpaid" role="alert">
    Il pagamento con carta non risulta completato. Se hai appena pagato, non pagare di nuovo: la conferma può
    tardare un po'.
  </p>
);
