import type { OrderTerms } from '../table/orderTerms';
import type { PaymentWays } from './tableCheckoutModel';

type Method = NonNullable<OrderTerms['billBy']>;

interface BillButtonsProps {
  ways: PaymentWays;
  disabled: boolean;
  /** Why the last request failed. A notice alone is gone before the guest looks at his phone again. */
  problem?: string;
  onAsk: (method: Method) => void;
}

/** Staff bring the bill, or the guest goes and pays it. */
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
  /** The payment page is being opened. */
  busy: boolean;
  disabled: boolean;
  onClick: () => void;
}

export const CardButton = ({ busy, ...button }: CardButtonProps) => (
  <button type="button" className="button button--main button--large" {...button}>
    {busy ? '⏳ Reindirizzamento…' : '💳 Paga con carta'}
  </button>
);

/** Who paid and closed the window looks the same as who turned back, until a late confirmation arrives. */
export const UnpaidNote = () => (
  <p className="bill__unpaid" role="alert">
    Il pagamento con carta non risulta completato. Se hai appena pagato, non pagare di nuovo: la conferma può
    tardare un po'.
  </p>
);
