import { keepDraft, readDraft } from '../core/session/drafts';
import { notingDoubt } from '../ui/writing/notingDoubt';
import { useRepeatDialog } from '../ui/writing/useRepeatDialog';

/** After this time, guests want another order. */
const IN_DOUBT_MS = 30 * 60_000;

/**
 * Remembers a request that got no answer, even after a reload, and asks before it is sent again. `name` says what was
 * sent, and where.
 */
export function useRepeatQuestion(name: string, words: Parameters<typeof useRepeatDialog>[0]) {
  const { sendOrAsk, dialog } = useRepeatDialog(words);
  const isUnanswered = () => Date.now() - Number(readDraft(name)?.lostAt ?? 0) < IN_DOUBT_MS;
  return {
    /** Stores the doubt before sending, because the page may be reloaded before the answer comes. */
    noting: <Answer,>(send: () => Promise<Answer>) =>
      notingDoubt(
        isUnanswered(),
        (isInDoubt) => keepDraft(name, isInDoubt ? { lostAt: Date.now() } : undefined),
        send,
      ),
    sendOrAsk: (send: () => unknown) => sendOrAsk(isUnanswered(), send),
    question: dialog,
  };
}

/** For orders without a table: guests can't look up whether those have arrived. */
export const useRepeatedOrder = (place: string, whom: string) =>
  useRepeatQuestion(`unanswered-order:${place}`, {
    title: "Inviare di nuovo l'ordine?",
    text: `Quello di prima potrebbe essere arrivato, e allora riceveresti tutto due volte. Chiedi prima ${whom}.`,
    confirm: 'Non è arrivato: invia',
    back: 'Non inviare',
  });
