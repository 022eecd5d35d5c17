/*
 * Lets the owner register the venue for electronic receipts and, once registered, switch the
 * automatic issuing on or off. The fiscal status that is read decides between the registration
 * form and the view of the existing registration. Pressing the button checks the consent and
 * starts the activation, whose outcome comes back through callbacks: success and refusal both
 * report to the parent, while missing data opens an extra form that saves and tries again. The
 * switch for invoices is there in both cases.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { fiscalStatusQuery, freshFiscalStatusQuery } from '../../cassa/cassaApi';
import { fiscalConnection, hasMandate, type FiscalCredentialsStatus } from '../../cassa/fiscal/fiscalStatus';
import { IncaricoTutorial } from '../../cassa/setup/IncaricoTutorial';
import { SavedSwitch } from '../../cassa/setup/SetupControls';
import { useFiscalSetup, type FiscalSetup } from '../../cassa/setup/useFiscalSetup';
import { readList } from '../../core/http/apiClient';
import { errorBody, isAnswerLost } from '../../core/http/errors';
import { buildSettings } from '../../core/buildSettings';
import { asArray } from '../../core/text/values';
import { toast } from '../../ui/notices';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { AsyncView } from '../../ui/reading/AsyncView';
import { VatNumberField } from '../../venue/VatNumberField';
import { ConsentField, ServicePage } from './ConsentField';
import { MissingCompanyData } from './MissingCompanyData';
import type { ProviderConsents } from './providerConsents';

const SERVICE = buildSettings.receiptService;
/**
 * The help text lists at most this many rates. With 8 rates, the first six are followed by an
 * ellipsis; with exactly six there is none.
 */
const MOST_RATES = 6;
/** Identifies an error notice that is dismissed after a success, because it would still ask for the missing data. */
const MISSING_NOTICE = 'missing-fiscal-data';

const vatRatesQuery = {
  queryKey: ['vat-rates'],
  queryFn: () => readList<{ description?: string }>('/api/restaurant/fiscal/vat-rates'),
};

interface ReceiptsSetupSectionProps {
  consents: ProviderConsents;
  /** Called when the registration has succeeded or was refused, but not if data is missing or no answer came. */
  onSettled: () => void;
}

/** Registers the venue for electronic receipts. Also returns which data is missing, and why the server has refused. */
function useRegistration(onSettled: () => void) {
  const client = useQueryClient();
  // The server's names for the missing data. A list that isn't empty opens the form that asks for
  // them.
  const [missing, setMissing] = useState<string[]>([]);
  // Has three cases: undefined means no refusal, an empty string a refusal without a reason, and
  // other text the server's reason. Testing it for truthiness alone would hide a refusal without a
  // reason.
  const [refusal, setRefusal] = useState<string>();

  const setup = useFiscalSetup({
    notSwitched: {
      issuing: 'Non è stato possibile aggiornare l’emissione. Riprova dal pannello.',
      invoicing: 'Non è stato possibile aggiornare la fattura elettronica. Riprova.',
    },
    onActivated() {
      toast.dismiss(MISSING_NOTICE);
      // Reads the cache at the moment of the callback and doesn't start a request. If no status is
      // cached, the second message is shown, which still reminds the owner of the mandate, so the
      // first one is a promise made only when the mandate is known.
      const status = client.getQueryData(fiscalStatusQuery.queryKey);
      toast.success(
        status && hasMandate(status)
          ? 'Scontrino elettronico attivato: ad ogni pagamento verrà emesso automaticamente.'
          : "Scontrino elettronico configurato. Se non l'hai già fatto, conferisci l'incarico ad A-Cube nel cassetto fiscale (la guida è nel passaggio Pagamenti): poi l'emissione parte da sola.",
      );
      onSettled();
    },
    // The order of the three cases matters. Missing fields come first, because the owner can
    // complete them here. A lost answer comes next: the outcome is unknown, so nothing is recorded
    // as refused and the step doesn't move on. Whatever is left counts as a refusal, which is kept
    // for the notice and lets the wizard continue.
    onActivationFailed(message, error) {
      const { missingFields, message: reason = '' } = errorBody(error) as {
        missingFields?: unknown;
        message?: string;
      };
      const names = asArray<string>(missingFields);
      // The list replaces the previous one, so a second attempt shows just what is still missing.
      // The notice has a fixed id, so that a later success can dismiss it.
      if (names.length > 0) {
        setMissing(names);
        toast.error('Mancano alcuni dati fiscali: completali qui sotto e riprova.', { id: MISSING_NOTICE });
      } else if (isAnswerLost(error)) toast.error(message);
      else {
        // A reason of spaces only becomes an empty string: the notice on the page then uses its
        // general text, and the toast has no description.
        setRefusal(reason.trim());
        // The set-up moves on, and the reason would disappear with this page.
        toast.error(
          'Attivazione dello scontrino elettronico non riuscita. Puoi proseguire e completarla dopo.',
          { description: reason.trim() || undefined, duration: 10_000 },
        );
        onSettled();
      }
    },
  });

  function activate(vatNumber: string): void {
    // Removes the previous refusal before the new attempt, so that an old reason isn't shown next
    // to a running request. The missing data isn't cleared here, because its form has to stay
    // until the data is saved.
    setRefusal(undefined);
    void setup.activation.run(vatNumber);
  }

  return { setup, missing, refusal, activate, forgetMissing: () => setMissing([]) };
}

