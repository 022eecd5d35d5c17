import type {
  LoyaltyCard,
  LoyaltyProgram,
  LoyaltyReward,
  LoyaltyTransaction,
} from '../../src/marketing/loyalty/loyaltyModel';
import { DAY } from '../kit/clock';
import { sameEmail } from '../kit/passwordCheck';
import { pick } from '../kit/pick';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { venueRecord, venueTable, type Stored, type Venue } from '../kit/store';

/** Loyalty cards, and how their points are earned and spent. A card belongs to the person with its email address. */

export const loyaltyProgram = venueRecord<LoyaltyProgram & { expirySince?: string }>('loyaltyProgram', {
  enabled: false,
  programName: '',
  pointsPerEuro: 1,
  expiryDays: 0,
  notifyBeforeExpiryDays: 7,
  rulesText: '',
  rulesVersion: null,
  rulesUpdatedAt: null,
});

interface StoredCard extends LoyaltyCard {
  createdAt: string;
  marketingConsentAt?: string | null;
  wantsAlerts?: boolean;
  /** True if the holder has used the link in an email. */
  unsubscribed?: boolean;
  /** When the holder last came. Corrections and expired points count as activity, but not as a visit. */
  lastVisitAt?: string;
}

export type Card = Stored<StoredCard>;

type Movement = Pick<LoyaltyTransaction, 'type' | 'points' | 'description'> & {
  paymentId?: number;
  orderIds?: number[];
};

export const loyaltyCards = venueTable<StoredCard>('loyaltyCards');
export const loyaltyRewards = venueTable<LoyaltyReward>('loyaltyRewards');
const loyaltyMovements = venueTable<LoyaltyTransaction & Movement & { cardId: number }>('loyaltyMovements');

export const rewardsOf = (venue: Venue) =>
  loyaltyRewards(venue)
    .all()
    .toSorted((one, other) => one.displayOrder - other.displayOrder);

export const movementsOf = (venue: Venue, cardId: number) =>
  loyaltyMovements(venue)
    .where((row) => row.cardId === cardId)
    .toReversed();

export const describeMovement = (movement: LoyaltyTransaction) =>
  pick(movement, 'id', 'type', 'points', 'description', 'createdAt');

export const describeCard = (card: Card): LoyaltyCard =>
  pick(
    card,
    'id',
    'customerName',
    'customerEmail',
    'currentPoints',
    'totalPointsEarned',
    'totalPointsRedeemed',
    'lastActivityAt',
  );

export const openCard = (
  venue: Venue,
  now: Date,
  holder: Pick<StoredCard, 'customerEmail'> & Partial<Omit<StoredCard, 'id'>>,
) =>
  loyaltyCards(venue).add({
    customerName: null,
    currentPoints: 0,
    totalPointsEarned: 0,
    totalPointsRedeemed: 0,
    lastActivityAt: null,
    marketingConsent: false,
    createdAt: now.toISOString(),
    ...holder,
  });

/** Unsubscribing by the link in an email also shows on the card, where the holder can subscribe again. */
export const wantsOffers = ({ marketingConsent, unsubscribed }: Card) =>
  marketingConsent === true && !unsubscribed;

/** Removes the holder's data. The points stay in the venue's records. */
export const detachCard = (venue: Venue, id: number) =>
  loyaltyCards(venue).change(id, {
    customerName: null,
    customerEmail: '',
    marketingConsent: false,
    marketingConsentAt: null,
    wantsAlerts: false,
  });

export function movePoints(venue: Venue, card: Card, now: Date, movement: Movement): Card {
  const { type, points } = movement;
  loyaltyMovements(venue).add({ ...movement, cardId: card.id, createdAt: now.toISOString() });
  return loyaltyCards(venue).change(card.id, {
    currentPoints: card.currentPoints + points,
    totalPointsEarned: card.totalPointsEarned + Math.max(0, points),
    totalPointsRedeemed: card.totalPointsRedeemed - (type === 'REDEEM' ? points : 0),
    lastActivityAt: now.toISOString(),
    ...(['EARN', 'REDEEM'].includes(type) && { lastVisitAt: now.toISOString() }),
  });
}

