import { useQuery } from '@tanstack/react-query';
import { CACHE_STARTED_AT } from '../../core/http/queryClient';
import { isActiveOrder } from '../../service/orders/orderStatus';
import { coursesOf } from '../table/courseProgressModel';
import { courseProgressQuery } from '../table/tableOrderApi';
import { currentVisit, type OpenOrders, type Visit } from './visitModel';
import { useVisit } from './visitStore';
import type { TableLink } from '../tableLink';

/** Returns the table's open orders. Ignores answers from before this page load: they may be from another visit. */
function useOpenOrders(link: TableLink) {
  const { data, dataUpdatedAt, isFetchedAfterMount, failureCount } = useQuery(courseProgressQuery(link));
  const isFresh = data !== undefined && dataUpdatedAt >= CACHE_STARTED_AT;
  const open: OpenOrders | undefined = isFresh
    ? {
        ids: coursesOf(data)
          .filter(({ status }) => isActiveOrder(status))
          .map(({ orderId }) => orderId),
        readAt: dataUpdatedAt,
      }
    : undefined;
  return { open, isReading: !isFresh && !isFetchedAfterMount && failureCount === 0 };
}

/** Returns what the phone knows about the current visit. `hasOrdered` means that this page has sent an order. */
export function useCurrentVisit(link: TableLink, hasOrdered: boolean) {
  const { open, isReading } = useOpenOrders(link);
  const kept = useVisit(link);
  const visit: Visit = isReading && !hasOrdered ? { orders: [] } : currentVisit(kept, open);
  return { visit, openIds: open?.ids ?? [] };
}
