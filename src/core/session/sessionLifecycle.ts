import { localStore, sessionStore } from '../browserStorage';
import { queryClient } from '../http/queryClient';
import { clearAiChatSession } from './aiChatSession';
import { CHECKOUT_EMAIL_KEY } from './checkoutEmail';
import { forgetDrafts } from './drafts';
import { forgetShownVenue } from './shownVenue';
import {
  clearCustomerTokens,
  clearStaffTokens,
  getCustomerAccessToken,
  getCustomerRefreshToken,
  getStaffAccessToken,
  saveCustomerTokens,
  replaceStaffAccessToken,
  saveStaffTokens,
  type TokenPair,
} from './tokens';

/** All changes of member, customer or venue go through here, so that nobody sees the data of the previous one. */

/** If the saved copy can't be removed, this does no harm, because it is marked as another session's. */
async function forgetWhatWasRead(session: Session): Promise<void> {
  if (session === 'staff') queryClient.clear();
  // The cache also has what staff have typed, and a customer must not delete that.
  else queryClient.removeQueries({ predicate: ({ queryKey }) => queryKey[0] !== 'kept' });
  await import('../cache/queryPersistence')
    .then(({ forgetSavedCache }) => forgetSavedCache())
    .catch(() => undefined);
}

type Session = 'staff' | 'customer';

const partingTokens: Partial<Record<Session, Promise<string | undefined>>> = {};

/** Returns the access token of the session that has just ended, for a call that cleans up after it. Works only once. */
export async function takePartingToken(session: Session): Promise<string | undefined> {
  const token = partingTokens[session];
  delete partingTokens[session];
  return token;
}

export async function enterStaffSession(pair: TokenPair): Promise<void> {
  // A session that expired while the app was closed had no sign-out, so its data may still be here.
  clearAiChatSession();
  await saveStaffTokens(pair);
  await forgetWhatWasRead('staff');
}

/** Continues as the same member in another venue. */
export async function switchStaffVenue(accessToken: string): Promise<void> {
  await replaceStaffAccessToken(accessToken);
  clearAiChatSession();
  await forgetWhatWasRead('staff');
}

export async function enterCustomerSession(pair: TokenPair): Promise<void> {
  await saveCustomerTokens(pair);
  await forgetWhatWasRead('customer');
}

/** Returns the former access token, for the logout request. */
export async function leaveStaffSession(): Promise<string | undefined> {
  forgetShownVenue();
  partingTokens.staff = getStaffAccessToken().catch(() => undefined);
  const accessToken = await partingTokens.staff;
  clearAiChatSession();
  await clearStaffTokens().catch((error) => console.error('[auth] pulizia token fallita:', error));
  await forgetWhatWasRead('staff');
  return accessToken;
}

/** Written when a customer signs out, so that other tabs also delete what they have typed. */
export const CUSTOMER_SIGNED_OUT_KEY = 'brisko.customer.signedOut';

export function forgetTypedTexts(): void {
  forgetDrafts();
  sessionStore.remove(CHECKOUT_EMAIL_KEY);
}

/** Returns the former tokens, for the logout request. */
export async function leaveCustomerSession(): Promise<Partial<TokenPair>> {
  partingTokens.customer = getCustomerAccessToken().catch(() => undefined);
  const accessToken = await partingTokens.customer;
  const refreshToken = await getCustomerRefreshToken().catch(() => undefined);
  forgetTypedTexts();
  localStore.write(CUSTOMER_SIGNED_OUT_KEY, '1');
  localStore.remove(CUSTOMER_SIGNED_OUT_KEY);
  await endExpiredCustomerSession();
  await forgetWhatWasRead('customer');
  return { accessToken, refreshToken };
}

/** Dispatched when a customer's session is over on this device, even if the server has ended it. */
export const CUSTOMER_SESSION_ENDED = 'orvetta:customer-session-ended';

/** The customer may continue as a guest, so what they see and type on a public page stays. */
export async function endExpiredCustomerSession(): Promise<void> {
  await clearCustomerTokens().catch((error) =>
    console.error('[customer-auth] pulizia token fallita:', error),
  );
  window.dispatchEvent(new Event(CUSTOMER_SESSION_ENDED));
}
