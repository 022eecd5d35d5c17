/*
 * Sends the requests for registration, email confirmation, password reset and staff invitations.
 * Checking a slug takes two steps: fetchRegistrationToken gets a token, and checkSlug sends it
 * along in a header.
 */
import { apiClient, postRecord, readAnswer, readRecord } from '../../core/http/apiClient';
import { asArray } from '../../core/text/values';
import type { Registration } from './registerModel';

/** The requests of people who aren't signed in. */

type Said = { message?: string };

export const fetchRegistrationToken = async () =>
  (await readRecord<{ token: string }>('/api/auth/registration-token')).token;

export async function checkSlug(token: string, slug: string, restaurantName: string) {
  // A name of only spaces is sent as undefined, not as an empty text.
  const answer = await readRecord<{ available?: boolean; suggestions?: unknown }>('/api/auth/check-slug', {
    params: { slug, restaurantName: restaurantName.trim() || undefined },
    headers: { 'X-Registration-Token': token },
  });
  // An answer without the available flag counts as not available, so useSlugCheck reports that
  // slug as taken.
  return { available: Boolean(answer.available), suggestions: asArray<string>(answer.suggestions) };
}

/**
 * Encoding keeps the code within one path segment: 'A/1' is sent as 'A%2F1'.
 */
export const validateConsultantCode = (code: string) =>
  readAnswer(`/api/consultants/validate-code/${encodeURIComponent(code)}`);

export const submitRegistration = (registration: Registration) =>
  apiClient.post('/api/auth/register', registration);

export const verifyEmail = (token: string) => postRecord<Said>('/api/auth/verify-email', { token });

export const requestPasswordReset = (email: string) =>
  postRecord<Said>('/api/auth/forgot-password', { email });

export const resetPassword = (token: string, newPassword: string) =>
  postRecord<Said>('/api/auth/reset-password', { token, newPassword });

export const acceptStaffInvite = (token: string, newPassword: string) =>
  apiClient.post('/api/auth/staff-invite/accept', { token, newPassword });
