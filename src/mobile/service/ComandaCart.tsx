/*
 * Draws the lower half of the order screen: the lines entered, the guest count and the send
 * button, with one sheet for editing a line and one for asking about covers. The order itself
 * lives in the comanda object, which every part here reads and changes through its setters, so
 * this code keeps only which sheet is open. Pressing send either calls comanda.send directly or
 * first opens the covers sheet, which then makes the same call. After a refusal, the current menu
 * is compared with the cart to find the lines that have to go.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import { availableDishesQuery } from '../../menu/catalogueQueries';
import { manualCartTotal, type ManualCartLine } from '../../service/manual-order/manualCart';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { bringIntoView } from '../../ui/bringIntoView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextField } from '../../ui/fields/Field';
import { MobileButton } from '../MobileButton';
import { MobileSheet } from '../MobileSheet';
import { MobileStepper } from '../MobileStepper';
import { comandaItemCount } from './comanda';
import { menuInHand } from './menuInHand';
import type { useComanda } from './useComanda';

type Comanda = ReturnType<typeof useComanda>;

/** The dishes entered so far, which are always in view, and the button that sends them. */
export function ComandaCart({ comanda }: { comanda: Comanda }) {
  const { cart, problem, notice, isSending } = comanda;
  // Holds the key and not the line itself, so that the sheet gets the current line from the cart
  // on each render and shows a new quantity or note while it is open.
  const [editedKey, setEditedKey] = useState<string>();
  // Until the venue has loaded, or if it has no cover charge, the amount counts as 0 and the order
  // is sent without asking for guests.
  const { data: venue } = useRestaurantMe();
  // Covers are only charged with the table's first order.
  const coverCents = comanda.isFirstOrder && !comanda.areCoversFixed ? (venue?.copertoCents ?? 0) : 0;
  // Set by the send button if covers are charged and no guests are entered. With a charge of 200
  // cents, a count of 0 opens the sheet, while a count of 2 sends at once.
  const [isAskingCovers, setAskingCovers] = useState(false);
  // A colleague's order may become the table's first one in the meantime.
  if (isAskingCovers && coverCents === 0) setAskingCovers(false);
  const edited = cart.find(({ key }) => key === editedKey);
  // If the edited line is gone, its sheet must not open again when the same dish is added later.
  if (editedKey !== undefined && !edited) setEditedKey(undefined);
  const count = comandaItemCount(cart);
  const { data: served } = useQuery(availableDishesQuery);
  const { data: options } = useQuery(menuInHand.options);
  // A list that hasn't loaded yet lets the line pass, so missing data never marks a dish as run
  // out. Once both are there, the dish must be listed and each chosen modifier must still be in
  // one of its groups. A line without modifiers passes the second test even if the dish has no
  // entry in the options.
  const isServed = ({ dish, modifiers }: ManualCartLine) =>
    (!served || served.some(({ id }) => id === dish.id)) &&
    (!options ||
      modifiers.every(({ modifierId }) =>
        options[dish.id]?.some((group) => group.options.some(({ id }) => id === modifierId)),
      ));
  // Lines are only marked after a refusal. Before that, a dish missing from the menu keeps its
  // normal edit button.
  const hasRunOut = (line: ManualCartLine) => comanda.isRefused && !isServed(line);
  function remove(line: ManualCartLine): void {
    comanda.setQuantity(line.key, 0);
    // The cart here is the one this render saw, so it still includes the line being removed. With
    // two lines that have run out, the first removal counts 2 and keeps the message, and the
    // second counts 1 and clears it.
    if (cart.filter(hasRunOut).length === 1) comanda.clearProblem();
  }

  return (
    <section className="comanda__cart" aria-label="Comanda">
      <FailureLine>{problem}</FailureLine>
      {notice && (
        <p className="comanda__notice" role="status">
          {notice}
        </p>
      )}
      {cart.length === 0 ? (
        <p className="soft">Tocca un piatto per aggiungerlo</p>
      ) : (
        <ul className="comanda__lines">
          {cart.map((line) => (
            <CartLine
              key={line.key}
              line={line}
              onEdit={() => setEditedKey(line.key)}
              onRemove={hasRunOut(line) ? () => remove(line) : undefined}
            />
          ))}
        </ul>
      )}
      {comanda.asksGuestCount && <Covers comanda={comanda} />}
      <MobileButton
        size="hot"
        block
        count={isSending ? 0 : count}
        trailing={count > 0 && displayEuroCents(eurosToCents(manualCartTotal(cart)))}
        disabled={count === 0 || isSending}
        onClick={() => (coverCents > 0 && comanda.guestCount === 0 ? setAskingCovers(true) : comanda.send())}
      >
        {isSending ? 'Invio…' : 'Invia in cucina'}
      </MobileButton>
      {isAskingCovers && (
        <CoversSheet comanda={comanda} coverCents={coverCents} onClose={() => setAskingCovers(false)} />
      )}
      {edited && <LineSheet line={edited} comanda={comanda} onClose={() => setEditedKey(undefined)} />}
    </section>
  );
}

