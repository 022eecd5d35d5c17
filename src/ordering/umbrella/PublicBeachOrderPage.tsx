/*
 * Turns the address of an umbrella's QR code into one of three views: the menu, an order that was
 * sent or is still owed, or the result of a card payment. The slug comes from the path, and the
 * umbrella, its token and its label from the query. A payment return takes precedence over a
 * stored unpaid order, and either one hides the menu until the guest begins again. Without an
 * umbrella or a token nobody can order, but a payment return is still verified in the background.
 */
import { useState } from 'react';
import { useParams, useSearchParams } from 'react-router';
import type { InvoiceRequest } from '../../cassa/fiscal/invoiceRequest';
import { hasPaymentReturn } from '../../cassa/online/paymentReturn';
import { CodeBoundary } from '../../ui/CodeBoundary';
import { Skeleton } from '../../ui/reading/AsyncView';
import { lazyScreen } from '../../ui/lazyScreen';
import { ShareVenueButton } from '../../venue/ShareVenueButton';
import { AllergenLanguage } from '../dishes/AllergenLanguage';
import { LoyaltyLoginBanner } from '../table/LoyaltyLoginBanner';
import { MenuLanguages } from '../table/TableHeader';
import { useMenuLocale } from '../useMenuLocale';
import { useTableVenue } from '../useTableVenue';
import { forgetOwedOrder, readOwedOrder, RETURN_KEYS, returnPlace } from './umbrellaReturn';
import { UmbrellaMenu } from './UmbrellaMenu';
import { type BeachOrderReceipt, type UmbrellaLink } from './umbrellaOrderApi';
import '../../styles/ordering/ordering.css';
import '../../styles/ordering/umbrella.css';

// The code for payments is only loaded once there is an order.
const OrderSent = lazyScreen(() => import('./OrderSent'));
const PaymentResult = lazyScreen(() => import('./PaymentResult'));
const SilentPaymentCheck = lazyScreen(() => import('./SilentPaymentCheck'));

/** The page behind the QR code on an umbrella. */
export default function PublicBeachOrderPage() {
  const { slug = '' } = useParams();
  const [searchParams] = useSearchParams();
  const [id, qrToken] = [searchParams.get('u'), searchParams.get('qr')];

  // With ?u=12 but no qr, the number 12 is still passed on, because the payment is looked up under
  // the slug and the umbrella, not under the token.
  if (!id || !qrToken) return <InvalidLink slug={slug} umbrellaId={Number(id)} />;
  // Without n, guests see the id as the name: ?u=12 gives "Ombrellone 12".
  const link = { slug, umbrellaId: Number(id), qrToken, label: searchParams.get('n') ?? id };
  // The state in there is read once, at mount. The key forces a new mount for another umbrella or
  // venue, which would otherwise show the order of the last one.
  return <UmbrellaOrdering key={`${slug}:${id}`} link={link} />;
}

function InvalidLink(place: Pick<UmbrellaLink, 'slug' | 'umbrellaId'>) {
  // Decided once, at mount, so that a later render can't remove the check while its request is
  // under way.
  const [isBack] = useState(() => hasPaymentReturn(returnPlace(place), RETURN_KEYS));
  return (
    <main className="page-message">
      <h1>Link non valido</h1>
      <p>Scansiona di nuovo il QR del tuo ombrellone.</p>
      <CodeBoundary fallback={null}>{isBack && <SilentPaymentCheck {...place} />}</CodeBoundary>
    </main>
  );
}

function UmbrellaOrdering({ link }: { link: UmbrellaLink }) {
  const venue = useTableVenue(link.slug);
  const { locale, setLocale } = useMenuLocale(venue);
  const lang = locale ?? venue.menuDefaultLocale;
  // Kept here and not in OrderSent, so what the guest typed outlives that component. beginAgain
  // leaves it in place for the next order.
  const [invoice, setInvoice] = useState<InvoiceRequest>();
  const [isBack, setBack] = useState(() => hasPaymentReturn(returnPlace(link), RETURN_KEYS));
  // Not read after a payment return, because the payment's result then takes the place of the
  // order. The same object starts off sent, so sent === owed is true only for an order restored
  // from storage, not for one sent just now.
  const [owed] = useState(() => (isBack ? undefined : readOwedOrder(link)));
  const [sent, setSent] = useState<BeachOrderReceipt | undefined>(owed);
  const showsMenu = !isBack && !sent;
  // The stored order must go as well as the state, or a reload within its four hours would bring
  // it back instead of the menu.
  function beginAgain(): void {
    forgetOwedOrder(link);
    setBack(false);
    setSent(undefined);
  }

  return (
    <main className="table-page">
      {showsMenu && venue.loyaltyEnabled && (
        <LoyaltyLoginBanner slug={link.slug} text="⭐ Accumula punti fedeltà ad ogni ordine!" />
      )}
      <header className="umbrella-header">
        <h1>{venue.name || '🏖️ Menu ombrellone'}</h1>
        <div className="table-header__line">
          <p className="soft">🏖️ Ombrellone {link.label}</p>
          <ShareVenueButton
            slug={link.slug}
            customDomain={venue.customDomain}
            venueName={venue.name}
            className="table-header__share"
          />
        </div>
        {showsMenu && <MenuLanguages venue={venue} locale={locale} onLocale={setLocale} />}
      </header>
      <CodeBoundary fallback={<Skeleton />}>
        {isBack && <PaymentResult link={link} onNewOrder={beginAgain} />}
        {sent && (
          <OrderSent
            link={link}
            order={sent}
            wasLeftUnpaid={sent === owed}
            invoice={invoice}
            onInvoice={setInvoice}
            onNewOrder={beginAgain}
          />
        )}
      </CodeBoundary>
      {showsMenu && (
        <AllergenLanguage locale={lang}>
          <UmbrellaMenu link={link} lang={lang} ownLang={venue.menuDefaultLocale} onSent={setSent} />
        </AllergenLanguage>
      )}
    </main>
  );
}
