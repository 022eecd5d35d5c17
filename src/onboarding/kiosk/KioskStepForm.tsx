/*
 * Shows switches for kiosk, takeaway and delivery, followed by the loyalty card set-up. The page
 * reads the venue once and hands it to `Channels`, which works out what is still missing and which
 * switches may be used. Each switch comes from `useChannelSwitch`, which saves the change without
 * waiting for the wizard's own button. Takeaway and delivery share one settings call, so their
 * saves must not overlap.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { usePlatformPayments } from '../../cassa/online/platformPayments';
import { toast } from '../../ui/notices';
import { AsyncView } from '../../ui/reading/AsyncView';
import { CheckField } from '../../ui/fields/Field';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useSavedSwitch } from '../../ui/forms/useSavedSwitch';
import type { Restaurant } from '../../venue/restaurant';
import { freshRestaurantQuery, restaurantQuery, venueChanged } from '../../venue/restaurantApi';
import { tableServiceConfigured } from '../../venue/settings/kioskPrerequisites';
import { toDeliveryForm, toDeliverySettings } from '../../venue/settings/deliveryModel';
import { saveDeliverySettings, saveKioskSettings } from '../../venue/settings/settingsApi';
import { LoyaltyCardSetup } from './LoyaltyCardSetup';
import '../../styles/onboarding/steps.css';

/** Ways to order away from the table: kiosk, takeaway and delivery. Each switch is saved immediately. */
export default function KioskStepForm() {
  const read = useQuery(freshRestaurantQuery);
  // Used only for the help text below. Until the venue has been read this is false, so the shorter
  // list of details is shown.
  const offersDelivery = read.data?.deliveryFeatureEnabled === true;
  return (
    <>
      <section className="form-section">
        <h3>🛎️ Kiosk, Asporto e Delivery</h3>
        <p className="small">
          Attiva i canali aggiuntivi del tuo locale di ristorazione. Richiedono i{' '}
          <strong>pagamenti al tavolo configurati</strong> (modalità di incasso scelta nella{' '}
          <strong>Configurazione guidata cassa</strong>).
        </p>
        <AsyncView query={read} what="i canali del locale">
          {(venue) => <Channels venue={venue} />}
        </AsyncView>
      </section>
      <LoyaltyCardSetup />
      <p className="help">
        Potrai impostare i dettagli{' '}
        {offersDelivery ? '(fasce, costi delivery, raggio, monitor kiosk)' : '(monitor kiosk)'} in qualsiasi
        momento dal pannello. Premi <strong>«Continua»</strong> per proseguire (puoi anche saltare).
      </p>
    </>
  );
}

/**
 * Works out the locks and warnings from the venue alone; table payments are the condition for
 * every switch here.
 */
