import { useState } from 'react';
import type { AiChatTurn } from '../../core/text/aiMessage';
import { parseAiApiError } from '../../core/http/errors';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useAction } from '../../ui/writing/useAction';
import type { AiDialogueRequest, SiteAiMode, SiteContentAiAnswer } from './siteAiModel';

interface AiDialogueOptions {
  ask: (request: AiDialogueRequest) => Promise<SiteContentAiAnswer>;
  /** Applies the drafted JSON to the form. Throws if it is invalid. */
  apply: (json: string) => void;
  /** The error message for an empty message. */
  prompt: string;
  /** Sent instead of an empty message, which is then allowed. */
  defaultMessage?: string;
  /** The error message while nothing can be sent. */
  refusal?: string;
}

export const UNREADABLE_DRAFT = 'Risposta AI non valida.';

export type AiDialogue = ReturnType<typeof useAiDialogue>;

/** A dialogue with the AI about a page. It is never stored, and ends when the editor is closed. */
export function useAiDialogue({ ask, apply, prompt, defaultMessage, refusal }: AiDialogueOptions) {
  const [turns, setTurns] = useState<AiChatTurn[]>([]);
  const [message, setMessage] = useState('');
  const [aiMode, setAiMode] = useState<SiteAiMode>('auto');
  const instructions = message.trim() || defaultMessage;
  const { errors, check, reset } = useFieldErrors({ message: !instructions && prompt });

  const asking = useAction((text: string) => ask({ instructions: text, conversation: turns, aiMode }), {
    failed: 'Richiesta AI non riuscita.',
    describe: parseAiApiError,
    ifUnconfirmed: false,
    inPlace: true,
    onDone({ homeContentJson, assistantMessage }, text): void {
      setTurns([...turns, { role: 'user', content: text }, { role: 'assistant', content: assistantMessage }]);
      setMessage('');
      try {
        apply(homeContentJson);
      } catch {
        asking.fail(UNREADABLE_DRAFT);
      }
    },
  });

  return {
    turns,
    message,
    setMessage,
    aiMode,
    setAiMode,
    messageError: errors.message,
    error: asking.error,
    busy: asking.busy,
    send(): void {
      asking.clearError();
      if (refusal) asking.fail(refusal);
      else if (check() && instructions) void asking.run(instructions);
    },
    clear(): void {
      setTurns([]);
      asking.clearError();
      reset();
    },
  };
}
