/*
 * Defines the requests for the AI description, the privacy notice and the email sender, along with
 * the React Query options for the two that are read as state. Both queries have a stale time of
 * zero, so a cached answer counts as outdated at once. Their keys are also collected in one list
 * for code that has to refresh them together.
 */
import { queryOptions } from '@tanstack/react-query';
import { deleteRecord, postRecord, putRecord, readRecord } from '../../core/http/apiClient';
import type { PrivacyNotice } from './privacyNoticeModel';
import type { SenderState } from './senderModel';

/** Lets the AI reword the draft, or write a new description from the venue's data. */
export async function requestAiDescription(draft: string): Promise<string> {
  const draftDescription = draft.trim();
  // A draft made of spaces only is treated as no draft, and the field is then left out of the body
  // instead of being sent empty.
  const body = draftDescription ? { draftDescription } : {};
  const { description } = await postRecord<{ description?: string }>(
    '/api/restaurant/me/description-ai',
    body,
  );
  // A blank answer is turned into an error, so that the caller can't replace the venue's text with
  // nothing. The trimming is only for this test; the description is returned as it came.
  if (!description?.trim()) throw new Error('the answer holds no description');
  return description;
}

const NOTICE = '/api/restaurant/privacy-notice';

/**
 * React Query matches keys by prefix, so invalidating ['restaurant'] also reaches this query and
 * the sender's.
 */
export const privacyNoticeQuery = queryOptions({
  queryKey: ['restaurant', 'privacy-notice'],
  queryFn: () => readRecord<PrivacyNotice>(NOTICE),
  staleTime: 0,
});

export const savePrivacyNotice = (integrazione: string) => putRecord<PrivacyNotice>(NOTICE, { integrazione });

const SENDER = '/api/restaurant/me/sender';

/** Every call returns the whole state. */
export const senderApi = {
  // senderQuery passes this function by reference, which works because it uses neither this nor an
  // argument.
  state: () => readRecord<SenderState>(SENDER),
  sendCode: () => postRecord<SenderState>(`${SENDER}/code`),
  confirm: (code: string) => postRecord<SenderState>(`${SENDER}/confirm`, { code }),
  check: () => postRecord<SenderState>(`${SENDER}/check`),
  requestProviderCode: () => postRecord<SenderState>(`${SENDER}/brevo-code`),
  confirmProviderCode: (code: string) => postRecord<SenderState>(`${SENDER}/brevo-confirm`, { code }),
  authenticateDomain: () => postRecord<SenderState>(`${SENDER}/domain`),
  disable: () => deleteRecord<SenderState>(SENDER),
};

export const senderQuery = queryOptions({
  queryKey: ['restaurant', 'me', 'sender'],
  queryFn: senderApi.state,
  staleTime: 0,
});

/** The queries whose data the platform derives from the profile. */
export const PROFILE_DEPENDENT_KEYS = [privacyNoticeQuery.queryKey, senderQuery.queryKey];
