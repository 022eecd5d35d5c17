import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { availableDishesQuery, categoriesQuery, modifierOrderingQuery } from '../../menu/catalogueQueries';

/**
 * The data for taking orders at a table. It stays cached for the whole shift, so that waiters can take orders without a
 * connection, and send them once it is back.
 */
const KEPT = { staleTime: 5 * 60_000, gcTime: 12 * 60 * 60_000, retry: false };

export const menuInHand = {
  dishes: { ...availableDishesQuery, gcTime: KEPT.gcTime },
  categories: { ...categoriesQuery, ...KEPT },
  options: { ...modifierOrderingQuery, ...KEPT },
};

/** Loads the data before the first order. */
export function useMenuInHand(): void {
  const client = useQueryClient();
  useEffect(() => {
    void client.prefetchQuery(menuInHand.dishes);
    void client.prefetchQuery(menuInHand.categories);
    void client.prefetchQuery(menuInHand.options);
  }, [client]);
}
