import { closingStep } from '../closing/closingStep';
import { domainStep } from '../domain/domainStep';
import { paymentsStep } from '../payments/paymentsStep';
import { settingsStep } from '../settings/settingsStep';
import { themeStep } from '../theme/themeStep';
import { menuStep } from '../menu/menuStep';
import {
  aboutPageStep,
  beachPageStep,
  contactsPageStep,
  homePageStep,
  menuPageStep,
  reservationsPageStep,
  roomsPageStep,
} from '../pages/pageSteps';
import { structuresStep } from '../structures/structuresStep';
import { welcomeStep } from '../welcome/welcomeStep';
import { ADVANCE_FAILED, defineStep, type FormOf } from './wizardStep';
import type { StepId } from '../wizard/wizardSteps';

/** A step that has already saved its changes, so that its call only moves on. */
const advanceStep = (path: string) =>
  defineStep({ reads: [], toForm: () => ({}), path, failed: ADVANCE_FAILED });

/** Defines how each step reads, checks and saves its data. */
export const STEP_TABLE = {
  WELCOME: welcomeStep,
  STRUCTURES: structuresStep,
  MENU: menuStep,
  THEME: themeStep,
  HOME_PAGE: homePageStep,
  ABOUT_PAGE: aboutPageStep,
  MENU_PAGE: menuPageStep,
  CONTACTS_PAGE: contactsPageStep,
  RESERVATIONS_PAGE: reservationsPageStep,
  ROOMS_PAGE: roomsPageStep,
  BEACH_PAGE: beachPageStep,
  SETTINGS_PAGE: settingsStep,
  ROLES: advanceStep('complete-roles'),
  PAYMENTS: paymentsStep,
  KIOSK: advanceStep('complete-kiosk'),
  NOTIFICATIONS: advanceStep('complete-notifications'),
  DOMAIN: domainStep,
  COMPLETED: closingStep,
} satisfies Record<StepId, unknown>;

/** The form of each step. */
export type StepForms = { [Step in StepId]: FormOf<(typeof STEP_TABLE)[Step]> };
