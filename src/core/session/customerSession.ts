import { createContext, useContext } from 'react';

/** The signed-in customer of the marketplace. */
export interface CustomerSession {
  id: number;
  email: string;
  name: string;
  emailVerified: boolean;
  emailOwnershipProven?: boolean;
  /** False if the customer still has to declare that they are an adult. Undefined if the server didn't say. */
  adultDeclared?: boolean;
}

export interface CustomerAuth {
  customer: CustomerSession | undefined;
  isLoading: boolean;
  /** True if the device has a session, but the server couldn't be reached to check it. */
  sessionUnverifiable: boolean;
  logout: () => void;
  refreshCustomer: () => Promise<CustomerSession>;
}

const flag = (value: unknown) => (typeof value === 'boolean' ? value : undefined);

export function normalizeCustomer(answer: CustomerSession): CustomerSession {
  const { id, email, name, emailVerified, emailOwnershipProven, adultDeclared } = answer;
  return {
    id,
    email,
    name,
    emailVerified,
    emailOwnershipProven: flag(emailOwnershipProven),
    adultDeclared: flag(adultDeclared),
  };
}

export const CustomerAuthContext = createContext<CustomerAuth | undefined>(undefined);

/** Returns the customer's session. Only for screens under the customer routes. */
export function useCustomer(): CustomerAuth {
  const auth = useContext(CustomerAuthContext);
  if (!auth) throw new Error('useCustomer must be used within CustomerAuthProvider');
  return auth;
}
