import { OrderPinDialog } from './OrderPinDialog';
import { sendTableOrder } from './sendTableOrder';
import type { TableOrder } from './useTableOrder';

/** The last step of an order that isn't paid right away. */
export default function ConfirmWithPin({ order, onClose }: { order: TableOrder; onClose: () => void }) {
  const { busy, error } = order.sending;
  return (
    <OrderPinDialog
      sending={busy}
      error={error}
      onSubmit={(pin) => order.confirm(sendTableOrder, pin)}
      onClose={onClose}
    />
  );
}
