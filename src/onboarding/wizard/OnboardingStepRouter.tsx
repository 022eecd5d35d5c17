/*
 * Chooses what fills the wizard's window: the hub of the site's pages, or the form of the current
 * step. The step's id is used as a key twice, for the lazily loaded component and for its entry in
 * wizard.records. AsyncView takes that entry's view and hands the loaded form to the component,
 * together with the change function. After completion, the steps that the footer saves are shown
 * inside a disabled fieldset.
 */
import { type ComponentType } from 'react';
import { CodeBoundary } from '../../ui/CodeBoundary';
import { AsyncView, Skeleton } from '../../ui/reading/AsyncView';
import { lazyScreen } from '../../ui/lazyScreen';
import type { StepProps } from '../steps/stepProps';
import type { OnboardingWizard } from './useOnboardingWizard';
import type { StepRecords } from '../steps/useStepRecords';
import { SAVE_STEPS, type StepId } from './wizardSteps';

/**
 * The hub isn't a step: it has no StepId and no records, so it stands outside STEP_FORMS and gets
 * only the wizard.
 */
const SitePagesHub = lazyScreen(() => import('../pages/SitePagesHub'));

/** Each step's form, loaded when the owner gets there. */
const STEP_FORMS: { [Step in StepId]: ComponentType<StepProps<Step>> } = {
  WELCOME: lazyScreen(() => import('../welcome/WelcomeStepForm')),
  STRUCTURES: lazyScreen(() => import('../structures/StructuresStepForm')),
  MENU: lazyScreen(() => import('../menu/MenuStepForm')),
  THEME: lazyScreen(() => import('../theme/ThemeStepForm')),
  HOME_PAGE: lazyScreen(() => import('../pages/HomePageStepForm')),
  ABOUT_PAGE: lazyScreen(() => import('../pages/AboutPageStepForm')),
  MENU_PAGE: lazyScreen(() => import('../pages/MenuPageStepForm')),
  CONTACTS_PAGE: lazyScreen(() => import('../pages/ContactsPageStepForm')),
  RESERVATIONS_PAGE: lazyScreen(() => import('../pages/ReservationsPageStepForm')),
  ROOMS_PAGE: lazyScreen(() => import('../pages/RoomsPageStepForm')),
  BEACH_PAGE: lazyScreen(() => import('../pages/BeachPageStepForm')),
  SETTINGS_PAGE: lazyScreen(() => import('../settings/SettingsStepForm')),
  ROLES: lazyScreen(() => import('../roles/RolesStepForm')),
  PAYMENTS: lazyScreen(() => import('../payments/PaymentsStepForm')),
  KIOSK: lazyScreen(() => import('../kiosk/KioskStepForm')),
  NOTIFICATIONS: lazyScreen(() => import('../notifications/NotificationsStepForm')),
  DOMAIN: lazyScreen(() => import('../domain/DomainStepForm')),
  COMPLETED: lazyScreen(() => import('../closing/CompletedStepForm')),
};

/** Only the footer's button saves these steps. It is gone once the set-up is finished, so they are read-only then. */
const SAVED_BY_FOOTER: readonly StepId[] = [
  ...SAVE_STEPS.filter((step) => step !== 'COMPLETED'),
  'STRUCTURES',
  'DOMAIN',
];

/**
 * The hub flag is tested before currentStep, which still holds a step while the hub is open.
 */
export function OnboardingStepRouter({ wizard }: { wizard: OnboardingWizard }) {
  return (
    // While a step's code is loading, the rest of the set-up stays in place.
    <CodeBoundary fallback={<Skeleton />}>
      {wizard.isSitePagesHub ? (
        <SitePagesHub wizard={wizard} />
      ) : (
        <OpenStep step={wizard.currentStep} wizard={wizard} />
      )}
    </CodeBoundary>
  );
}

/**
 * The type parameter ties the component and the records to the same step. With a plain StepId,
 * TypeScript couldn't tell that this form belongs to this component. When wizardFullyDone changes,
 * the form moves into or out of the fieldset and React mounts it anew, so its local state is lost,
 * but not what wizard.records holds.
 */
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
