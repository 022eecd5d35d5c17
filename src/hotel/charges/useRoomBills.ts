/*
 * Joins the stays, their charges and their deposits into what the bill cards show.
 * `useBilledStays` gives the list of stays, and `useRoomBill` works out one stay's sums and badge
 * from its lines. The sums are recalculated at each render, so they follow a change to the cached
 * lines.
 */
import { useQuery } from '@tanstack/react-query';
import { checkedInStaysQuery } from '../stays/staysApi';
import type { HotelStay } from '../stays/staysModel';
import { useSeenOnOpening } from '../useSeenOnOpening';
import { chargesAccountQuery, chargesQuery, markChargesViewed } from './chargesApi';
import { billBalanceCents, sumAmountCents } from './chargesModel';
import { hotelPayBadge, overpaidBadge } from './hotelPayBadge';

export const PAY_BADGE_CLASSES = {
  unpaid: 'state',
  partial: 'state state--warning',
  paid: 'state state--success',
};

/**
 * The second key has no stay id, so as a query key prefix it covers the bills of all stays.
 */
const BILLS = [checkedInStaysQuery.queryKey, ['hotel-charges']];

/** Returns the stays with an open bill, and marks their new charges as seen. */
export function useBilledStays() {
  useSeenOnOpening(markChargesViewed, BILLS);
  return useQuery(checkedInStaysQuery);
}

/** Returns a stay's bill. Its total is unknown until the lines are loaded. */
export function useRoomBill(stay: HotelStay, enabled = true) {
  const lines = useQuery({ ...chargesQuery(stay.id), enabled });
  // While the deposit is loading or after a failure it counts as 0, which only changes the badge's
  // wording and not the balance.
  const depositCents = useQuery({ ...chargesAccountQuery(stay.id), enabled }).data?.caparraCents ?? 0;
  const paidCents = stay.paidAmountCents ?? 0;
  const charges = lines.data ?? [];
  const totalCents = sumAmountCents(charges);
  const balanceCents = billBalanceCents(stay, charges);
  // With no lines loaded the balance can't be negative, so the badge for an overpaid bill waits
  // for the real lines.
  return {
    lines,
    paidCents,
    totalCents,
    balanceCents,
    badge:
      balanceCents < 0
        ? overpaidBadge(paidCents, -balanceCents)
        : hotelPayBadge(paidCents, depositCents, totalCents, lines.data !== undefined),
  };
}
