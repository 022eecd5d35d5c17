/*
 * Leads an owner through payments, receipts and deposits in six numbered steps, once the venue has
 * been read. While platform payments are marked as coming soon, a single form for the cover charge
 * replaces the steps. Otherwise useCassaSetup holds the current step and the state of the
 * settings, receipts, deposits and card account, and Steps passes each part to the step component
 * that edits it. Steps 2 to 5 share one bar whose submit button calls next and whose back button
 * goes to the step before.
 */
import { useQuery } from '@tanstack/react-query';
import { useSearchParams } from 'react-router';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { Form } from '../../ui/fields/Form';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import type { Restaurant } from '../../venue/restaurant';
import { freshRestaurantQuery } from '../../venue/restaurantApi';
import { SaveRow, VenueForm } from '../../venue/VenueForm';
import { takesCards } from '../online/incassoOnline';
import { PaymentsComingSoonCard } from '../online/PaymentsComingSoonCard';
import { usePlatformPayments } from '../online/platformPayments';
import { CardPaymentStep } from './CardPaymentStep';
import { FiscalReceiptStep } from './FiscalReceiptStep';
import { CopertoField, PaymentModeStep } from './PaymentModeStep';
import { PaymentPreviewStep } from './PaymentPreviewStep';
import { SETUP_STEPS, openingStep } from './setupModel';
import { SetupSummaryStep } from './SetupSummaryStep';
import { useCassaSettingsForm } from './useCassaSettingsForm';
import { useCassaSetup } from './useCassaSetup';
import { WelcomeStep } from './WelcomeStep';
import '../../styles/cassa/setup.css';

/** Sets up how guests pay, how receipts are issued, and which deposits bookings need. */
export default function CassaSetupWizard() {
  const read = useQuery(freshRestaurantQuery);
  const { comingSoon } = usePlatformPayments();
  // The header takes its step number from the URL: openingStep gets the raw "step" parameter,
  // which is null when the URL has none.
  const [searchParams] = useSearchParams();
  return (
    <AdminPageShell className="cassa-setup">
      <AdminPageHeader
        eyebrow="Configurazione"
        title="Pagamenti e scontrino digitale"
        subtitle={!comingSoon && `Passo ${openingStep(searchParams.get('step'))} di ${SETUP_STEPS.length}`}
        marginBottom={20}
      />
      <AsyncView query={read} what="le impostazioni della cassa">
        {(venue) => (comingSoon ? <ComingSoonForm venue={venue} /> : <Steps venue={venue} />)}
      </AsyncView>
    </AdminPageShell>
  );
}

/**
 * Step 3 also matches the range 2 to 5, so its own section is followed by a form that holds just
 * the bar. Without that, the owner could not move on from the receipts. At step 4, for example,
 * the form wraps CardPaymentStep, back calls goTo(3) and submit calls next.
 */
function Steps({ venue }: { venue: Restaurant }) {
  // The hook needs a loaded venue, so it is called here, in a component that AsyncView's callback
  // renders, and not in the page itself. While saving is true, both buttons of the bar are
  // disabled, so a step can't be left or sent twice from there.
  const { step, goTo, next, saving, isReturning, settings, receipts, deposits, account } =
    useCassaSetup(venue);
  return (
    <>
      <WizardProgress step={step} />
      {step === 1 && <WelcomeStep onStart={() => goTo(2)} />}
      {/* Not inside the form below, because this step has its own form and saves by itself. */}
      {step === 3 && <FiscalReceiptStep setup={receipts} />}
      {step === 6 && <SetupSummaryStep />}
      {step > 1 && step < 6 && (
        <Form className="cassa-setup__step" onSubmit={next}>
          {step === 2 && <PaymentModeStep settings={settings} />}
          {step === 4 && <CardPaymentStep account={account} deposits={deposits} isReturning={isReturning} />}
          {step === 5 && (
            <PaymentPreviewStep mode={settings.form.tablePaymentMode} takesCards={takesCards(venue)} />
          )}
          <div className="save-bar cassa-setup__bar">
            {step === 2 && <FailureLine>{settings.error}</FailureLine>}
            <button type="button" className="button" disabled={saving} onClick={() => goTo(step - 1)}>
              ← Indietro
            </button>
            <span className="small soft" role="status">
              {saving && 'Salvataggio…'}
            </span>
            <button type="submit" className="button button--main" disabled={saving}>
              {step === 5 ? 'Salva e termina' : 'Avanti →'}
            </button>
          </div>
        </Form>
      )}
    </>
  );
}

/**
 * Steps count from 1 but the index from 0, hence index + 1. At step 3, the first two entries show
 * a tick, the third is marked as current and the later ones show their numbers. The "|| undefined"
 * drops data-done from the other entries, because data-done="false" would still match a style for
 * [data-done].
 */
const WizardProgress = ({ step }: { step: number }) => (
  <ol className="cassa-setup__progress" aria-label="Avanzamento configurazione">
    {SETUP_STEPS.map((label, index) => (
      <li
        key={label}
        aria-current={index + 1 === step ? 'step' : undefined}
        data-done={index + 1 < step || undefined}
      >
        <span>{index + 1 < step ? '✓' : index + 1}</span> {label}
      </li>
    ))}
  </ol>
);

/**
 * Edits the same settings form as step 2 of the wizard but changes just copertoCents, and has its
 * own save button because there is no next step to trigger the save.
 */
function ComingSoonForm({ venue }: { venue: Restaurant }) {
  const { form, change, save, busy, error, isSaved } = useCassaSettingsForm(venue);
  return (
    <>
      <PaymentsComingSoonCard />
      <section className="card form-section">
        <h2>Coperto</h2>
        <p className="small soft">
          Il coperto non passa dal pagamento online: si aggiunge al conto del tavolo, una volta per persona,
          anche quando il cliente paga in contanti o al POS. Per questo si imposta anche adesso.
        </p>
        <VenueForm onSave={save}>
          <CopertoField cents={form.copertoCents} onChange={(copertoCents) => change({ copertoCents })} />
          <SaveRow
            label={busy ? 'Salvataggio…' : 'Salva coperto'}
            disabled={busy}
            error={error}
            saved={isSaved && 'Coperto salvato.'}
          />
        </VenueForm>
      </section>
    </>
  );
}
