/*
 * Opens the receipt of an order, or a confirmation before it is deleted. The hook opens nothing by
 * itself: it returns functions that do, for the order it was called with.
 */
import { useOpenDialog } from '../../ui/dialogs/DialogHost';
import { ConfirmDialog } from '../../ui/dialogs/ConfirmDialog';
import { OrderReceiptDialog } from './OrderReceiptDialog';
import { isCreatedToday, isTakeawayOrder, orderNoticeTitle, type Order } from './ordersModel';
import { useOrderActions } from './useOrderActions';

export function useOrderDialogs(order: Order) {
  const openDialog = useOpenDialog();
  return {
    print: () => openDialog((close) => <OrderReceiptDialog order={order} onClose={close} />),
    remove: () => openDialog((close) => <DeleteOrderDialog order={order} onClose={close} />),
  };
}

/**
 * The warnings depend on the order: one about lost contact details for a takeaway order created
 * today, one about the manual refund for a paid order. An order can get both.
 */
function DeleteOrderDialog({ order, onClose }: { order: Order; onClose: () => void }) {
  // Closing is left to `onRemoved`, so that the dialog can show `remove.busy` and `remove.error`
  // until then.
  const { remove } = useOrderActions(order, { onRemoved: onClose });
  return (
    <ConfirmDialog
      title={`Eliminare definitivamente l'ordine #${order.id} (${orderNoticeTitle(order).toLowerCase()})?`}
      confirm="Elimina"
      busy={remove.busy}
      error={remove.error}
      onConfirm={remove.run}
      onClose={onClose}
    >
      <p>Operazione irreversibile.</p>
      {isTakeawayOrder(order) && isCreatedToday(order) && (
        <p>
          Con l'ordine spariscono nome e telefono di chi lo ritira: se va avvisato, chiamalo prima da Asporto
          → Ordini in ritiro.
        </p>
      )}
      {order.paymentStatus === 'PAID' && (
        <p>Il cliente ha già pagato: il rimborso non è automatico, si fa dalla Cassa.</p>
      )}
    </ConfirmDialog>
  );
}
