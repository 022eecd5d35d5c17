import { useState, type ReactNode } from 'react';
import { FailureLine } from '../../ui/reading/FailureLine';
import type { OnboardingWizard } from './useOnboardingWizard';

interface WizardFooterProps {
  wizard: OnboardingWizard;
  exit: ReactNode;
  onSkip: () => void;
}

const isNarrow = () => window.matchMedia('(max-width: 640px)').matches;

/** The way on, what keeps one from it, and the other ways. */
export function WizardFooter({ wizard, exit, onSkip }: WizardFooterProps) {
  const [isOpen, setOpen] = useState(() => !isNarrow());
  const { isLoading, canSubmitStepForm, stepValidationHint } = wizard;
  if (wizard.wizardFullyDone) return <footer className="wizard__foot">{exit}</footer>;

  return (
    <footer className="wizard__foot">
      <FailureLine>{wizard.lastSaveError}</FailureLine>
      {!isLoading && !canSubmitStepForm && stepValidationHint && (
        <p className="small wizard__hint" role="status">
          {stepValidationHint}
        </p>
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
          <button
            type="button"
            className="button button--quiet button--small"
            disabled={isLoading}
            onClick={wizard.handleRestartWizardFromStepOne}
          >
            Cancella history e ricomincia
          </button>
          {exit}
        </div>
      )}
    </footer>
  );
}

function backLabel({ menuShowsMethodChoiceBack, sitePagesShowsHubBack }: OnboardingWizard): string {
  if (menuShowsMethodChoiceBack) return '← Scegli metodo';
  return sitePagesShowsHubBack ? '← Pagine del sito' : '← Passo precedente';
}
