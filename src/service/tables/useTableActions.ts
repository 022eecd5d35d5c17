/*
 * Binds the requests for one table to the texts and list refreshes that belong to them, and hands
 * a card plain functions to call. Replacing the QR code and deleting pass through a confirmation
 * first; the other actions start at once. The caller supplies the wording for the code renewal,
 * while the rest is fixed here.
 */
import { toast } from '../../ui/notices';
import { useAction } from '../../ui/writing/useAction';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import {
  assignTableRoom,
  deleteTable,
  downloadTableCode,
  renewTableCode,
  setTableActive,
  setTableReservations,
  tableKeys,
} from './tablesApi';
import type { DiningTable } from './tablesModel';

/** The texts for replacing a table's QR code, which makes the printed one useless. */
export interface CodeRenewalTexts {
  question: (tableNumber: number) => string;
  warning: string;
  /**
   * The address is the one that renewTableCode resolves to, so it already points to the new code.
   */
  done: (tableNumber: number, address: string) => string;
}

/**
 * Enough for bookings and room changes, which alter fields of the table itself. The wider
 * tableKeys also covers orders, rooms and the count of tables without capacity.
 */
const ONLY_TABLES = [['tables']];

/** Changes or deletes one table. Each card has its own instance, so that a slow answer doesn't block other tables. */
export function useTableActions(table: DiningTable, renewal: CodeRenewalTexts) {
  const { id, tableNumber } = table;
  const confirm = useConfirm();

  // Has no refresh, because fetching the image changes nothing in the lists.
  const download = useAction(() => downloadTableCode(table), {
    failed: `Il QR del tavolo ${tableNumber} non è stato scaricato.`,
  });
  const renewCode = useAction(() => renewTableCode(id), {
    failed: 'Errore nella rigenerazione del QR',
    refresh: tableKeys,
    onDone: (address) => toast.success(renewal.done(tableNumber, address)),
  });
  const takeReservations = useAction((wanted: boolean) => setTableReservations(id, wanted), {
    failed: `Le prenotazioni del tavolo ${tableNumber} sono rimaste com'erano.`,
    refresh: ONLY_TABLES,
  });
  // Takes the wanted state instead of flipping the current one, so repeating a call asks for the
  // same result.
  const activate = useAction((wanted: boolean) => setTableActive(id, wanted), {
    failed: `Il tavolo ${tableNumber} è rimasto com'era.`,
    refresh: tableKeys,
  });
  const remove = useAction(() => deleteTable(id), {
    failed: `Il tavolo ${tableNumber} non è stato eliminato.`,
    refresh: tableKeys,
  });
  const moveToRoom = useAction((roomId: number | null) => assignTableRoom(id, roomId), {
    failed: "Errore durante l'assegnazione della sala.",
    refresh: ONLY_TABLES,
  });

  // One busy flag covers all six actions, so a card can lock its controls while any of them runs.
  return {
    busy: [download, renewCode, takeReservations, activate, remove, moveToRoom].some(({ busy }) => busy),
    downloadCode: download.run,
    // The run function is handed over uncalled, so that nothing is sent before the dialog is
    // answered.
    renewCode: () =>
      confirm(
        { title: renewal.question(tableNumber), text: renewal.warning, confirm: 'Rigenera QR' },
        renewCode.run,
      ),
    takeReservations: takeReservations.run,
    activate: activate.run,
    // The text depends on the status in the table that was passed in, so it is only as fresh as
    // that record. Open orders change the warning, not the action behind the button.
    remove: () =>
      confirm(
        {
          title: 'Eliminare il tavolo?',
          // Only an existing table can be freed, so its orders would stay open for ever.
          text: table.currentServiceStatus
            ? `Il tavolo ${tableNumber} ha ancora ordini aperti, che dopo non si possono più chiudere: liberalo prima.`
            : `Il tavolo ${tableNumber} sparisce dalla sala e il suo QR stampato non funziona più. Chi l'ha prenotato resta senza tavolo: controlla prima le prenotazioni.`,
          confirm: 'Elimina',
        },
        remove.run,
      ),
    moveToRoom: moveToRoom.run,
  };
}