/**
 * Used in the cart and in the covers sheet. Both show and set comanda.guestCount, so a number
 * entered in one also appears in the other.
 */
const Covers = ({ comanda }: { comanda: Comanda }) => (
  <div className="comanda__guests">
    Coperti
    <MobileStepper
      label="Persone al tavolo"
      value={comanda.guestCount}
      disabled={comanda.areCoversFixed}
      onChange={comanda.setGuestCount}
    />
  </div>
);

interface CoversSheetProps {
  comanda: Comanda;
  /** The charge per person. */
  coverCents: number;
  onClose: () => void;
}

/** Asks for the number of guests before the first order is sent without it, because covers can't be added later. */
function CoversSheet({ comanda, coverCents, onClose }: CoversSheetProps) {
  // Serves both buttons of the sheet, because the guest count in the comanda already says whether
  // covers are included. The main button is disabled at 0 and the other one above 0, so they are
  // never both enabled.
  function send(): void {
    onClose();
    comanda.send();
  }
  return (
    <MobileSheet
      open
      onClose={onClose}
      title="Quante persone al tavolo?"
      footer={
        <MobileButton size="hot" block disabled={comanda.guestCount === 0} onClick={send}>
          Invia in cucina
        </MobileButton>
      }
    >
      <p>Il coperto è di {displayEuroCents(coverCents)} a persona e si conta solo con la prima comanda.</p>
      <Covers comanda={comanda} />
      {/* Stays visible, so that the stepper doesn't move away from the thumb. */}
      <MobileButton variant="ghost" disabled={comanda.guestCount > 0} onClick={send}>
        Invia senza coperto
      </MobileButton>
    </MobileSheet>
  );
}

interface CartLineProps {
  line: ManualCartLine;
  onEdit: () => void;
  /** Given if the dish has run out: then the line can only be removed. */
  onRemove?: () => void;
}

function CartLine({ line, onEdit, onRemove }: CartLineProps) {
  // The unit price is converted to cents before it is multiplied, which keeps the multiplication
  // out of decimal euros: 4.10 × 3 becomes 410 × 3 = 1230 cents.
  const { dish, quantity, labels, unitPrice, note } = line;
  // The word has to match what the press does, so removal wins even if the line has a note.
  const verb = onRemove ? 'togli' : note ? 'modifica' : 'nota';
  return (
    <li ref={bringIntoView}>
      <p className="as-typed">
        <b className="num">{quantity}×</b> {[dish.name, ...labels].join(' · ')}
        {note && <i> · {note}</i>}
      </p>
      <button
        type="button"
        // Scroll to a dish that has run out, because only the last lines are in view.
        ref={onRemove && bringIntoView}
        className={`button ${onRemove ? 'button--danger' : 'button--quiet'}`}
        aria-label={`${verb}: ${dish.name}`}
        onClick={onRemove ?? onEdit}
      >
        {verb}
      </button>
      <span className="amount">{displayEuroCents(eurosToCents(unitPrice) * quantity)}</span>
    </li>
  );
}

interface LineSheetProps {
  line: ManualCartLine;
  comanda: Comanda;
  onClose: () => void;
}

/** Edits the note for the kitchen, and the quantity. */
function LineSheet({ line, comanda, onClose }: LineSheetProps) {
  // There is no draft: every change goes to the comanda at once, so closing the sheet in any way
  // keeps what was entered. The note falls back to an empty text because the field needs a value
  // from the start. When a quantity of 0 takes the line out of the cart, ComandaCart no longer
  // finds its key and stops drawing this sheet.
  const { key, dish, labels, quantity, note = '' } = line;
  return (
    <MobileSheet
      keepsText
      open
      onClose={onClose}
      title={`Nota — ${dish.name}${labels.length > 0 ? ` (${labels.join(', ')})` : ''}`}
      footer={
        <div className="comanda__guests">
          <MobileStepper
            label={`Quantità di ${dish.name}`}
            value={quantity}
            onChange={(units) => comanda.setQuantity(key, units)}
          />
          <MobileButton size="hot" onClick={onClose}>
            Fatto
          </MobileButton>
        </div>
      }
    >
      <TextField
        data-autofocus
        label="Cosa deve sapere la cucina"
        placeholder="senza pepe, ben cotta, per il bambino…"
        maxLength={120}
        value={note}
        onChange={(text) => comanda.setNote(key, text)}
      />
      <MobileButton variant="danger" onClick={() => comanda.setQuantity(key, 0)}>
        Togli dalla comanda
      </MobileButton>
    </MobileSheet>
  );
}
