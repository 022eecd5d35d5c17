/*
 * Runs the ordering page of one restaurant table, from the link in the address to the sent order.
 * PublicOrderPage reads the table link and mounts TableOrdering, or a message if there is no link.
 * TableOrdering chains its hooks by what they need: the venue feeds the mode, the menu and the
 * options feed the cart, and the cart feeds the order. While the mode is undecided, it returns
 * early with a loader or a question. After that it shows the menu and the cart bar, whose submit
 * button starts the order, and order.asking then selects the dialog.
 */
import { lazy, Suspense, useMemo, useState } from 'react';
import { eurosToCents } from '../../core/text/money';
import { InvitoAppCliente } from '../../customer/invitation/InvitoAppCliente';
import { CodeBoundary } from '../../ui/CodeBoundary';
import { lazyDialog } from '../../ui/dialogs/lazyDialog';
import { lazyScreen } from '../../ui/lazyScreen';
import { PageLoader } from '../../ui/PageLoader';
import { toast } from '../../ui/notices';
import { useRunOnce } from '../../ui/writing/useRunOnce';
import '../../styles/ordering/ordering.css';
import { cacheFirstReads } from './cacheFirstReads';
import { CourseProgressPanel } from './CourseProgressPanel';
import { DishReviewsPanel } from '../feedback/DishReviewsPanel';
import { LoyaltyLoginBanner } from './LoyaltyLoginBanner';
import { cartDishQuantity, cartTotal, cartUnits } from '../cart/publicCart';
import { PublicCartBar } from '../cart/PublicCartBar';
import { AllergenLanguage } from '../dishes/AllergenLanguage';
import { PublicDishCard } from '../dishes/PublicDishCard';
import { CartPicker } from '../cart/CartPicker';
import { TableBill } from '../bill/TableBill';
import { SentDishes } from './SentDishes';
import { TableHeader } from './TableHeader';
import { dishLimit } from '../publicVenueModel';
import { getDeviceToken, useTableLink, type TableLink } from '../tableLink';
import { TableMenu } from './TableMenu';
import { useTableVenue } from '../useTableVenue';
import { useAllergenFilter } from '../dishes/useAllergenFilter';
import { useServiceMode } from './useServiceMode';
import { useSplitTable } from '../bill/useSplitTable';
import { useGuestCart } from '../cart/useGuestCart';
import { useDishOptions } from '../dishes/useDishOptions';
import { useTableMenu } from './useTableMenu';
import { useTableOrder } from './useTableOrder';

const ServiceModeQuestion = lazyScreen(() => import('./ServiceModeQuestion'));
const OrderTypeDialog = lazyDialog(() => import('./OrderTypeDialog'));
const ConfirmWithPin = lazyDialog(() => import('./ConfirmWithPin'));
// If its code can't be loaded, guests can still order.
const AnonymousNoteAssistant = lazy(() =>
  import('../feedback/AnonymousNoteAssistant').catch(() => ({ default: () => <></> })),
);

// Runs at module level and not in an effect, since the queries must have started before the hooks
// below first ask for the same data. It does nothing if window.firstReads holds no link.
cacheFirstReads();

/** The page behind the QR code on a table. */
export default function PublicOrderPage() {
  const link = useTableLink();
  // The key, such as "osteria 12", mounts a new TableOrdering when the venue or the table changes,
  // so that state like the kept price starts afresh. The QR token isn't part of it: a new token
  // for the same table keeps the component.
  return link ? <TableOrdering key={`${link.slug} ${link.table}`} link={link} /> : <InvalidLink />;
}

function InvalidLink() {
  // A toast is a side effect and must not be fired by the render itself, which can run many times.
  useRunOnce(() => toast.error('Link non valido. Scansiona il QR code del tavolo.'));
  return (
    <main className="page-message">
      <h1>Link non valido</h1>
      <p>Scansiona il QR code presente sul tavolo per ordinare.</p>
    </main>
  );
}

