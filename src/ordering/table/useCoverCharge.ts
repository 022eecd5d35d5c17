import { useState } from 'react';
import { draftsInMemory } from '../../core/session/drafts';
import { useCurrentVisit } from '../bill/useCurrentVisit';
import { isCoverCounted } from '../bill/visitModel';
import type { CoverQuestion } from '../cart/coverQuestion';
import type { TableLink } from '../tableLink';
import type { TableVenue } from '../tableVenue';
import type { ServiceMode } from './useServiceMode';

/** Asks for the cover charge with a guest's first order, because each guest pays it once per visit. */
export function useCoverCharge(
  link: TableLink,
  { copertoCents }: TableVenue,
  mode: ServiceMode,
  hasOrdered: boolean,
): CoverQuestion | undefined {
  const { visit, openIds } = useCurrentVisit(link, hasOrdered);
  // Kept with the cart, for guests who leave to sign in: they must not pay for fewer people than they entered.
  const guestsKey = `covers:${link.qrToken}`;
  const [guests, setGuests] = useState(() => Number(draftsInMemory.get(guestsKey) ?? 1));
  const [isCounted, setCounted] = useState<boolean | null>(null);
  if (mode !== 'normal' || copertoCents <= 0 || isCoverCounted(visit)) return undefined;

  const own = visit.orders.map(({ orderId }) => orderId);
  const haveOthersOrdered = openIds.some((id) => !own.includes(id));
  return {
    perPersonCents: copertoCents,
    guests,
    setGuests(count) {
      draftsInMemory.set(guestsKey, count);
      setGuests(count);
    },
    isCounted: haveOthersOrdered ? isCounted : undefined,
    setCounted,
  };
}
