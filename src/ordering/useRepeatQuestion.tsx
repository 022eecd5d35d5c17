import { useState } from 'react';
import { ConfirmDialog } from '../ui/dialogs/ConfirmDialog';

/**
 * For orders that carry no id: sent again after a lost answer, one may be cooked twice, and no call tells the
 * guest whether it arrived. So he is asked whether he has found out.
 */
export function useRepeatQuestion(whom: string) {
  const [isUnanswered, setUnanswered] = useState(false);
  const [asked, setAsked] = useState<{ send: () => unknown }>();
  return {
    noteUnanswered: () => setUnanswered(true),
    noteSent: () => setUnanswered(false),
    sendOrAsk: (send: () => unknown) => void (isUnanswered ? setAsked({ send }) : send()),
    question: asked && (
      <ConfirmDialog
        title="Inviare di nuovo l’ordine?"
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