export function ReceiptsSetupSection({ consents, onSettled }: ReceiptsSetupSectionProps) {
  // This one read decides which of the two views is shown and whether the invoice switch is on.
  const read = useQuery(freshFiscalStatusQuery);
  // Read outside AsyncView, because the rates only feed a help text: the section doesn't wait for
  // them.
  const rates = asArray<{ description?: string }>(useQuery(vatRatesQuery).data);
  // Separates the set-up, which both views and the invoice switch use, from the rest, which only
  // the registration form needs.
  const { setup, ...registration } = useRegistration(onSettled);

  return (
    <section className="form-section">
      <h3>🧾 Scontrino / Fattura digitale</h3>
      <AsyncView
        query={read}
        what="la configurazione fiscale"
        loading="Verifica della configurazione fiscale…"
      >
        {(status) => (
          <>
            <Introduction />
            <IncaricoTutorial isFolded />
            {status.configured ? (
              <Registered status={status} setup={setup} />
            ) : (
              <Activation
                vatNumber={status.vatNumber ?? ''}
                missing={registration.missing}
                refusal={registration.refusal}
                consents={consents}
                busy={setup.activation.busy}
                onActivate={registration.activate}
                onCompleted={registration.forgetMissing}
              />
            )}
            <SavedSwitch
              label={
                <>
                  <strong>Fattura elettronica su richiesta</strong>: i clienti con partita IVA possono
                  chiedere la fattura al posto dello scontrino, direttamente al pagamento.
                </>
              }
              isOn={status.invoiceEnabled}
              action={setup.invoicing}
            />
            {rates.length > 0 && (
              <p className="help">
                Aliquote IVA supportate:{' '}
                {rates
                  .slice(0, MOST_RATES)
                  .map(({ description }) => description)
                  .join(', ')}
                {rates.length > MOST_RATES && '…'}
              </p>
            )}
            <p className="help">
              Premi <strong>«Continua»</strong> quando hai finito (puoi completare anche dopo).
            </p>
          </>
        )}
      </AsyncView>
    </section>
  );
}

/**
 * Each link depends on its own address in the build settings, and the dot between them appears
 * only if both are set.
 */
