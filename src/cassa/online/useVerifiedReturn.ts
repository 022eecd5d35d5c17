import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { errorStatus } from '../../core/http/errors';
import { ASK_AGAIN_EVERY, askUntilPaid, paymentOutcome } from './paymentOutcome';
import { usePaymentReturn } from './usePaymentReturn';
import { type PaymentReturn, type ReturnKeys } from './paymentReturn';

/**
 * Asks the server about the payment that the user comes back from. A late confirmation or a failed call means
 * "unknown", not "unpaid": it then asks again, even after a reload. `verify` is only called for a return with a session
 * ID. A 404 means that the payment doesn't exist.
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
    /** The return's parameters. Undefined if the user doesn't come from a payment page. */
    back,
    /** Undefined for a return without a session ID. */
    outcome,
    answer: read.data?.paid ? read.data : undefined,
    askAgain: () => void read.refetch(),
    dismiss,
  };
}
