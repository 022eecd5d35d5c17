import { useQuery } from '@tanstack/react-query';
import { lazy, Suspense, useState } from 'react';
import { hasPaymentReturn, PAID_RETURN } from '../../cassa/online/paymentReturn';
import { asArray } from '../../core/text/values';
import { isActiveOrder } from '../../service/orders/orderStatus';
import { LoadFailure } from '../../ui/AsyncView';
import { ErrorBoundary } from '../../ui/ErrorBoundary';
import { PageLoader } from '../../ui/PageLoader';
import type { CourseProgress } from '../table/courseProgressModel';
import { postPaymentStore, returnPlace } from './postPaymentStore';
import { courseProgressQuery } from '../table/tableOrderApi';
import type { TableLink } from '../tableLink';
import type { ServiceMode } from '../table/useServiceMode';
import type { TableOrder } from '../table/useTableOrder';
import { currentVisit, type OpenOrders } from './visitModel';
import { useVisit } from './visitStore';

const TableCheckout = lazy(() => import('./TableCheckout'));

export interface TableBillProps {
  link: TableLink;
  deviceToken: string;
  mode: ServiceMode;
  order: TableOrder;
}

/** The table's open orders. A saved answer may be of another visit, so only one given to this page counts. */
function useOpenOrders(link: TableLink) {
  const { data, dataUpdatedAt, isFetchedAfterMount, failureCount } = useQuery(courseProgressQuery(link));
  const isFresh = data !== undefined && dataUpdatedAt >= performance.timeOrigin;
  const open: OpenOrders | undefined = isFresh
    ? {
        ids: asArray<CourseProgress['courses'][number]>(data.courses)
          .filter(({ status }) => isActiveOrder(status))
          .map(({ orderId }) => orderId),
        readAt: dataUpdatedAt,
      }
    : undefined;
  return { open, isReading: !isFresh && !isFetchedAfterMount && failureCount === 0 };
}

/**
 * The place of the bill, between what was ordered and the menu. Its code is fetched once there is something to
 * pay, or a payment to hear about.
 */
export function TableBill(props: TableBillProps) {
  const { link, mode, order } = props;
  const [isBack] = useState(() => hasPaymentReturn(returnPlace(link), PAID_RETURN));
  const [hasPayment] = useState(() => postPaymentStore.read(link) !== undefined);
  const { open, isReading } = useOpenOrders(link);
  const kept = useVisit(link);
  const visit = isReading && order.sent.length === 0 ? { orders: [] } : currentVisit(kept, open);

  // Who shares the bill also pays for what the others have ordered.
  const sharedIds = mode === 'romana' ? (open?.ids ?? []) : [];
  if (visit.orders.length + sharedIds.length === 0 && !isBack && !hasPayment) return null;
  return (
    <ErrorBoundary
      fallback={
        <LoadFailure message="Il conto non si è caricato." onRetry={() => window.location.reload()} />
      }
    >
      <Suspense fallback={isBack && <PageLoader />}>
        <TableCheckout {...props} visit={visit} sharedIds={sharedIds} />
      </Suspense>
    </ErrorBoundary>
  );
}
