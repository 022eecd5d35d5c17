import { useSearchParams } from 'react-router';
import { useCustomer } from './customerSession';
import { ritornoDopoAccesso } from './returnAfterLogin';

/** Returns where the login page leads once a customer is signed in. */
export function useRitornoDopoAccesso(): string | undefined {
  const { customer, isLoading } = useCustomer();
  const [searchParams] = useSearchParams();
  return customer && !isLoading ? ritornoDopoAccesso(searchParams.get('return')) : undefined;
}
