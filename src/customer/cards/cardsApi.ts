/*
 * Defines the queries for the customer's cards, points history and the orders behind one history
 * entry.
 */
import {
  getCustomerCards,
  getCustomerLoyaltyHistory,
  getCustomerOrders,
} from '../../core/session/customerAccountApi';
import type {
  CustomerCard,
  CustomerOrderSummary,
  LoyaltyHistoryEntry,
} from '../../marketing/loyalty/loyaltyModel';
import { customerListQuery } from '../customerQueries';

export const customerCardsQuery = customerListQuery<CustomerCard>(['cards'], getCustomerCards);
export const loyaltyHistoryQuery = customerListQuery<LoyaltyHistoryEntry>(
  ['loyalty-history'],
  getCustomerLoyaltyHistory,
);

export function ordersBehindQuery({ restaurantId, createdAt }: LoyaltyHistoryEntry) {
  // Keeps the `YYYY-MM-DD` part of an ISO timestamp. Entries of the same venue and day therefore
  // share one key.
  const day = createdAt.slice(0, 10);
  return customerListQuery<CustomerOrderSummary>(['orders', restaurantId, day], () =>
    getCustomerOrders(restaurantId, day),
  );
}
