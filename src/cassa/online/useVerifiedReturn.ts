import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { errorStatus } from '../../core/http/errors';
import { ASK_AGAIN_EVERY, askUntilPaid, paymentOutcome } from './paymentOutcome';
import { usePaymentReturn } from './usePaymentReturn';
import { type PaymentReturn, type ReturnKeys } from './paymentReturn';

/**
 * The return from a payment page, and what the server says of it. A confirmation may come late and a call may
 * fail: that is "unknown", not yet "unpaid", and the question is repeated, also after a reload. `verify` is asked
 * only for a return that has a session; a 404 means that there is no such payment.
 */
export function useVerifiedReturn<Key extends string, Answer extends { paid: boolean }>(
  place: string,
  keys: ReturnKeys<Key>,
  verify: (sessionId: string, back: PaymentReturn<Key>) => Promise<Answer>,
  { enabled = true } = {},
) {
  const { back, arrivedAt, settle, dismiss } = usePaymentReturn(place, keys);
  const sessionId = back?.[keys.session];
  const isAsked = enabled && sessionId !== undefined;
  const read = useQuery({
    queryKey: ['payment-return', place, sessionId],
    queryFn: ({ signal }) => askUntilPaid(() => verify(sessionId ?? '', back ?? {}), signal),
    enabled: ({ state }) => isAsked && !state.data?.paid,
    staleTime: 0,
    retry: false,
    refetchInterval: ({ state }) => errorStatus(state.error) !== 404 && ASK_AGAIN_EVERY,
  });

  const outcome = isAsked ? paymentOutcome(read, arrivedAt ?? Infinity) : undefined;
  const isSettled = enabled && back !== undefined && outcome !== 'checking' && outcome !== 'unknown';
  const onSettled = useEffectEvent(settle);
  useEffect(() => {
    if (isSettled) onSettled();
  }, [isSettled]);

  return {
    /** The return's query values; nothing while the person doesn't come from a payment page. */
    back,
    /** Nothing for a return without a session. */
    outcome,
    answer: read.data?.paid ? read.data : undefined,
    askAgain: () => void read.refetch(),
    dismiss,
  };
}
