/*
 * Gathers one definition for each step of the wizard, so that callers can look a step up by its id
 * instead of branching on it. Steps with real fields of their own come from other modules; the
 * short ones are defined here, some with nothing but a path to call. The type of every form is
 * derived from the table, so a changed step changes its form type as well.
 */
import { readDomain } from '../../core/text/webAddress';
import { saveVenue } from '../../venue/restaurantApi';
import { domainRequest } from '../../venue/settings/setupConversation';
import { menuStep } from './menuStep';
import {
  aboutPageStep,
  beachPageStep,
  contactsPageStep,
  homePageStep,
  menuPageStep,
  reservationsPageStep,
  roomsPageStep,
  settingsPageStep,
  themeStep,
} from './siteSteps';
import { structuresStep } from './structuresStep';
import { welcomeStep } from './welcomeStep';
import { ADVANCE_FAILED, defineStep, type FormOf } from './wizardStep';
import type { StepId } from './wizardSteps';

/** A step that has stored its changes by itself: its call only moves on. */
const advanceStep = (path: string) =>
  defineStep({ reads: [], toForm: () => ({}), path, failed: ADVANCE_FAILED });

const paymentsStep = defineStep({
  reads: ['venue'],
  // Both payments and fiscal receipts must be switched on. One alone, or a flag that is null or
  // absent, still counts as coming soon.
  toForm: ({ venue }) => ({
    comingSoon: !(venue.platformPaymentsEnabled === true && venue.platformFiscalEnabled === true),
  }),
  path: 'complete-payments',
  /** Without payments the steps that need them are left out. */
  toBody: ({ comingSoon }) => (comingSoon ? { proceed: false } : {}),
  failed: ADVANCE_FAILED,
});

const domainStep = defineStep({
  reads: [],
  // The cast widens the type to all three choices; otherwise the form would be typed by its
  // starting value.
  toForm: () => ({ domainChoice: 'SUBDOMAIN' as 'SUBDOMAIN' | 'EXISTING' | 'NEW', domainValue: '' }),
  path: 'complete-domain',
  // Text left in the field is ignored once the subdomain is chosen: domain is then null.
  toBody: ({ domainChoice, domainValue }) => ({
    choice: domainChoice,
    domain: domainChoice === 'SUBDOMAIN' ? null : (readDomain(domainValue) ?? null),
  }),
  // The user's message is composed only for an own or a new domain, since a subdomain asks for
  // nothing.
  says: ({ domainChoice, domainValue }) =>
    domainChoice === 'SUBDOMAIN' ? undefined : domainRequest(domainValue.trim()),
  // Uses the same readDomain as the body, so an address that passes here is also the one that gets
  // sent.
  problem: ({ domainChoice, domainValue }) =>
    domainChoice === 'SUBDOMAIN' || readDomain(domainValue)
      ? undefined
      : 'Scrivi il dominio per intero, per esempio tuolocale.example.',
  failed: ADVANCE_FAILED,
});

const closingStep = defineStep({
  reads: ['venue'],
  // The three acknowledgements are not read from any record, so they start unticked whenever this
  // form is built. Only the searchable choice comes from the venue.
  toForm: ({ venue }) => ({
    onboardingFinalAckChecklist: false,
    onboardingFinalAckPanel: false,
    onboardingFinalAckEditable: false,
    onboardingFinalSearchable: venue.searchable === true,
  }),
  path: 'complete-final',
  // Ends the answer to what was said before.
  says: () => 'Chiudi la configurazione guidata',
  // Searchable belongs to the venue, not to the closing call's fields, so it is saved separately.
  // It is written only when it differs from the stored form: leaving it as it was costs no
  // request.
  async beforeCall({ onboardingFinalSearchable: searchable }, stored) {
    if (searchable !== stored.onboardingFinalSearchable) await saveVenue({ searchable });
  },
  // All three boxes are required; searchable is a free choice and blocks nothing.
  problem: (form) =>
    form.onboardingFinalAckChecklist && form.onboardingFinalAckPanel && form.onboardingFinalAckEditable
      ? undefined
      : 'Spunta tutte le voci della checklist per chiudere la configurazione guidata.',
  failed: 'Non è stato possibile confermare la chiusura. Riprova.',
});

/** What each step reads, checks and saves. */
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
  SETTINGS_PAGE: settingsPageStep,
  ROLES: advanceStep('complete-roles'),
  PAYMENTS: paymentsStep,
  KIOSK: advanceStep('complete-kiosk'),
  NOTIFICATIONS: advanceStep('complete-notifications'),
  DOMAIN: domainStep,
  COMPLETED: closingStep,
} satisfies Record<StepId, unknown>;

/** What is typed in each step. */
export type StepForms = { [Step in StepId]: FormOf<(typeof STEP_TABLE)[Step]> };
