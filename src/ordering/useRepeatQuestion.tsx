import { keepDraft, readDraft } from '../core/session/drafts';
import { notingDoubt } from '../ui/writing/notingDoubt';
import { useRepeatDialog } from '../ui/writing/useRepeatDialog';

/** Later it is another order. */
const IN_DOUBT_MS = 30 * 60_000;

/**
 * Remembers what a guest has sent without hearing whether it arrived, also over a reload, and asks before it is sent
 * again. `name`: what it is, and where.
 */
export function useRepeatQuestion(name: string, words: Parameters<typeof useRepeatDialog>[0]) {
  const { sendOrAsk, dialog } = useRepeatDialog(words);
  const isUnanswered = () => Date.now() - Number(readDraft(name)?.lostAt ?? 0) < IN_DOUBT_MS;
  return {
    /** Notes it before it leaves: the page may be reloaded while it is on its way. */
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

/** An order without a table: no call tells the guest whether it arrived. */
export const useRepeatedOrder = (place: string, whom: string) =>
  useRepeatQuestion(`unanswered-order:${place}`, {
    title: "Inviare di nuovo l'ordine?",
    text: `Quello di prima potrebbe essere arrivato, e allora riceveresti tutto due volte. Chiedi prima ${whom}.`,
    confirm: 'Non è arrivato: invia',
    back: 'Non inviare',
  });
