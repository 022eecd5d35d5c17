import { queryOptions } from '@tanstack/react-query';
import {
  apiClient,
  postRecord,
  putRecord,
  readList,
  readRecord,
  readRecordOr,
} from '../../core/http/apiClient';
import { NEVER_SAVED } from '../../core/http/queryClient';
import { saveFile } from '../../core/page/saveFile';
import type { ConsentRecord, Dac7Data, Dac7GateStatus, GdprStatus, LegalConsentStatus } from './accountModel';
import { PRIVACY_VERSION, TERMS_VERSION } from '../../core/page/legalVersions';

/** The member's consents and data, and the deletion of their account. */

export const fetchLegalConsentStatus = () => readRecord<LegalConsentStatus>('/api/legal/consent/status');

export const acceptLegalTexts = () =>
  apiClient.post('/api/legal/consent/accept', {
    termsAccepted: true,
    privacyAccepted: true,
    termsVersion: TERMS_VERSION,
    privacyVersion: PRIVACY_VERSION,
  });

const DAC7_PATH = '/api/hotel/dac7/gate-status';
export const fetchDac7GateStatus = () => readRecord<Dac7GateStatus>(DAC7_PATH);
export const saveDac7Data = (data: Dac7Data) => putRecord<Dac7GateStatus>(DAC7_PATH, data);

export const saveMarketingConsent = (consentGiven: boolean) =>
  apiClient.post('/api/gdpr/consent', { consentType: 'MARKETING', consentGiven });

/** Fetched each time a screen opens, and not kept afterwards. */
const FOR_ONE_VISIT = { gcTime: 0, staleTime: Infinity, meta: NEVER_SAVED };

export const consentHistoryQuery = queryOptions({
  queryKey: ['gdpr', 'consents'],
  queryFn: () => readList<ConsentRecord>('/api/gdpr/consent/history'),
  ...FOR_ONE_VISIT,
});

export const gdprStatusQuery = queryOptions({
  queryKey: ['gdpr', 'status'],
  // Without a record on the platform, no deletion is pending.
  queryFn: () => readRecordOr<GdprStatus>('/api/gdpr/status', { accountDeletionPending: false }),
  ...FOR_ONE_VISIT,
  // The deletion is confirmed in another window, through a link in an email.
  refetchOnWindowFocus: 'always',
});

/** Only sends the email with the link that confirms the deletion. */
export const requestAccountDeletion = (reason: string) =>
  apiClient.post('/api/gdpr/delete', { reason: reason || null });

export const confirmAccountDeletion = (token: string) =>
  postRecord<{ scheduledFor: string }>('/api/gdpr/delete/confirm', { token });

export async function cancelAccountDeletion(requestId: number): Promise<void> {
  await apiClient.post(`/api/gdpr/delete/cancel/${requestId}`);
}

export const requestGdprExport = () => apiClient.post('/api/gdpr/export');

/** Saves the platform's data about the member and their venue as a file. Allowed once an hour. */
export async function downloadGdprExport(): Promise<void> {
  const data = await readRecord('/api/gdpr/export/data');
  saveFile('gdpr-export.json', new Blob([JSON.stringify(data, null, 2)], { type: 'application/json' }));
}
