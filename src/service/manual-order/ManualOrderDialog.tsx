/*
 * Creates an order for a table by hand, from a chosen table, a cart filled from the menu and,
 * where a cover charge may apply, the number of guests. The dialog holds all of this state, and
 * submit sends it in one request once the checks have passed. Part of the state exists for the
 * case that no answer arrives: requestIds keeps the ID for the retry, and sentCart remembers which
 * cart was submitted. From these the dialog decides whether the guests can still be edited and
 * whether it advises sending again or looking at the table first.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { createRequestIds } from '../../core/http/requestIds';
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import { availableDishesQuery } from '../../menu/catalogueQueries';
import { announce } from '../../ui/announce';
import { AsyncView } from '../../ui/reading/AsyncView';
import { Dialog } from '../../ui/dialogs/Dialog';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { DropdownField } from '../../ui/fields/Field';
import { NumberField } from '../../ui/fields/NumberField';
import { QuantityStepper } from '../../ui/fields/QuantityStepper';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useAction } from '../../ui/writing/useAction';
import { useRestaurantMe } from '../../venue/restaurantApi';
import {
  addToManualCart,
  changeManualCartQuantity,
  LOOK_AT_THE_TABLE,
  manualCartItems,
  manualCartTotal,
  type ManualCart,
} from './manualCart';
import { ManualOrderMenu } from './ManualOrderMenu';
import { createManualOrder, type ManualOrderPayload } from '../orders/ordersApi';
import { tablesQuery } from '../tables/tablesApi';
import type { DiningTable } from '../tables/tablesModel';
import '../../styles/service/service.css';

/**
 * Also serves to recognise this outcome: the dialog compares the error with this text before it
 * adds the advice, so both places must use the same constant.
 */
const NOT_KNOWN = "Non sappiamo se l'ordine è stato creato.";
const SEND_IT_AGAIN = "Crealo di nuovo così com'è: non verrà duplicato.";

export function ManualOrderDialog({ onClose }: { onClose: () => void }) {
  const tables = useQuery(tablesQuery);
  // A string, because it is the value of the dropdown. Empty means that no table has been chosen.
  const [tableId, setTableId] = useState('');
  const [cart, setCart] = useState<ManualCart>([]);
  // Starts as the very same array as the cart, since the two are compared by identity and not by
  // content.
  const [sentCart, setSentCart] = useState(cart);
  // Undefined means not answered yet and stops the order if guests are asked for. 0 is an answer:
  // no cover charge.
  const [guestCount, setGuestCount] = useState<number>();
  const { data: venue } = useRestaurantMe();
  // Counts as 0 until the venue is loaded, so the guests field appears only once a charge is
  // known.
  const coverCents = venue?.copertoCents ?? 0;
  // Undefined until the tables are loaded and one is chosen. Its status is then undefined too and
  // not null, so the strict comparison below doesn't take it for a free table.
  const table = tables.data?.find(({ id }) => id === Number(tableId));
  // The key contains the table, so a request in doubt at one table isn't mixed up with an order
  // for another. The memo keeps the same instance until the table changes.
  const requestIds = useMemo(() => createRequestIds(`manual-order:${tableId}`), [tableId]);
  // Only a table's first order has cover charges. After a lost answer, the order that the table has now may be this
  // very one, so the number of guests stays, and is asked for again after a reload.
  const mayBeFirst =
    table?.currentServiceStatus === null || guestCount !== undefined || requestIds.isInDoubt();
  // With a charge of 200 cents, a table whose service status is null is asked for its guests. A
  // table already in service isn't, unless one of the other two conditions holds.
  const asksGuests = coverCents > 0 && mayBeFirst;
  // The guests error depends on the field being asked for, because otherwise it would block the
  // order without a field to correct it in.
  const { errors, check } = useFieldErrors({
    table: !tableId && 'Seleziona un tavolo.',
    guests: asksGuests && guestCount === undefined && 'Indica quante persone sono al tavolo.',
  });
  const confirm = useConfirm();

  // The type leaves out the request ID, because requestIds.send adds it before createManualOrder
  // gets the order.
  const sending = useAction(
    (order: Omit<ManualOrderPayload, 'clientRequestId'>) =>
      // A retry after a lost answer sends the same ID, so the order isn't created twice.
      requestIds.send(order, createManualOrder),
    {
      failed: 'Creazione ordine non riuscita.',
      refresh: [['orders'], ['tables'], availableDishesQuery.queryKey],
      onDone: onClose,
      ifUnconfirmed: NOT_KNOWN,
      inPlace: true,
    },
  );

  /** A changed cart counts as a new order, which the kitchen would cook in addition to the first. */
  const advice = cart === sentCart ? SEND_IT_AGAIN : LOOK_AT_THE_TABLE;

  // Errors in the fields come first and clear the request's error, so that an outdated message
  // doesn't stand beside them. An empty cart is refused next, and only then is the order sent. A
  // guest count of 0 is sent as undefined, because || treats 0 as missing.
  function submit(): void {
    setSentCart(cart);
    if (!check()) sending.clearError();
    else if (cart.length === 0) sending.fail('Aggiungi almeno un piatto.');
    else
      void sending.run({
        tableId: Number(tableId),
        items: manualCartItems(cart),
        guestCount: guestCount || undefined,
      });
  }

  // The cart is kept, but the number of guests belongs to the previous table. Left in place, it
  // would also make mayBeFirst true for a table that already has an order.
  function chooseTable(id: string): void {
    setTableId(id);
    setGuestCount(undefined);
    // The last error was about the previous table.
    sending.clearError();
  }

  /** Asks first, because a click beside the dialog would discard the whole order. */
  function leave(): void {
    // With an empty cart there is nothing to lose, so it closes without a question. The "Annulla"
    // button calls onClose directly and doesn't pass through here.
    if (cart.length === 0) return onClose();
    confirm(
      {
        title: "Abbandonare l'ordine?",
        text: 'I piatti nel carrello non sono ancora stati inviati.',
        confirm: "Abbandona l'ordine",
        back: "Continua l'ordine",
      },
      onClose,
    );
  }

  return (
    <Dialog
      wide
      title="Nuovo ordine manuale"
      onClose={leave}
      busy={sending.busy}
      error={sending.error === NOT_KNOWN ? `${NOT_KNOWN} ${advice}` : sending.error}
      actions={
        <>
          <button type="button" className="button" onClick={onClose}>
            Annulla
          </button>
          <button type="button" className="button button--main" onClick={submit}>
            {sending.busy ? 'Creazione…' : 'Crea ordine'}
          </button>
        </>
      }
    >
      <div className="manual-order">
        <div className="manual-order__ticket">
          <AsyncView query={tables} what="i tavoli">
            {(all) => (
              <TableChoice tables={all} error={errors.table} value={tableId} onChange={chooseTable} />
            )}
          </AsyncView>
          {asksGuests && (
            <NumberField
              label="Persone al tavolo *"
              hint={`Coperto di ${displayEuroCents(coverCents)} a persona. Scrivi 0 per non applicarlo.`}
              error={errors.guests}
              min={0}
              // The number of guests is part of the order that may have arrived, so it can't change before the retry.
              disabled={sending.error !== undefined && requestIds.isInDoubt()}
              value={guestCount}
              onChange={setGuestCount}
            />
          )}
          {cart.length > 0 && <Cart cart={cart} onChange={setCart} />}
        </div>
        <div className="manual-order__menu">
          <ManualOrderMenu
            onAdd={(dish, choice) => {
              // Builds on the latest cart, so two dishes added in quick succession are both kept.
              setCart((now) => addToManualCart(now, dish, choice));
              announce(`Nel carrello: ${dish.name}`);
            }}
          />
        </div>
      </div>
    </Dialog>
  );
}

