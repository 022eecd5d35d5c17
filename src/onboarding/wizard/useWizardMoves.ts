import { useAuth } from '../../core/session/staffSession';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { isFormReadable } from '../../ui/fields/useFieldErrors';
import { retryUntilAnswered } from '../../ui/writing/unconfirmedWrites';
import { useImportMark } from '../menu/importMark';
import { IMPORT_FAILED, importedMenuBody } from '../menu/menuStep';
import { STEP_TABLE } from '../steps/stepTable';
import type { useStepCalls } from '../steps/useStepCalls';
import type { StepRecords } from '../steps/useStepRecords';
import type { useWizardPosition } from './useWizardPosition';
import { ADVANCE_FAILED } from '../steps/wizardStep';
import { normalizeStepId, type StepId } from './wizardSteps';

interface Surroundings {
  position: ReturnType<typeof useWizardPosition>;
  records: StepRecords;
  call: ReturnType<typeof useStepCalls>['call'];
  /** True if the set-up was finished before. Its last step then needs no confirmation. */
  isClosed: boolean;
  onClosed: () => void;
}

/** Handles the buttons that continue, skip and go back. Each makes a call, whose answer contains the next step. */
export function useWizardMoves({ position, records, call, isClosed, onClosed }: Surroundings) {
  const { refreshMe } = useAuth();
  const confirm = useConfirm();
  const importMark = useImportMark();
  const { currentStep, isSitePagesHub, sitePagesShowsHubBack } = position;
  const record = records[currentStep];
  const problem = isSitePagesHub ? undefined : record.problem;

  /** The closing step must be confirmed again each time. */
  function arrive(go: (step: StepId) => void, step: StepId): void {
    if (step === 'COMPLETED' && !isClosed)
      records.COMPLETED.change({
        knowsHowToRefine: false,
        knowsAssistant: false,
        hasSeenPreview: false,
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
    if (worked && currentStep === 'MENU') importMark.keep();
    if (currentStep !== 'COMPLETED') return;
    const session = await retryUntilAnswered(refreshMe);
    if (worked || session?.onboardingCompleted) onClosed();
  }

  const skipStep = () =>
    call({
      path: 'skip-step',
      body: { currentStep: isSitePagesHub ? 'SITE_PAGES' : currentStep },
      says: 'Salta questo passaggio',
      failed: 'Non è stato possibile saltare il passaggio. Riprova.',
      onMoved: (step) => arrive(position.goToStep, step),
    });

  return {
    canSubmitStepForm: problem === undefined,
    stepValidationHint: problem || undefined,
    async handleStepFormContinue(): Promise<void> {
      if (problem !== undefined || !isFormReadable()) return;
      if (isSitePagesHub) await completeSitePages();
      else if (record.question) confirm({ harmless: true, ...record.question }, completeStep);
      else await completeStep();
    },
    /** For a step's own button that continues. Returns true if it succeeded. */
    postStepAdvance: (path: string, body: object = {}) =>
      call({ path, body, failed: ADVANCE_FAILED, onMoved: (step) => arrive(position.goOnTo, step) }),
    /** Completes the step after a successful import. If this fails, it can be repeated without importing again. */
    completeMenuAfterImport: () =>
      call({
        path: STEP_TABLE.MENU.path,
        async prepare() {
          const save = await records.MENU.toSave((_form, stored) =>
            importedMenuBody(records.MENU.form ?? stored, stored),
          );
          return {
            ...save,
            // The import replaces what was entered by hand.
            end: (state) => (state === 'saved' ? records.MENU.reset() : save.end(state)),
          };
        },
        failed: IMPORT_FAILED,
        onMoved: (step) => arrive(position.goOnTo, step),
      }),
    /** The payments step can only be skipped once its data is loaded, because that determines the next step. */
    canSkip: currentStep !== 'COMPLETED' && (currentStep !== 'PAYMENTS' || record.form !== undefined),
    /** If payments aren't available, this also skips the steps that need them. */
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
    /** Opens a step from the list. The server is told with the next call. */
    openStep: (step: StepId) => arrive(position.goToStep, step),
  };
}
