import { useQuery } from '@tanstack/react-query';
import { lazy, Suspense, useEffect, useState } from 'react';
import { isPaymentReturn } from '../../cassa/online/usePaymentReturn';
import { asArray } from '../../core/text/values';
import { isActiveOrder } from '../../service/orders/orderStatus';
import { LoadFailure } from '../../ui/AsyncView';
import { ErrorBoundary } from '../../ui/ErrorBoundary';
import { PageLoader } from '../../ui/PageLoader';
import type { CourseProgress } from '../table/courseProgressModel';
import { postPaymentStore } from './postPaymentStore';
import { courseProgressQuery } from '../table/tableOrderApi';
import type { TableLink } from '../tableLink';
import type { ServiceMode } from '../table/useServiceMode';
import type { TableOrder } from '../table/useTableOrder';

const TableCheckout = lazy(() => import('./TableCheckout'));

export interface TableBillProps {
  link: TableLink;
  deviceToken: string;
  mode: ServiceMode;
  order: TableOrder;
}

const openOrders = (progress: CourseProgress | undefined) =>
  asArray<CourseProgress['courses'][number]>(progress?.courses).filter(({ status }) => isActiveOrder(status));

/**
 * The place of the bill, between what was ordered and the menu. Its code is fetched once there is something to
 * pay, or a payment to hear about.
 */
export function TableBill(props: TableBillProps) {
  const { link, deviceToken, mode, order } = props;
  const [isBack] = useState(isPaymentReturn);
  const [hasPaid] = useState(() => postPaymentStore.read(link) !== undefined);
  const mine = useQuery(courseProgressQuery(link, deviceToken));
  const all = useQuery(courseProgressQuery(link));

  // Once the table is freed, nobody at home is asked for what the cash desk has had.
  const open = openOrders(mine.data);
  const isOpen = (id: number) => open.some(({ orderId }) => orderId === id);
  const bills = order.bills.filter(({ ts, orderId }) => mine.dataUpdatedAt < ts || isOpen(orderId));

  // Nor does what was paid there stay in the bill of those who order again.
  const paidId = open.find(
    ({ orderId, paid }) => paid && bills.some((bill) => bill.orderId === orderId),
  )?.orderId;
  const { settleBill } = order;
  useEffect(() => {
    if (paidId !== undefined) settleBill(paidId);
    // oxlint-disable-next-line react/exhaustive-deps
  }, [paidId]);

  // Who shares the bill also pays for what the others have ordered for him.
  const isGuestOfOthers = mine.isSuccess && open.length === 0;
  const sharesBill = mode === 'romana' && (bills.length > 0 || isGuestOfOthers);
  const sharedOrders = sharesBill ? openOrders(all.data).filter(({ paid }) => !paid).length : 0;

  if (bills.length + sharedOrders === 0 && !isBack && !hasPaid) return null;
  return (
    <ErrorBoundary
      fallback={
        <LoadFailure message="Il conto non si è caricato." onRetry={() => window.location.reload()} />
      }
    >
      <Suspense fallback={isBack && <PageLoader />}>
        <TableCheckout {...props} bills={bills} sharedOrders={sharedOrders} />
      </Suspense>
    </ErrorBoundary>
  );
}
