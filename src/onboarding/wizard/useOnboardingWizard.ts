import { useState } from 'react';
import { usePlatformPayments } from '../../cassa/online/platformPayments';
import { useAuth } from '../../core/session/staffSession';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { isFormReadable } from '../../ui/fields/useFieldErrors';
import { onceThereIsALine } from '../../ui/writing/lostAnswers';
import type { GeoStatus } from '../../ui/geography/ItalyMunicipalityPicker';
import { useAction } from '../../ui/writing/useAction';
import { normalizeBusinessCategories } from '../../venue/restaurant';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { useSiteWriters } from '../writers/useSiteWriters';
import { IMPORT_FAILED, importedMenuBody } from './menuStep';
import { lastSaveErrorOf, restartOnboarding, type OnboardingProgress } from './onboardingApi';
import { STEP_TABLE } from './stepTable';
import { useStepCalls } from './useStepCalls';
import { useStepRecords } from './useStepRecords';
import { useWizardPosition } from './useWizardPosition';
import { NO_WELCOME_ERRORS, findWelcomeErrors } from './welcomeStep';
import { ADVANCE_FAILED } from './wizardStep';
import {
  NAV_STEP_LABELS,
  SAVE_STEPS,
  STEP_LABELS,
  computeNavStepsInArrivo,
  navStepsFor,
  normalizeStepId,
  progressPercent,
  toNavStep,
  type NavStepId,
  type StepId,
} from './wizardSteps';

export type OnboardingWizard = ReturnType<typeof useOnboardingWizard>;

