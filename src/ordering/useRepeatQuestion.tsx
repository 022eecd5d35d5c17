import { useState } from 'react';
import { keepDraft, readDraft } from '../core/session/drafts';
import { ConfirmDialog } from '../ui/dialogs/ConfirmDialog';
import { notingDoubt } from '../ui/writing/notingDoubt';

/** Later it is another order. */
const IN_DOUBT_MS = 30 * 60_000;

/**
 * For orders that carry no id: sent again after a lost answer, one may be cooked twice, and no call tells the
 * guest whether it arrived. So he is asked whether he has found out, also after a reload. `place`: where he orders.
 */
export function useRepeatQuestion(place: string, whom: string) {
  const name = `unanswered-order:${place}`;
  const isUnanswered = () => Date.now() - Number(readDraft(name)?.lostAt ?? 0) < IN_DOUBT_MS;
  const [asked, setAsked] = useState<{ send: () => unknown }>();
  return {
    /** Notes the order before it leaves: the page may be reloaded while it is on its way. */
    noting: <Answer,>(send: () => Promise<Answer>) =>
      notingDoubt(
        isUnanswered(),
        (isInDoubt) => keepDraft(name, isInDoubt ? { lostAt: Date.now() } : undefined),
        send,
      ),
    sendOrAsk: (send: () => unknown) => void (isUnanswered() ? setAsked({ send }) : send()),
    question: asked && (
      <ConfirmDialog
        title="Inviare di nuovo l'ordine?"
        confirm="Non è arrivato: invia"
        back="Non inviare"
        onClose={() => setAsked(undefined)}
        onConfirm={() => {
          setAsked(undefined);
          asked.send();
        }}
      >
        Quello di prima può essere arrivato, e allora riceveresti tutto due volte. Chiedi prima {whom}.
      </ConfirmDialog>
    ),
  };
}
