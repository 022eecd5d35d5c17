/*
 * Wraps the customer account endpoints in small functions, so that screens don't build paths or
 * request bodies themselves. Most calls just pass the client's promise on, so failures reach the
 * caller. The two sign-ins do more: they hand a complete token pair to `enterCustomerSession`,
 * which saves it and clears cached queries before they resolve. They don't update the provider's
 * state, which takes a call of `refreshCustomer`.
 */
import { apiClient, postRecord, readList } from '../http/apiClient';
import { enterCustomerSession } from './sessionLifecycle';
import type { TokenPair } from './tokens';

const AUTH = '/api/customer/auth';
const ME = '/api/customer/me';

interface CustomerRegistration {
  name: string;
  email: string;
  password: string;
  adultDeclared: boolean;
}

export const customerRegister = (fields: CustomerRegistration) => apiClient.post(`${AUTH}/register`, fields);

/**
 * Resolves even if a token is missing, and then leaves the stored session as it was. Callers can't
 * conclude from the resolved promise that somebody is signed in.
 */
export async function customerLogin(fields: { email: string; password: string }) {
  const answer = await postRecord<Partial<TokenPair> | null>(`${AUTH}/login`, fields);
  // The body may be null, and destructuring null would throw.
  const { accessToken, refreshToken } = answer ?? {};
  if (accessToken && refreshToken) await enterCustomerSession({ accessToken, refreshToken });
  else
    console.error(
      '[customer-auth] login senza token nel body: origine non riconosciuta come WebView nativa?',
    );
}

export async function exchangeGoogleAppCode(fields: { code: string; codeVerifier: string }) {
  const answer = await postRecord<Partial<TokenPair> | null>(`${AUTH}/google/app-exchange`, fields);
  const { accessToken, refreshToken } = answer ?? {};
  // Half a pair counts as a failure: with only an access token, nothing is saved and the caller
  // gets the error.
  if (!accessToken || !refreshToken) throw new Error('app-exchange senza token nel corpo');
  await enterCustomerSession({ accessToken, refreshToken });
}

export const verifyCustomerEmail = (token: string) => apiClient.post(`${AUTH}/verify-email`, { token });
export const requestCustomerPasswordReset = (email: string) =>
  apiClient.post(`${AUTH}/forgot-password`, { email });
export const resetCustomerPassword = (token: string, newPassword: string) =>
  apiClient.post(`${AUTH}/reset-password`, { token, newPassword });

export const declareAdult = () => apiClient.post(`${ME}/adult-declaration`);
export const requestEmailOwnershipProof = () =>
  postRecord<{ status?: string } | null>(`${ME}/email-ownership-proof`);

/**
 * `Row` is the caller's claim about the shape of the rows. Nothing here checks it.
 */
export const getCustomerCards = <Row>() => readList<Row>(`${ME}/cards`);
export const deleteCustomerCard = (id: number) => apiClient.delete(`${ME}/cards/${id}`);
export const grantCardConsent = (id: number) => apiClient.post(`${ME}/cards/${id}/consent`);
export const grantCardMarketingConsent = (id: number) =>
  apiClient.post(`${ME}/cards/${id}/marketing-consent`);
export const revokeCardMarketingConsent = (id: number) =>
  apiClient.delete(`${ME}/cards/${id}/marketing-consent`);
export const acceptCardRules = (id: number, version: number) =>
  apiClient.post(`${ME}/cards/${id}/rules-acceptance`, { version });

/**
 * Encoding keeps the slug in one path segment: `a/b` becomes `a%2Fb`.
 */
const favoriteBySlug = (slug: string) => `${ME}/favorites/by-slug/${encodeURIComponent(slug)}`;
export const getCustomerFavorites = <Row>() => readList<Row>(`${ME}/favorites`);
export const removeCustomerFavorite = (id: number) => apiClient.delete(`${ME}/favorites/${id}`);
export const addFavoriteBySlug = (slug: string) => apiClient.put(favoriteBySlug(slug));
export const removeFavoriteBySlug = (slug: string) => apiClient.delete(favoriteBySlug(slug));

export const getCustomerLoyaltyHistory = <Row>() => readList<Row>(`${ME}/loyalty-history`);
export const getCustomerOrders = <Row>(restaurantId: number, date: string) =>
  readList<Row>(`${ME}/orders`, { params: { restaurantId, date } });