/** The guided set-up while its screen is open: where the owner stands, what was typed, and how he moves on. */
export function useOnboardingWizard(opened: OnboardingProgress) {
  const { me, refreshMe } = useAuth();
  const venue = useRestaurantMe().data;
  const platform = usePlatformPayments();
  const comingSoon = venue !== undefined && platform.comingSoon;
  const confirm = useConfirm();
  const [hasMunicipalities, setHasMunicipalities] = useState(false);
  const [showFreshCompletionCelebrate, setCelebrate] = useState(false);
  // The closing call has told, whatever becomes of the session's next read.
  const wizardFullyDone = showFreshCompletionCelebrate || me?.onboardingCompleted === true;

  const position = useWizardPosition(opened);
  const { currentStep, menuCreationMode, isSitePagesHub, sitePagesShowsHubBack } = position;
  const calls = useStepCalls(opened);
  const { call, isLoading, messages } = calls;
  const { records, categories, unsaved } = useStepRecords({
    currentStep,
    freshSince: calls.freshSince,
    menuCreationMode,
    hasMunicipalities,
    knownCategories: normalizeBusinessCategories(opened.businessCategories),
  });
  const record = records[currentStep];

  const navStep = toNavStep(currentStep);
  const navSteps = navStepsFor(categories, currentStep);
  const navStepIndex = navSteps.indexOf(navStep);
  const navStepsInArrivo = computeNavStepsInArrivo(navSteps, comingSoon, navStep);
  const problem = isSitePagesHub ? undefined : record.problem;

  /** Each arrival at the closing step is confirmed anew. */
  function arrive(go: (step: StepId) => void, step: StepId): void {
    if (step === 'COMPLETED' && !wizardFullyDone)
      records.COMPLETED.change({
        onboardingFinalAckChecklist: false,
        onboardingFinalAckPanel: false,
        onboardingFinalAckEditable: false,
      });
    go(step);
  }

  const completeSitePages = () =>
    call({
      path: 'complete-site-pages',
      failed: 'Non è stato possibile proseguire dalle pagine sito. Riprova.',
      onMoved: (step) => arrive(position.goToStep, step),
    });

  async function completeStep(): Promise<void> {
    const worked = await call({
      path: STEP_TABLE[currentStep].path,
      prepare: () => record.toSave(),
      withoutWarnings: currentStep === 'RESERVATIONS_PAGE',
      failed: STEP_TABLE[currentStep].failed,
      onMoved: (step) => arrive(currentStep === 'THEME' ? position.goToStep : position.goOnTo, step),
    });
    if (currentStep !== 'COMPLETED') return;
    const session = await onceThereIsALine(refreshMe);
    if (worked || session?.onboardingCompleted) setCelebrate(true);
  }

  const skipStep = () =>
    call({
      path: 'skip-step',
      body: { currentStep: isSitePagesHub ? 'SITE_PAGES' : currentStep },
      says: 'Salta questo passaggio',
      failed: 'Non è stato possibile saltare il passaggio. Riprova.',
      onMoved: (step) => arrive(position.goToStep, step),
    });

  const restarting = useAction(async () => ({ ...(await restartOnboarding()), answeredAt: Date.now() }), {
    failed: 'Non è stato possibile ricominciare. Riprova.',
    refresh: [[]],
    onDone({ answeredAt, ...progress }) {
      position.resume(progress);
      calls.startAgain(progress, answeredAt);
      setCelebrate(false);
      refreshMe().catch(() => undefined);
    },
  });

  return {
    ...position,
    records,
    /** The steps in which something was typed that is not saved. */
    unsaved,
    /** Who writes in the forms of the site's pages beside the owner. */
    writers: useSiteWriters(records, categories),
    categories,
    isLoading,
    isLoadingProgress: restarting.busy,
    messages,
    lastSaveError: lastSaveErrorOf(messages),
    onboardingPublicSlug: venue?.slug,
    wizardFullyDone,
    showFreshCompletionCelebrate,
    reloadedCompletedWizard: wizardFullyDone && !showFreshCompletionCelebrate,

    /** The platform has not opened payments yet. False while that isn't known. */
    comingSoon,
    navSteps,
    navStepIndex,
    navStepsInArrivo,
    progressPct: progressPercent(navStepIndex, navSteps.length),
    wizardWindowTitle: sitePagesShowsHubBack ? STEP_LABELS[currentStep] : NAV_STEP_LABELS[navStep],
    navigateToNavStep(step: NavStepId): void {
      if (navStepsInArrivo.includes(step)) return;
      if (step === 'SITE_PAGES') position.goToSitePagesHub();
      else arrive(position.goToStep, step);
    },

    continueLabel: !isSitePagesHub && SAVE_STEPS.includes(currentStep) ? 'Salva e continua' : 'Continua',
    canSubmitStepForm: problem === undefined,
    stepValidationHint: problem || undefined,
    welcomeFieldErrors:
      records.WELCOME.form && currentStep === 'WELCOME' && !isLoading
        ? findWelcomeErrors(records.WELCOME.form, { hasMunicipalities })
        : NO_WELCOME_ERRORS,
    handleWelcomeGeoStatus: (status: GeoStatus) => setHasMunicipalities(status === 'ok'),

    async handleStepFormContinue(): Promise<void> {
      if (problem !== undefined || !isFormReadable()) return;
      await (isSitePagesHub ? completeSitePages() : completeStep());
    },
    /** For a step's own button that leads on: true when it has worked. */
    postStepAdvance: (path: string, body: object = {}) =>
      call({ path, body, failed: ADVANCE_FAILED, onMoved: (step) => arrive(position.goOnTo, step) }),
    /** After an import that has worked. If this fails it can be repeated alone. */
    completeMenuAfterImport: () =>
      call({
        path: STEP_TABLE.MENU.path,
        async prepare() {
          const save = await records.MENU.toSave((_form, stored) =>
            importedMenuBody(records.MENU.form ?? stored, stored),
          );
          return { ...save, markSaved: records.MENU.reset };
        },
        failed: IMPORT_FAILED,
        onMoved: (step) => arrive(position.goOnTo, step),
      }),
    /** Where the way leads from the payments must be known first. */
    canSkip: currentStep !== 'COMPLETED' && (currentStep !== 'PAYMENTS' || record.form !== undefined),
    /** Without payments the rest of the way is skipped with them. */
    handleSkipStep: () =>
      currentStep === 'PAYMENTS' && records.PAYMENTS.form?.comingSoon ? completeStep() : skipStep(),
    async handlePreviousStep(): Promise<void> {
      if (position.menuShowsMethodChoiceBack) return position.setMenuCreationMode('choice');
      if (sitePagesShowsHubBack) return position.goToSitePagesHub();
      await call({
        path: 'previous-step',
        body: { currentStep },
        says: 'Torna al passaggio precedente',
        failed: 'Impossibile tornare al passaggio precedente.',
        readStep: normalizeStepId,
        onMoved: position.goOnTo,
      });
    },
    handleRestartWizardFromStepOne: () =>
      confirm(
        {
          title: 'Vuoi ricominciare dal passo 1 (Benvenuto)?',
          text: 'I progressi salvati verranno sostituiti da una nuova configurazione guidata.',
          confirm: 'Ricomincia dal passo 1',
        },
        () => restarting.run(),
      ),
  };
}
