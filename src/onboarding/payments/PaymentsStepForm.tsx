/*
 * Shows one of three views for the payments step: a notice that payments aren't available yet, a
 * question whether to set them up now, or the set-up itself. The venue is read first, then the
 * platform's availability is checked, and only after that the owner's choice. Choosing to set up
 * changes the URL, which renders this step again with the set-up. Every way out goes through
 * `wizard.postStepAdvance`, with a different path or body depending on what was done.
 */
import { PaymentsComingSoonCard } from '../../cassa/online/PaymentsComingSoonCard';
import { usePlatformPayments } from '../../cassa/online/platformPayments';
import { AsyncView } from '../../ui/reading/AsyncView';
import { paymentsScopePhrase } from '../../venue/businessVerticals';
import { useRestaurantMe } from '../../venue/restaurantApi';
import type { StepProps } from '../steps/stepProps';
import { NAV_STEP_LABELS } from '../wizard/wizardSteps';
import { usePaymentsChoice } from './cardAccountReturn';
import { CardAccountSetup } from './CardAccountSetup';
import { useProviderConsents } from './providerConsents';
import { ReceiptsSetupSection } from './ReceiptsSetupSection';
import '../../styles/onboarding/steps.css';

type PaymentsStepProps = Pick<StepProps<'PAYMENTS'>, 'wizard'>;

/** Waits until it is known whether the platform offers payments, because that determines which steps follow. */
export default function PaymentsStepForm({ wizard }: PaymentsStepProps) {
  // `Payments` is a component of its own so that its hooks first run when AsyncView calls this
  // child function, not while the venue is still being read.
  return (
    <AsyncView query={useRestaurantMe()} what="i pagamenti disponibili">
      {() => <Payments wizard={wizard} />}
    </AsyncView>
  );
}

/**
 * Both hooks must stay above the early returns, because React needs the same hooks in the same
 * order on each render.
 */
function Payments({ wizard }: PaymentsStepProps) {
  const { comingSoon } = usePlatformPayments();
  const { wantsNow, chooseNow } = usePaymentsChoice();
  // Shared by the "No" button and the notice about unavailable payments: both leave the step
  // without any set-up, and `proceed: false` tells the server so.
  const concludes = () => void wizard.postStepAdvance('complete-payments', { proceed: false });

  // Availability comes before the choice. If the URL still says that the owner wants the set-up
  // but payments aren't available, the notice is shown and not the set-up.
  if (comingSoon) return <ComingSoon wizard={wizard} onGoOn={concludes} />;
  if (wantsNow) return <Setup wizard={wizard} />;
  return (
    <section className="form-section">
      <h3>💳 Pagamenti online e cassa virtuale</h3>
      <p className="small">
        Vuoi configurare adesso i <strong>pagamenti online</strong> e la <strong>cassa virtuale</strong>? Ti
        serviranno per incassare {paymentsScopePhrase(wizard.categories)}. Puoi comunque farlo in seguito dal
        pannello.
      </p>
      <div className="setup-choices" role="group" aria-label="Configurare i pagamenti?">
        <button type="button" className="setup-choices__card" disabled={wizard.isLoading} onClick={chooseNow}>
          <span aria-hidden="true">✅</span>
          <strong>Sì, configura ora</strong>
          <span className="small">Collega Stripe e imposta scontrino/fattura</span>
        </button>
        <button type="button" className="setup-choices__card" disabled={wizard.isLoading} onClick={concludes}>
          <span aria-hidden="true">⏭️</span>
          <strong>{wizard.isLoading ? 'Un momento…' : 'No, concludi'}</strong>
          <span className="small">Vai alla fine della configurazione guidata</span>
        </button>
      </div>
    </section>
  );
}

function ComingSoon({ wizard, onGoOn }: PaymentsStepProps & { onGoOn: () => void }) {
  // The number shown is the step's position in the whole navigation, not in the shorter list: a
  // step at index 5 of `navSteps` is shown as "Passo 6". Each entry of `navStepsInArrivo` has to
  // be in `navSteps` too, since a missing one would get the number 0.
  const { navSteps, navStepsInArrivo, isLoading } = wizard;
  return (
    <>
      <PaymentsComingSoonCard />
      {navStepsInArrivo.length > 0 && (
        <div className="notice notice--muted">
          <div className="stack">
            <strong>I passaggi successivi non sono ancora disponibili</strong>
            <p>
              Finché pagamenti elettronici e scontrino fiscale sono in arrivo, la configurazione guidata si
              ferma qui. Questi passaggi restano fuori:
            </p>
            <ul>
              {navStepsInArrivo.map((step) => (
                <li key={step}>
                  Passo {navSteps.indexOf(step) + 1} · {NAV_STEP_LABELS[step]}
                </li>
              ))}
            </ul>
            <p>Prosegui per andare alla chiusura della configurazione guidata.</p>
          </div>
        </div>
      )}
      <div>
        <button type="button" className="button button--line" disabled={isLoading} onClick={onGoOn}>
          {isLoading ? 'Un momento…' : 'Prosegui alla chiusura'}
        </button>
      </div>
    </>
  );
}

function Setup({ wizard }: PaymentsStepProps) {
  // Called once here and handed to both sections, so they share the pending state. While one
  // consent is being saved, the consent field and the activation button of the receipts section
  // are locked as well.
  const consents = useProviderConsents();
  return (
    <>
      <CardAccountSetup categories={wizard.categories} consents={consents} />
      <ReceiptsSetupSection
        consents={consents}
        onSettled={() => void wizard.postStepAdvance('complete-fiscal')}
      />
    </>
  );
}
