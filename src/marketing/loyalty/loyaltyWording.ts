import { formatThousands } from '../../core/text/money';
import type { LoyaltyCard, LoyaltyReward } from './loyaltyModel';

/** Each kind of movement as staff read it, as the card's holder does, and its colour. */
export const TRANSACTION_TYPES: Record<
  string,
  { staff: string; customer: string; tone: string } | undefined
> = {
  EARN: { staff: 'Guadagnati', customer: 'Punti guadagnati', tone: 'state state--success' },
  REDEEM: { staff: 'Riscattati', customer: 'Premio riscattato', tone: 'state state--violet' },
  EXPIRE: { staff: 'Scaduti', customer: 'Punti scaduti', tone: 'state state--danger' },
  ADJUST: { staff: 'Rettifica', customer: 'Correzione manuale', tone: 'state' },
};

/** Every repetition moves the points again, so a lost answer must not invite one. */
export const POINTS_OUTCOME_UNKNOWN =
  "Non sappiamo se l'operazione è stata registrata: controlla i punti della carta prima di ripeterla.";

/** Told to whoever holds a card. */
export const PROGRAM_IS_OFF = 'Per ora questo locale non raccoglie punti, e non consegna premi.';

/** A card that its customer has closed keeps its points, without a name or an address. */
export const cardTitle = ({ id, customerName, customerEmail }: LoyaltyCard) =>
  customerName || customerEmail || `Carta #${id}`;

/** What keeps a correction of a card's points from being sent. */
export const adjustmentProblems = (points: number | undefined, reason: string) => ({
  points: !points && 'Scrivi quanti punti aggiungere o togliere.',
  reason: !reason.trim() && 'Scrivi il motivo: il cliente lo legge nello storico.',
});

export const CHOOSE_REWARD = 'Scegli il premio da riscattare.';

/** A warning only: the server decides. */
export const missingPointsText = ({ currentPoints }: LoyaltyCard, reward: LoyaltyReward | undefined) =>
  reward && reward.pointsRequired > currentPoints
    ? `Il cliente non ha abbastanza punti (${formatThousands(currentPoints)} disponibili, ${formatThousands(reward.pointsRequired)} richiesti).`
    : undefined;
