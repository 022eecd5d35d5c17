/*
 * Lets staff set online booking, the deposit for an umbrella and the loyalty discount. The page
 * has two independent halves, each with its own hook, loading state and save. Booking and deposit
 * are submitted together as one form, while the discount has a separate button. In both halves,
 * the values to draw arrive through read, and edits go back as partial objects through change.
 */
import { CaparraFields } from '../../cassa/deposits/CaparraFields';
import type { DepositRule, OnlineCollection } from '../../cassa/deposits/depositForm';
import { displayEuroCents } from '../../core/text/money';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { CheckField } from '../../ui/fields/Field';
import { NumberField } from '../../ui/fields/NumberField';
import { Form } from '../../ui/fields/Form';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { BeachHeader } from '../pageParts';
import { BEACH_DEPOSIT_EXAMPLE, useBeachBookingSettings, useBeachLoyaltySettings } from './useBeachSettings';

/**
 * Each half loads for itself, so one that is still loading or has failed doesn't hold back the
 * other or the header.
 */
export default function BeachBookingConfigPage() {
  return (
    <AdminPageShell>
      <BeachHeader
        title="🗓️ Prenotazione & pagamenti ombrelloni"
        subtitle="Scegli se il cliente può prenotare online e come paga il noleggio dell'ombrellone."
      />
      <BookingPanels />
      <LoyaltyPanel />
    </AdminPageShell>
  );
}

/**
 * A deposit above 0 decides the text alone: with 1000 cents, the summary gives 10,00 € per
 * umbrella and day, whatever allowOnsitePayment says. Only without a deposit does the flag choose
 * between the customer's choice and full online payment.
 */
function depositSummary({ caparraCents, allowOnsitePayment }: DepositRule): string {
  if (caparraCents > 0) return `${displayEuroCents(caparraCents)} per ombrellone al giorno`;
  return allowOnsitePayment
    ? 'Nessuna caparra · sceglie il cliente'
    : 'Nessuna caparra · si paga tutto online';
}

/**
 * Two sets of values are used side by side. The booking switch and the amount field show form,
 * whereas the deposit summary, its count and the onsite checkbox show inForce. Keep them apart
 * when changing a field, because all edits go to change, whichever set is displayed. While
 * collection isn't active, the deposit fields are disabled and a warning explains why, but the
 * booking switch and the save button stay usable.
 */
function BookingPanels() {
  // This component keeps no state of its own: the values being edited come back from the hook as
  // form, inside read.
  const { read, change, save, busy } = useBeachBookingSettings({
    failed: 'Errore nel salvataggio',
    done: 'Configurazione salvata',
  });
  return (
    <AsyncView query={read} what="la configurazione" failed="Impossibile caricare la configurazione">
      {({ form, collection, inForce }) => (
        <Form className="stack" onSubmit={save}>
          <AdminCollapsiblePanel
            title="Prenotazione online"
            subtitle={form.bookingEnabled ? 'Abilitata' : 'Disabilitata'}
            count={Number(form.bookingEnabled)}
            countAriaLabel="Stato prenotazione online"
          >
            <CheckField
              label="Abilita la prenotazione ombrelloni online"
              checked={form.bookingEnabled}
              onChange={(bookingEnabled) => change({ bookingEnabled })}
            />
          </AdminCollapsiblePanel>
          <AdminCollapsiblePanel
            title="Caparra ombrellone"
            subtitle={depositSummary(inForce)}
            count={Number(inForce.caparraCents > 0)}
            countAriaLabel="Stato caparra"
          >
            <div className="stack beach-settings">
              <p className="help">
                Quanto deve versare il cliente per bloccare l'ombrellone. La caparra si moltiplica{' '}
                <strong>per ombrellone e per giorno</strong>: è la stessa unità con cui calcoli già il prezzo
                del noleggio.
              </p>
              {!collection.active && <ReadinessWarning {...collection} />}
              <CaparraFields
                amountLabel="Caparra per ombrellone al giorno (€)"
                caparraCents={form.caparraCents}
                onAmountChange={(caparraCents) => change({ caparraCents })}
                onsiteLabel="Il cliente può saldare il resto in spiaggia"
                onsiteChecked={inForce.allowOnsitePayment}
                onOnsiteChange={(allowOnsitePayment) => change({ allowOnsitePayment })}
                exampleFactors={BEACH_DEPOSIT_EXAMPLE}
                onsitePlace="in spiaggia"
                disabled={!collection.active}
              />
            </div>
          </AdminCollapsiblePanel>
          <div className="cluster">
            <button type="submit" className="button button--main" disabled={busy}>
              {busy ? 'Salvataggio…' : 'Salva configurazione'}
            </button>
          </div>
        </Form>
      )}
    </AsyncView>
  );
}

