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
  /** Relative to `/api/onboarding/`. */
  path: string;
  /** Returns what the call sends in addition to the conversation. */
  prepare?: () => Promise<StepSave>;
  body?: object;
  /** The owner's message in the conversation. */
  says?: string;
  /** Leaves out earlier error messages, which the conversation contains as warnings. */
  withoutWarnings?: boolean;
  /** The error message if the server gives no reason. */
  failed: string;
  /** Converts the step that the server returns. */
  readStep?: (id: unknown) => StepId | undefined;
  /** Called with the server's next step, once everything that the call has changed is refreshed. */
  onMoved: (step: StepId) => void;
}

/** If the answer was lost, `messages` is the conversation from the server's record. */
type Answer = StepReply & { messages?: string | null };

/** The calls that move the set-up forward, one at a time. Each sends the conversation and adds the answer to it. */
export function useStepCalls(opened: OnboardingProgress) {
  const client = useQueryClient();
  const { refreshMe } = useAuth();
  const [messages, setMessages] = useState(() => readMessages(opened.messages) ?? []);
  const [freshSince, setFreshSince] = useState(Date.now);
  /** The step that the server has stored. The owner may have gone back from there. */
  const serverStep = useRef(normalizeStepId(opened.currentStep));
  const failed = useRef('');
  const say = (...lines: WizardMessage[]) => setMessages((now) => [...now, ...lines]);

  /** If the answer is lost, the records and the server's step show whether the call has succeeded. */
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
    /** Replaces the conversation with the server's after a restart. */
    startAgain(progress: OnboardingProgress, answeredAt: number): void {
      setMessages(readMessages(progress.messages) ?? []);
      setFreshSince(answeredAt);
      serverStep.current = normalizeStepId(progress.currentStep);
    },
  };
}
