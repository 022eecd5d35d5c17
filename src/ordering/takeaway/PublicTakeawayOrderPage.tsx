/*
 * Builds the page for one venue out of several hooks that feed each other. `useTakeaway` loads the
 * venue's info, menu and slots, `useGuestCart` works on that menu, and `useTakeawayOrder` takes
 * the cart's lines, holds the form and sends the order. Their state picks the screen: a
 * confirmation, a load failure, a closed notice, or the menu with checkout and cart bar. The
 * checkout form and the cart bar share one `order`, so the guest can submit from either, and a
 * busy order blocks the menu and the form together.
 */
import { useParams } from 'react-router';
import { telHref } from '../../core/page/contactLinks';
import { allergenLabels } from '../../menu/allergens/allergens';
import { pickupTimeLabel } from '../../service/takeaway/takeawayModel';
import { LoadFailure, Skeleton } from '../../ui/reading/AsyncView';
import '../../styles/ordering/ordering.css';
import '../../styles/ordering/takeaway.css';
import { CartDishCard } from '../cart/CartDishCard';
import { DishMenu, MENU_OUT_OF_DATE } from '../dishes/DishMenu';
import { cartTotal } from '../cart/publicCart';
import { PublicCartBar } from '../cart/PublicCartBar';
import { CartPicker } from '../cart/CartPicker';
import { TakeawayCheckout } from './TakeawayCheckout';
import { TakeawayConfirmation } from './TakeawayConfirmation';
import { TakeawayHeader } from './TakeawayHeader';
import type { TakeawayInfo } from './takeawayOrderModel';
import { useAllergenFilter } from '../dishes/useAllergenFilter';
import { useDishOptions } from '../dishes/useDishOptions';
import { useGuestCart } from '../cart/useGuestCart';
import { useTakeaway } from './useTakeaway';
import { useTakeawayOrder, type TakeawayInitialContact } from './useTakeawayOrder';

interface PublicTakeawayOrderPageProps {
  /** Replaces the one in the URL. */
  restaurantSlug?: string;
  initialContact?: TakeawayInitialContact;
}

/** The page on which guests order food that they pick up and pay at the venue. */
export default function PublicTakeawayOrderPage(props: PublicTakeawayOrderPageProps) {
  // The default keeps the slug a string when the route has no such parameter.
  const { slug = '' } = useParams();
  // `??` falls back to the URL only for a missing prop, so an empty string in the prop would win
  // over the URL.
  const shown = props.restaurantSlug ?? slug;
  // The key remounts everything below when the slug changes. Without it, component state such as
  // the last recall and the "contact filled in" flag would carry over to the next venue.
  return <TakeawayOrdering key={shown} slug={shown} contact={props.initialContact} />;
}

interface TakeawayOrderingProps {
  slug: string;
  contact: TakeawayInitialContact | undefined;
}

