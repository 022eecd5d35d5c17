/*
 * Offers the ways on from the open step and explains why continuing is blocked. Continuing, going
 * back and restarting call the wizard directly, while skipping and leaving go through callbacks,
 * so that the parent can ask first. A finished set-up leaves only the exit button. The secondary
 * actions sit in a group that can be collapsed.
 */
import { useState, type ReactNode } from 'react';
import { focusFirstInvalid } from '../../ui/fields/useFieldErrors';
import { FailureLine } from '../../ui/reading/FailureLine';
import { nameSteps } from './stepTexts';
import type { OnboardingWizard } from './useOnboardingWizard';
import { isSitePageStep } from './wizardSteps';

interface WizardFooterProps {
  wizard: OnboardingWizard;
  /** Phones show it here, and not in the page's header. */
  siteLink: ReactNode;
  /**
   * Called before anything is skipped: the layout opens its confirmation here.
   */
  onSkip: () => void;
  onExit: () => void;
}

/** On phones, the other actions would take up a quarter of the screen, so they are collapsed at first. */
const isWide = () => !window.matchMedia('(max-width: 640px)').matches;

/** The button that continues, the reason if it can't be used, and the other actions. */
export function WizardFooter({ wizard, siteLink, onSkip, onExit }: WizardFooterProps) {
  // The function itself is passed, so React calls it only for the first render. A screen 640px
  // wide starts collapsed and one of 641px starts open; later resizing changes nothing.
  const [isOpen, setOpen] = useState(isWide);
  const { isLoading, canSubmitStepForm, stepValidationHint } = wizard;
  // Built once for two places: the footer of a finished set-up and the group of other actions.
  const exit = (
    <button type="button" className="button button--quiet button--small" onClick={onExit}>
      Esci / Riprendi dopo
    </button>
  );
  // This return has to stay below useState, because hooks must run in the same order on each
  // render.
  if (wizard.wizardFullyDone) return <footer className="wizard__foot wizard__foot--done">{exit}</footer>;

  // A hint in words is shown only while no call is running. If there is no hint but a welcome
  // field is flagged, a button leads to the field instead; it searches the nearest section around
  // the footer, or the whole document if there is none. The continue button is disabled both
  // during a call and while the form can't be submitted.
  return (
    <footer className="wizard__foot">
      <FailureLine>{wizard.lastSaveError}</FailureLine>
      <UnsavedNotice wizard={wizard} />
      {!isLoading && !canSubmitStepForm && stepValidationHint && (
        <p className="small" role="status">
          {stepValidationHint}
        </p>
      )}
      {!stepValidationHint && Object.values(wizard.welcomeFieldErrors).includes(true) && (
        <p>
          <button
            type="button"
            className="button button--quiet button--small"
            onClick={(event) => focusFirstInvalid(event.currentTarget.closest('section') ?? document)}
          >
            C'è un dato da completare: vai al campo ↑
          </button>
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
          <span className="wizard__site">{siteLink}</span>
          <button
            type="button"
            className="button button--danger button--plain button--small wizard__restart"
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

/** Warns about unsaved changes that continuing leaves behind: on the list of the site's pages, and at the end. */
function UnsavedNotice({ wizard }: { wizard: OnboardingWizard }) {
  const { currentStep, isSitePagesHub, unsaved, writers } = wizard;
  // On the hub, only unsaved steps that are pages of the site are named. At the end, all of them
  // are.
  const passed = isSitePagesHub ? unsaved.filter(isSitePageStep) : unsaved;
  const isLeftBehind = isSitePagesHub || currentStep === 'COMPLETED';
  // Also silent during a call or while shared photos are busy. At other steps the notice never
  // appears, even with unsaved changes.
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

/**
 * Only the label differs: each case calls the same handlePreviousStep. The menu's choice of method
 * is tested first, then the site's pages, and the plain previous step is what remains.
 */
function backLabel({ menuShowsMethodChoiceBack, sitePagesShowsHubBack }: OnboardingWizard): string {
  if (menuShowsMethodChoiceBack) return '← Scegli metodo';
  return sitePagesShowsHubBack ? '← Pagine del sito' : '← Passo precedente';
}
