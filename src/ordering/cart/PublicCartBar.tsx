import { useState, type ReactNode } from 'react';
import type { EuAllergenCode } from '../../menu/allergens/allergens';
import { allergenVerdict } from '../dishes/allergenFilter';
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import { useOverlay } from '../../ui/dialogs/useOverlay';
import { takeFocus } from '../../ui/takeFocus';
import { useCartBarHeightVar, useCartFloatHeightVar } from './heightVars';
import { coverCents, type CoverQuestion } from './coverQuestion';
import { CoverCharge } from './CoverCharge';
import { cartUnits, type Cart } from './publicCart';
import { aycePriceText } from '../tableVenue';

export type OrderMode = 'normal' | 'ayce';

interface PublicCartBarProps {
  cart: Cart;
  /** The keys of the lines that have run out since they were chosen. */
  soldOut?: readonly string[];
  /** The allergens that the guest must avoid, also in what he had chosen before he said so. */
  avoided: ReadonlySet<EuAllergenCode>;
  /** In all-you-can-eat the price is for each person, and dishes have none. */
  orderMode: OrderMode;
  /** In euros. */
  aycePrice?: number;
  /** Of the dishes, in euros. */
  total: number;
  onRemove: (dishId: number, lineKey: string) => void;
  /**
   * The guest is about to look at what he orders. The menu may have lain open for an hour: it is read again, so that
   * the cart shows the prices and allergens of now.
   */
  onOpen: () => void;
  onSubmit: () => void;
  /** For a button that leads on instead of sending. */
  submitLabel?: string;
  sendingLabel?: string;
  /** What may grow long, and scrolls with the lines. */
  details?: ReactNode;
  /** The order is on its way: the cart stays as it is. */
  sending?: boolean;
  /** Where the guest is asked for the cover charge. */
  cover?: CoverQuestion;
  /** In all-you-can-eat: what the guest has ordered before. */
  myDishesOrdered?: number;
  /** What else the guest should see before he sends the order. */
  children?: ReactNode;
}

/** The cart under the guest's thumb: a line that tells what is in it, and unfolds to what it holds. */
export function PublicCartBar(props: PublicCartBarProps) {
  const [view, setView] = useState<'new' | 'open' | 'folded'>('new');
  if (props.cart.length === 0) {
    if (view !== 'new') setView('new');
    return null;
  }
  return view === 'open' ? (
    <OpenCart {...props} onFold={() => setView('folded')} />
  ) : (
    <CartSummary
      {...props}
      wasOpen={view === 'folded'}
      onUnfold={() => {
        setView('open');
        props.onOpen();
      }}
    />
  );
}

const totalText = ({ total, cover }: PublicCartBarProps) =>
  displayEuroCents(eurosToCents(total) + coverCents(cover));

interface CartSummaryProps extends PublicCartBarProps {
  wasOpen: boolean;
  onUnfold: () => void;
}

function CartSummary({ wasOpen, onUnfold, ...props }: CartSummaryProps) {
  const { cart, orderMode, aycePrice } = props;
  const units = cartUnits(cart);
  return (
    <div ref={useCartFloatHeightVar()} className="cart-summary">
      <button
        ref={wasOpen ? takeFocus : undefined}
        type="button"
        className="cart-summary__button"
        onClick={onUnfold}
      >
        <span className="cart-summary__units num">{units}</span>
        <span className="visually-hidden">{units === 1 ? 'piatto' : 'piatti'}</span>
        <span className="cart-summary__label">Vedi il carrello</span>
        <span className="num">
          {orderMode === 'ayce' ? `AYCE — ${aycePriceText(aycePrice)}` : totalText(props)}
        </span>
      </button>
    </div>
  );
}

function OpenCart({ onFold, ...props }: PublicCartBarProps & { onFold: () => void }) {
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
  const [isMissed, setMissed] = useState(false);
  const submit = () => (cover?.isCounted === null ? setMissed(true) : onSubmit());
  const isShort = soldOut.length > 0;
  const removeSoldOut = () =>
    props.cart.forEach(({ dishId, key }) => soldOut.includes(key) && props.onRemove(dishId, key));
  useOverlay(onFold);
  return (
    <section ref={useCartBarHeightVar()} className="cart-bar" aria-label="Il tuo carrello">
      <header className="cart-bar__head">
        <h2 ref={takeFocus} tabIndex={-1}>
          Il tuo carrello
        </h2>
        <button type="button" className="button button--quiet" onClick={onFold}>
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
          {sending ? sendingLabel : isShort ? 'Togli ciò che è finito' : submitLabel}
        </button>
      </footer>
    </section>
  );
}

function CartLines({ cart, soldOut = [], avoided, orderMode, onRemove, sending }: PublicCartBarProps) {
  return (
    <ul className="dish-lines as-typed">
      {cart.map(({ key, dishId, dishName, quantity, price, modifiersLabel, parts = [] }) => (
        <li key={key} className="dish-lines__line">
          <span>
            {dishName} <span className="num">x{quantity}</span>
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
            aria-label={`Togli un ${dishName}`}
            disabled={sending}
            onClick={() => onRemove(dishId, key)}
          >
            −
          </button>
        </li>
      ))}
    </ul>
  );
}
