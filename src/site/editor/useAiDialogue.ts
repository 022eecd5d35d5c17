import { useState } from 'react';
import { parseAiApiError } from '../../core/http/errors';
import { useAction } from '../../ui/useAction';
import type { AiChatTurn, AiDialogueRequest, SiteAiMode, SiteContentAiAnswer } from './siteAiModel';

interface AiDialogueOptions {
  ask: (request: AiDialogueRequest) => Promise<SiteContentAiAnswer>;
  /** Takes the drafted JSON into the form; throws when it can't be read. */
  apply: (json: string) => void;
  /** What to say to an empty message. */
  prompt: string;
  /** Sent in place of an empty message, which is then not refused. */
  defaultMessage?: string;
  /** Why nothing can be sent at the moment. */
  refusal?: string;
}

export const UNREADABLE_DRAFT = 'Risposta AI non valida.';

export type AiDialogue = ReturnType<typeof useAiDialogue>;

/** The dialogue lives as long as the editor is open, and is never stored. */
export function useAiDialogue({ ask, apply, prompt, defaultMessage, refusal }: AiDialogueOptions) {
  const [turns, setTurns] = useState<AiChatTurn[]>([]);
  const [message, setMessage] = useState('');
  const [aiMode, setAiMode] = useState<SiteAiMode>('auto');
  const [error, setError] = useState('');

  const asking = useAction((instructions: string) => ask({ instructions, conversation: turns, aiMode }), {
    failed: 'Richiesta AI non riuscita.',
    describe: parseAiApiError,
    onFailed: setError,
    onDone({ homeContentJson, assistantMessage }, instructions) {
      setTurns([
        ...turns,
        { role: 'user', content: instructions },
        { role: 'assistant', content: assistantMessage },
      ]);
      setMessage('');
      try {
        apply(homeContentJson);
      } catch {
        setError(UNREADABLE_DRAFT);
      }
    },
  });

  return {
    turns,
    message,
    setMessage,
    aiMode,
    setAiMode,
    error,
    busy: asking.busy,
    send(): void {
      const instructions = message.trim() || defaultMessage;
      setError(refusal ?? (instructions ? '' : prompt));
      if (instructions && !refusal) void asking.run(instructions);
    },
    clear(): void {
      setTurns([]);
      setError('');
    },
  };
}
