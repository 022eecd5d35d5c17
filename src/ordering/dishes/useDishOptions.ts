import { useQuery } from '@tanstack/react-query';
import { dishOptionsQuery } from '../publicVenueApi';

/** What can be chosen with the dishes. Without an answer they are ordered as they are. */
export function useDishOptions(slug: string) {
  const { data, isFetched, isError, refetch } = useQuery(dishOptionsQuery(slug));
  return {
    groupsOf: ({ id }: { id: number }) => data?.get(id),
    /** The same for a tap that may come before the answer: it waits, so that no required choice is left out. */
    askGroupsOf: async ({ id }: { id: number }) =>
      (isFetched ? data : (await refetch({ cancelRefetch: false })).data)?.get(id),
    isRead: isFetched,
    isUnreadable: isError,
  };
}

export type DishOptions = ReturnType<typeof useDishOptions>;
