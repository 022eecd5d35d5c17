import { useEffect } from 'react';
import { useSearchParams } from 'react-router';
import { readQueryKey } from '../../core/page/address';
import type { StepId } from '../wizard/wizardSteps';

/**
 * The payment service's pages take the set-up's place, and lead back to it with a fresh page. The server may know the
 * owner at another step: he can have gone to the payments by himself. So the address says that he is setting them up,
 * from his choice to do so until he leaves the step; the browser's back button finds it there too.
 */
const KEY = 'stripe_return';
export const RETURN_PATH = `/admin/onboarding?${KEY}=1`;

export const isSettingUpPayments = () => readQueryKey(KEY) === '1';

export function usePaymentsChoice() {
  const [address, setAddress] = useSearchParams();
  return {
    wantsNow: address.get(KEY) === '1',
    chooseNow: () => setAddress({ [KEY]: '1' }, { replace: true }),
  };
}

export function useForgetPaymentsChoice(currentStep: StepId): void {
  const [address, setAddress] = useSearchParams();
  const isOver = currentStep !== 'PAYMENTS' && address.has(KEY);
  useEffect(() => {
    if (isOver) setAddress({}, { replace: true });
  }, [isOver, setAddress]);
}
