/*
 * Sends the setup's changes to the server, with one request per function, for the settings, the
 * fiscal registration and the card account.
 */
import { apiClient, postRecord, putRecord } from '../../core/http/apiClient';
import type { FiscalCredentialsStatus } from '../fiscal/fiscalStatus';
import { returnOrigin } from '../online/paymentAddresses';
import { cassaSettingsOf, type CassaSettings } from './setupModel';

/**
 * Returns the settings from the server's answer and not the ones sent, so a caller can continue
 * with what was stored.
 */
export const saveCassaSettings = async (settings: CassaSettings) =>
  cassaSettingsOf(await putRecord<CassaSettings>('/api/restaurant/cassa/settings', settings));

const FISCAL = '/api/restaurant/fiscal';

/** Without a VAT number, the server uses the one from the venue's record. */
export const registerForReceipts = (vatNumber: string) =>
  postRecord<Pick<FiscalCredentialsStatus, 'vatNumber' | 'pemStatus'>>(
    `${FISCAL}/credentials`,
    vatNumber ? { vatNumber } : {},
  );
export const removeReceiptRegistration = () => apiClient.delete(`${FISCAL}/credentials`);
export const switchReceipts = (enabled: boolean) => apiClient.put(`${FISCAL}/enabled`, { enabled });
export const switchInvoices = (enabled: boolean) => apiClient.put(`${FISCAL}/invoice-enabled`, { enabled });

const CARD_ACCOUNT = '/api/restaurant/stripe-connect';

/** Returns the URL of the payment service's page, which leads back to one of the two paths. */
export async function requestStripeOnboarding(returnPath: string, refreshPath: string): Promise<string> {
  // The origin and path are joined without a separator, so the slash between them must come from
  // one of the two.
  const body = { returnUrl: returnOrigin() + returnPath, refreshUrl: returnOrigin() + refreshPath };
  return (await postRecord<{ url: string }>(`${CARD_ACCOUNT}/onboarding-link`, body)).url;
}

/**
 * An answer without the onboarded field counts as not finished.
 */
export async function verifyOnboarding(): Promise<boolean> {
  const { onboarded } = await postRecord<{ onboarded?: boolean }>(`${CARD_ACCOUNT}/verify-onboarding`);
  return onboarded === true;
}

export const switchCardPayments = (enabled: boolean) =>
  apiClient.put(`${CARD_ACCOUNT}/payments-enabled`, { enabled });
/**
 * Deletes the account resource itself, whereas switchCardPayments just changes a flag below it.
 */
export const disconnectCardAccount = () => apiClient.delete(CARD_ACCOUNT);
