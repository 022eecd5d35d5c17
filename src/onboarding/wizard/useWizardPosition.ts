import { useState } from 'react';
import { isSettingUpPayments, useForgetPaymentsChoice } from '../payments/cardAccountReturn';
import { type OnboardingProgress } from '../../venue/settings/setupConversation';
import type { MenuCreationMode } from '../steps/wizardStep';
import { isSitePageStep, normalizeStepId, type SitePageStep, type StepId } from './wizardSteps';

/** A step's first screen, or what it leads to: a page of the site, or a way to make the menu. */
interface Position {
  currentStep: StepId;
  /** The list of the site's pages, or one page. Matters only on the steps of the site's pages. */
  sitePagesMode: 'hub' | 'editor';
  menuCreationMode: MenuCreationMode;
}

const START: Position = { currentStep: 'WELCOME', sitePagesMode: 'hub', menuCreationMode: 'choice' };

const resumeFrom = (progress: OnboardingProgress, now = START): Position => {
  const currentStep = normalizeStepId(progress.currentStep);
  return currentStep ? { ...START, currentStep } : now;
};

/** Where the owner stands in the set-up. It is sent with the next call. */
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
    /** On the list of pages the step is the page that was open last. */
    goToSitePagesHub: () =>
      move({ currentStep: isOnSitePage ? currentStep : 'HOME_PAGE', sitePagesMode: 'hub' }),
    /** To the first screen of a step. */
    goToStep: (step: StepId) => move({ ...START, currentStep: step }),
    /** As a save leads on: from a page of the site straight to the next. */
    goOnTo: (step: StepId) => move({ currentStep: step, menuCreationMode: 'choice' }),
    resume: (progress: OnboardingProgress) => setPosition((now) => resumeFrom(progress, now)),
  };
}
