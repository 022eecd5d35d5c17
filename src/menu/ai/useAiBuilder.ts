import { useState } from 'react';
import type { AiChatTurn } from '../../core/text/aiMessage';
import { BUILDER_LABELS, deskSummary } from './builderOutcome';
import { EMPTY_BUILDER_FORMS, promptOf, type AiBuilderForms, type BuilderKind } from './builderRules';
import { AI_BUILDER_STEPS, NO_CATEGORY, WORKING_STEPS, type BuilderStepKey } from './builderSteps';
import { useCatalogueBuilder } from './useCatalogueBuilder';

interface LogEntry {
  step: string;
  assistant: string;
}

/** Where the member is on the path, and what was said in this step. */
export function useAiBuilder(categoryCount: number) {
  const [step, setStep] = useState<BuilderStepKey>('welcome');
  const [turns, setTurns] = useState<AiChatTurn[]>([]);
  const [message, setMessage] = useState('');
  const [log, setLog] = useState<LogEntry[]>([]);
  const [form, setForm] = useState(EMPTY_BUILDER_FORMS);

  const building = useCatalogueBuilder({
    onDone(outcome, { text }) {
      const assistant = deskSummary(outcome);
      setTurns((before) => [
        ...before,
        { role: 'user', content: text },
        { role: 'assistant', content: assistant },
      ]);
      setMessage('');
      setLog((before) => [...before, { step: BUILDER_LABELS[outcome.kind], assistant }]);
    },
  });

  async function run(kind: BuilderKind, request: string): Promise<boolean> {
    const text = request.trim();
    building.clearError();
    if (!text) building.fail(WORKING_STEPS[kind].request);
    else if (kind === 'dishes' && categoryCount === 0) building.fail(NO_CATEGORY);
    else return building.run(kind, { text, conversation: turns });
    return false;
  }

  function goTo(next: BuilderStepKey): void {
    setStep(next);
    setTurns([]);
    setMessage('');
    building.clearError();
  }

  return {
    step,
    goTo,
    turns,
    restart: () => setTurns([]),
    message,
    setMessage,
    log,
    form,
    change: (fields: Partial<AiBuilderForms>) => setForm((before) => ({ ...before, ...fields })),
    busy: building.busy,
    error: building.error,
    /** Stays, so that the next message can refine. */
    send: (kind: BuilderKind) => void run(kind, message),
    /** Goes on to the next step when it has worked. */
    async sendForm(kind: BuilderKind): Promise<void> {
      const next = AI_BUILDER_STEPS[AI_BUILDER_STEPS.findIndex(({ key }) => key === kind) + 1];
      if ((await run(kind, promptOf(kind, form))) && next) goTo(next.key);
    },
  };
}

export type AiBuilder = ReturnType<typeof useAiBuilder>;
