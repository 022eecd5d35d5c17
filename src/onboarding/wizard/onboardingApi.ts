import { queryOptions } from '@tanstack/react-query';
import { postRecord, readRecord } from '../../core/http/apiClient';
import { isAnswerLost } from '../../core/http/errors';
import { isRecord, isText, parseJson } from '../../core/text/json';
import { asArray } from '../../core/text/values';
import { retryUntilAnswered } from '../../ui/writing/unconfirmedWrites';

/** The server keeps how far the set-up is, and the conversation that goes with it. */

export interface WizardMessage {
  role: 'user' | 'assistant';
  content: string;
}

export interface OnboardingProgress {
  currentStep?: string | null;
  businessCategories?: unknown;
  /** The conversation, as JSON. */
  messages?: string | null;
}

/** What each call of a step answers. */
export interface StepReply {
  reply?: string | null;
  /** The same in pieces, each a message of its own. */
  assistantChunks?: string[] | null;
  newStep?: string | null;
}

const readProgress = () => readRecord<OnboardingProgress>('/api/onboarding/progress');

export const progressQuery = queryOptions({
  queryKey: ['onboarding', 'progress'],
  queryFn: readProgress,
  staleTime: 0,
});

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

/** None where the text holds no list. */
export function readMessages(json: string | null | undefined): WizardMessage[] | undefined {
  const parsed = parseJson(json);
  return Array.isArray(parsed) ? parsed.filter(isMessage) : undefined;
}

const isMessage = (entry: unknown): entry is WizardMessage =>
  isRecord(entry) && (entry.role === 'user' || entry.role === 'assistant') && isText(entry.content);

export function buildAssistantMessages({ reply, assistantChunks }: StepReply): WizardMessage[] {
  const chunks = asArray<string>(assistantChunks);
  const texts = chunks.length > 0 ? chunks : [reply].filter((text) => isText(text) && text !== '');
  return texts.map((content) => ({ role: 'assistant', content: String(content) }));
}

const WARNING = '⚠️ ';

export const warning = (text: string): WizardMessage => ({ role: 'assistant', content: WARNING + text });

export const isWarning = ({ role, content }: WizardMessage) =>
  role === 'assistant' && content.startsWith(WARNING.trim());

/** Why the last call failed, until the assistant says something else. */
export function lastSaveErrorOf(messages: readonly WizardMessage[]): string | undefined {
  const last = messages.findLast(({ role }) => role === 'assistant');
  return last && isWarning(last) ? last.content : undefined;
}
