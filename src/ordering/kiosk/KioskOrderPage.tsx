import { useQuery } from '@tanstack/react-query';
import { useState, type FormEvent } from 'react';
import { useParams, useSearchParams } from 'react-router';
import { errorStatus } from '../../core/http/errors';
import { TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { EmailPrivacyNotice } from '../EmailPrivacyNotice';
import { venueInfoQuery } from '../publicVenueApi';
import { KioskMenu } from './KioskMenu';
import { isValidKioskEmail, readQueueNumber } from './kioskModel';
import { KioskPaymentCheck, KioskQueue } from './KioskQueue';
import { useKioskSession } from './useKioskSession';
import '../../styles/ordering/ordering.css';
import '../../styles/ordering/kiosk.css';

/** Give an address, choose, pay by card, and wait for a number. */
export default function KioskOrderPage() {
  const { slug = '' } = useParams();
  const [query] = useSearchParams();
  const info = useQuery(venueInfoQuery(slug));
  const { email, queueNumber, payment, confirmEmail, resetKioskSession } = useKioskSession(slug);
  const venue = { slug, name: info.data?.name || slug };
  const linkedNumber = payment.back && readQueueNumber(query.get('queue'));

  // Who has paid keeps his number, whatever becomes of the kiosk meanwhile.
  if (queueNumber) return <KioskQueue {...venue} number={queueNumber} isPaid onPassed={resetKioskSession} />;
  if (payment.outcome)
    return (
      <KioskPaymentCheck
        name={venue.name}
        outcome={payment.outcome}
        onAskAgain={payment.askAgain}
        onBack={payment.dismiss}
      />
    );
  if (linkedNumber)
    return <KioskQueue {...venue} number={linkedNumber} isPaid={false} onPassed={resetKioskSession} />;

  if (info.isPending)
    return (
      <main className="page-message">
        <p role="status">Caricamento…</p>
      </main>
    );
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
      </main>
    );

  if (!email) return <KioskStart {...venue} onConfirm={confirmEmail} />;
  return (
    <KioskMenu
      {...venue}
      email={email}
      lang={query.get('lang') ?? undefined}
      offersInvoice={info.data.fiscalInvoiceEnabled === true}
    />
  );
}

function KioskStart({
  slug,
  name,
  onConfirm,
}: {
  slug: string;
  name: string;
  onConfirm: (email: string) => void;
}) {
  const [draft, setDraft] = useState('');
  const { errors, check } = useFieldErrors({
    email: !isValidKioskEmail(draft.trim()) && 'Inserisci una email valida.',
  });

  function confirm(event: FormEvent): void {
    event.preventDefault();
    if (check()) onConfirm(draft.trim());
  }

  return (
    <main className="kiosk-screen">
      <span className="kiosk-screen__icon" aria-hidden="true">
        🖥️
      </span>
      <h1>{name}</h1>
      <p className="soft">
        Inserisci la tua email per iniziare l'ordine: identifica il tuo ordine ed è lì che inviamo lo
        scontrino. Per il ritiro conta il numero che ti diamo dopo.
      </p>
      <form className="kiosk-screen__form" noValidate onSubmit={confirm}>
        {/* The browser must not offer one guest's address to the next. */}
        <TextField
          label="Email"
          type="email"
          autoComplete="off"
          placeholder="nome@esempio.it"
          error={errors.email}
          value={draft}
          onChange={setDraft}
        />
        <button type="submit" className="button button--main button--large">
          Inizia a ordinare
        </button>
        <EmailPrivacyNotice restaurantName={name} restaurantSlug={slug} />
      </form>
    </main>
  );
}
