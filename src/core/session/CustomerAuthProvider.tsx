import { useCallback, useEffect, useMemo, useRef, useState, type PropsWithChildren } from 'react';
import { apiClient, readRecord } from '../http/apiClient';
import { isAuthFailure } from '../http/errors';
import {
  CustomerAuthContext,
  normalizeCustomer,
  type CustomerAuth,
  type CustomerSession,
} from './customerSession';
import { CUSTOMER_SESSION_ENDED, leaveCustomerSession } from './sessionLifecycle';
import { clearAllNewBookings } from './newBookings';
import { getCustomerRefreshToken, refreshCustomerTokens, type TokenPair } from './tokens';
import { useForegroundRefresh } from './useForegroundRefresh';
import { useReloadWhenSessionChangesElsewhere } from './useReloadWhenSessionChangesElsewhere';

const FOREGROUND_EVENTS = ['visibilitychange', 'focus', 'online'];

const askCustomer = async () => normalizeCustomer(await readRecord<CustomerSession>('/api/customer/auth/me'));

/** Returns who is signed in. On this path, the shared client doesn't renew the session, so this does it once. */
async function readCustomer(): Promise<CustomerSession> {
  try {
    return await askCustomer();
  } catch (error) {
    if (!isAuthFailure(error)) throw error;
    await refreshCustomerTokens();
    return askCustomer();
  }
}

/** Provides the signed-in customer to the customers' screens. */
export function CustomerAuthProvider({ children }: PropsWithChildren) {
  const [customer, setCustomer] = useState<CustomerSession>();
  const [isLoading, setLoading] = useState(true);
  const [sessionUnverifiable, setUnverifiable] = useState(false);
  const lastSuccessAt = useRef(0);
  /** Changes when a session ends, so that answers to earlier requests are ignored. */
  const visit = useRef({});

  const keep = useCallback((record: CustomerSession) => {
    lastSuccessAt.current = Date.now();
    setCustomer(record);
    setUnverifiable(false);
    // A customer who signs in while the first check is pending doesn't have to wait for its end.
    setLoading(false);
  }, []);

  const leave = useCallback(() => {
    visit.current = {};
    setCustomer(undefined);
  }, []);

  useEffect(() => {
    let gone = false;
    async function check(): Promise<void> {
      try {
        const record = await readCustomer();
        if (!gone && lastSuccessAt.current === 0) keep(record);
      } catch (error) {
        const stored = !isAuthFailure(error) && (await getCustomerRefreshToken()) !== undefined;
        if (!gone && lastSuccessAt.current === 0) setUnverifiable(stored);
      } finally {
        if (!gone) setLoading(false);
      }
    }
    void check();
    return () => {
      gone = true;
    };
  }, [keep]);

  // A page that still showed the customer as signed in could only send requests that are refused.
  useEffect(() => {
    window.addEventListener(CUSTOMER_SESSION_ENDED, leave);
    return () => window.removeEventListener(CUSTOMER_SESSION_ENDED, leave);
  }, [leave]);

  const refreshCustomer = useCallback(async () => {
    const asked = visit.current;
    try {
      const record = await readCustomer();
      if (asked === visit.current) keep(record);
      return record;
    } catch (error) {
      if (isAuthFailure(error) && asked === visit.current) setCustomer(undefined);
      throw error;
    }
  }, [keep]);

  const logout = useCallback(() => {
    leave();
    setUnverifiable(false);
    clearAllNewBookings();
    void leaveCustomerSession()
      .then((tokens) => sayGoodbye(tokens))
      .catch((error) => console.error('[CustomerAuthContext] logout failed:', error));
  }, [leave]);

  useReloadWhenSessionChangesElsewhere('customer');
  useForegroundRefresh({
    active: customer !== undefined || sessionUnverifiable,
    refresh: refreshCustomer,
    getLastSuccessAt: () => lastSuccessAt.current,
    events: FOREGROUND_EVENTS,
  });

  const auth = useMemo<CustomerAuth>(
    () => ({ customer, isLoading, sessionUnverifiable, logout, refreshCustomer }),
    [customer, isLoading, sessionUnverifiable, logout, refreshCustomer],
  );
  return <CustomerAuthContext value={auth}>{children}</CustomerAuthContext>;
}

/** Tells the server that the session is over, with the tokens that the device no longer has. */
function sayGoodbye({ accessToken, refreshToken }: Partial<TokenPair>): Promise<unknown> {
  const headers = accessToken ? { Authorization: `CustomerBearer ${accessToken}` } : {};
  return apiClient.post('/api/customer/auth/logout', refreshToken ? { refreshToken } : undefined, {
    headers,
  });
}
