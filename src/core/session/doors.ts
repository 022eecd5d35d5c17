import { queryClient } from '../http/queryClient';
import { clearAiChatSession } from './aiChatSession';
import {
  clearCustomerTokens,
  clearStaffTokens,
  getCustomerAccessToken,
  getCustomerRefreshToken,
  getStaffAccessToken,
  saveCustomerTokens,
  saveStaffTokens,
  type TokenPair,
} from './tokens';

/**
 * Every way into and out of a session leads through here, so that nothing of one person or venue is
 * ever seen by the next.
 */

const forgetWhatWasRead = async () => {
  const { forgetQueryCache } = await import('../cache/queryPersistence');
  await forgetQueryCache(queryClient);
};

export async function enterStaffSession(pair: TokenPair): Promise<void> {
  await saveStaffTokens(pair);
  await forgetWhatWasRead();
}

export async function enterCustomerSession(pair: TokenPair): Promise<void> {
  await saveCustomerTokens(pair);
  await forgetWhatWasRead();
}

/** Returns the access token that was in use, for taking leave of the server. */
export async function leaveStaffSession(): Promise<string | undefined> {
  const accessToken = await getStaffAccessToken().catch(() => undefined);
  clearAiChatSession();
  await clearStaffTokens().catch((error) => console.error('[auth] pulizia token fallita:', error));
  await forgetWhatWasRead().catch(() => undefined);
  return accessToken;
}

/** Returns the tokens that were in use, for taking leave of the server. */
export async function leaveCustomerSession(): Promise<Partial<TokenPair>> {
  const accessToken = await getCustomerAccessToken().catch(() => undefined);
  const refreshToken = await getCustomerRefreshToken().catch(() => undefined);
  await clearCustomerTokens().catch((error) =>
    console.error('[customer-auth] pulizia token fallita:', error),
  );
  await forgetWhatWasRead().catch(() => undefined);
  return { accessToken, refreshToken };
}
