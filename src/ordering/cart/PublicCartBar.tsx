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

const loadOpenCart = () => import('./OpenCart');
const OpenCart = lazyDialog(loadOpenCart);

/** The cart under the guest's thumb: a line that tells what is in it, and unfolds to what it holds. */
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
  // It comes with the first dish, and is there when the guest opens his cart.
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
