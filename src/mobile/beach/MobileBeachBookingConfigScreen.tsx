/*
 * Edits two groups of beach settings, the booking deposit and the loyalty discount. Each section
 * has its own hook with its own read, save, busy flag and error, so a failure or a slow save in
 * one leaves the other usable. Changes go through change as partial objects, and the values come
 * back through the hook's read, which the controls display.
 */
import {
  BEACH_DEPOSIT_EXAMPLE,
  useBeachBookingSettings,
  useBeachLoyaltySettings,
} from '../../beach/settings/useBeachSettings';
import { CentsField } from '../../cassa/CentsField';
import { caparraPolicyText, caparraPreview } from '../../cassa/deposits/caparraPreview';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { NumberField } from '../../ui/fields/NumberField';
import { Form } from '../../ui/fields/Form';
import { MobileButton } from '../MobileButton';
import { IN_PLACE, withHaptics } from '../outcomes';
import { useMobileHeader } from '../mobileHeader';

export default function MobileBeachBookingConfigScreen() {
  return (
    <>
      <BookingSection />
      <LoyaltySection />
    </>
  );
}

/**
 * Only this section sets the screen's header, because the subtitle depends on its data.
 */
function BookingSection() {
  const { read, change, save, busy, error } = useBeachBookingSettings({
    ...IN_PLACE,
    failed: 'Non è stato possibile salvare la configurazione.',
    done: 'Configurazione salvata',
  });
  // The subtitle is left out until the settings have loaded. It uses the same form value as the
  // booking toggle, so the two agree.
  useMobileHeader({
    title: 'Impostazioni lido',
    subtitle:
      read.data &&
      (read.data.form.bookingEnabled ? 'Prenotazione online attiva' : 'Prenotazione online disattivata'),
  });
  // When deposits can't be collected, the amount and the on-site toggle are disabled, but online
  // booking can still be switched and saved. The notice joins the labels of what is missing, so
  // two of them read as "A e B". The amount field shows the form's value, while the on-site
  // toggle, the example and the policy text use inForce. The example appears only for a deposit
  // above zero; the policy text is there for zero too.
  return (
    <AsyncView query={read} what="la configurazione" failed="Impossibile caricare la configurazione.">
      {({ form, collection, inForce }) => (
        <Form className="form-section" onSubmit={() => withHaptics(save())}>
          <MobileBeachConfigToggle
            label="Prenotazione online"
            value={form.bookingEnabled}
            onToggle={(bookingEnabled) => change({ bookingEnabled })}
          />
          {!collection.active && (
            <p className="notice notice--warning">
              Per chiedere una caparra manca {collection.missing.map(({ label }) => label).join(' e ')}.{' '}
              {collection.comingSoon
                ? 'La tua configurazione resta salvata e tornerà operativa da sola.'
                : 'Si configura dal gestionale, nel wizard «Pagamenti e scontrino».'}
            </p>
          )}
          <h2>Caparra ombrellone</h2>
          <p className="help">
            Quanto versa il cliente per bloccare l'ombrellone. Si moltiplica per ombrellone e per giorno.
          </p>
          <CentsField
            label="Caparra per ombrellone al giorno (€)"
            disabled={!collection.active}
            cents={form.caparraCents}
            onChange={(caparraCents) => change({ caparraCents })}
          />
          <MobileBeachConfigToggle
            label="Si può saldare in spiaggia"
            value={inForce.allowOnsitePayment}
            disabled={!collection.active}
            onToggle={(allowOnsitePayment) => change({ allowOnsitePayment })}
          />
          {inForce.caparraCents > 0 && (
            <p className="small">
              Esempio: {caparraPreview(inForce.caparraCents, BEACH_DEPOSIT_EXAMPLE).text}
            </p>
          )}
          <p className="small">
            {caparraPolicyText(inForce.caparraCents, inForce.allowOnsitePayment, 'in spiaggia').title}
          </p>
          <FailureLine>{error}</FailureLine>
          <MobileButton type="submit" size="hot" block disabled={busy}>
            {busy ? 'Salvataggio…' : 'Salva configurazione'}
          </MobileButton>
        </Form>
      )}
    </AsyncView>
  );
}

function LoyaltySection() {
  // The percentage field's props come ready from the hook, which also receives the message for a
  // value outside 0 to 100.
  const { read, change, percentField, save, busy, error } = useBeachLoyaltySettings({
    ...IN_PLACE,
    failed: 'Non è stato possibile salvare lo sconto fedeltà.',
    done: 'Sconto fedeltà salvato',
    outOfRange: 'La percentuale di sconto deve essere tra 0 e 100.',
  });
  // There is no form here, so the button itself starts the save, unlike the submit button of the
  // booking section. The percentage stays editable while the discount is off.
  return (
    <AsyncView query={read} what="lo sconto fedeltà">
      {({ enabled }) => (
        <section className="form-section">
          <h2>Sconto fedeltà balneazione</h2>
          <p className="help">Sconto sul menu ombrellone per chi ha affittato l'ombrellone.</p>
          <MobileBeachConfigToggle
            label="Sconto fedeltà"
            value={enabled}
            onToggle={(on) => change({ enabled: on })}
          />
          <NumberField label="Percentuale sconto (%)" {...percentField} />
          <FailureLine>{error}</FailureLine>
          <MobileButton variant="secondary" block disabled={busy} onClick={() => withHaptics(save())}>
            {busy ? 'Salvataggio…' : 'Salva sconto fedeltà'}
          </MobileButton>
        </section>
      )}
    </AsyncView>
  );
}

interface ToggleProps {
  label: string;
  value: boolean;
  onToggle: (value: boolean) => void;
  disabled?: boolean;
}

/**
 * Keeps no state: a press passes the opposite of the current value, and the button changes only
 * when the parent returns the new one. With value true it reads "attivo", and a press calls
 * onToggle(false). The state is in the text too, so it doesn't depend on the button's style alone.
 */
function MobileBeachConfigToggle({ label, value, onToggle, disabled }: ToggleProps) {
  return (
    <MobileButton
      variant={value ? 'primary' : 'secondary'}
      block
      disabled={disabled}
      onClick={() => onToggle(!value)}
    >
      {label} — {value ? 'attivo' : 'spento'}
    </MobileButton>
  );
}
