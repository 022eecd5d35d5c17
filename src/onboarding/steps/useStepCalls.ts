import { useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { isAnswerLost, parseAiApiError } from '../../core/http/errors';
import { useAuth } from '../../core/session/staffSession';
import { retryUntilAnswered } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { buildAssistantMessages, sendStep, type StepReply } from './onboardingApi';
import {
  isWarning,
  progressQuery,
  readMessages,
  warning,
  type OnboardingProgress,
  type WizardMessage,
} from '../../venue/settings/setupConversation';
import type { StepSave } from './useStepRecord';
import { asStepId, normalizeStepId, type StepId } from '../wizard/wizardSteps';

interface StepCall {
  /** `/api/onboarding/` and this. */
  path: string;
  /** Puts together what the call takes besides the conversation. */
  prepare?: () => Promise<StepSave>;
  body?: object;
  /** The person's line in the conversation. */
  says?: string;
  withoutWarnings?: boolean;
  /** When the server gives no reason. */
  failed: string;
  /** How the step that the server names is read. */
  readStep?: (id: unknown) => StepId | undefined;
  /** Where the server leads on to, once all that the call has changed was read again. */
  onMoved: (step: StepId) => void;
}

/** A call whose answer was lost has the conversation from the server's own record. */
type Answer = StepReply & { messages?: string | null };

/**
 * The calls by which the set-up moves on. One runs at a time. Each takes the whole conversation along and adds the
 * answer to it; a failure stays in it as a warning.
 */
export function useStepCalls(opened: OnboardingProgress) {
  const client = useQueryClient();
  const { refreshMe } = useAuth();
  const [messages, setMessages] = useState(() => readMessages(opened.messages) ?? []);
  const [freshSince, setFreshSince] = useState(Date.now);
  /** Where the server has the venue. The person may have gone back from there. */
  const serverStep = useRef(normalizeStepId(opened.currentStep));
  const failed = useRef('');
  const say = (...lines: WizardMessage[]) => setMessages((now) => [...now, ...lines]);

  /** Without an answer, the records and the server's step tell whether the call has worked. */
  async function send({ path, body }: StepCall, save: StepSave | undefined, sent: WizardMessage[]) {
    try {
      return await sendStep(path, { messages: sent, ...body, ...save?.body });
    } catch (error) {
      if (!isAnswerLost(error)) throw error;
      save?.end('unconfirmed');
      const progress = await retryUntilAnswered(async () =>
        !save || (await save.isStored()) ? client.fetchQuery({ ...progressQuery, retry: false }) : undefined,
      );
      const step = normalizeStepId(progress?.currentStep);
      if (!step || step === serverStep.current) throw error;
      return { newStep: step, messages: progress?.messages } satisfies Answer;
    }
  }

  const calling = useAction(
    async (call: StepCall): Promise<void> => {
      failed.current = call.failed;
      const save = await call.prepare?.();
      const said = [call.says ?? save?.says].flatMap((content) =>
        content ? [{ role: 'user' as const, content }] : [],
      );
      const known = call.withoutWarnings ? messages.filter((line) => !isWarning(line)) : messages;
      const answer: Answer = await send(call, save, [...known, ...said]);
      if (save) {
        const answeredAt = Date.now();
        save.end('saved');
        await client.invalidateQueries();
        setFreshSince(answeredAt);
      }
      const stored = readMessages(answer.messages);
      if (stored) setMessages(stored);
      else say(...said, ...buildAssistantMessages(answer));
      const step = (call.readStep ?? asStepId)(answer.newStep);
      if (!step) return;
      serverStep.current = step;
      call.onMoved(step);
      refreshMe().catch(() => undefined);
    },
    {
      failed: '',
      describe: (error) => parseAiApiError(error, failed.current),
      onFailed: (message) => say(warning(message)),
    },
  );

  return {
    messages,
    freshSince,
    isLoading: calling.busy,
    call: calling.run,
    /** After a restart the server's record replaces what was said. */
    startAgain(progress: OnboardingProgress, answeredAt: number): void {
      setMessages(readMessages(progress.messages) ?? []);
      setFreshSince(answeredAt);
      serverStep.current = normalizeStepId(progress.currentStep);
    },
  };
}
