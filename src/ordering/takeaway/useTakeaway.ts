import { useQueryClient } from '@tanstack/react-query';
import { useTodayQuery } from '../../ui/reading/useTodayQuery';
import { dishOptionsQuery } from '../publicVenueApi';
import { takeawayInfoQuery, takeawayMenuQuery, takeawaySlotsQuery } from './takeawayOrderApi';

/** Loads what a venue sells for takeaway today, and when it can be picked up. */
export function useTakeaway(slug: string) {
  const client = useQueryClient();
  const info = useTodayQuery(takeawayInfoQuery(slug));
  const enabled = info.data?.acceptingOrders === true;
  const menu = useTodayQuery({ ...takeawayMenuQuery(slug), enabled });
  const slots = useTodayQuery({ ...takeawaySlotsQuery(slug), enabled });
  const failed = [info, menu, slots].filter(({ isError }) => isError);

  return {
    info: info.data,
    /** Undefined until it is loaded. */
    menu: menu.data,
    slots: slots.data ?? [],
    // Slots from an earlier visit may be over.
    slotsLoading: !slots.isFetchedAfterMount,
    isFailed: failed.some(({ data }) => !data),
    isMenuOutOfDate: menu.isRefetchError,
    /** Refreshes the options, too, because they have their own prices and allergens. */
    rereadMenu(): void {
      void menu.refetch();
      void client.invalidateQueries({ queryKey: dishOptionsQuery(slug).queryKey });
    },
    retry: () => failed.forEach((query) => void query.refetch()),
  };
}

export type Takeaway = ReturnType<typeof useTakeaway>;
