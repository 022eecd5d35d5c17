import { useState } from 'react';
import type { AiChatTurn } from '../../core/text/aiMessage';

/** The current step of an AI-guided process and its messages. Each step starts a new dialogue. */
export function useStepDialogue<Step>(first: Step) {
  const [step, setStep] = useState(first);
  const [turns, setTurns] = useState<AiChatTurn[]>([]);
  const [message, setMessage] = useState('');
  const [log, setLog] = useState<{ label: string; said: string }[]>([]);

  return {
    step,
    goTo(next: Step): void {
      setStep(next);
      setTurns([]);
      setMessage('');
    },
    turns,
    restart: () => setTurns([]),
    message,
    setMessage,
    /** The answers of all steps, for the summary at the end. */
    log,
    addAnswer(label: string, asked: string, said: string): void {
      setTurns((before) => [
        ...before,
        { role: 'user', content: asked },
        { role: 'assistant', content: said },
      ]);
      setMessage('');
      setLog((before) => [...before, { label, said }]);
    },
  };
}
