import { useState, type ReactNode } from 'react';
import type { EuAllergenCode } from '../../menu/allergens/allergens';
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import { pluralize } from '../../core/text/values';
import { lazyDialog } from '../../ui/dialogs/lazyDialog';
import { takeFocus } from '../../ui/takeFocus';
import { useRunOnce } from '../../ui/writing/useRunOnce';
import { useCartFloatHeightVar } from './heightVars';
import { coverCents, type CoverQuestion } from './coverQuestion';
import { cartUnits, type Cart } from './publicCart';
import { aycePriceText } from '../tableVenue';
import type { TextLanguage } from '../dishes/useTextLanguage';

export type OrderMode = 'normal' | 'ayce';

export interface PublicCartBarProps {
  cart: Cart;
  languageOf?: TextLanguage;
  /** The keys of the lines that have sold out since they were added. */
  soldOut?: readonly string[];
  /** The allergens that the guest avoids. They also apply to dishes that were in the cart before. */
  avoided: ReadonlySet<EuAllergenCode>;
  /** All you can eat has a price per person, and none for the dishes. */
  orderMode: OrderMode;
  /** In euros. */
  aycePrice?: number;
  /** The total of the dishes, in euros. */
  total: number;
  onRemove: (dishId: number, lineKey: string) => void;
  /**
   * Called when the guest opens the cart. Must refresh the menu, which may be an hour old, so that the cart shows the
   * current prices and allergens.
   */
  onOpen: () => void;
  onSubmit: () => void;
  /** For a button that leads to the next step instead of sending the order. */
  submitLabel?: string;
  sendingLabel?: string;
  /** Content that may be long, and scrolls with the lines. */
  details?: ReactNode;
  /** True while the order is being sent, when the cart can't be changed. */
  sending?: boolean;
  /** Only set if the guest is asked about the cover charge. */
  cover?: CoverQuestion;
  /** For all you can eat: how many dishes the guest has ordered before. */
  myDishesOrdered?: number;
  /** Shown above the button that sends the order. */
  children?: ReactNode;
}

const loadOpenCart = () => import('./OpenCart');
const OpenCart = lazyDialog(loadOpenCart);

/** The cart at the bottom of the screen: a summary that opens the full cart. */
export function PublicCartBar(props: PublicCartBarProps) {
  const { cart, orderMode } = props;
  const units = cartUnits(cart);
  return (
    <>
      <p className="visually-hidden" role="status">
        {units > 0 &&
          `Nel carrello: ${pluralize(units, 'piatto', 'piatti')}${orderMode === 'ayce' ? '' : `, ${totalText(props)}`}`}
      </p>
      <CartBar {...props} />
    </>
  );
}

function CartBar(props: PublicCartBarProps) {
  const [view, setView] = useState<'new' | 'open' | 'folded'>('new');
  if (props.cart.length === 0) {
    if (view !== 'new') setView('new');
    return null;
  }
  const summary = (
    <CartSummary
      {...props}
      wasOpen={view === 'folded'}
      onUnfold={() => {
        setView('open');
        props.onOpen();
      }}
    />
  );
  return view === 'open' ? (
    <OpenCart {...props} former={summary} onClose={() => setView('folded')} />
  ) : (
    summary
  );
}

export const totalText = ({ total, cover }: PublicCartBarProps) =>
  displayEuroCents(eurosToCents(total) + coverCents(cover));

interface CartSummaryProps extends PublicCartBarProps {
  wasOpen: boolean;
  onUnfold: () => void;
}

function CartSummary({ wasOpen, onUnfold, ...props }: CartSummaryProps) {
  const { cart, orderMode, aycePrice } = props;
  const units = cartUnits(cart);
  // Loaded with the first dish, so that it is ready when the guest opens the cart.
  useRunOnce(() => void loadOpenCart().catch(() => undefined));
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
        <span>Vedi il carrello</span>
        <span className="num">
          {orderMode === 'ayce' ? `AYCE — ${aycePriceText(aycePrice)}` : totalText(props)}
        </span>
      </button>
    </div>
  );
}
