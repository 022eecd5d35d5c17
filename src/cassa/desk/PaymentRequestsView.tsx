import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { AsyncView, LoadFailure } from '../../ui/AsyncView';
import type { PaymentRequest } from '../cassaModel';

interface PaymentRequestsViewProps {
  query: UseQueryResult<PaymentRequest[]>;
  empty: string;
  children: (requests: PaymentRequest[]) => ReactNode;
}

/** The requests as they were read last. When a later reading fails, a line above says that they may be old. */
export const PaymentRequestsView = ({ query, empty, children }: PaymentRequestsViewProps) => (
  <>
    {query.isRefetchError && (
      <LoadFailure
        message="Impossibile caricare le richieste di pagamento."
        onRetry={() => void query.refetch()}
      />
    )}
    <AsyncView query={query} what="le richieste di pagamento" empty={empty}>
      {children}
    </AsyncView>
  </>
);
