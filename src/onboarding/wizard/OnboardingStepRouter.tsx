import { Suspense, type ComponentType } from 'react';
import { AsyncView } from '../../ui/reading/AsyncView';
import { lazyScreen } from '../../ui/lazyScreen';
import type { StepProps } from './stepProps';
import type { OnboardingWizard } from './useOnboardingWizard';
import type { StepRecords } from './useStepRecords';
import { SAVE_STEPS, type StepId } from './wizardSteps';

const SitePagesHub = lazyScreen(() => import('../steps/SitePagesHub'));

/** Each step's form, fetched when the owner gets there. */
const STEP_FORMS: { [Step in StepId]: ComponentType<StepProps<Step>> } = {
  WELCOME: lazyScreen(() => import('../steps/WelcomeStepForm')),
  STRUCTURES: lazyScreen(() => import('../steps/StructuresStepForm')),
  MENU: lazyScreen(() => import('../steps/MenuStep')),
  THEME: lazyScreen(() => import('../steps/ThemeStepForm')),
  HOME_PAGE: lazyScreen(() => import('../steps/HomePageStepForm')),
  ABOUT_PAGE: lazyScreen(() => import('../steps/AboutPageStepForm')),
  MENU_PAGE: lazyScreen(() => import('../steps/MenuPageStepForm')),
  CONTACTS_PAGE: lazyScreen(() => import('../steps/ContactsPageStepForm')),
  RESERVATIONS_PAGE: lazyScreen(() => import('../steps/ReservationsPageStepForm')),
  ROOMS_PAGE: lazyScreen(() => import('../steps/RoomsPageStepForm')),
  BEACH_PAGE: lazyScreen(() => import('../steps/BeachPageStepForm')),
  SETTINGS_PAGE: lazyScreen(() => import('../steps/SettingsStep')),
  ROLES: lazyScreen(() => import('../steps/RolesStepForm')),
  PAYMENTS: lazyScreen(() => import('../steps/PaymentsStepForm')),
  KIOSK: lazyScreen(() => import('../steps/KioskStepForm')),
  NOTIFICATIONS: lazyScreen(() => import('../steps/NotificationsStepForm')),
  DOMAIN: lazyScreen(() => import('../steps/DomainStepForm')),
  COMPLETED: lazyScreen(() => import('../steps/CompletedStepForm')),
};

/** Once the set-up is finished nothing saves these: what was typed in them would be lost. */
const SAVED_BY_FOOTER: readonly StepId[] = [
  ...SAVE_STEPS.filter((step) => step !== 'COMPLETED'),
  'STRUCTURES',
  'DOMAIN',
];

export function OnboardingStepRouter({ wizard }: { wizard: OnboardingWizard }) {
  return (
    // While a step's code comes, the rest of the set-up stays where it is.
    <Suspense fallback={<p className="loading">Caricamento…</p>}>
      {wizard.isSitePagesHub ? (
        <SitePagesHub wizard={wizard} />
      ) : (
        <OpenStep step={wizard.currentStep} wizard={wizard} />
      )}
    </Suspense>
  );
}

function OpenStep<Step extends StepId>({ step, wizard }: { step: Step; wizard: OnboardingWizard }) {
  const StepForm: ComponentType<StepProps<Step>> = STEP_FORMS[step];
  const { view, change }: StepRecords[Step] = wizard.records[step];
  return (
    <AsyncView query={view} what="i dati di questo passaggio">
      {(form) =>
        wizard.wizardFullyDone && SAVED_BY_FOOTER.includes(step) ? (
          <fieldset className="wizard__read" disabled>
            <p className="notice notice--muted">
              Il percorso è completato: questi dati si cambiano dal pannello di amministrazione.
            </p>
            <StepForm form={form} change={change} wizard={wizard} />
          </fieldset>
        ) : (
          <StepForm form={form} change={change} wizard={wizard} />
        )
      }
    </AsyncView>
  );
}
