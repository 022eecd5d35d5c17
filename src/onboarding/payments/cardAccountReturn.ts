import { useEffect } from 'react';
import { useSearchParams } from 'react-router';
import { readQueryKey } from '../../core/page/address';
import type { StepId } from '../wizard/wizardSteps';

/**
 * The payment service replaces the page, and redirects back to a newly loaded one. The server may have stored another
 * step, so the URL says that the owner is setting up payments, from their choice until they leave the step. The
 * browser's back button finds it there, too.
 */
const KEY = 'stripe_return';
export const RETURN_PATH = `/admin/onboarding?${KEY}=1`;

export const isSettingUpPayments = () => readQueryKey(KEY) === '1';

export function usePaymentsChoice() {
  const [searchParams, setSearchParams] = useSearchParams();
  return {
    wantsNow: searchParams.get(KEY) === '1',
    chooseNow: () => setSearchParams({ [KEY]: '1' }, { replace: true }),
  };
}

export function useForgetPaymentsChoice(currentStep: StepId): void {
  const [searchParams, setSearchParams] = useSearchParams();
  const isOver = currentStep !== 'PAYMENTS' && searchParams.has(KEY);
  useEffect(() => {
    if (isOver) setSearchParams({}, { replace: true });
  }, [isOver, setSearchParams]);
}