/**
 * Returns when the points expire. The period starts with the card's last movement, or when the expiry was introduced,
 * if that is later. While the programme is off, points don't expire, because nobody could renew or spend them.
 */
export function expiryOf(venue: Venue, { currentPoints, lastActivityAt }: Card): Date | undefined {
  const { enabled, expiryDays, expirySince = '' } = loyaltyProgram(venue).get();
  if (!enabled || !expiryDays || currentPoints <= 0 || !lastActivityAt) return undefined;
  return new Date(Date.parse(lastActivityAt > expirySince ? lastActivityAt : expirySince) + expiryDays * DAY);
}

/** Returns the venue's cards, after removing expired points. */
export function currentCards(platform: Platform, venue: Venue): Card[] {
  return loyaltyCards(venue)
    .all()
    .map((card) => {
      const expiry = expiryOf(venue, card);
      const hasExpired = expiry && expiry <= platform.clock.now();
      return hasExpired
        ? movePoints(venue, card, expiry, {
            type: 'EXPIRE',
            points: -card.currentPoints,
            description: 'Punti scaduti',
          })
        : card;
    });
}

export const cardOf = (platform: Platform, venue: Venue, email: string | null | undefined) =>
  email
    ? currentCards(platform, venue).find(({ customerEmail }) => sameEmail(customerEmail, email))
    : undefined;

export const cardById = (platform: Platform, venue: Venue, id: number) =>
  currentCards(platform, venue).find((card) => card.id === id) ?? refuse(404, 'Questa carta non esiste.');

export function redeem(platform: Platform, venue: Venue, cardId: number, rewardId: number): Card {
  const card = cardById(platform, venue, cardId);
  const { name, pointsRequired, active } = loyaltyRewards(venue).get(rewardId);
  if (!loyaltyProgram(venue).get().enabled) refuse(409, 'Il programma fedeltà non è attivo.');
  if (!active) refuse(409, 'Questo premio non è più disponibile.');
  if (card.currentPoints < pointsRequired) refuse(409, 'I punti non bastano per questo premio.');
  return movePoints(venue, card, platform.clock.now(), {
    type: 'REDEEM',
    points: -pointsRequired,
    description: name,
  });
}

/** Adds points for a paid bill to the card with the guest's email address. */
export function earnPoints(
  platform: Platform,
  venue: Venue,
  bill: { id?: number; customerEmail?: string | null; orderIds: readonly number[] },
  cents: number,
): void {
  const { enabled, pointsPerEuro } = loyaltyProgram(venue).get();
  const card = enabled ? cardOf(platform, venue, bill.customerEmail) : undefined;
  // Avoid rounding errors: 55 euros at 1.4 points are 77, but the computer gets 76.99999999999999.
  const points = Math.floor(Number(((cents * (pointsPerEuro ?? 1)) / 100).toFixed(6)));
  if (card && points > 0)
    movePoints(venue, card, platform.clock.now(), {
      type: 'EARN',
      points,
      description: 'Conto pagato',
      paymentId: bill.id,
      orderIds: [...bill.orderIds],
    });
}

export function takeBackPoints(platform: Platform, venue: Venue, paymentId: number): void {
  const earned = loyaltyMovements(venue).find((row) => row.paymentId === paymentId);
  if (!earned) return;
  const card = cardById(platform, venue, earned.cardId);
  const haveExpired = movementsOf(venue, card.id).some(({ id, type }) => type === 'EXPIRE' && id > earned.id);
  if (!haveExpired)
    movePoints(venue, card, platform.clock.now(), {
      type: 'ADJUST',
      points: -earned.points,
      description: 'Conto rimborsato',
    });
}
