/*
 * Asks staff to confirm that a guest never arrived. The write and its messages live in a separate
 * hook because the card around the question also needs its busy flag: the card calls `useNoShow`,
 * then hands the action down.
 */
import type { Action } from '../../ui/writing/useAction';
import { Question } from './stayCardParts';
import type { HotelStay } from './staysModel';
import { useStayAction } from './useStayAction';

export const useNoShow = ({ guestName }: HotelStay) =>
  useStayAction('noShow', {
    done: `Segnato: ${guestName} non si è presentato.`,
    failed: 'Errore durante la registrazione del mancato arrivo.',
  });

interface NoShowQuestionProps {
  stay: HotelStay;
  /**
   * Belongs to the parent, so closing this question doesn't discard the action's state.
   */
  noShow: Action<[HotelStay]>;
  onNo: () => void;
}

export const NoShowQuestion = ({ stay, noShow, onNo }: NoShowQuestionProps) => (
  <Question
    yes={noShow.busy ? 'Registrazione...' : 'Sì, non si è presentato'}
    yesLabel={`Conferma il mancato arrivo di ${stay.guestName}`}
    onYes={() => noShow.run(stay)}
    onNo={onNo}
  >
    Segnare che <strong>{stay.guestName}</strong> non si è presentato? All'ospite non viene mandata alcuna
    email e non parte alcun rimborso automatico: un eventuale incasso online resta dov'è.
  </Question>
);
