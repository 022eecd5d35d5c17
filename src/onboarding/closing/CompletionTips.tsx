/*
 * Offers optional AI advice for the first days in a panel that opens on request. The button only
 * opens the panel; `useAiProposal` holds the state of the request, calls `askForTips` and checks
 * the answer with `problemWith`, and `AiProposal` displays it.
 */
import { useState } from 'react';
import { postRecord } from '../../core/http/apiClient';
import { AiProposal } from '../../ui/ai/AiProposal';
import { useAiProposal } from '../../ui/ai/useAiProposal';

async function askForTips(instructions: string): Promise<string> {
  const { assistantMessage } = await postRecord<{ assistantMessage?: string }>(
    '/api/onboarding/completion-tips-ai',
    { instructions },
  );
  // An answer without a message becomes an empty string, which `problemWith` below reports as a
  // failed request.
  return assistantMessage ?? '';
}

/** Suggests what to do in the first days. The text isn't saved. */
export function CompletionTips({ disabled }: { disabled: boolean }) {
  const [isOpen, setOpen] = useState(false);
  const ai = useAiProposal({
    ask: askForTips,
    // Trimming makes an answer of spaces alone count as failed too; any other text gives false,
    // meaning no problem.
    problemWith: (tips) => !tips.trim() && 'Richiesta AI non riuscita.',
  });
  return (
    <section className="setup-offer">
      <p className="small">
        Opzionale: chiedi all'AI suggerimenti pratici su cosa fare nei prossimi giorni nel pannello.
      </p>
      <button
        type="button"
        className="button button--line"
        disabled={disabled || ai.asking}
        onClick={() => setOpen(true)}
      >
        {ai.asking ? '⏳ Attendi…' : '✨ Proposta AI'}
      </button>
      {isOpen && (
        <AiProposal
          ai={ai}
          title="Proposta AI — prossimi passi"
          description="Descrivi il tuo locale o cosa vuoi fare nei prossimi giorni. Il testo resta in bozza: puoi copiarlo o usarlo come promemoria."
          onClose={() => setOpen(false)}
        >
          {(tips) => <p className="setup-tips">{tips}</p>}
        </AiProposal>
      )}
    </section>
  );
}