interface TableChoiceProps {
  tables: DiningTable[];
  error: string | undefined;
  value: string;
  onChange: (tableId: string) => void;
}

function TableChoice({ tables, error, value, onChange }: TableChoiceProps) {
  // Both steps return new arrays, so the list held by the query keeps its own sequence.
  const active = tables
    .filter((table) => table.active)
    .toSorted((left, right) => left.tableNumber - right.tableNumber);
  // Takes precedence over the field's own error, since asking to select a table is no help when
  // there is none to select.
  const none = 'Nessun tavolo attivo trovato. Crea prima un tavolo nella sezione Tavoli.';
  return (
    <DropdownField
      label="Tavolo *"
      error={active.length === 0 ? none : error}
      value={value}
      onChange={onChange}
      data-autofocus
    >
      <option value="">— Seleziona tavolo —</option>
      {active.map(({ id, tableNumber, menuEventTitle, capacity }) => (
        <option key={id} value={id}>
          Tavolo {tableNumber}
          {menuEventTitle && ` · ${menuEventTitle}`}
          {capacity ? ` (${capacity} posti)` : ''}
        </option>
      ))}
    </DropdownField>
  );
}

/** Scrolls to a new dish, which is added at the end and may be out of view. */
const showNewest = (row: HTMLElement | null) => row?.parentElement?.scrollTo({ top: row.offsetTop });

/**
 * The row's ref is a function defined outside the component, so React calls it when a row appears
 * or goes, not on each render. A changed quantity therefore doesn't scroll the list.
 */
function Cart({ cart, onChange }: { cart: ManualCart; onChange: (cart: ManualCart) => void }) {
  return (
    <section aria-label="Carrello">
      <h3>Carrello</h3>
      <ul>
        {cart.map(({ key, dish, labels, quantity, unitPrice }) => {
          // Takes a difference, not the new quantity: going from 2 to 3 passes 1, and "Togli" at 3
          // passes -3, which takes away all units.
          const change = (by: number) => onChange(changeManualCartQuantity(cart, key, by));
          return (
            <li key={key} ref={showNewest} className="manual-order__row">
              <p>
                <b className="as-typed">{dish.name}</b>
                {labels.length > 0 && <small className="soft">{labels.join(' · ')}</small>}
              </p>
              <span className="num">{displayEuroCents(eurosToCents(unitPrice) * quantity)}</span>
              <QuantityStepper
                value={quantity}
                min={1}
                less={`Uno in meno di ${dish.name}`}
                more={`Uno in più di ${dish.name}`}
                onChange={(units) => change(units - quantity)}
              />
              <button
                type="button"
                className="button button--quiet"
                aria-label={`Togli ${dish.name}`}
                onClick={() => change(-quantity)}
              >
                Togli
              </button>
            </li>
          );
        })}
      </ul>
      <p className="manual-order__total num">
        Totale: {displayEuroCents(eurosToCents(manualCartTotal(cart)))}
      </p>
    </section>
  );
}
