/*
 * Lets the owner set the tourist tax on the phone: amount, cap on nights and whether it applies.
 * The stored configuration is turned into a smaller form, the fields edit that form, and saving
 * reports its outcome through haptics and a line of text. Exemptions and periods are shown as a
 * sentence, with no fields to change them here. A separate section below exports the taxed stays
 * as CSV.
 */
import { Navigate } from 'react-router';
import { useAuth } from '../../core/session/staffSession';
import { eurosToCents, displayEuroCents } from '../../core/text/money';
import { pluralize } from '../../core/text/values';
import { FieldGroup } from '../../hotel/FieldGroup';
import { etichettaGiornoMese } from '../../hotel/taxes/tassaSoggiornoPeriodi';
import { saveTouristTax, touristTaxQuery } from '../../hotel/taxes/taxApi';
import { TaxExportSection } from '../../hotel/taxes/TaxExportSection';
import type { TassaSoggiornoConfig } from '../../hotel/taxes/taxModel';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { CheckField } from '../../ui/fields/Field';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import { useTimedFlag } from '../../ui/useTimedFlag';
import { SuccessLine } from '../../venue/VenueForm';
import { hapticOutcome, IN_PLACE, withHaptics } from '../outcomes';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileStepper } from '../MobileStepper';

/**
 * Builds the sentence on the rules that this screen shows but doesn't edit. Each part ends with a
 * full stop and a space, so the parts can be joined in any combination. Two periods become one
 * sentence: «Si applica dal … al …, dal … al ….».
 */
function deskOnlyRules({ esenzioni, periodi }: TassaSoggiornoConfig): string {
  const spans = periodi.map(({ dal, al }) => `dal ${etichettaGiornoMese(dal)} al ${etichettaGiornoMese(al)}`);
  const exempt =
    esenzioni.length > 0
      ? `Esenzioni configurate: ${esenzioni.map(({ etichetta }) => etichetta).join(', ')}. `
      : '';
  const rules = exempt + (spans.length > 0 ? `Si applica ${spans.join(', ')}. ` : '');
  return rules && `${rules}Si modificano dal pannello, alla voce Tassa di soggiorno.`;
}

export default function MobileHotelFiscalScreen() {
  // Anyone but the owner is sent away before `TouristTax` mounts. `replace` keeps this address out
  // of the history, as Back would otherwise lead here and redirect again.
  return useAuth().isOwner ? <TouristTax /> : <Navigate to="/admin" replace />;
}

function TouristTax() {
  const [isSaved, markSaved] = useTimedFlag(3_000);
  const { read, form, change, save, busy, error } = useRecordForm({
    query: touristTaxQuery,
    // A stepper needs a number, so a missing cap becomes 0, which the hint below words as no cap.
    // A stored cap of 7 stays 7 and reads as at most seven nights.
    toForm: ({ cents, enabled, maxNotti }) => ({ cents, enabled, maxNotti: maxNotti ?? 0 }),
    save: saveTouristTax,
    failed: 'Non è stato possibile salvare la configurazione.',
    ...IN_PLACE,
  });
  // `stored` is the configuration as read, `form` the one being edited. The header and the rules
  // sentence use `stored`, so they don't announce a change that hasn't been saved.
  const stored = read.data;
  useMobileHeader({
    title: 'Tassa di soggiorno',
    subtitle:
      stored && (stored.enabled ? `Attiva — ${displayEuroCents(stored.cents)}/persona/notte` : 'Disattiva'),
  });

  // `AsyncView` gets the state of the read but the data of the form, so the fields show the edits.
  // Amounts are kept in cents and shown in euros: 150 appears as 1.50, one step up gives 1.60, and
  // `eurosToCents` brings it back to 160. The maximum of 50 is thus 5000 cents.
  return (
    <>
      <section className="card form-section">
        <h2>Configurazione</h2>
        <p className="help">
          Imposta comunale per persona per notte (D.Lgs 23/2011). Calcolata al check-in e inclusa nella
          ricevuta del soggiorno, separata dall’imponibile IVA.
        </p>
        <AsyncView query={{ ...read, data: form }} what="la configurazione">
          {({ cents, enabled, maxNotti }) => (
            <>
              <FieldGroup label="Importo per persona per notte">
                <MobileStepper
                  label="Importo tassa di soggiorno"
                  unit="€"
                  max={50}
                  step={0.1}
                  decimals={2}
                  value={cents / 100}
                  onChange={(euros) => change({ cents: eurosToCents(euros) })}
                />
              </FieldGroup>
              <FieldGroup
                label="Tetto di notti consecutive"
                hint={
                  maxNotti === 0
                    ? 'Nessun tetto: si tassano tutte le notti del soggiorno.'
                    : `Si tassano al massimo ${pluralize(maxNotti, 'notte', 'notti')}, contate dall'arrivo.`
                }
              >
                <MobileStepper
                  label="Tetto di notti tassabili"
                  unit=" notti"
                  max={60}
                  value={maxNotti}
                  onChange={(nights) => change({ maxNotti: nights })}
                />
              </FieldGroup>
              <p className="help">{stored && deskOnlyRules(stored)}</p>
              <CheckField
                label="Abilita tassa di soggiorno"
                checked={enabled}
                onChange={(checked) => change({ enabled: checked })}
              />
              <FailureLine>{error}</FailureLine>
              <MobileButton block disabled={busy} onClick={() => void withHaptics(save(markSaved))}>
                {busy ? 'Salvataggio…' : 'Salva configurazione'}
              </MobileButton>
              <SuccessLine>{isSaved && !error && 'Configurazione salvata.'}</SuccessLine>
            </>
          )}
        </AsyncView>
      </section>
      <TaxExportSection {...hapticOutcome('Non è stato possibile generare il CSV.')}>
        Soggiorni con tassa applicata: date, ospite, camera, adulti, notti, notti tassabili, ospiti paganti,
        esenti e importo. Da consegnare al comune.
      </TaxExportSection>
    </>
  );
}
