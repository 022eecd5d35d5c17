import { useQuery } from '@tanstack/react-query';
import { lazy, Suspense, useState } from 'react';
import { isPaymentReturn } from '../cassa/usePaymentReturn';
import { isActiveOrder } from '../service/orderStatus';
import { LoadFailure } from '../ui/AsyncView';
import { ErrorBoundary } from '../ui/ErrorBoundary';
import { PageLoader } from '../ui/PageLoader';
import { postPaymentStore } from './postPaymentStore';
import { courseProgressQuery } from './tableOrderApi';
import type { TableLink } from './tableLink';
import type { ServiceMode } from './useServiceMode';
import type { TableOrder } from './useTableOrder';

const TableCheckout = lazy(() => import('./TableCheckout'));

export interface TableBillProps {
  link: TableLink;
  deviceToken: string;
  mode: ServiceMode;
  order: TableOrder;
}

/**
 * The place of the bill, between what was ordered and the menu. Its code is fetched once there is something to
 * pay, or a payment to hear about.
 */
export function TableBill(props: TableBillProps) {
  const { link, deviceToken, order } = props;
  const [isBack] = useState(isPaymentReturn);
  const [hasPaid] = useState(() => postPaymentStore.read(link) !== undefined);
  const courses = useQuery(courseProgressQuery(link, deviceToken));

  // Once the table is freed, nobody at home is asked for what the cash desk has had.
  const isOver =
    order.bill !== undefined &&
    courses.dataUpdatedAt > order.bill.ts &&
    !courses.data?.courses?.some(
      ({ orderId, status }) => orderId === order.bill?.orderId && isActiveOrder(status),
    );
  const bill = isOver ? undefined : order.bill;
  if (!bill && !isBack && !hasPaid) return null;
  return (
    <ErrorBoundary
      fallback={
        <LoadFailure message="Il conto non si è caricato." onRetry={() => window.location.reload()} />
      }
    >
      <Suspense fallback={isBack && <PageLoader />}>
        <TableCheckout {...props} bill={bill} />
      </Suspense>
    </ErrorBoundary>
  );
}
