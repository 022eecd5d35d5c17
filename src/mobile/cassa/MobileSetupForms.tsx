/*
 * Three phone forms for the payment setup: how guests ask for the bill, electronic receipts, and
 * card payments. Each takes its state and actions from a hook in the cassa setup folder and adds
 * the phone layout around shared controls. The first gathers edits and writes them with one save,
 * while the other two hand separate actions to their controls and switch layout once the venue is
 * configured or connected.
 */
import { fiscalConnection, type FiscalCredentialsStatus } from '../../cassa/fiscal/fiscalStatus';
import { IncaricoTutorial } from '../../cassa/setup/IncaricoTutorial';
import {
  BillRequestChoice,
  ConnectAccountButton,
  ConnectedAccount,
  ReceiptActivationForm,
  SavedSwitch,
} from '../../cassa/setup/SetupControls';
import { SETUP_PATH } from '../../cassa/setup/setupModel';
import { useCardAccount } from '../../cassa/setup/useCardAccount';
import { useCassaSettingsForm } from '../../cassa/setup/useCassaSettingsForm';
import { useFiscalSetup } from '../../cassa/setup/useFiscalSetup';
import { FailureLine } from '../../ui/reading/FailureLine';
import { SwitchField } from '../../ui/fields/Field';
import { combineActions } from '../../ui/writing/useAction';
import type { Restaurant } from '../../venue/restaurant';
import { FormSheet } from '../FormSheet';
import { MobileButton } from '../MobileButton';
import { IN_PLACE, withHaptics } from '../outcomes';
import { mobileErrorMessage } from '../mobileErrors';

export function MobileBillRequestForm({ venue, onClose }: { venue: Restaurant; onClose: () => void }) {
  // `save` is taken out of the rest because it has to be wrapped: the sheet calls it without
  // arguments, while the hook's version takes `onClose`. Everything else in `saving` goes to
  // FormSheet untouched. `change` accepts a partial form, so each control sends just its own
  // field.
  const { form, change, save, ...saving } = useCassaSettingsForm(venue, mobileErrorMessage);
  return (
    <FormSheet
      title="Come si chiede il conto"
      form={{ ...saving, save: () => withHaptics(save(onClose)) }}
      onClose={onClose}
    >
      <BillRequestChoice
        mode={form.tablePaymentMode}
        onChange={(tablePaymentMode) => change({ tablePaymentMode })}
      />
      <SwitchField
        label="Consenti mancia digitale"
        checked={form.tipsEnabled}
        onChange={(tipsEnabled) => change({ tipsEnabled })}
      />
      <SwitchField
        label="Abilita pagamento alla romana"
        checked={form.romanaBillEnabled}
        onChange={(romanaBillEnabled) => change({ romanaBillEnabled })}
      />
    </FormSheet>
  );
}

/**
 * Pairs of notice class and text, keyed by the result of fiscalConnection. A new result needs a
 * row here, since the form destructures the pair and would throw on undefined.
 */
const STATUS_LINES = {
  missing: ['notice--muted', 'Non ancora configurato.'],
  off: ['notice--warning', 'Emissione disattivata'],
  waiting: ['notice--warning', 'In attesa dell’incarico'],
  active: ['notice--success', 'Attivo'],
};

/**
 * `status.configured` decides between managing the receipts and activating them. When configured,
 * the three actions share one failure line above the switches. Otherwise the activation object is
 * passed on whole, with only `run` replaced so that its outcome goes through withHaptics.
 */
export function MobileEReceiptForm({ status }: { status: FiscalCredentialsStatus }) {
  // `formerVatNumber` fills the activation form when the status has no number. The fallback uses
  // `||`, so an empty string counts as no number too.
  const { activation, issuing, invoicing, removal, askToRemove, formerVatNumber } = useFiscalSetup(IN_PLACE);
  // For example, 'waiting' gives the warning tone and "In attesa dell’incarico". If the venue is
  // configured, the VAT number is added after a dash; if not, the state stands alone.
  const [tone, state] = STATUS_LINES[fiscalConnection(status)];
  return (
    <div className="stack cassa-setup__sheet">
      <p className={`notice ${tone}`} role="status">
        {status.configured ? `${state} — P.IVA ${status.vatNumber ?? ''}` : state}
      </p>
      <IncaricoTutorial compact />
      {status.configured ? (
        <>
          <FailureLine>{combineActions(removal, issuing, invoicing).error}</FailureLine>
          <SavedSwitch label="Emissione scontrino abilitata" isOn={status.enabled} action={issuing} />
          <SavedSwitch
            label="Fattura elettronica su richiesta del cliente"
            isOn={status.invoiceEnabled}
            action={invoicing}
          />
          <MobileButton variant="danger" block disabled={removal.busy} onClick={askToRemove}>
            Disattiva scontrino
          </MobileButton>
        </>
      ) : (
        <ReceiptActivationForm
          vatNumber={status.vatNumber || formerVatNumber}
          declaration="Ho conferito l'incarico ad A-Cube nel mio cassetto fiscale."
          activation={{ ...activation, run: (vatNumber) => withHaptics(activation.run(vatNumber)) }}
        />
      )}
    </div>
  );
}

/**
 * Which error is shown depends on the connection: before it, only connecting can have failed from
 * here; after it, disconnecting or switching. An old connection error therefore does not stay
 * above a connected account.
 */
export function MobileCardPaymentsForm() {
  // `returnPath` comes after the spread, so it wins over a value of the same name in IN_PLACE.
  const account = useCardAccount({ ...IN_PLACE, returnPath: SETUP_PATH });
  const { connection, switching, disconnection } = account;
  return (
    <div className="stack cassa-setup__sheet">
      <FailureLine>
        {account.isConnected ? combineActions(disconnection, switching).error : connection.error}
      </FailureLine>
      {account.isConnected ? (
        <ConnectedAccount account={account} />
      ) : (
        <>
          <p className="small soft">
            Accetta il pagamento elettronico al tavolo. Richiede il collegamento di un account Stripe
            gratuito: i soldi arrivano direttamente sul tuo conto.
          </p>
          <ConnectAccountButton account={account} />
        </>
      )}
    </div>
  );
}
