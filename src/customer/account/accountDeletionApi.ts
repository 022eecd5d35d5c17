import { queryOptions } from '@tanstack/react-query';
import { apiClient, postRecord, readRecord } from '../../core/http/apiClient';

export interface AccountDeletionStatus {
  /** True if a deletion was confirmed through the link in the email, and is waiting for its day. */
  deletionPending: boolean;
  scheduledFor: string | null;
}

const DELETION = '/api/customer/me/account-deletion';

/** The link may be confirmed in another window or on another device, so the status is never cached. */
export const deletionStatusQuery = (customerId: number) =>
  queryOptions({
    queryKey: ['customer', customerId, 'account-deletion'],
    queryFn: () => readRecord<AccountDeletionStatus>(DELETION),
    staleTime: 0,
    gcTime: 0,
    retry: false,
  });

/** Only sends the email. Nothing is pending until its link is confirmed. */
export const requestAccountDeletion = (reason: string) =>
  apiClient.post(DELETION, { reason: reason || null });

export const cancelAccountDeletion = () => apiClient.post(`${DELETION}/cancel`);

export const confirmAccountDeletion = (token: string) =>
  postRecord<{ scheduledFor: string }>('/api/customer/account-deletion/confirm', { token });
