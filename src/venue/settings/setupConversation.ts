import { queryOptions } from '@tanstack/react-query';
import { readRecordOr } from '../../core/http/apiClient';
import { isRecord, isText, parseJson } from '../../core/text/json';

/** The server stores how far the guided set-up is, together with its conversation. */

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

/** Empty for owners who have just registered. */
export const readProgress = () => readRecordOr<OnboardingProgress>('/api/onboarding/progress', {});

export const progressQuery = queryOptions({
  queryKey: ['onboarding', 'progress'],
  queryFn: readProgress,
  staleTime: 0,
});

/** Returns undefined if the text isn't a JSON list. */
export function readMessages(json: string | null | undefined): WizardMessage[] | undefined {
  const parsed = parseJson(json);
  return Array.isArray(parsed) ? parsed.filter(isMessage) : undefined;
}

const isMessage = (entry: unknown): entry is WizardMessage =>
  isRecord(entry) && (entry.role === 'user' || entry.role === 'assistant') && isText(entry.content);

const DOMAIN_REQUEST = 'Dominio del sito: ';

/** The message that asks for a domain. The server answers with the address to which the domain must point. */
export const domainRequest = (domain: string) => DOMAIN_REQUEST + domain;

/** Returns the server's answer to the last request for a domain, by paragraph. */
export function domainAnswer(messages: readonly WizardMessage[]): string[] {
  const asked = messages.findLastIndex(
    ({ role, content }) => role === 'user' && content.startsWith(DOMAIN_REQUEST),
  );
  if (asked < 0) return [];
  const since = messages.slice(asked + 1);
  const next = since.findIndex(({ role }) => role === 'user');
  return since
    .slice(0, next < 0 ? undefined : next)
    .filter((message) => !isWarning(message))
    .map(({ content }) => content);
}

const WARNING = '⚠️ ';

/** Failures stay in the conversation as warnings. */
export const warning = (text: string): WizardMessage => ({ role: 'assistant', content: WARNING + text });

export const isWarning = ({ role, content }: WizardMessage) =>
  role === 'assistant' && content.startsWith(WARNING.trim());
