import { type StepReply } from '../../src/onboarding/steps/onboardingApi';
import { type OnboardingProgress, type WizardMessage } from '../../src/venue/settings/setupConversation';
import {
  NAV_STEP_LABELS,
  STEP_ORDER,
  isSitePageStep,
  isStepVisibleForCategories,
  toNavStep,
  type StepId,
} from '../../src/onboarding/wizard/wizardSteps';
import { json, listOf, oneOf, readAll, text } from '../kit/fields';
import type { Request, Server } from '../kit/server';
import { venueRecord } from '../kit/store';
import { owner, ownerOf, staffAccounts, type StaffRequest } from '../venue/staff';
import { restaurants } from '../venue/venues';

/** A venue's progress in the guided set-up, and its conversation with the assistant. */

type Known = Request & StaffRequest;

const progress = venueRecord<{ currentStep: StepId; messages: WizardMessage[] }>('onboarding', {
  currentStep: 'WELCOME',
  messages: [],
});

const categoriesOf = ({ platform, venue }: Known) => restaurants(platform).get(venue.id).businessCategories;

function describeProgress(request: Known): OnboardingProgress {
  const { currentStep, messages } = progress(request.venue).get();
  return { currentStep, businessCategories: categoriesOf(request), messages: JSON.stringify(messages) };
}

/** Returns the next or previous step that applies to the venue. */
function neighbour(request: Known, step: StepId, direction: 1 | -1): StepId {
  const offered = STEP_ORDER.filter((id) => isStepVisibleForCategories(id, categoriesOf(request)));
  const later = offered.filter(
    (id) => STEP_ORDER.indexOf(id) * direction > STEP_ORDER.indexOf(step) * direction,
  );
  return (direction === 1 ? later[0] : later.at(-1)) ?? step;
}

export const stepAfter = (request: Known, step: StepId) => neighbour(request, step, 1);

/** Returns the step after all pages of the website. */
export const stepAfterSite = (request: Known) => stepAfter(request, 'BEACH_PAGE');

export const readConversation = ({ body }: Known) =>
  readAll(body, {
    messages: listOf((line) => readAll(line, { role: oneOf('user', 'assistant'), content: text })),
  }).messages;

/** Saves the venue's new step, and announces it in the conversation. */
export function moveTo(request: Known, newStep: StepId, said: string): StepReply {
  const reply = `${said} Ora: ${NAV_STEP_LABELS[toNavStep(newStep)]}.`;
  const messages = [...readConversation(request), { role: 'assistant' as const, content: reply }];
  progress(request.venue).change({ currentStep: newStep, messages });
  return { reply, newStep, assistantChunks: [] };
}

/** Changes the owner's account, even if a consultant does the set-up for them. */
export function setCompleted({ member, venue }: Known, onboardingCompleted: boolean): void {
  const { id } = ownerOf(venue) ?? member;
  staffAccounts(venue).change(id, { onboardingCompleted });
}

const anyStep = oneOf(...STEP_ORDER, 'SITE_PAGES');

export function progressRoutes(server: Server): void {
  server.get('/api/onboarding/progress', owner, describeProgress);

  server.post('/api/onboarding/restart', owner, (request) => {
    progress(request.venue).change({ currentStep: 'WELCOME', messages: [] });
    setCompleted(request, false);
    return describeProgress(request);
  });

  server.post('/api/onboarding/skip-step', owner, (request) => {
    const { currentStep } = readAll(json(request.body, 'richiesta'), { currentStep: anyStep });
    const next = currentStep === 'SITE_PAGES' ? stepAfterSite(request) : stepAfter(request, currentStep);
    return moveTo(request, next, 'Passaggio saltato.');
  });

  server.post('/api/onboarding/previous-step', owner, (request) => {
    const step = readAll(request.body, { currentStep: anyStep }).currentStep as StepId;
    // All pages of the website count as one step.
    const before = neighbour(request, isSitePageStep(step) ? 'HOME_PAGE' : step, -1);
    return moveTo(request, before, 'Torniamo indietro.');
  });
}
