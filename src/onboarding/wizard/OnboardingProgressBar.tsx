/*
 * Draws the progress of the set-up. The stylesheet gets the exact percentage through a custom
 * property, while the text and the ARIA value are rounded: 66.7 is passed on as 66.7% and read as
 * 67.
 */
import { useRef } from 'react';
import { useThemeVars } from '../../ui/useThemeVars';

interface OnboardingProgressBarProps {
  percent: number;
  /** True if the set-up was finished on an earlier visit. */
  isSaved: boolean;
}

export function OnboardingProgressBar({ percent, isSaved }: OnboardingProgressBarProps) {
  const bar = useRef<HTMLDivElement>(null);
  useThemeVars(bar, { '--onboarding-progress-pct': `${percent}%` });
  // Undefined leaves data-saved out. React would write false as the text "false", and a selector
  // for the bare attribute would match it.
  return (
    <div ref={bar} className="wizard-progress" data-saved={isSaved || undefined}>
      <p>
        <span>Avanzamento</span>
        <span className="num">{isSaved ? 'Percorso salvato' : `${Math.round(percent)}%`}</span>
      </p>
      <div
        className="wizard-progress__track"
        role="progressbar"
        aria-label="Avanzamento"
        aria-valuenow={Math.round(percent)}
      >
        <div className="wizard-progress__fill" />
      </div>
    </div>
  );
}
