import { useState } from 'react';
import { hasPaymentReturn, PAID_RETURN } from '../../cassa/online/paymentReturn';
import { CodeBoundary } from '../../ui/CodeBoundary';
import { ErrorBoundary } from '../../ui/ErrorBoundary';
import { PageLoader } from '../../ui/PageLoader';
import { lazyOr, MissingCode, type Retrying } from '../../ui/lazyScreen';
import { postPaymentStore, returnPlace } from './postPaymentStore';
import type { TableLink } from '../tableLink';
import type { ServiceMode } from '../table/useServiceMode';
import type { TableOrder } from '../table/useTableOrder';
import { useCurrentVisit } from './useCurrentVisit';

const Missing = (retrying: Retrying) => <MissingCode message="Il conto non si è caricato." {...retrying} />;
const TableCheckout = lazyOr(() => import('./TableCheckout'), Missing);

export interface TableBillProps {
  link: TableLink;
  deviceToken: string;
  mode: ServiceMode;
  order: TableOrder;
}

/** Shows the bill above the menu. Its code is only loaded if there is something to pay, or a payment is pending. */
export function TableBill(props: TableBillProps) {
  const { link, mode, order } = props;
  const [isBack] = useState(() => hasPaymentReturn(returnPlace(link), PAID_RETURN));
  const [hasPayment] = useState(() => postPaymentStore.read(link) !== undefined);
  const { visit, openIds } = useCurrentVisit(link, order.sent.length > 0);

  // Guests who split the bill also pay for the others' orders.
  const sharedIds = mode === 'romana' ? openIds : [];
  if (visit.orders.length + sharedIds.length === 0 && !isBack && !hasPayment) return null;
  return (
    <ErrorBoundary fallback={<Missing />}>
      <CodeBoundary fallback={isBack && <PageLoader />}>
        <TableCheckout {...props} visit={visit} sharedIds={sharedIds} />
      </CodeBoundary>
    </ErrorBoundary>
  );
}
