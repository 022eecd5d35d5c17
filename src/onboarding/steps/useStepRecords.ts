/*
 * Reads the stored record of each set-up step and returns them by step ID, along with the venue's
 * categories and the steps that have unsaved edits. The first step is read before the others,
 * because the categories in its form are handed to all of them. The unsaved steps also decide
 * whether leaving the page raises a question.
 */
import { useLeaveQuestion } from '../../ui/forms/useLeaveQuestion';
import { normalizeBusinessCategories, type BusinessCategory } from '../../venue/restaurant';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { STEP_TABLE, type StepForms } from './stepTable';
import { useStepRecord, type StepRecord } from './useStepRecord';
import type { StepSurroundings } from './wizardStep';
import { isSitePageStep, STEP_ORDER, type StepId } from '../wizard/wizardSteps';

/**
 * Mapped over `StepId`, so a new step doesn't compile until it gets an entry with its own form
 * type.
 */
export type StepRecords = { [Step in StepId]: StepRecord<StepForms[Step]> };

interface Reading extends Omit<StepSurroundings, 'categories'> {
  currentStep: StepId;
  freshSince: number;
  /** The venue's categories, for use until its record is loaded. */
  knownCategories: readonly BusinessCategory[];
}

/**
 * Shared, so that the first step gets the same array on each render.
 */
const NONE: readonly BusinessCategory[] = [];

/** The forms of all steps. Records are fetched when their step is open, those of the site's pages all together. */
export function useStepRecords({ currentStep, knownCategories, ...reading }: Reading) {
  const venue = useRestaurantMe().data;
  // Gets no categories, because they are worked out from this very form below.
  const welcome = useStepRecord(STEP_TABLE.WELCOME, { ...reading, categories: NONE, isWanted: true });
  const stored = normalizeBusinessCategories(venue?.businessCategories);
  // Unsaved edits win over the stored list, and that one over `knownCategories`. An empty list in
  // a loaded form counts as an answer: `??` only falls through while there is no form.
  const categories = welcome.form?.businessCategories ?? (stored.length > 0 ? stored : knownCategories);

  // For steps whose record is wanted whichever step is open, such as THEME or ROLES. The hooks
  // themselves are called for all steps on each render, since React needs a fixed order. Only
  // `isWanted` varies.
  const always = { ...reading, categories, isWanted: true };
  const openOn = (step: StepId) => ({ ...always, isWanted: currentStep === step });
  const withSite = { ...always, isWanted: isSitePageStep(currentStep) };
  const records: StepRecords = {
    WELCOME: welcome,
    STRUCTURES: useStepRecord(STEP_TABLE.STRUCTURES, openOn('STRUCTURES')),
    MENU: useStepRecord(STEP_TABLE.MENU, openOn('MENU')),
    THEME: useStepRecord(STEP_TABLE.THEME, always),
    HOME_PAGE: useStepRecord(STEP_TABLE.HOME_PAGE, withSite),
    ABOUT_PAGE: useStepRecord(STEP_TABLE.ABOUT_PAGE, withSite),
    MENU_PAGE: useStepRecord(STEP_TABLE.MENU_PAGE, withSite),
    CONTACTS_PAGE: useStepRecord(STEP_TABLE.CONTACTS_PAGE, withSite),
    RESERVATIONS_PAGE: useStepRecord(STEP_TABLE.RESERVATIONS_PAGE, withSite),
    ROOMS_PAGE: useStepRecord(STEP_TABLE.ROOMS_PAGE, withSite),
    BEACH_PAGE: useStepRecord(STEP_TABLE.BEACH_PAGE, withSite),
    SETTINGS_PAGE: useStepRecord(STEP_TABLE.SETTINGS_PAGE, openOn('SETTINGS_PAGE')),
    ROLES: useStepRecord(STEP_TABLE.ROLES, always),
    PAYMENTS: useStepRecord(STEP_TABLE.PAYMENTS, openOn('PAYMENTS')),
    KIOSK: useStepRecord(STEP_TABLE.KIOSK, always),
    NOTIFICATIONS: useStepRecord(STEP_TABLE.NOTIFICATIONS, always),
    DOMAIN: useStepRecord(STEP_TABLE.DOMAIN, always),
    COMPLETED: useStepRecord(STEP_TABLE.COMPLETED, openOn('COMPLETED')),
  };
  // The closing step doesn't count: its boxes are quickly ticked again.
  const unsaved = STEP_ORDER.filter((step) => step !== 'COMPLETED' && records[step].dirty);
  // One dirty step is enough, even if it isn't the open one.
  useLeaveQuestion(unsaved.length > 0);
  return { records, categories, unsaved };
}
