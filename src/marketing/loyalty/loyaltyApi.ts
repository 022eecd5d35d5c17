/*
 * Sends the requests to the loyalty endpoints and defines the cached queries that the loyalty
 * screens read. The query options wrap the reading functions with a cache key and the time for
 * which a result counts as fresh. Adjusting points and redeeming a reward go one step further:
 * they wait for the server's answer and then move the balance in the cached card list, without
 * waiting for a refetch.
 */
import { queryOptions } from '@tanstack/react-query';
import {
  apiClient,
  deleteRecord,
  postRecord,
  putRecord,
  readList,
  readRecord,
} from '../../core/http/apiClient';
import { queryClient } from '../../core/http/queryClient';
import type { LoyaltyCard, LoyaltyProgram, LoyaltyReward, LoyaltyTransaction } from './loyaltyModel';

export interface LoyaltyDashboard {
  totalCards: number;
  activeCards: number;
  activeCardPercent: number;
  totalPointsEverEarned: number;
  totalPointsRedeemed: number;
  /** The percentage of the earned points that were redeemed. */
  redemptionRate: number;
}

/**
 * `Required` makes the optional fields mandatory, so a form has to state each one, with null for
 * an amount that isn't set. The id is left out because it travels in the address.
 */
export type RewardFields = Required<Omit<LoyaltyReward, 'id'>>;

const LOYALTY = '/api/loyalty';

export const getLoyaltyProgram = () => readRecord<LoyaltyProgram>(`${LOYALTY}/program`);
export const updateLoyaltyProgram = (program: LoyaltyProgram) =>
  putRecord<LoyaltyProgram>(`${LOYALTY}/program`, program);

export const listLoyaltyRewards = () => readList<LoyaltyReward>(`${LOYALTY}/rewards`);
export const createLoyaltyReward = (reward: RewardFields) =>
  postRecord<LoyaltyReward>(`${LOYALTY}/rewards`, reward);
export const updateLoyaltyReward = (id: number, reward: RewardFields) =>
  putRecord<LoyaltyReward>(`${LOYALTY}/rewards/${id}`, reward);
export const deleteLoyaltyReward = (id: number) => deleteRecord<void>(`${LOYALTY}/rewards/${id}`);

export const listLoyaltyCards = () => readList<LoyaltyCard>(`${LOYALTY}/cards`);
export const listLoyaltyTransactions = (cardId: number) =>
  readList<LoyaltyTransaction>(`${LOYALTY}/cards/${cardId}/transactions`);
export const getLoyaltyDashboard = () => readRecord<LoyaltyDashboard>(`${LOYALTY}/dashboard`);

export const loyaltyProgramQuery = queryOptions({
  queryKey: ['loyalty-program'],
  queryFn: getLoyaltyProgram,
});
export const loyaltyRewardsQuery = queryOptions({
  queryKey: ['loyalty-rewards'],
  queryFn: listLoyaltyRewards,
  staleTime: 30_000,
});
/**
 * Stale at once, unlike the rewards with their 30 seconds, because staff act on the balances
 * shown.
 */
export const loyaltyCardsQuery = queryOptions({
  queryKey: ['loyalty-cards'],
  queryFn: listLoyaltyCards,
  staleTime: 0,
});
export const loyaltyDashboardQuery = queryOptions({
  queryKey: ['loyalty-dashboard'],
  queryFn: getLoyaltyDashboard,
  staleTime: 30_000,
});
/**
 * The card's id is part of the key, so that the transactions of one card aren't shown for another.
 */
export const loyaltyTransactionsQuery = (cardId: number) =>
  queryOptions({
    queryKey: ['loyalty-tx', cardId],
    queryFn: () => listLoyaltyTransactions(cardId),
    staleTime: 0,
  });

/** The queries that show a card's points. */
export const pointsReads = (cardId: number) => [
  loyaltyCardsQuery.queryKey,
  loyaltyDashboardQuery.queryKey,
  loyaltyTransactionsQuery(cardId).queryKey,
];

/**
 * Updates the cached points, because the server doesn't return the card. If the refresh failed, the old balance would
 * invite staff to redeem a reward twice.
 */
function showMoved(cardId: number, points: number): void {
  // If the list isn't cached, the updater returns undefined and the cache stays as it is. The
  // changed card is a new object, because cached data mustn't be mutated. With 120 points and a
  // change of -100 it shows 20; the totals wait for the next fetch.
  queryClient.setQueryData(loyaltyCardsQuery.queryKey, (cards) =>
    cards?.map((card) =>
      card.id === cardId ? { ...card, currentPoints: card.currentPoints + points } : card,
    ),
  );
}

/**
 * `points` is a signed difference and not the new balance: -20 takes 20 points away.
 */
export async function adjustLoyaltyPoints(
  cardId: number,
  adjustment: { points: number; description: string },
): Promise<void> {
  // A failed request throws here, so the cached balance moves only after the server has accepted
  // the change.
  await apiClient.post(`${LOYALTY}/cards/${cardId}/adjust`, adjustment);
  showMoved(cardId, adjustment.points);
}

export async function redeemLoyaltyReward(cardId: number, reward: LoyaltyReward): Promise<void> {
  await apiClient.post(`${LOYALTY}/cards/${cardId}/redeem`, { rewardId: reward.id });
  // Redeeming costs points, hence the minus. The request carries just the reward's id, so the cost
  // comes from the `reward` passed in, which should be as current as the list on screen.
  showMoved(cardId, -reward.pointsRequired);
}
