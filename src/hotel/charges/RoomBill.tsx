/*
 * Shows one stay as a card that unfolds into its charges, totals and actions. `useRoomBill`
 * supplies the lines and the sums derived from them, and `ChargeRow` shows one line and can delete
 * it. Adding and deleting change the cached list of lines, so the card's total, balance and badge
 * follow without being passed back up. A closed stay keeps its lines and receipt, but loses the
 * badge and the buttons that change the bill.
 */
import { useState } from 'react';
import { formatDateIt, formatDateTimeIt } from '../../core/text/dates';
import { displayEuroCents } from '../../core/text/money';
import { AsyncView } from '../../ui/reading/AsyncView';
import { DataTable } from '../../ui/DataTable';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { useAction } from '../../ui/writing/useAction';
import type { HotelStay } from '../stays/staysModel';
import { AddChargeDialog } from './AddChargeDialog';
import { BalanceRow } from './BalanceRow';
import { deleteCharge, isChargeGone } from './chargesApi';
import { CHARGE_TYPE_LABELS, isRemovableChargeType, type HotelCharge } from './chargesModel';
import { ReceiptButton } from './ReceiptButton';
import { PAY_BADGE_CLASSES, useRoomBill } from './useRoomBills';
import '../../styles/hotel/reception.css';

interface RoomBillProps {
  /**
   * Supplies the amount paid online, the room price and the tax, which the sums need besides the
   * lines.
   */
  stay: HotelStay;
  /** True after check-out. The bill can't be changed any more, and payments at the desk aren't recorded. */
  isClosed?: boolean;
}

export function RoomBill({ stay, isClosed = false }: RoomBillProps) {
  // Held by the card itself, so several bills can be open at once, and opening one doesn't close
  // another.
  const [isOpen, setOpen] = useState(false);
  const [isAdding, setAdding] = useState(false);
  // `isOpen` switches the queries on, so a page with many rooms doesn't load every bill at the
  // start. Until the lines arrive, `totalCents` is 0, which is why the header shows it only if
  // `lines.data` exists. After the card is closed again, the cached lines keep the total visible.
  const { lines, badge, totalCents, paidCents, balanceCents } = useRoomBill(stay, isOpen);

  // The dialog for a new charge is rendered outside the unfolded part, so folding the card doesn't
  // discard what was typed. The receipt button is there even for a bill without lines, unlike at
  // check-out.
  return (
    <section className="card stack" aria-label={`Camera ${stay.roomNumber}`}>
      <button
        type="button"
        className="reception__bill"
        aria-expanded={isOpen}
        onClick={() => setOpen(!isOpen)}
      >
        <span>
          <strong>Camera {stay.roomNumber}</strong> <span className="soft small">{stay.roomTypeName}</span>
        </span>
        <span>
          {stay.guestName}{' '}
          <span className="soft small">
            {formatDateIt(stay.checkinAt)} → {formatDateIt(stay.checkoutAt)}
          </span>
        </span>
        {!isClosed && (
          <span
            className={PAY_BADGE_CLASSES[badge.state]}
            title={stay.paidAt ? `Pagato online il ${formatDateTimeIt(stay.paidAt)}` : undefined}
          >
            {badge.label}
          </span>
        )}
        <span className="cluster">
          {lines.data && <strong className="num">{displayEuroCents(totalCents)}</strong>}
          <span aria-hidden="true">{isOpen ? '▲' : '▼'}</span>
        </span>
      </button>
      {isOpen && (
        <AsyncView
          query={lines}
          what="gli addebiti"
          loading="Caricamento addebiti…"
          failed="Errore nel caricamento degli addebiti"
        >
          {(all) => (
            <>
              {all.length === 0 ? (
                <p className="soft">Nessun addebito per questo soggiorno.</p>
              ) : (
                <DataTable
                  label={`Addebiti della camera ${stay.roomNumber}`}
                  columns={['Data', 'Tipo', 'Descrizione', { amount: 'Importo' }, 'Azioni']}
                >
                  {all.map((line) => (
                    <ChargeRow key={line.id} stayId={stay.id} line={line} isClosed={isClosed} />
                  ))}
                </DataTable>
              )}
              <dl className="reception__sums">
                <dt>Totale</dt>
                <dd>{displayEuroCents(totalCents)}</dd>
                {paidCents > 0 && (
                  <>
                    <dt>Pagato online</dt>
                    <dd>−{displayEuroCents(paidCents)}</dd>
                  </>
                )}
                <BalanceRow cents={balanceCents} isClosed={isClosed} />
              </dl>
              <div className="cluster">
                {!isClosed && (
                  <button type="button" className="button button--main" onClick={() => setAdding(true)}>
                    + Addebito
                  </button>
                )}
                <ReceiptButton stay={stay} />
              </div>
            </>
          )}
        </AsyncView>
      )}
      {isAdding && <AddChargeDialog stayId={stay.id} onClose={() => setAdding(false)} />}
    </section>
  );
}

/**
 * A component of its own because each row needs its own `useAction`: only the button of the line
 * being deleted is disabled.
 */
function ChargeRow({ stayId, line, isClosed }: { stayId: number; line: HotelCharge; isClosed: boolean }) {
  const confirm = useConfirm();
  // `deleteCharge` and `isChargeGone` take the stay and the charge in the same order, so the
  // arguments of `run` fit both. Keep them in step when changing either one.
  const removal = useAction(deleteCharge, {
    isDone: isChargeGone,
    done: 'Addebito eliminato',
    failed: "Errore nell'eliminazione",
  });
  // The delete button is missing for room nights and tourist tax, and for closed stays. The
  // deletion is handed to `confirm` as a callback, so the click alone doesn't start it. Once it
  // succeeds, `deleteCharge` drops the line from the cached list and this row disappears.
  return (
    <tr>
      <td>{formatDateTimeIt(line.chargedAt)}</td>
      <td>
        <span className="state">{CHARGE_TYPE_LABELS[line.chargeType]}</span>
      </td>
      <td>{line.description}</td>
      <td className="amount">{displayEuroCents(line.amountCents)}</td>
      <td>
        {!isClosed && isRemovableChargeType(line.chargeType) && (
          <button
            type="button"
            className="button button--quiet button--icon"
            title="Elimina addebito"
            aria-label="Elimina addebito"
            disabled={removal.busy}
            onClick={() =>
              confirm(
                { title: 'Eliminare questo addebito?', text: line.description, confirm: 'Elimina' },
                () => removal.run(stayId, line.id),
              )
            }
          >
            🗑️
          </button>
        )}
      </td>
    </tr>
  );
}
