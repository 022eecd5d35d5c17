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

/** The API calls of the guided set-up, and the messages in their answers. */

/** The answer to a step's call. */
export interface StepReply {
  reply?: string | null;
  /** The same text, split into separate messages. */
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

/** Returns why the last call failed, or undefined if the assistant has said something else since. */
export function lastSaveErrorOf(messages: readonly WizardMessage[]): string | undefined {
  const last = messages.findLast(({ role }) => role === 'assistant');
  return last && isWarning(last) ? last.content : undefined;
}
