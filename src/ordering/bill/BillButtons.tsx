import type { OrderTerms } from '../table/orderTerms';

type Method = NonNullable<OrderTerms['billBy']>;

interface BillButtonsProps {
  ways: { table: boolean; cashier: boolean };
  disabled: boolean;
  onAsk: (method: Method) => void;
}

/** Staff bring the bill, or the guest goes and pays it. */
export function BillButtons({ ways, disabled, onAsk }: BillButtonsProps) {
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
      {ways.table && button('TABLE', '📱 Richiedi il conto al tavolo')}
      {ways.cashier && button('CASHIER', '🏪 Paga in cassa')}
    </>
  );
}

export const UnpaidNote = () => (
  <p className="bill__unpaid" role="status">
    Il pagamento con carta non è stato completato: il conto è ancora da pagare.
  </p>
);
