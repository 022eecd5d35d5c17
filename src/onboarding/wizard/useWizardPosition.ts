import { useState } from 'react';
import { isSettingUpPayments, useForgetPaymentsChoice } from '../payments/cardAccountReturn';
import { type OnboardingProgress } from '../../venue/settings/setupConversation';
import type { MenuCreationMode } from '../steps/wizardStep';
import { isSitePageStep, normalizeStepId, type SitePageStep, type StepId } from './wizardSteps';

/** The current step, and the screen within it: a page of the site, or a way to create the menu. */
interface Position {
  currentStep: StepId;
  /** The list of the site's pages, or a single page. Only used on the steps of these pages. */
  sitePagesMode: 'hub' | 'editor';
  menuCreationMode: MenuCreationMode;
}

const START: Position = { currentStep: 'WELCOME', sitePagesMode: 'hub', menuCreationMode: 'choice' };

const resumeFrom = (progress: OnboardingProgress, now = START): Position => {
  const currentStep = normalizeStepId(progress.currentStep);
  return currentStep ? { ...START, currentStep } : now;
};

/** The owner's position in the set-up. The server is told with the next call. */
export function useWizardPosition(opened: OnboardingProgress) {
  const [position, setPosition] = useState(() =>
    resumeFrom(isSettingUpPayments() ? { currentStep: 'PAYMENTS' } : opened),
  );
  const move = (to: Partial<Position>) => setPosition((now) => ({ ...now, ...to }));
  const { currentStep, sitePagesMode, menuCreationMode } = position;
  const isOnSitePage = isSitePageStep(currentStep);
  useForgetPaymentsChoice(currentStep);

  return {
    ...position,
    isSitePagesHub: isOnSitePage && sitePagesMode === 'hub',
    sitePagesShowsHubBack: isOnSitePage && sitePagesMode === 'editor',
    menuShowsMethodChoiceBack: currentStep === 'MENU' && menuCreationMode !== 'choice',
    setMenuCreationMode: (mode: MenuCreationMode) => move({ menuCreationMode: mode }),
    openSitePage: (step: SitePageStep) => move({ currentStep: step, sitePagesMode: 'editor' }),
    /** While the list of pages is shown, the current step is the page that was open last. */
    goToSitePagesHub: () =>
      move({ currentStep: isOnSitePage ? currentStep : 'HOME_PAGE', sitePagesMode: 'hub' }),
    /** Opens the first screen of a step. */
    goToStep: (step: StepId) => move({ ...START, currentStep: step }),
    /** Opens the step that follows a save. After a page of the site, that is the next page, not the list. */
    goOnTo: (step: StepId) => move({ currentStep: step, menuCreationMode: 'choice' }),
    resume: (progress: OnboardingProgress) => setPosition((now) => resumeFrom(progress, now)),
  };
}
