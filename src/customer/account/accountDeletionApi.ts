import { queryOptions } from '@tanstack/react-query';
import { apiClient, postRecord, readRecord } from '../../core/http/apiClient';

export interface AccountDeletionStatus {
  /** A deletion was confirmed from the mailed link and waits for its day. */
  deletionPending: boolean;
  scheduledFor: string | null;
}

const DELETION = '/api/customer/me/account-deletion';

/** The link is confirmed in another window or on another device, so what was read before is never trusted. */
export const deletionStatusQuery = (customerId: number) =>
  queryOptions({
    queryKey: ['customer', customerId, 'account-deletion'],
    queryFn: () => readRecord<AccountDeletionStatus>(DELETION),
    staleTime: 0,
    gcTime: 0,
    retry: false,
  });

/** Only mails the link: nothing is pending until that is confirmed. */
export const requestAccountDeletion = (reason: string) =>
  apiClient.post(DELETION, { reason: reason || null });

export const cancelAccountDeletion = () => apiClient.post(`${DELETION}/cancel`);

export const confirmAccountDeletion = (token: string) =>
  postRecord<{ scheduledFor: string }>('/api/customer/account-deletion/confirm', { token });
