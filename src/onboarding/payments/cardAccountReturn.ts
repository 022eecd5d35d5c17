import { readQueryKey } from '../../core/page/address';

/**
 * The payment service's pages take the set-up's place, and lead back to it with a fresh page. The server may know the
 * owner at a later step: he can have gone back to the payments from there.
 */
export const RETURN_KEY = 'stripe_return';
export const RETURN_PATH = `/admin/onboarding?${RETURN_KEY}=1`;

export const comesFromCardAccount = () => readQueryKey(RETURN_KEY) === '1';
