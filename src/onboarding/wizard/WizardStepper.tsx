/*
 * Draws the wizard's row of numbered step buttons and keeps the current one in view. Everything
 * shown comes from the wizard object: the steps, the current position, the steps still to come and
 * whether the set-up is done. An effect scrolls the row whenever the position changes, and a click
 * hands the step back to the wizard, which decides what opens.
 */
import { useEffect, useRef } from 'react';
import { COMING_SOON_BADGE } from '../../cassa/online/platformPayments';
import type { OnboardingWizard } from './useOnboardingWizard';
import { NAV_STEP_LABELS } from './wizardSteps';

const NAV_STEP_IN_ARRIVO_TITLE =
  'Non ancora disponibile: pagamenti elettronici e scontrino fiscale sono in arrivo.';

/** The list of steps. Until the set-up is finished, only earlier steps can be opened. */
export function WizardStepper({ wizard }: { wizard: OnboardingWizard }) {
  const { navSteps, navStepIndex, navStepsInArrivo, wizardFullyDone, navigateToNavStep } = wizard;
  const row = useRef<HTMLOListElement>(null);
  useEffect(() => {
    // The list items are the row's direct children in step order, so navStepIndex finds the right
    // one. An index with no item, such as -1, gives undefined and nothing scrolls.
    const current = row.current?.children[navStepIndex];
    if (!row.current || !(current instanceof HTMLElement)) return;
    const still = window.matchMedia('(prefers-reduced-motion: reduce)').matches;
    const { clientWidth, offsetLeft } = row.current;
    // Centres the current item in the row. With a row 300 wide at offset 20 and an item 100 wide
    // at offset 420, left is 420 - 20 - (300 - 100) / 2 = 300.
    row.current.scrollTo({
      left: current.offsetLeft - offsetLeft - (clientWidth - current.offsetWidth) / 2,
      behavior: still ? 'instant' : 'smooth',
    });
  }, [navStepIndex]);

  return (
    <nav aria-label="Passaggi configurazione guidata">
      <ol ref={row} className="wizard-steps">
        {navSteps.map((step, index) => {
          // A coming step stays disabled even after the set-up is finished, and is not marked done
          // even when it lies before the current one.
          const isComing = navStepsInArrivo.includes(step);
          return (
            <li key={step}>
              <button
                type="button"
                aria-current={index === navStepIndex ? 'step' : undefined}
                data-done={(!isComing && index < navStepIndex) || undefined}
                data-coming={isComing || undefined}
                title={isComing ? NAV_STEP_IN_ARRIVO_TITLE : undefined}
                disabled={isComing || (!wizardFullyDone && index > navStepIndex)}
                onClick={() => navigateToNavStep(step)}
              >
                <span className="wizard-steps__number num">{index + 1}</span>
                <span className="wizard-steps__label">
                  {NAV_STEP_LABELS[step]}
                  {isComing && <span className="visually-hidden"> ({COMING_SOON_BADGE.toLowerCase()})</span>}
                </span>
              </button>
            </li>
          );
        })}
      </ol>
    </nav>
  );
}