function TableOrdering({ link }: { link: TableLink }) {
  const deviceToken = useMemo(() => getDeviceToken(link.table), [link.table]);
  const venue = useTableVenue(link.slug);
  const [mode, setMode] = useServiceMode(venue);
  // Gets setMode as well, because the buttons for a split bill call split.join and split.open
  // instead of the onChoose that the other choices use.
  const split = useSplitTable(link, venue, mode, setMode);
  const menu = useTableMenu(link.slug, venue);
  const options = useDishOptions(link.slug);
  const filter = useAllergenFilter();

  const ayce = mode === 'ayce';
  // The dish cards and the cart bar know two modes only, so a table that splits its bill
  // ('romana') counts as 'normal' for them.
  const orderMode = ayce ? 'ayce' : 'normal';
  // All you can eat has its own cart, because guests who come back from signing in may choose another mode.
  const place = ayce ? `${link.qrToken} ayce` : link.qrToken;
  // Guests who order normally and guests who split the bill pass the same place, the bare QR
  // token, and so share one cart. The callback sets the limit for each dish, which depends on the
  // mode too.
  const cart = useGuestCart(menu.offered, options, place, (dish) =>
    dishLimit(dish, ayce, venue.ayceDefaultMaxPerTable),
  );
  const order = useTableOrder({ link, deviceToken, cart, menu, mode, venue });
  // The first order fixes the price, although the venue may offer all you can eat only for lunch.
  const [aycePrice, setAycePrice] = useState(venue.aycePrice);
  // Setting state while rendering makes React render this component again before its children. The
  // comparison is essential, because without it each render would cause another. Example: the
  // price follows the venue from 20 to 15 while nothing is sent, but stays at 20 if the first
  // order went out before the change.
  if (order.sent.length === 0 && aycePrice !== venue.aycePrice) setAycePrice(venue.aycePrice);

  // One element for two places: the mode choice shows it above its heading, the page below the
  // course progress. These are different positions in the tree, so React mounts the bill anew when
  // the guest moves from one to the other.
  const bill = <TableBill link={link} deviceToken={deviceToken} mode={mode} order={order} />;
  // The early returns must stay below all hooks, because React needs the same hooks in the same
  // order at each render. The loader keeps the question back while the split is still being looked
  // up.
  if (mode === 'selecting' && split.isLooking) return <PageLoader />;
  if (mode === 'selecting' || mode === 'romana-guest-select') {
    return (
      <CodeBoundary>
        <ServiceModeQuestion {...{ link, venue, split, mode }} onChoose={setMode}>
          {bill}
        </ServiceModeQuestion>
      </CodeBoundary>
    );
  }

  // Offered for all you can eat and for a split bill, and only until the first order is sent. The
  // cart emptied here is the one of the current render, so it belongs to the mode that the guest
  // is leaving.
  function chooseModeAgain(): void {
    setMode('selecting');
    cart.empty();
  }

  // The header gets a copy of the venue with the kept aycePrice, so that it agrees with the cart
  // bar after the first order. Opening the cart bar looks for sold-out dishes and marks them in
  // the cart, and their keys come back to the bar through soldOut.
  return (
    <main className="table-page" aria-busy={!menu.menu && !menu.isFailed}>
      {venue.loyaltyEnabled && <LoyaltyLoginBanner slug={link.slug} />}
      <TableHeader
        link={link}
        venue={{ ...venue, aycePrice }}
        ayce={ayce}
        sharedBy={mode === 'romana' ? split.guestCount : undefined}
        locale={menu.locale}
        onLocale={menu.setLocale}
      />
      <CourseProgressPanel link={link} deviceToken={deviceToken} />
      {bill}
      <SentDishes link={link} sent={order.sent} />
      {(ayce || mode === 'romana') && order.sent.length === 0 && (
        <button type="button" className="button button--quiet" onClick={chooseModeAgain}>
          ← Torna alla selezione
        </button>
      )}

      <AllergenLanguage locale={menu.locale ?? venue.menuDefaultLocale}>
        <TableMenu state={menu} options={options} filter={filter}>
          {(dish, undeclared) => (
            <PublicDishCard
              key={dish.id}
              dish={dish}
              languageOf={menu.languageOf}
              quantity={cartDishQuantity(cart.lines, dish.id)}
              orderMode={orderMode}
              limit={cart.limitOf(dish)}
              isAsked={cart.isAsked(dish)}
              undeclared={undeclared}
              onAdd={cart.add}
              onRemove={cart.removeDish}
            >
              {venue.dishReviewsEnabled && <DishReviewsPanel link={link} dishId={dish.id} />}
            </PublicDishCard>
          )}
        </TableMenu>
        <CartPicker cart={cart} filter={filter} ayce={ayce} />
      </AllergenLanguage>
      {!ayce && menu.categories.length > 0 && <InvitoAppCliente contesto="ORDINE" />}

      <PublicCartBar
        cart={cart.lines}
        languageOf={menu.languageOf}
        avoided={filter.selected}
        soldOut={cart.soldOut.map(({ key }) => key)}
        orderMode={orderMode}
        aycePrice={aycePrice}
        total={cartTotal(cart.lines)}
        onRemove={(_dish, key) => cart.removeLine(key)}
        onOpen={() => void menu.findSoldOut(cart.lines).then(cart.markSoldOut)}
        onSubmit={order.start}
        cover={order.cover}
        myDishesOrdered={ayce ? cartUnits(order.sent) : 0}
      />
      {order.asking === 'terms' && (
        <OrderTypeDialog
          link={link}
          order={order}
          ayce={ayce}
          cents={eurosToCents(cartTotal(cart.lines))}
          onClose={order.stopAsking}
        />
      )}
      {order.asking === 'pin' && <ConfirmWithPin order={order} onClose={order.stopAsking} />}
      {venue.anonymousNotesEnabled && order.sent.length > 0 && (
        <Suspense>
          <AnonymousNoteAssistant link={link} orderPlaced isOrdering={cart.lines.length > 0} />
        </Suspense>
      )}
    </main>
  );
}
