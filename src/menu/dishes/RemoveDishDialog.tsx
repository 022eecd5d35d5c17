/*
 * Asks staff to confirm the deletion of a dish and runs the removal from the confirm button. The
 * dialog takes its busy and error state from that removal, and the parent decides through the
 * callbacks what happens on screen.
 */
import { ConfirmDialog } from '../../ui/dialogs/ConfirmDialog';
import type { Dish } from './dishesModel';
import { useDishRemoval } from './useDishActions';

interface RemoveDishDialogProps {
  dish: Dish;
  onClose: () => void;
  onRemoved: (id: number) => void;
}

export function RemoveDishDialog({ dish, onClose, onRemoved }: RemoveDishDialogProps) {
  const removal = useDishRemoval(dish, {
    inPlace: true,
    onDone: () => {
      // The parent gets the ID before it is told to close the dialog.
      onRemoved(dish.id);
      onClose();
    },
  });
  return (
    <ConfirmDialog
      title="Eliminare questa voce?"
      confirm="Elimina la voce"
      onConfirm={() => void removal.run()}
      onClose={onClose}
      busy={removal.busy}
      error={removal.error}
    >
      «{dish.name}» sparisce dal listino e dai menù. Gli ordini già presi non cambiano.
    </ConfirmDialog>
  );
}