/**
 * Tells two causes apart. With comingSoon, staff can do nothing yet, so missing is ignored and no
 * link is shown. Otherwise each entry in missing becomes a line, so two entries give two "Manca"
 * lines, followed by the link to the setup. The caller mounts this only while collection isn't
 * active.
 */
function ReadinessWarning({ comingSoon, missing }: OnlineCollection) {
  return (
    <div className="notice notice--warning" role="alert">
      {comingSoon ? (
        <p>
          <strong>💶 Caparra online — in arrivo.</strong> L'incasso della caparra non è ancora attivo: non c'è
          nulla da configurare adesso per averlo. Nel frattempo il cliente prenota e salda in spiaggia, e la
          prenotazione la confermi tu.
        </p>
      ) : (
        <div>
          <p>
            <strong>⚠️ Per chiedere una caparra devi prima configurare i pagamenti.</strong> Finché manca, il
            cliente prenota e salda in spiaggia. Da completare:
          </p>
          <ul>
            {missing.map(({ key, label }) => (
              <li key={key}>Manca {label}.</li>
            ))}
          </ul>
          <Link to="/admin/cassa/setup">
            Apri il wizard «Pagamenti e scontrino» e completa la configurazione →
          </Link>
        </div>
      )}
    </div>
  );
}

/**
 * Stands outside the booking form and saves through a plain button's onClick, so submitting that
 * form doesn't save the discount, nor the other way round. The percentage field stays editable
 * while the discount is off. In the subtitle, an empty percentage is shown as 0%.
 */
function LoyaltyPanel() {
  // The range is not checked in this component, which only hands the hook the message for a
  // percentage outside 0 to 100. percentField is spread into the number field, so the hook also
  // controls that input.
  const { read, change, percentField, save, busy } = useBeachLoyaltySettings({
    failed: 'Errore nel salvataggio dello sconto fedeltà',
    done: 'Sconto fedeltà salvato',
    outOfRange: 'La percentuale di sconto deve essere tra 0 e 100',
  });
  return (
    <AsyncView query={read} what="lo sconto fedeltà">
      {({ enabled, percent }) => (
        <AdminCollapsiblePanel
          title="Sconto fedeltà balneazione"
          subtitle={enabled ? `Attivo · ${percent || 0}%` : 'Disattivato'}
          count={Number(enabled)}
          countAriaLabel="Stato sconto fedeltà"
        >
          <div className="stack beach-settings">
            <p className="help">
              Sconto sul menu ombrellone per il cliente che ha affittato l'ombrellone (cardholder): chi
              noleggia ottiene la percentuale di sconto sugli ordini al proprio ombrellone.
            </p>
            <CheckField
              label="Abilita lo sconto fedeltà balneazione"
              checked={enabled}
              onChange={(on) => change({ enabled: on })}
            />
            <NumberField label="Percentuale di sconto (%)" {...percentField} />
            <div className="cluster">
              <button type="button" className="button button--line" disabled={busy} onClick={save}>
                {busy ? 'Salvataggio…' : 'Salva sconto fedeltà'}
              </button>
            </div>
          </div>
        </AdminCollapsiblePanel>
      )}
    </AsyncView>
  );
}
