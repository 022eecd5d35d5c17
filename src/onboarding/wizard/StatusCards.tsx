/*
 * Draws the wizard's state and passes clicks back to it; only the countdown has state of its own.
 * WaitCard shows a hint if the step has one and otherwise counts down the expected wait. The two
 * cards for a finished set-up share the same pair of actions.
 */
import { useEffect, useState } from 'react';
import { Link } from '../../ui/Link';
import { bringIntoView } from '../../ui/bringIntoView';
import type { OnboardingWizard } from './useOnboardingWizard';
import { waitHint, waitTitle } from './stepTexts';
import type { MenuCreationMode } from '../steps/wizardStep';
import type { StepId } from './wizardSteps';

/** Cards between the progress bar and the steps: a welcome, a running call, and a finished set-up. */

export const IntroCard = () => (
  <details className="wizard-intro">
    <summary>Benvenuto nella configurazione guidata!</summary>
    <p>
      Puoi uscire in qualsiasi momento con «Esci / Riprendi dopo» — i progressi si salvano ad ogni passo. Al
      termine potrai caricare immagini dal pannello.
    </p>
    <p className="soft">
      Tutti i passaggi sono fortemente consigliati. Puoi <strong>saltare singoli passaggi</strong> e
      completare poi dal pannello amministrazione.
    </p>
  </details>
);

export function WaitCard({ step, menuCreationMode }: { step: StepId; menuCreationMode: MenuCreationMode }) {
  // Decides two things: with a hint, the card is a live status with that text; without one, it has
  // no role and shows the countdown.
  const hint = waitHint(step, menuCreationMode);
  return (
    // Steps that save nothing are answered immediately: a screen reader would still be reading after the wait.
    <div className="notice wizard-card" role={hint && 'status'}>
      <span className="spinner" aria-hidden="true" />
      <div>
        <strong>{waitTitle(step)}</strong>
        <p>{hint ?? <ReplyCountdown />}</p>
      </div>
    </div>
  );
}

/**
 * The alert below spells out 30 in its text, so the two must change together.
 */
const REPLY_WAIT_SECONDS = 30;

/**
 * The layout mounts the card only while a call is running, so each wait starts at 30 again.
 * Reaching zero only swaps the text for an alert; it doesn't cancel the request.
 */
function ReplyCountdown() {
  const [secondsLeft, setSecondsLeft] = useState(REPLY_WAIT_SECONDS);
  useEffect(() => {
    // Updates from the previous value, because the effect runs once and would otherwise see 30 at
    // each tick and stop at 29. Math.max holds the count at 0 while the interval goes on until
    // unmount.
    const ticking = setInterval(() => setSecondsLeft((left) => Math.max(0, left - 1)), 1000);
    return () => clearInterval(ticking);
  }, []);
  // Hidden from screen readers, which would read every second.
  return secondsLeft > 0 ? (
    <span aria-hidden="true">
      Timer: ancora <strong className="num">{secondsLeft}</strong> s (su max {REPLY_WAIT_SECONDS} s).
    </span>
  ) : (
    <span role="alert">Superati i 30 secondi: la richiesta è ancora in corso. Non chiudere la pagina.</span>
  );
}

const WhatNext = ({ wizard }: { wizard: OnboardingWizard }) => (
  <div className="notice__actions">
    <Link className="button button--main" to="/admin">
      Vai al pannello →
    </Link>
    <button type="button" className="button button--line" onClick={wizard.handleRestartWizardFromStepOne}>
      Ricomincia dal passo 1
    </button>
  </div>
);

/**
 * bringIntoView is used as a ref callback. As an imported function it keeps its identity, so React
 * doesn't call it again on each render.
 */
export const CompletionCard = ({ wizard }: { wizard: OnboardingWizard }) => (
  <section ref={bringIntoView} className="notice notice--success wizard-card">
    <h2>🎉 Configurazione completata!</h2>
    <p>Il tuo sito è pronto. Ora puoi accedere al pannello di amministrazione.</p>
    <WhatNext wizard={wizard} />
  </section>
);

export const SavedCard = ({ wizard }: { wizard: OnboardingWizard }) => (
  <section className="notice notice--muted wizard-card">
    <h2>Cronologia salvata · percorso già completato</h2>
    <p>Hai già completato la configurazione guidata. Per ripartire da zero usa «Ricomincia dal passo 1».</p>
    <WhatNext wizard={wizard} />
  </section>
);
