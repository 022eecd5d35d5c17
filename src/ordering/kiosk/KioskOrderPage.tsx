/*
 * Chooses the screen for a kiosk guest from the stored session, the state of the payment and the
 * venue's settings. The order of the early returns is their priority: a ticket comes before a
 * payment outcome, that before a number from the URL, and the venue's loading state and kiosk
 * switch matter after these. The screens get the session's callbacks, whose state changes lead the
 * next render to another branch.
 */
import { useQuery } from '@tanstack/react-query';
import { useParams, useSearchParams } from 'react-router';
import { errorStatus } from '../../core/http/errors';
import { AllergenLanguage } from '../dishes/AllergenLanguage';
import { venueInfoQuery } from '../publicVenueApi';
import { AbandonedOrder } from './AbandonedOrder';
import { KioskMenu } from './KioskMenu';
import { readQueueNumber } from './kioskModel';
import { KioskNumber, KioskPaymentCheck, KioskQueue } from './KioskQueue';
import { KioskStart } from './KioskStart';
import { useKioskSession } from './useKioskSession';
import '../../styles/ordering/ordering.css';
import '../../styles/ordering/kiosk.css';

const REREAD_EVERY_MS = 30_000;

/** Guests enter an email address, choose their dishes, pay by card, and wait for their number. */
export default function KioskOrderPage() {
  const { slug = '' } = useParams();
  // The key remounts the kiosk for another slug. useKioskSession reads its storage when it mounts,
  // so without the key the previous venue's email address and ticket would stay.
  return <Kiosk key={slug} slug={slug} />;
}

function Kiosk({ slug }: { slug: string }) {
  const [searchParams] = useSearchParams();
  // Nobody reloads the screen in the room when the kiosk is switched on or off.
  const info = useQuery({ ...venueInfoQuery(slug), refetchInterval: REREAD_EVERY_MS });
  const { email, ticket, payment, ...session } = useKioskSession(slug);
  const { keepTicket, dropPayment, confirmEmail, resetKioskSession } = session;
  // The slug stands in for the name because the ticket and payment screens can render before the
  // venue has loaded.
  const venue = { slug, name: info.data?.name || slug };
  // With payment.back set, "?queue=17" gives 17, while a missing, zero or non-numeric value gives
  // undefined and falls through to the checks below.
  const linkedNumber = payment.back && readQueueNumber(searchParams.get('queue'));

  // Guests who have paid keep their number, even if the kiosk is switched off in the meantime.
  if (ticket)
    return <KioskQueue {...venue} ticket={ticket} onFollowed={keepTicket} onNewOrder={resetKioskSession} />;
  if (payment.outcome)
    return (
      <>
        <KioskPaymentCheck
          name={venue.name}
          outcome={payment.outcome}
          onAskAgain={payment.askAgain}
          onBack={dropPayment}
        />
        {payment.outcome === 'unpaid' && <AbandonedOrder onNewOrder={resetKioskSession} />}
      </>
    );
  if (linkedNumber) return <KioskNumber {...venue} number={linkedNumber} onNewOrder={resetKioskSession} />;

  // Pending means that there is no data yet, so the rereads every 30 seconds don't bring this
  // message back.
  if (info.isPending)
    return (
      <main className="page-message">
        <p role="status">Caricamento…</p>
      </main>
    );
  // Missing data after a failed read counts as switched off too. If a later reread fails, the
  // earlier data stays, and the guest keeps the menu.
  if (info.data?.kioskEnabled !== true)
    return (
      <main className="page-message">
        <h1>Servizio non disponibile</h1>
        <p>L'ordine autonomo non è disponibile in questo momento.</p>
        {info.isError && errorStatus(info.error) !== 404 && (
          <button type="button" className="button button--line" onClick={() => info.refetch()}>
            Riprova
          </button>
        )}
        {email && <AbandonedOrder onNewOrder={resetKioskSession} />}
      </main>
    );

  const lang = searchParams.get('lang') ?? undefined;
  if (!email) return <KioskStart {...venue} onConfirm={confirmEmail} />;
  return (
    <AllergenLanguage locale={lang ?? info.data.menuDefaultLocale}>
      <KioskMenu
        {...venue}
        email={email}
        onEmail={confirmEmail}
        lang={lang}
        offersInvoice={info.data.fiscalInvoiceEnabled === true}
        onNewOrder={resetKioskSession}
      />
    </AllergenLanguage>
  );
}
