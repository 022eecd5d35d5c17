import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import {
  EMPTY_INVOICE_REQUEST,
  invoiceFieldProblems,
  invoiceRequestPayload,
} from '../../cassa/fiscal/invoiceRequest';
import { InvoiceRequestForm } from '../../cassa/fiscal/InvoiceRequestForm';
import { paymentReturnAddresses } from '../../cassa/online/paymentAddresses';
import { usePaymentRedirect } from '../../cassa/online/usePaymentRedirect';
import { toast } from '../../ui/notices';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { CartDishCard } from '../cart/CartDishCard';
import { cartOrderLines, cartTotal } from '../cart/publicCart';
import { PublicCartBar } from '../cart/PublicCartBar';
import { DishMenu, MENU_OUT_OF_DATE } from '../dishes/DishMenu';
import { useTextLanguage } from '../dishes/useTextLanguage';
import { useAllergenFilter } from '../dishes/useAllergenFilter';
import { publicVenueKey } from '../publicVenueApi';
import { useGuestCart } from '../cart/useGuestCart';
import type { DishOptions } from '../dishes/useDishOptions';
import { AbandonedOrder } from './AbandonedOrder';
import { kioskCheckout, kioskMenuQuery } from './kioskApi';
import { KioskStart } from './KioskStart';
import { hasOpenCheckout, keepKioskOrderId } from './useKioskSession';
import { isVenueScreen } from './venueScreen';

interface KioskMenuProps {
  slug: string;
  name: string;
  email: string;
  onEmail: (email: string) => void;
  lang: string | undefined;
  offersInvoice: boolean;
  onNewOrder: () => void;
}

/** At the kiosk, dishes have no options and no limit. */
const NO_OPTIONS: DishOptions = {
  groupsOf: () => undefined,
  askGroupsOf: async () => undefined,
  isRead: true,
  isUnreadable: false,
};

/** Holds the cart, the allergens and the invoice data, so that they disappear with the guest. */
export function KioskMenu({ slug, name, email, onEmail, lang, offersInvoice, onNewOrder }: KioskMenuProps) {
  const [isCorrecting, setCorrecting] = useState(false);
  const [hasLeftPayment, setLeftPayment] = useState(() => hasOpenCheckout(slug));
  const client = useQueryClient();
  const menu = useQuery(kioskMenuQuery(slug, lang));
  const own = useQuery({ ...kioskMenuQuery(slug), enabled: menu.isSuccess });
  const languageOf = useTextLanguage(own.data, lang, undefined);
  const filter = useAllergenFilter({ persist: false });
  const [guest] = useState(() => Symbol('guest'));
  const cart = useGuestCart(menu.data ?? [], NO_OPTIONS, guest);
  const { lines } = cart;
  const [typedInvoice, setInvoice] = useState(EMPTY_INVOICE_REQUEST);
  const invoice = offersInvoice ? typedInvoice : undefined;
  const { errors, check } = useFieldErrors(invoiceFieldProblems(invoice));

  const paying = usePaymentRedirect(
    async () => {
      const { checkoutUrl, orderId } = await kioskCheckout(slug, {
        items: cartOrderLines(lines),
        customerEmail: email,
        ...paymentReturnAddresses(),
        ...invoiceRequestPayload(invoice),
      });
      keepKioskOrderId(slug, orderId);
      return checkoutUrl;
    },
    {
      failed: 'Errore durante il pagamento. Riprova.',
      // The browser may restore this page as it was, with a cart that the guest has already paid.
      onBack() {
        setLeftPayment(true);
        window.scrollTo(0, 0);
      },
      onFailed(message) {
        toast.error(message);
        // A dish may have sold out, or the kiosk may have been switched off.
        void client.invalidateQueries({ queryKey: publicVenueKey(slug) });
      },
    },
  );

  // Not during a payment, because guests don't touch this page then. Both screens below render it in the same place, so
  // that an answer on one of them also counts on the other.
  const abandoned = !paying.busy && (
    // If a guest walked away from the payment page, the next one has led the screen back here.
    <AbandonedOrder askAtOnce={hasLeftPayment && lines.length === 0} onNewOrder={onNewOrder} />
  );
  // Guests must be able to correct a mistyped email address, or the receipt is lost. The cart survives that.
  if (isCorrecting)
    return (
      <>
        <KioskStart
          slug={slug}
          name={name}
          email={email}
          onConfirm={(corrected) => {
            onEmail(corrected);
            setCorrecting(false);
          }}
        />
        {abandoned}
      </>
    );
  return (
    <>
      <main className="table-page">
        <header className="kiosk-header">
          <h1>{name}</h1>
          <p className="soft kiosk-header__line">
            Ordina e paga ·{' '}
            <button
              type="button"
              className="kiosk-header__email"
              title="Correggi l'indirizzo"
              disabled={paying.busy}
              onClick={() => setCorrecting(true)}
            >
              {email} <span aria-hidden="true">✏️</span>
            </button>
          </p>
        </header>
        {/* Guests who closed the payment page may have paid, but only its return link brings their number. */}
        {hasLeftPayment && (
          <p className="notice notice--warning">
            Hai lasciato un pagamento a metà. Se l'importo è stato addebitato, l'ordine è partito: chiedi il
            tuo numero al banco, e non pagare di nuovo.
          </p>
        )}
        <div inert={paying.busy}>
          <AsyncView
            query={menu}
            loading="Caricamento menu…"
            failed="Errore nel caricamento del menu. Riprova."
            stale={MENU_OUT_OF_DATE}
            empty="Al momento non ci sono piatti da ordinare al kiosk."
          >
            {(categories) => (
              <DishMenu
                categories={categories}
                languageOf={languageOf}
                options={NO_OPTIONS}
                filter={filter}
                // On a guest's own phone, the large allergen grid would push all dishes out of view.
                filterVariant={isVenueScreen() ? 'kiosk' : 'compact'}
              >
                {(dish, undeclared) => (
                  <CartDishCard
                    key={dish.id}
                    dish={{ ...dish, showPriceOnMenu: true }}
                    languageOf={languageOf}
                    undeclared={undeclared}
                    cart={cart}
                  />
                )}
              </DishMenu>
            )}
          </AsyncView>
        </div>
        <PublicCartBar
          // Collapses the cart, so that the guest sees the notice behind it.
          key={String(hasLeftPayment)}
          languageOf={languageOf}
          cart={lines}
          avoided={filter.selected}
          soldOut={cart.soldOut.map(({ key }) => key)}
          orderMode="normal"
          total={cartTotal(lines)}
          submitLabel="💳 Paga con carta"
          sendingLabel="⏳ Attendere…"
          sending={paying.busy}
          onRemove={(_dish, key) => cart.removeLine(key)}
          onOpen={() => {
            cart.markSoldOut(lines);
            void menu.refetch();
          }}
          onSubmit={() => check() && paying.run()}
          details={
            invoice && (
              <InvoiceRequestForm
                sharedDevice
                value={invoice}
                errors={errors}
                disabled={paying.busy}
                onChange={setInvoice}
              />
            )
          }
        />
      </main>
      {abandoned}
    </>
  );
}
