import { useQueryClient } from '@tanstack/react-query';
import { useTodayQuery } from '../../ui/reading/useTodayQuery';
import { dishOptionsQuery } from '../publicVenueApi';
import { takeawayInfoQuery, takeawayMenuQuery, takeawaySlotsQuery } from './takeawayOrderApi';

/** What a venue sells to take away today, and when it can be fetched. */
export function useTakeaway(slug: string) {
  const client = useQueryClient();
  const info = useTodayQuery(takeawayInfoQuery(slug));
  const enabled = info.data?.acceptingOrders === true;
  const menu = useTodayQuery({ ...takeawayMenuQuery(slug), enabled });
  const slots = useTodayQuery({ ...takeawaySlotsQuery(slug), enabled });
  const failed = [info, menu, slots].filter(({ isError }) => isError);

  return {
    info: info.data,
    /** Nothing until it has been read. */
    menu: menu.data,
    slots: slots.data ?? [],
    // Times that were read in an earlier visit may be over.
    slotsLoading: !slots.isFetchedAfterMount,
    isFailed: failed.some(({ data }) => !data),
    isMenuOutOfDate: menu.isRefetchError,
    /** With its options: they have prices and allergens of their own. */
    rereadMenu(): void {
      void menu.refetch();
      void client.invalidateQueries({ queryKey: dishOptionsQuery(slug).queryKey });
    },
    retry: () => failed.forEach((query) => void query.refetch()),
  };
}

export type Takeaway = ReturnType<typeof useTakeaway>;