function Channels({ venue }: { venue: Restaurant }) {
  const { comingSoon } = usePlatformPayments();
  const hasTablePayments = tableServiceConfigured(venue);
  // Filtering out `false` leaves just the missing parts, so the length can be tested and the names
  // joined with «e». With receipts on but Stripe not onboarded, the list is only «i pagamenti
  // Stripe». Stripe needs both flags to be true; an undefined one counts as missing.
  const missing = [
    venue.fiscalEnabled !== true && 'lo scontrino elettronico',
    !(venue.stripeConnectPaymentsEnabled === true && venue.stripeConnectOnboarded === true) &&
      'i pagamenti Stripe',
  ].filter((what) => what !== false);
  const isReady = hasTablePayments && missing.length === 0;

  const kiosk = useChannelSwitch(
    venue,
    'kioskEnabled',
    'Kiosk',
    'Non è stato possibile aggiornare il Kiosk.',
  );
  const takeaway = useChannelSwitch(
    venue,
    'takeawayEnabled',
    'Asporto',
    'Non è stato possibile aggiornare l’asporto.',
  );
  // Called even when the delivery switch isn't shown, because React hooks must run in the same
  // order on every render.
  const delivery = useChannelSwitch(
    venue,
    'deliveryEnabled',
    'Delivery',
    'Non è stato possibile aggiornare il delivery.',
  );
  // One save in progress locks all three switches. Takeaway and delivery each send the complete
  // pickup and delivery settings: if both started from «off», the later request would carry the
  // old value of the other channel and undo it.
  const isLocked = !hasTablePayments || kiosk.busy || takeaway.busy || delivery.busy;
  // `busy` is taken out so that it isn't passed on to `CheckField`; it already counts in
  // `isLocked`. `disabled` follows the spread, so the lock given here has the last word.
  const channel = (
    name: string,
    what: string,
    { busy: _busy, ...control }: typeof kiosk,
    locked: boolean,
  ) => (
    <CheckField
      {...control}
      disabled={locked}
      label={
        <>
          <strong>{name}</strong> — {what}
        </>
      }
    />
  );

  // Takeaway has an extra condition: while receipts or Stripe are missing, it can be switched off
  // but not on. If it is already on, `!takeaway.checked` is false and the box stays usable, and a
  // separate warning says that orders aren't accepted.
  return (
    <>
      {!hasTablePayments && (
        <Warning>
          ⚠️ I <strong>pagamenti al tavolo</strong> non sono ancora configurati: si impostano dopo
          l'onboarding con la <strong>Configurazione guidata cassa</strong> (dal pannello). Prosegui pure —
          potrai attivare questi canali da lì, o tornando in questa sezione delle impostazioni.
        </Warning>
      )}
      <div>
        {channel('Kiosk', 'postazione ordini in autonomia', kiosk, isLocked)}
        {kiosk.checked && (
          <p className="help">
            Al kiosk si ordinano solo i piatti che segni per il kiosk, nel Listino o in un menù.
          </p>
        )}
        {channel('Asporto', 'ordini da ritirare', takeaway, isLocked || (!isReady && !takeaway.checked))}
        {venue.deliveryFeatureEnabled === true &&
          channel('Delivery', 'consegna a domicilio', delivery, isLocked)}
      </div>
      {comingSoon && (
        <Warning>
          <strong>⚠️ Kiosk e Asporto sono in arrivo.</strong> Il pagamento del cliente finale è sospeso su
          tutta la piattaforma, quindi la pagina pubblica non accetta questi ordini nemmeno con la
          configurazione completa. Puoi accenderli lo stesso: la tua scelta resta registrata e torna operativa
          da sé alla riapertura.
        </Warning>
      )}
      {hasTablePayments && !isReady && (
        <Warning>
          ⚠️ <strong>Kiosk e Asporto</strong> richiedono anche <strong>{missing.join(' e ')}</strong>: chi
          porta via paga e se ne va, e la vendita va documentata come quella al banco. Li configuri dalla{' '}
          <strong>Configurazione guidata cassa</strong>.
        </Warning>
      )}
      {takeaway.checked && !isReady && (
        <Warning>
          ⛔ L'asporto è acceso ma <strong>la pagina pubblica non accetta ordini</strong> finché scontrino e
          pagamenti non sono a posto. Non te l'abbiamo spento senza dirtelo: la scelta resta tua.
        </Warning>
      )}
      {venue.deliveryFeatureEnabled !== true && (
        <p className="small">
          🛵 <strong>Delivery</strong> — consegna a domicilio: <strong>in arrivo</strong>. Non è ancora
          attivabile; sarà disponibile a breve, con una guida dedicata alla configurazione.
        </p>
      )}
    </>
  );
}

const Warning = ({ children }: { children: ReactNode }) => (
  <div className="notice notice--warning">
    <p>{children}</p>
  </div>
);

type Channel = 'kioskEnabled' | 'takeawayEnabled' | 'deliveryEnabled';

/**
 * Builds the switch for one venue flag. The channel name is at once the field read from the venue,
 * the key sent in the delivery settings and the field compared in `isDone`, so the three can't
 * drift apart.
 */
function useChannelSwitch(venue: Restaurant, channel: Channel, name: string, failed: string) {
  const client = useQueryClient();

  async function save(on: boolean): Promise<void> {
    if (channel === 'kioskEnabled') await saveKioskSettings(on);
    else {
      // The call replaces all settings for pickup and delivery, so send the current ones with it.
      const stored = await client.fetchQuery({ ...freshRestaurantQuery, retry: false });
      // The changed flag must come after the spread, or the stored value would overwrite it. The
      // stored venue goes through the form model and back to get the shape that the call expects,
      // and the answer is then passed on as the new venue.
      await venueChanged(
        await saveDeliverySettings({ ...toDeliverySettings(toDeliveryForm(stored)), [channel]: on }),
      );
    }
  }

  // Comparing with `true` makes a flag that is absent or null count as off.
  return useSavedSwitch(venue[channel] === true, save, {
    failed,
    onDone: (_done, on) => toast.success(`${name} ${on ? 'attivato' : 'disattivato'}.`),
    // The change counts as done if the stored venue holds the value asked for, whether that is on
    // or off.
    isDone: (_client, on) => confirmedBy(restaurantQuery, (stored) => stored[channel] === on)(client),
  });
}
