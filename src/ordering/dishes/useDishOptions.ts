import { useQuery } from '@tanstack/react-query';
import { dishOptionsQuery } from '../publicVenueApi';

/** Loads the options of all dishes. If that fails, dishes are ordered without options. */
export function useDishOptions(slug: string) {
  const { data, isFetched, isError, refetch } = useQuery(dishOptionsQuery(slug));
  return {
    groupsOf: ({ id }: { id: number }) => data?.get(id),
    /** Like `groupsOf`, but waits for the options, so that an early tap can't skip a required choice. */
    askGroupsOf: async ({ id }: { id: number }) =>
      (isFetched ? data : (await refetch({ cancelRefetch: false })).data)?.get(id),
    isRead: isFetched,
    isUnreadable: isError,
  };
}

export type DishOptions = ReturnType<typeof useDishOptions>;