const Introduction = () => (
  <>
    <p className="small">
      Attiva lo <strong>scontrino elettronico</strong> (provider A-Cube, canale «Smart Receipts»): serve la{' '}
      <strong>partita IVA</strong> e un <strong>incarico una tantum</strong> ad A-Cube nel tuo cassetto
      fiscale — ti guidiamo qui sotto. Alla firma e all'invio dei documenti pensa poi il sistema.
    </p>
    <p className="help">
      A-Cube è il provider per i corrispettivi telematici che trasmette i documenti all'Agenzia delle Entrate.{' '}
      {SERVICE.site && <ServicePage href={SERVICE.site}>Cos'è A-Cube</ServicePage>}
      {SERVICE.site && SERVICE.privacy && ' · '}
      {SERVICE.privacy && <ServicePage href={SERVICE.privacy}>Privacy e GDPR</ServicePage>}
    </p>
  </>
);

function Registered({ status, setup }: { status: FiscalCredentialsStatus; setup: FiscalSetup }) {
  // The three results choose the text, but only 'waiting' gets the warning style. Issuing that is
  // switched off still counts as a success, because the registration itself is complete.
  const connection = fiscalConnection(status);
  // Starts with its own space, so the sentences below read correctly with or without a number.
  const ofNumber = status.vatNumber ? ` (P.IVA ${status.vatNumber})` : '';
  return (
    <>
      <div className={`notice notice--${connection === 'waiting' ? 'warning' : 'success'}`} role="status">
        {connection === 'active' && (
          <p>
            ✅ Scontrino elettronico <strong>attivo</strong>
            {ofNumber}. Ad ogni pagamento verrà emesso automaticamente lo scontrino. Puoi proseguire.
          </p>
        )}
        {connection === 'waiting' && (
          <p>
            ⏳ Scontrino elettronico configurato{ofNumber} —{' '}
            <strong>in attesa dell'incarico / attivazione presso l'Agenzia delle Entrate</strong>. Se non hai
            ancora conferito l'incarico ad A-Cube, fallo seguendo la guida qui sopra (operazione una tantum).
            Fatto questo, l'attivazione si completa da sola in pochi minuti e i pagamenti emetteranno lo
            scontrino. Puoi proseguire.
          </p>
        )}
        {connection === 'off' && (
          <p>
            ✅ Scontrino elettronico configurato{ofNumber}. L'emissione automatica è{' '}
            <strong>disattivata</strong>: attivala qui sotto quando vuoi.
          </p>
        )}
      </div>
      <SavedSwitch
        label="Emissione automatica dello scontrino ai pagamenti"
        isOn={status.enabled}
        action={setup.issuing}
      />
    </>
  );
}

interface ActivationProps {
  vatNumber: string;
  missing: readonly string[];
  refusal: string | undefined;
  consents: ProviderConsents;
  busy: boolean;
  onActivate: (vatNumber: string) => void;
  /** Called when the missing data is saved. */
  onCompleted: () => void;
}

function Activation(props: ActivationProps) {
  const { vatNumber, missing, refusal, consents, busy, onActivate, onCompleted } = props;
  // The stored number is only the initial value. If the status is read again while this form stays
  // open, what the owner has typed is kept.
  const [typed, setTyped] = useState(vatNumber);
  const hasAccepted = consents.hasAccepted('ACUBE');
  // Checked on click instead of disabling the button, so that the owner sees at the consent field
  // why nothing happens.
  const { errors, check } = useFieldErrors({
    consent: !hasAccepted && 'Accetta prima le condizioni di A-Cube.',
  });
  return (
    <>
      <VatNumberField
        placeholder="IT01234567890"
        inputMode="numeric"
        autoComplete="off"
        disabled={busy}
        value={typed}
        onChange={setTyped}
      />
      <ConsentField consents={consents} provider="ACUBE" error={errors.consent}>
        Ho preso visione del servizio <ServicePage href={SERVICE.site}>A-Cube</ServicePage> e accetto la sua{' '}
        <ServicePage href={SERVICE.privacy}>informativa Privacy/GDPR</ServicePage>
      </ConsentField>
      <div>
        <button
          type="button"
          className="button button--line"
          disabled={busy || consents.busy || !consents.read.data}
          onClick={() => check() && onActivate(typed)}
        >
          {busy ? 'Attivazione…' : '🧾 Attiva scontrino elettronico'}
        </button>
      </div>
      {missing.length > 0 && (
        <MissingCompanyData
          missing={missing}
          disabled={busy || !hasAccepted}
          onSaved={() => {
            // The list is cleared before the retry, which removes the form; if the server still
            // misses something, the failed activation fills the list again. This path skips
            // `check`, but the form's button is disabled until the consent is stored, so the retry
            // can't run without it.
            onCompleted();
            onActivate(typed);
          }}
        />
      )}
      {refusal !== undefined && (
        <div className="notice notice--warning" role="status">
          <p>
            ⚠️ Non è stato possibile attivare ora lo scontrino elettronico
            {refusal ? (
              <>
                : <strong>{refusal}</strong>
              </>
            ) : (
              ' (la migrazione fiscale non è ancora attiva)'
            )}
            .
            <br />
            Nessun problema: puoi proseguire e completare l'attivazione più tardi dal pannello «Pagamenti e
            scontrino digitale».
          </p>
        </div>
      )}
    </>
  );
}
