/*
 * Arranges the page around the wizard object, which holds the data and the actions; the only state
 * kept here is which dialog is open. Flags on the wizard decide which status cards appear above
 * the stepper and the step's window. The header, the footer and the browser's back button all ask
 * to leave by setting the same dialog state. Two refs let an effect scroll the page and move the
 * focus when the wizard changes.
 */
import { useEffect, useRef, useState } from 'react';
import { publicRestaurantUrl } from '../../core/page/platformAddresses';
import { ExternalLink } from '../../ui/ExternalLink';
import { useOverlay } from '../../ui/dialogs/useOverlay';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { BoldText } from './BoldText';
import { OnboardingProgressBar } from './OnboardingProgressBar';
import { OnboardingStepRouter } from './OnboardingStepRouter';
import { CompletionCard, IntroCard, SavedCard, WaitCard } from './StatusCards';
import { stepFormHelpText } from './stepTexts';
import type { OnboardingWizard } from './useOnboardingWizard';
import { ExitDialog, SkipStepDialog } from './WizardDialogs';
import { WizardFooter } from './WizardFooter';
import { WizardStepper } from './WizardStepper';
import { SAVE_STEPS, STEP_LABELS } from './wizardSteps';

/** The page of the set-up: its progress, its steps, and the open one with its buttons. */
export function OnboardingWizardLayout({ wizard }: { wizard: OnboardingWizard }) {
  const { currentStep, isLoading, wizardFullyDone, onboardingPublicSlug: slug, navSteps } = wizard;
  const { sitePagesShowsHubBack } = wizard;
  // One state for both dialogs, so they can't be open together. Undefined means that none is.
  const [dialog, setDialog] = useState<'exit' | 'skip'>();
  // The top ref marks an empty element above the stepper. The title has tabIndex -1, so that a
  // script can focus it without adding a stop for the Tab key.
  const { top, title } = useTopInView(wizard);
  // Shown both in the header and in the footer. While a call is running, without a slug, or at a
  // step outside SAVE_STEPS, the value is falsy and React draws nothing.
  const siteLink = !isLoading && slug && SAVE_STEPS.includes(currentStep) && (
    <ExternalLink
      className="button button--quiet"
      href={publicRestaurantUrl(slug)}
      title={`Anteprima del tuo sito pubblico — tema e contenuti si salvano sul tuo locale (slug: ${slug})`}
    >
      🔗 Apri /{slug}
    </ExternalLink>
  );

  // The toolbar back to the site's pages appears above and below the form, so it is in reach at
  // either end of a long one. AskOnBack is mounted only while there are unsaved changes and no
  // dialog is open; opening a dialog removes it, and closing the dialog brings it back.
  return (
    <>
      <AdminPageHeader
        title="Configurazione guidata"
        marginBottom={20}
        actions={
          <>
            <button type="button" className="button button--line" onClick={() => setDialog('exit')}>
              Esci / Riprendi dopo
            </button>
            {siteLink}
          </>
        }
      />
      <OnboardingProgressBar percent={wizard.progressPct} isSaved={wizard.reloadedCompletedWizard} />
      {wizard.messages.length === 0 && !wizardFullyDone && <IntroCard />}
      {isLoading && <WaitCard step={currentStep} menuCreationMode={wizard.menuCreationMode} />}
      {wizard.showFreshCompletionCelebrate && <CompletionCard wizard={wizard} />}
      {wizard.reloadedCompletedWizard && <SavedCard wizard={wizard} />}

      <div ref={top} className="wizard__top" />
      <WizardStepper wizard={wizard} />
      <section className="card wizard__window" aria-labelledby="wizard-title">
        <header>
          <p className="small soft">
            <strong className="num">
              Passo {wizard.navStepIndex + 1} di {navSteps.length}
            </strong>{' '}
            · {statusLine(wizard)}
          </p>
          <h2 ref={title} id="wizard-title" tabIndex={-1}>
            {wizard.wizardWindowTitle}
          </h2>
        </header>
        {!wizardFullyDone && (
          <p className="small soft wizard__help">
            <BoldText>{stepFormHelpText(wizard)}</BoldText>
          </p>
        )}
        {sitePagesShowsHubBack && <SitePagesBackToolbar wizard={wizard} />}
        <OnboardingStepRouter wizard={wizard} />
        {sitePagesShowsHubBack && <SitePagesBackToolbar wizard={wizard} />}
        <WizardFooter
          wizard={wizard}
          siteLink={siteLink}
          onSkip={() => setDialog('skip')}
          onExit={() => setDialog('exit')}
        />
      </section>
      <p className="small soft wizard__note">
        Progressi salvati automaticamente durante la configurazione guidata.
      </p>

      {!dialog && wizard.unsaved.length > 0 && <AskOnBack ask={() => setDialog('exit')} />}
      {dialog === 'exit' && <ExitDialog wizard={wizard} onClose={() => setDialog(undefined)} />}
      {dialog === 'skip' && <SkipStepDialog wizard={wizard} onClose={() => setDialog(undefined)} />}
    </>
  );
}

