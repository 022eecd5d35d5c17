/*
 * Joins the pieces of the guided set-up into the one object its components work with. Position
 * says which step is open, calls holds the conversation and the running request, and records holds
 * the forms; the moves are given all three so that they can save a step and go on. The list of
 * steps and the progress are worked out again on each render from the current step, the categories
 * and the state of payments. Restarting resets position, calls and the celebration together,
 * because each keeps state of its own.
 */
import { useState } from 'react';
import { usePlatformPayments } from '../../cassa/online/platformPayments';
import { useAuth } from '../../core/session/staffSession';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import type { GeoStatus } from '../../ui/geography/ItalyMunicipalityPicker';
import { useAction } from '../../ui/writing/useAction';
import { normalizeBusinessCategories } from '../../venue/restaurant';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { useSiteWriters } from '../writers/useSiteWriters';
import { lastSaveErrorOf, restartOnboarding } from '../steps/onboardingApi';
import { type OnboardingProgress } from '../../venue/settings/setupConversation';
import { useStepCalls } from '../steps/useStepCalls';
import { useStepRecords } from '../steps/useStepRecords';
import { useWizardMoves } from './useWizardMoves';
import { useWizardPosition } from './useWizardPosition';
import { NO_WELCOME_ERRORS, findWelcomeErrors } from '../welcome/welcomeStep';
import {
  NAV_STEP_LABELS,
  SAVE_STEPS,
  STEP_LABELS,
  computeNavStepsInArrivo,
  navStepsFor,
  progressPercent,
  toNavStep,
  type NavStepId,
} from './wizardSteps';

/**
 * Derived from the hook, so a value added to its result reaches the components without a second
 * declaration.
 */
export type OnboardingWizard = ReturnType<typeof useOnboardingWizard>;

/** The guided set-up while its page is open: the current step, the forms, and the ways to move on. */
export function useOnboardingWizard(opened: OnboardingProgress) {
  const { me, refreshMe } = useAuth();
  const venue = useRestaurantMe().data;
  const platform = usePlatformPayments();
  // Until the venue has loaded, no step is marked as coming.
  const comingSoon = venue !== undefined && platform.comingSoon;
  const confirm = useConfirm();
  // Starts false and turns true once the municipality picker reports "ok". Both the step records
  // and the welcome checks depend on it.
  const [hasMunicipalities, setHasMunicipalities] = useState(false);
  const [showFreshCompletionCelebrate, setCelebrate] = useState(false);
  // The closing call has already confirmed it, even if the session can't be refreshed.
  const wizardFullyDone = showFreshCompletionCelebrate || me?.onboardingCompleted === true;

  const position = useWizardPosition(opened);
  const { currentStep, menuCreationMode, isSitePagesHub, sitePagesShowsHubBack } = position;
  const calls = useStepCalls(opened);
  const { isLoading, messages } = calls;
  // The categories that came with the opened progress are passed in as already known; the ones
  // handed back drive the list of steps and the writers.
  const { records, categories, unsaved } = useStepRecords({
    currentStep,
    freshSince: calls.freshSince,
    menuCreationMode,
    hasMunicipalities,
    knownCategories: normalizeBusinessCategories(opened.businessCategories),
  });

  // The stepper groups some steps under one entry, so the current step is mapped to its entry
  // before its index is looked up.
  const navStep = toNavStep(currentStep);
  const navSteps = navStepsFor(categories, currentStep);
  const navStepIndex = navSteps.indexOf(navStep);
  const navStepsInArrivo = computeNavStepsInArrivo(navSteps, comingSoon, navStep);

  // openStep is kept out of the spread because components are meant to go through
  // navigateToNavStep, which adds the checks for coming steps and for the hub.
  const { openStep, ...moves } = useWizardMoves({
    position,
    records,
    call: calls.call,
    isClosed: wizardFullyDone,
    // Separates a set-up closed just now from one that was already complete when the page was
    // opened; reloadedCompletedWizard is true only for the second.
    onClosed: () => setCelebrate(true),
  });

  // The time is taken after the server has answered, and startAgain receives it along with the new
  // progress.
  const restarting = useAction(async () => ({ ...(await restartOnboarding()), answeredAt: Date.now() }), {
    failed: 'Non è stato possibile ricominciare. Riprova.',
    refresh: [[]],
    // The celebration is cleared as well, since it alone would keep wizardFullyDone true. The
    // session is refreshed because that flag also reads me; a failed refresh is ignored, as the
    // restart itself has already gone through.
    onDone({ answeredAt, ...progress }) {
      position.resume(progress);
      calls.startAgain(progress, answeredAt);
      setCelebrate(false);
      refreshMe().catch(() => undefined);
    },
  });

  return {
    ...position,
    ...moves,
    records,
    /** The steps with unsaved changes. */
    unsaved,
    /** The AI and the shared photos, which also fill in the forms of the site's pages. */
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

    /** True if the platform doesn't offer payments yet. False while that is unknown. */
    comingSoon,
    navSteps,
    navStepIndex,
    navStepsInArrivo,
    progressPct: progressPercent(navStepIndex, navSteps.length),
    wizardWindowTitle: sitePagesShowsHubBack ? STEP_LABELS[currentStep] : NAV_STEP_LABELS[navStep],
    // Refuses coming steps here too, so the rule doesn't rest on the disabled button alone.
    // SITE_PAGES stands for a group of pages and has no form, so it leads to the hub.
    navigateToNavStep(step: NavStepId): void {
      if (navStepsInArrivo.includes(step)) return;
      if (step === 'SITE_PAGES') position.goToSitePagesHub();
      else openStep(step);
    },

    continueLabel: !isSitePagesHub && SAVE_STEPS.includes(currentStep) ? 'Salva e continua' : 'Continua',
    welcomeFieldErrors:
      records.WELCOME.form && currentStep === 'WELCOME' && !isLoading
        ? findWelcomeErrors(records.WELCOME.form, { hasMunicipalities })
        : NO_WELCOME_ERRORS,
    // Any status other than "ok" counts as having no municipalities, also after an earlier "ok".
    handleWelcomeGeoStatus: (status: GeoStatus) => setHasMunicipalities(status === 'ok'),

    // Nothing is restarted until the user confirms, because the saved progress is replaced.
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