function TakeawayOrdering({ slug, contact }: TakeawayOrderingProps) {
  // All hooks run before the first early return, because React needs the same hooks in the same
  // order on each render.
  const takeaway = useTakeaway(slug);
  const { info, menu } = takeaway;
  const options = useDishOptions(slug);
  const filter = useAllergenFilter();
  // The cart gets an empty menu until the real one has loaded.
  const cart = useGuestCart(menu ?? [], options, slug);
  const { lines } = cart;
  // The order needs `cart.empty` as well as the lines, because it clears the cart itself once the
  // order has been accepted.
  const order = useTakeawayOrder({ slug, takeaway, cart: lines, emptyCart: cart.empty, contact });

  // Comes first, because a sent order stays valid even if the venue closes a minute later.
  if (order.confirmation) return <TakeawayConfirmation slug={slug} info={info} order={order} />;
  // True only for a failed query that has no data at all. If just a refresh of the menu fails, the
  // old menu stays and the page shows a notice with a retry button above it.
  if (takeaway.isFailed) return <TakeawayUnreadable onRetry={takeaway.retry} />;
  // Without `info` nothing is known yet, so the page falls through to the skeleton instead of
  // claiming that the venue is closed.
  if (info && !info.acceptingOrders) return <TakeawayClosed info={info} />;

  return (
    <main className="table-page">
      <TakeawayHeader slug={slug} info={info} subtitle="🥡 Asporto — il menu di oggi" />
      {!menu && <Skeleton>Caricamento menu…</Skeleton>}
      {takeaway.isMenuOutOfDate && <LoadFailure message={MENU_OUT_OF_DATE} onRetry={takeaway.retry} />}
      {menu?.length === 0 && <p className="blank">Oggi non c’è ancora nulla in vendita da asporto.</p>}
      {menu && menu.length > 0 && (
        <div inert={order.busy}>
          <DishMenu categories={menu} options={options} filter={filter}>
            {(dish, undeclared) => (
              <CartDishCard key={dish.id} dish={dish} undeclared={undeclared} cart={cart} />
            )}
          </DishMenu>
        </div>
      )}
      {lines.length > 0 && <TakeawayCheckout slug={slug} takeaway={takeaway} order={order} />}

      <PublicCartBar
        // Collapses the cart whenever the guest has to look at something behind it.
        key={order.recall?.turn}
        cart={lines}
        avoided={filter.selected}
        soldOut={cart.soldOut.map(({ key }) => key)}
        orderMode="normal"
        total={cartTotal(lines)}
        onRemove={(_dish, key) => cart.removeLine(key)}
        onOpen={() => {
          // Works on the lines as they are now. The second call starts the new reading without
          // waiting for it, so the cart opens at once and the fresh menu and options arrive later.
          cart.markSoldOut(lines);
          takeaway.rereadMenu();
        }}
        // The form is below the whole menu, so the cart leads there until the guest has entered a name.
        submitLabel={order.hasName ? undefined : 'Continua →'}
        onSubmit={order.hasName ? order.submit : order.askName}
        sending={order.busy}
      >
        <p className="takeaway-when">
          <span>
            Ritiro: <strong>{pickupTimeLabel(order.form.requestedTime)}</strong>
          </span>
          {takeaway.slots.length > 0 && (
            <button type="button" className="button button--quiet" onClick={order.chooseTime}>
              Cambia orario
            </button>
          )}
        </p>
        {/* Kept from the guest's last order, which may have been for somebody else. */}
        {order.form.allergens.length > 0 && (
          <p className="takeaway-when">
            <span>
              Allergie: <strong>{allergenLabels(order.form.allergens).join(', ')}</strong>
            </span>
            <button
              type="button"
              className="button button--quiet"
              aria-label="Cambia allergie"
              onClick={order.chooseAllergies}
            >
              Cambia
            </button>
          </p>
        )}
      </PublicCartBar>
      <CartPicker cart={cart} filter={filter} />
      {order.repeatQuestion}
    </main>
  );
}

/**
 * Replaces the whole page, so the retry button is the way on. It repeats only the queries that
 * failed.
 */
function TakeawayUnreadable({ onRetry }: { onRetry: () => void }) {
  return (
    <main className="page-message">
      <h1>Asporto non disponibile</h1>
      <LoadFailure message="Non riusciamo a caricare l’asporto di questo locale." onRetry={onRetry} />
    </main>
  );
}

/**
 * Uses `||` for the name and the reason, so that empty strings get the default wording too.
 * Without a phone number, the line with the link is left out.
 */
function TakeawayClosed({ info: { restaurantName, blockedReason, phone } }: { info: TakeawayInfo }) {
  return (
    <main className="page-message">
      <h1>{restaurantName || 'Asporto'}</h1>
      <p>{blockedReason || 'Al momento non accettiamo ordini d’asporto online.'}</p>
      {phone && (
        <p>
          Puoi chiamarci: <a href={telHref(phone)}>{phone}</a>
        </p>
      )}
    </main>
  );
}
