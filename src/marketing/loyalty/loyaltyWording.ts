import { formatThousands } from '../../core/text/money';
import type { LoyaltyCard, LoyaltyReward } from './loyaltyModel';

/** The labels of each kind of movement for staff and for customers, and its colour. */
export const TRANSACTION_TYPES: Record<
  string,
  { staff: string; customer: string; tone: string } | undefined
> = {
  EARN: { staff: 'Guadagnati', customer: 'Punti guadagnati', tone: 'state state--success' },
  REDEEM: { staff: 'Riscattati', customer: 'Premio riscattato', tone: 'state state--violet' },
  EXPIRE: { staff: 'Scaduti', customer: 'Punti scaduti', tone: 'state state--danger' },
  ADJUST: { staff: 'Rettifica', customer: 'Correzione manuale', tone: 'state' },
};

/** Shown after a lost answer, because another attempt could move the points twice. */
export const POINTS_OUTCOME_UNKNOWN =
  "Non sappiamo se l'operazione è stata registrata: controlla i punti della carta prima di ripeterla.";

/** Shown to guests who have a card. */
export const PROGRAM_IS_OFF = 'Per ora questo locale non raccoglie punti, e non consegna premi.';

/** Falls back to the card's number: a card that its customer has closed keeps its points, but no name or address. */
export const cardTitle = ({ id, customerName, customerEmail }: LoyaltyCard) =>
  customerName || customerEmail || `Carta #${id}`;

/** Returns why an adjustment of points can't be saved, with a message for each field. */
export const adjustmentProblems = (points: number | undefined, reason: string) => ({
  points: !points && 'Scrivi quanti punti aggiungere o togliere.',
  reason: !reason.trim() && 'Scrivi il motivo: il cliente lo legge nello storico.',
});

export const CHOOSE_REWARD = 'Scegli il premio da riscattare.';

/** Only a warning, because the server decides. */
export const missingPointsText = ({ currentPoints }: LoyaltyCard, reward: LoyaltyReward | undefined) =>
  reward && reward.pointsRequired > currentPoints
    ? `Il cliente non ha abbastanza punti (${formatThousands(currentPoints)} disponibili, ${formatThousands(reward.pointsRequired)} richiesti).`
    : undefined;