/** Asks before the browser's back button leaves the set-up and its unsaved changes: the steps have no URLs. */
function AskOnBack({ ask }: { ask: () => void }) {
  useOverlay(ask);
  // Escape should close a list or a picker. Without this, Chromium would also treat it as a step back.
  useEffect(() => {
    // Only the browser's default action is cancelled. The event still travels on, so other Escape
    // listeners work as before.
    const keepEscape = (event: KeyboardEvent) => {
      if (event.key === 'Escape') event.preventDefault();
    };
    window.addEventListener('keydown', keepEscape);
    // Needs the same function that was added, or Escape would stay blocked after this component is
    // gone.
    return () => window.removeEventListener('keydown', keepEscape);
  }, []);
  return null;
}

/**
 * The order matters: a finished set-up comes before the hub, and the hub before the name of a
 * page. COMPLETED that isn't fully done yet falls through to the later cases.
 */
function statusLine(wizard: OnboardingWizard): string {
  if (wizard.currentStep === 'COMPLETED' && wizard.wizardFullyDone) return 'Percorso completato';
  if (wizard.isSitePagesHub) return 'Scegli una pagina';
  return wizard.sitePagesShowsHubBack ? STEP_LABELS[wizard.currentStep] : 'In corso';
}

const SitePagesBackToolbar = ({ wizard }: { wizard: OnboardingWizard }) => (
  <div className="wizard__back">
    <button
      type="button"
      className="button button--quiet"
      disabled={wizard.isLoading}
      onClick={wizard.goToSitePagesHub}
    >
      ← Pagine del sito
    </button>
  </div>
);

/** Scrolls to the top when a call starts or ends. A new step focuses its title, because its button was far below. */
function useTopInView({ messages, isLoading, wizardWindowTitle }: OnboardingWizard) {
  const top = useRef<HTMLDivElement>(null);
  const title = useRef<HTMLHeadingElement>(null);
  // Starts with the values of the first render, so the first effect finds no difference and
  // opening the page neither scrolls nor takes the focus. A ref is used because updating it causes
  // no further render.
  const seen = useRef({ messages, isLoading, wizardWindowTitle });
  useEffect(() => {
    const before = seen.current;
    // Must come before the return below, or the next run would compare with outdated values.
    seen.current = { messages, isLoading, wizardWindowTitle };
    // preventScroll keeps the focus from jumping the page, so that any scrolling is left to
    // scrollIntoView.
    if (before.wizardWindowTitle !== wizardWindowTitle) title.current?.focus({ preventScroll: true });
    // Messages are compared by identity, so a new array counts as a change even with equal
    // content. A new title alone moves the focus but doesn't scroll.
    if (before.messages === messages && before.isLoading === isLoading) return;
    const still = window.matchMedia('(prefers-reduced-motion: reduce)').matches;
    top.current?.scrollIntoView({ behavior: still ? 'instant' : 'smooth' });
  }, [messages, isLoading, wizardWindowTitle]);
  return { top, title };
}
