import { useState } from 'react';
import { draftsInMemory } from '../../core/session/drafts';
import { useCurrentVisit } from '../bill/useCurrentVisit';
import { isCoverCounted } from '../bill/visitModel';
import type { CoverQuestion } from '../cart/coverQuestion';
import type { TableLink } from '../tableLink';
import type { TableVenue } from '../tableVenue';
import type { ServiceMode } from './useServiceMode';

/** Each guest pays his cover once in an evening, however often he orders: it is asked for with his first order. */
export function useCoverCharge(
  link: TableLink,
  { copertoCents }: TableVenue,
  mode: ServiceMode,
  hasOrdered: boolean,
): CoverQuestion | undefined {
  const { visit, openIds } = useCurrentVisit(link, hasOrdered);
  // Who signs in for his points finds his dishes again, and must not pay for fewer people than he has said.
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
