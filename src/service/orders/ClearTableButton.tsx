/*
 * Draws a button that frees a table once staff have confirmed it. The click collects the table's
 * open orders from the query cache, turns them into a possible payment warning for the dialog, and
 * hands the same orders to the clearing on confirmation.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { openOrdersAt, unpaidWarning } from './orderLists';
import { useOrderRights } from './orderRights';
import { ordersQuery } from './ordersApi';
import { useTableClearing } from './useTableClearing';

interface ClearTableButtonProps {
  tableNumber: number;
  className: string;
  onCleared?: () => void;
}

/** Frees a table after its guests have left. Hidden from roles that may not do this. */
export function ClearTableButton({ tableNumber, className, onCleared }: ClearTableButtonProps) {
  const { mayClear } = useOrderRights();
  const clearing = useTableClearing(tableNumber, onCleared);
  const confirm = useConfirm();
  const client = useQueryClient();

  // This has to stay below the hooks, because React needs the same hooks on each render.
  if (!mayClear) return null;

  function ask(): void {
    // Read at the moment of the click, without subscribing the button to order changes. Before the
    // orders have loaded, the list is empty and the dialog still opens.
    const orders = openOrdersAt(client.getQueryData(ordersQuery.queryKey) ?? [], tableNumber);
    const warning = unpaidWarning(orders);
    confirm(
      {
        title: `Liberare il tavolo ${tableNumber}?`,
        text: (
          <div className="stack">
            <p>
              Gli ordini aperti passano a "Tavolo libero" e la sessione si chiude: chi è ancora seduto non
              potrà più aggiungere portate.
            </p>
            {warning && <p className="notice notice--warning">{warning}</p>}
          </div>
        ),
        confirm: 'Libera tavolo',
      },
      () => clearing.run(orders),
    );
  }

  return (
    <button
      type="button"
      className={className}
      title="Chiude gli ordini aperti e la sessione del tavolo: da usare quando i clienti sono andati via"
      disabled={clearing.busy}
      onClick={ask}
    >
      {clearing.busy ? 'Liberazione…' : '🪑 Libera tavolo'}
    </button>
  );
}
