import { createContext, useContext } from 'react';

/** The signed-in customer of the marketplace. */
export interface CustomerSession {
  id: number;
  email: string;
  name: string;
  emailVerified: boolean;
  emailOwnershipProven?: boolean;
  /** False: the customer has yet to declare his age. None: the server did not say. */
  adultDeclared?: boolean;
}

export interface CustomerAuth {
  customer: CustomerSession | undefined;
  isLoading: boolean;
  /** There is a session on the device, but the server could not be asked about it. */
  sessionUnverifiable: boolean;
  logout: () => void;
  refreshCustomer: () => Promise<void>;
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

/** The customer session of the screens under the customer routes. */
export function useCustomer(): CustomerAuth {
  const auth = useContext(CustomerAuthContext);
  if (!auth) throw new Error('useCustomer must be used within CustomerAuthProvider');
  return auth;
}
