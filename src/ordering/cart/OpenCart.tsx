/*
 * Shows the open cart with its lines, the cover charge, the total and one main button. The parent
 * owns the cart and the answers, so changes go out through callbacks and come back as props. Only
 * the missed cover question is kept here. The main button sends the order, unless some lines have
 * sold out: then it offers to take them out.
 */
import { useState } from 'react';
import { displayEuroCents } from '../../core/text/money';
import { useOverlay } from '../../ui/dialogs/useOverlay';
import { takeFocus } from '../../ui/takeFocus';
import { allergenVerdict } from '../dishes/allergenFilter';
import { aycePriceText } from '../tableVenue';
import { CoverCharge } from './CoverCharge';
import { useCartBarHeightVar } from './heightVars';
import { totalText, type PublicCartBarProps } from './PublicCartBar';

/** The full cart, with its total and the button that sends the order. */
export default function OpenCart({ onClose, ...props }: PublicCartBarProps & { onClose: () => void }) {
  const {
    orderMode,
    aycePrice,
    onSubmit,
    submitLabel = 'Invia Ordine',
    sendingLabel = 'Invio…',
    sending,
    soldOut = [],
    myDishesOrdered = 0,
    cover,
  } = props;
  // Stays true after the first attempt without an answer. `CoverCharge` also checks for null, so
  // its message disappears once the guest answers.
  const [isMissed, setMissed] = useState(false);
  function submit(): void {
    // Only null, a question without an answer, stops the order. Without a `cover` the expression
    // is undefined, so the order is sent, as it is after "Sì" or "No".
    if (cover?.isCounted !== null) return onSubmit();
    setMissed(true);
    // Moves the focus to the first answer, which is on the page already because null shows the
    // question.
    document.querySelector<HTMLElement>('.cart-cover button')?.focus();
  }
  // `soldOut` holds line keys, not dish ids, because one dish can have several lines with
  // different options. While it has entries, the main button never calls `submit`.
  const isShort = soldOut.length > 0;
  const removeSoldOut = () =>
    props.cart.forEach(({ dishId, key }) => soldOut.includes(key) && props.onRemove(dishId, key));
  // Registers the cart as an overlay, so that the Back button calls `onClose` instead of leaving
  // the page.
  useOverlay(onClose);
  return (
    <section ref={useCartBarHeightVar()} className="cart-bar" aria-label="Il tuo carrello">
      <header className="cart-bar__head">
        <h2 ref={takeFocus} tabIndex={-1}>
          Il tuo carrello
        </h2>
        <button type="button" className="button button--quiet" onClick={onClose}>
          Torna al menu
        </button>
      </header>
      <div className="cart-bar__content">
        <CartLines {...props} />
        {cover && <CoverCharge cover={cover} isMissed={isMissed} />}
        {props.details}
      </div>
      <footer className="cart-bar__foot">
        {props.children}
        {orderMode === 'ayce' ? (
          <p className="cart-bar__total">
            AYCE — {aycePriceText(aycePrice)} a persona
            {myDishesOrdered > 0 && (
              <span className="soft small">Hai ordinato {myDishesOrdered} portate</span>
            )}
          </p>
        ) : (
          <p className="cart-bar__total num">Totale: {totalText(props)}</p>
        )}
        <button
          type="button"
          className="button button--main button--large"
          disabled={sending}
          onClick={isShort ? removeSoldOut : submit}
        >
          {sending ? sendingLabel : isShort ? 'Togli i piatti non disponibili' : submitLabel}
        </button>
      </footer>
    </section>
  );
}

/**
 * Lists the lines with their options and warnings. Each part of a line is checked against the
 * allergens that the guest avoids now, so a dish added before the filter changed is marked too.
 * The price appears only in normal mode, as all you can eat has none per dish.
 */
function CartLines({
  cart,
  languageOf,
  soldOut = [],
  avoided,
  orderMode,
  onRemove,
  sending,
}: PublicCartBarProps) {
  return (
    <ul className="dish-lines as-typed">
      {cart.map(({ key, dishId, dishName, quantity, price, modifiersLabel, parts = [] }) => (
        <li key={key} className="dish-lines__line">
          <span>
            <span lang={languageOf?.(dishName)}>{dishName}</span> <span className="num">x{quantity}</span>
            {modifiersLabel && <span className="dish-lines__options">{modifiersLabel}</span>}
            {soldOut.includes(key) && <strong className="dish-lines__gone">Non più disponibile</strong>}
            {parts.some((part) => allergenVerdict(part, avoided) === 'contains') && (
              <strong className="dish-lines__gone">Escluso dai tuoi filtri</strong>
            )}
          </span>
          {orderMode === 'normal' && <span className="num">{displayEuroCents(price * quantity * 100)}</span>}
          <button
            type="button"
            className="stepper__button"
            aria-label={`Togli dal carrello: ${dishName}`}
            disabled={sending}
            onClick={({ currentTarget }) => {
              // The button takes away one unit, and the line goes with its last one.
              onRemove(dishId, key);
              // `quantity` is the value from before the removal. At 2 or more the line and this
              // button remain, so the focus can stay.
              if (quantity > 1) return;
              // This button disappears with its line, and the cart with its last line, so move the focus.
              const next = cart.length > 1 ? currentTarget.closest('section') : document;
              // `cart.length` is also from before the removal. With 2 lines one is left, so this
              // cart's own heading takes the focus; with 1, the search covers the whole document.
              takeFocus(next?.querySelector<HTMLElement>('h2[tabindex]'));
            }}
          >
            −
          </button>
        </li>
      ))}
    </ul>
  );
}
