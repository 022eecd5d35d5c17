import { postRecord } from '../../core/http/apiClient';
import { isAnswerLost } from '../../core/http/errors';
import { isText } from '../../core/text/json';
import { asArray } from '../../core/text/values';
import { retryUntilAnswered } from '../../ui/writing/unconfirmedWrites';
import {
  isWarning,
  readProgress,
  type OnboardingProgress,
  type WizardMessage,
} from '../../venue/settings/setupConversation';

/** The calls of the guided set-up, and what is said in them. */

/** What each call of a step answers. */
export interface StepReply {
  reply?: string | null;
  /** The same in pieces, each a message of its own. */
  assistantChunks?: string[] | null;
  newStep?: string | null;
}

export async function restartOnboarding(): Promise<OnboardingProgress> {
  try {
    return await postRecord('/api/onboarding/restart');
  } catch (error) {
    const progress = isAnswerLost(error) && (await retryUntilAnswered(readProgress));
    if (!progress || progress.currentStep !== 'WELCOME') throw error;
    return progress;
  }
}

export const sendStep = (path: string, body: object) =>
  postRecord<StepReply>(`/api/onboarding/${path}`, body);

export function buildAssistantMessages({ reply, assistantChunks }: StepReply): WizardMessage[] {
  const chunks = asArray<string>(assistantChunks);
  const texts = chunks.length > 0 ? chunks : [reply].filter((text) => isText(text) && text !== '');
  return texts.map((content) => ({ role: 'assistant', content: String(content) }));
}

/** Why the last call failed, until the assistant says something else. */
export function lastSaveErrorOf(messages: readonly WizardMessage[]): string | undefined {
  const last = messages.findLast(({ role }) => role === 'assistant');
  return last && isWarning(last) ? last.content : undefined;
}
