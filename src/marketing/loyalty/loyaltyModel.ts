import { serverTime } from '../../core/http/serverClock';
import { pluralize } from '../../core/text/values';

/** A venue's loyalty programme, as staff, guests and signed-in customers see it. */

export interface LoyaltyProgram {
  enabled: boolean;
  programName?: string | null;
  pointsPerEuro?: number | null;
  /** 0 if points never expire. */
  expiryDays?: number | null;
  notifyBeforeExpiryDays?: number | null;
  rulesText?: string | null;
  /** Increased by the server when the text changes, together with `rulesUpdatedAt`. */
  rulesVersion?: number | null;
  rulesUpdatedAt?: string | null;
}

/** A voucher has `valueCents`, a discount has `discountPercent`. Any other reward is handed over at the venue. */
export interface LoyaltyReward {
  id: number;
  name: string;
  description?: string | null;
  pointsRequired: number;
  active: boolean;
  displayOrder: number;
  valueCents?: number | null;
  discountPercent?: number | null;
}

export interface RulesAcceptance {
  rulesAcceptedVersion?: number | null;
  rulesAcceptedAt?: string | null;
}

/** Staff don't get the consents. */
export interface LoyaltyCard extends RulesAcceptance {
  id: number;
  customerName?: string | null;
  customerEmail: string;
  /** Can be negative after an adjustment. */
  currentPoints: number;
  totalPointsEarned: number;
  totalPointsRedeemed: number;
  lastActivityAt?: string | null;
  marketingConsent?: boolean;
}

export type LoyaltyTransactionType = 'EARN' | 'REDEEM' | 'EXPIRE' | 'ADJUST';

export interface LoyaltyTransaction {
  id: number;
  type: LoyaltyTransactionType;
  /** Negative if points were taken off. */
  points: number;
  description?: string | null;
  createdAt: string;
}

/** A loyalty card in the account of its holder. */
export interface CustomerCard extends RulesAcceptance {
  cardId: number;
  restaurantId: number;
  restaurantName: string;
  restaurantSlug: string;
  currentPoints: number;
  totalPointsEarned: number;
  createdAt: string;
  lastActivityAt?: string | null;
  expiringSoon?: boolean;
  expiresAt?: string | null;
  consensoMarketing?: boolean;
  consensoMarketingIl?: string | null;
  /** True if customers want to be notified about their own points. */
  consensoDato?: boolean;
}

export interface LoyaltyHistoryEntry extends Omit<LoyaltyTransaction, 'id'> {
  restaurantId: number;
  restaurantName: string;
}

export interface CustomerOrderSummary {
  orderId: number;
  createdAt: string;
  ayceMode?: boolean;
  total?: number | null;
  items?: { quantity: number; dishName: string }[] | null;
}

/** Rules without a text or a version don't count as published. */
export const publishedRulesVersion = (program: LoyaltyProgram | undefined) =>
  program?.rulesText ? (program.rulesVersion ?? null) : null;

/** True if points can neither be collected nor redeemed. */
export const isOff = (program: LoyaltyProgram | undefined) => program?.enabled === false;

export const activeRewards = (rewards: readonly LoyaltyReward[]) =>
  rewards.filter(({ active }) => active !== false);

export const byPointsRequired = (one: LoyaltyReward, other: LoyaltyReward) =>
  one.pointsRequired - other.pointsRequired;

/** Returns the cheapest reward that the guest can't afford yet, and how many points are missing. */
export function nextReward(rewards: readonly LoyaltyReward[], points: number) {
  const [reward] = rewards.filter(({ pointsRequired }) => pointsRequired > points).toSorted(byPointsRequired);
  return (
    reward && {
      reward,
      gap: reward.pointsRequired - points,
      percent: Math.max(0, Math.round((points / reward.pointsRequired) * 100)),
    }
  );
}

export function relativeActivityText(instant: string | null | undefined, now = serverTime()): string {
  if (!instant) return 'Mai';
  const minutes = Math.floor((now - Date.parse(instant)) / 60_000);
  const days = Math.floor(minutes / 1440);
  if (minutes < 1) return 'Pochi secondi fa';
  if (minutes < 60) return `${minutes} minuti fa`;
  if (days < 1) return `${Math.floor(minutes / 60)} ore fa`;
  return `${days < 30 ? pluralize(days, 'giorno', 'giorni') : pluralize(Math.floor(days / 30), 'mese', 'mesi')} fa`;
}
