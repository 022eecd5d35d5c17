import { useState } from 'react';
import type { AiChatTurn } from '../../core/text/aiMessage';
import { parseAiApiError } from '../../core/http/errors';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useAction } from '../../ui/writing/useAction';
import type { AiDialogueRequest, SiteAiMode, SiteContentAiAnswer } from './siteAiModel';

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
