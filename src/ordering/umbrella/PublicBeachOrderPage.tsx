import { useState } from 'react';
import { useParams, useSearchParams } from 'react-router';
import { EMPTY_INVOICE_REQUEST } from '../../cassa/fiscal/invoiceRequest';
import type { ReturnKeys } from '../../cassa/online/paymentReturn';
import { useVerifiedReturn } from '../../cassa/online/useVerifiedReturn';
import { ShareVenueButton } from '../../venue/ShareVenueButton';
import { LoyaltyLoginBanner } from '../table/LoyaltyLoginBanner';
import { MenuLanguages } from '../table/TableHeader';
import { useTableVenue } from '../tableVenue';
import { UmbrellaMenu } from './UmbrellaMenu';
import { verifyBeachPayment, type BeachOrderReceipt, type UmbrellaLink } from './umbrellaOrderApi';
import { OrderSent, PaymentResult } from './UmbrellaOutcomes';
import '../../styles/ordering/ordering.css';
import '../../styles/ordering/umbrella.css';

const RETURN_KEYS: ReturnKeys = { session: 'beach_order_session' };

/** Where guests order from the code on their umbrella. */
export default function PublicBeachOrderPage() {
  const { slug = '' } = useParams();
  const [query] = useSearchParams();
  const [id, qrToken] = [query.get('u'), query.get('qr')];
  const payment = useVerifiedReturn(`umbrella:${slug}:${id}`, RETURN_KEYS, (sessionId) =>
    verifyBeachPayment(slug, sessionId),
  );

  if (!id || !qrToken)
    return (
      <main className="page-message">
        <h1>Link non valido</h1>
        <p>Scansiona di nuovo il QR del tuo ombrellone.</p>
      </main>
    );
  const link = { slug, umbrellaId: Number(id), qrToken, label: query.get('n') ?? id };
  return <UmbrellaOrdering key={`${slug}:${id}`} link={link} payment={payment} />;
}

interface UmbrellaOrderingProps {
  link: UmbrellaLink;
  payment: Pick<ReturnType<typeof useVerifiedReturn>, 'outcome' | 'askAgain' | 'dismiss'>;
}

function UmbrellaOrdering({ link, payment }: UmbrellaOrderingProps) {
  const venue = useTableVenue(link.slug);
  const [locale, setLocale] = useState<string>();
  const [sent, setSent] = useState<BeachOrderReceipt>();
  const [invoice, setInvoice] = useState(EMPTY_INVOICE_REQUEST);
  const showsMenu = !payment.outcome && !sent;

  function beginAgain(): void {
    payment.dismiss();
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
      {payment.outcome && (
        <PaymentResult
          label={link.label}
          outcome={payment.outcome}
          onAskAgain={payment.askAgain}
          onNewOrder={beginAgain}
        />
      )}
      {sent && !payment.outcome && (
        <OrderSent
          link={link}
          order={sent}
          invoice={invoice}
          onInvoice={setInvoice}
          onNewOrder={beginAgain}
        />
      )}
      {showsMenu && <UmbrellaMenu link={link} lang={locale ?? venue.menuDefaultLocale} onSent={setSent} />}
    </main>
  );
}
