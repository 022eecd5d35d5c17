import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { availableDishesQuery, categoriesQuery, modifierOrderingQuery } from '../../menu/catalogueQueries';

/**
 * The reads of an order that is taken at a table. They stay for the whole shift: guests go on ordering when the
 * line has gone, and what was noted can be sent as soon as it is back.
 */
const KEPT = { staleTime: 5 * 60_000, gcTime: 12 * 60 * 60_000, retry: false };

export const menuInHand = {
  dishes: { ...availableDishesQuery, gcTime: KEPT.gcTime },
  categories: { ...categoriesQuery, ...KEPT },
  options: { ...modifierOrderingQuery, ...KEPT },
};

/** Reads them before the first order. */
export function useMenuInHand(): void {
  const client = useQueryClient();
  useEffect(() => {
    void client.prefetchQuery(menuInHand.dishes);
    void client.prefetchQuery(menuInHand.categories);
    void client.prefetchQuery(menuInHand.options);
  }, [client]);
}
