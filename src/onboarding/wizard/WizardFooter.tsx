import { useState, type ReactNode } from 'react';
import { focusFirstInvalid } from '../../ui/fields/useFieldErrors';
import { FailureLine } from '../../ui/reading/FailureLine';
import { nameSteps } from './stepTexts';
import type { OnboardingWizard } from './useOnboardingWizard';
import { isSitePageStep } from './wizardSteps';

interface WizardFooterProps {
  wizard: OnboardingWizard;
  /** On a phone it stands here, not in the page's header. */
  siteLink: ReactNode;
  onSkip: () => void;
}

const isNarrow = () => window.matchMedia('(max-width: 640px)').matches;

/** On a phone the other ways take a quarter of the screen: they are open only on the step on which they were asked for. */
function useOpenOnStep(step: string) {
  const [chosen, setChosen] = useState<{ isOpen: boolean; step: string }>();
  const isChosen = chosen && (chosen.step === step || !isNarrow());
  return [isChosen ? chosen.isOpen : !isNarrow(), (isOpen: boolean) => setChosen({ isOpen, step })] as const;
}

/** The way on, what keeps one from it, and the other ways. */
export function WizardFooter({ wizard, siteLink, onSkip }: WizardFooterProps) {
  const [isOpen, setOpen] = useOpenOnStep(wizard.wizardWindowTitle);
  const { isLoading, canSubmitStepForm, stepValidationHint } = wizard;
  if (wizard.wizardFullyDone) return null;

  return (
    <footer className="wizard__foot">
      <FailureLine>{wizard.lastSaveError}</FailureLine>
      <UnsavedNotice wizard={wizard} />
      {!isLoading && !canSubmitStepForm && stepValidationHint && (
        <p className="small wizard__hint" role="status">
          {stepValidationHint}
        </p>
      )}
      {!stepValidationHint && Object.values(wizard.welcomeFieldErrors).includes(true) && (
        <button
          type="button"
          className="button button--quiet button--small wizard__hint"
          onClick={(event) => focusFirstInvalid(event.currentTarget.closest('section') ?? document)}
        >
          C'è un dato da completare: vai al campo ↑
        </button>
      )}
      <button
        type="button"
        className="button button--main wizard__continue"
        disabled={isLoading || !canSubmitStepForm}
        onClick={() => void wizard.handleStepFormContinue()}
      >
        {wizard.continueLabel}
      </button>
      <button
        type="button"
        className="button button--plain button--small wizard__more"
        aria-expanded={isOpen}
        onClick={() => setOpen(!isOpen)}
      >
        Altre azioni <span className="soft">{isOpen ? 'Nascondi' : 'Mostra'}</span>
      </button>
      {isOpen && (
        <div className="wizard__others">
          {wizard.navStepIndex > 0 && (
            <button
              type="button"
              className="button button--quiet button--small"
              disabled={isLoading}
              onClick={() => void wizard.handlePreviousStep()}
            >
              {backLabel(wizard)}
            </button>
          )}
          <button
            type="button"
            className="button button--quiet button--small"
            disabled={isLoading || !wizard.canSkip}
            onClick={onSkip}
          >
            Salta passaggio
          </button>
          <span className="wizard__site">{siteLink}</span>
          <button
            type="button"
            className="button button--danger button--plain button--small wizard__restart"
            disabled={isLoading}
            onClick={wizard.handleRestartWizardFromStepOne}
          >
            Cancella history e ricomincia
          </button>
        </div>
      )}
    </footer>
  );
}

/** Where the way on leads past what was typed elsewhere: over the list of the site's pages, and out at the end. */
function UnsavedNotice({ wizard }: { wizard: OnboardingWizard }) {
  const { currentStep, isSitePagesHub, unsaved, writers } = wizard;
  const passed = isSitePagesHub ? unsaved.filter(isSitePageStep) : unsaved;
  const isLeftBehind = isSitePagesHub || currentStep === 'COMPLETED';
  if (!isLeftBehind || passed.length === 0 || wizard.isLoading || writers.sharedPhotos.busy) return null;
  return (
    <p className="notice notice--warning" role="status">
      Hai modifiche non ancora salvate in {nameSteps(passed)}:{' '}
      {isSitePagesHub
        ? 'apri la pagina e premi «Salva e continua».'
        : 'se chiudi adesso si perdono. Per tenerle, torna lì e salva.'}
    </p>
  );
}

function backLabel({ menuShowsMethodChoiceBack, sitePagesShowsHubBack }: OnboardingWizard): string {
  if (menuShowsMethodChoiceBack) return '← Scegli metodo';
  return sitePagesShowsHubBack ? '← Pagine del sito' : '← Passo precedente';
}
