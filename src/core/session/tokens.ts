import { localStore } from '../browserStorage';
import { sendAsNobody } from '../http/answers';
import { isAuthFailure, sessionEndedError } from '../http/errors';
import { createDeviceStore } from '../native/deviceStore';
import { oneTabAtATime } from '../page/oneTabAtATime';
import { clientRequestId } from '../text/values';
import { sessionMarkKey } from './sessionMark';

/** The two tokens of a session. The server issues both together, and replaces both at every renewal. */
export interface TokenPair {
  accessToken: string;
  refreshToken: string;
}

export const tokenStorage = createDeviceStore(
  '[tokenStorage] plugin Preferences non disponibile, fallback su localStorage:',
);

/** False in a browser that stores nothing: there, the session only lasts as long as the page. */
export const outlivesReload = (session: 'staff' | 'customer') =>
  !localStore.isOnlyInMemory(sessionMarkKey(session));

/** Identifies who is using this device at the moment. Only useful for comparing. */
export async function currentSessionMarks(): Promise<string> {
  const marks = [await read(sessionMarkKey('staff')), await read(sessionMarkKey('customer'))];
  return marks.map((mark) => mark ?? '').join('|');
}

const read = async (key: string) => (await tokenStorage.get({ key })).value || undefined;

// New tokens from another tab arrive with a delay. This is how long a tab waits for them.
const BEFORE_SPENDING_MS = 100;
const BEFORE_GIVING_UP_MS = 500;

function createTokenKeeper(session: 'staff' | 'customer', refreshPath: string, log: string) {
  const accessKey = `brisko.${session}.accessToken`;
  const refreshKey = `brisko.${session}.refreshToken`;
  const markKey = sessionMarkKey(session);
  let renewal: Promise<void> | undefined;

  const getAccessToken = () => read(accessKey);
  const getRefreshToken = () => read(refreshKey);

  async function store(pair: TokenPair): Promise<void> {
    await tokenStorage.set({ key: accessKey, value: pair.accessToken });
    await tokenStorage.set({ key: refreshKey, value: pair.refreshToken });
  }

  /** Starts a session with the tokens of a sign-in. */
  async function save(pair: TokenPair): Promise<void> {
    await store(pair);
    await tokenStorage.set({ key: markKey, value: clientRequestId() });
  }

  /**
   * Continues with another access token as a new session, because other tabs and saved data belong to the former one.
   * Waits for a running renewal, since that replaces the refresh token.
   */
  const replaceAccessToken = (accessToken: string) =>
    oneTabAtATime(refreshKey, async () => {
      const refreshToken = await getRefreshToken();
      if (!refreshToken) throw new Error(`${log} token di switch ricevuto ma nessuna sessione in storage`);
      await save({ accessToken, refreshToken });
    });

  async function clear(): Promise<void> {
    for (const key of [accessKey, refreshKey, markKey]) await tokenStorage.remove({ key });
  }

  async function renew(): Promise<void> {
    const spent = await getRefreshToken();
    const mark = await read(markKey);
    if (!spent) throw sessionEndedError(`${log} nessun refresh token in storage`);

    /**
     * Returns the refresh token of this session. Fails if the session has ended or somebody else has signed in, because
     * they must not get tokens that were requested for another person.
     */
    async function currentToken(): Promise<string> {
      const current = await getRefreshToken();
      if (!current) throw sessionEndedError(`${log} sessione chiusa nel frattempo`);
      if ((await read(markKey)) !== mark) throw new Error(`${log} nel frattempo è entrato qualcun altro`);
      return current;
    }

    /** True if another tab has renewed the session. Its tokens can be used here, too. */
    async function renewedElsewhere(patience: number): Promise<boolean> {
      if ((await currentToken()) !== spent) return true;
      await new Promise((resolve) => setTimeout(resolve, patience));
      return (await currentToken()) !== spent;
    }

    // Two tabs must never use the same refresh token.
    await oneTabAtATime(refreshKey, async () => {
      if (await renewedElsewhere(BEFORE_SPENDING_MS)) return;
      let answer: Partial<TokenPair>;
      try {
        answer = await requestNewPair(spent);
      } catch (error) {
        if (isAuthFailure(error) && (await renewedElsewhere(BEFORE_GIVING_UP_MS))) return;
        throw error;
      }
      const { accessToken, refreshToken } = answer;
      if (!accessToken || !refreshToken) throw sessionEndedError(`${log} risposta di refresh senza token`);
      // Fails if the user has signed out in the meantime, so that they stay signed out.
      await currentToken();
      await store({ accessToken, refreshToken });
    });
  }

  // Doesn't use the shared client, which would react to a refusal with another renewal.
  async function requestNewPair(refreshToken: string): Promise<Partial<TokenPair>> {
    const pair = await sendAsNobody<Partial<TokenPair> | null>('POST', refreshPath, { refreshToken });
    return pair ?? {};
  }

  /** Renews the tokens. Calls that come in the meantime share the same renewal. */
  function refresh(): Promise<void> {
    renewal ??= renew().finally(() => (renewal = undefined));
    return renewal;
  }

  return { getAccessToken, getRefreshToken, save, replaceAccessToken, clear, refresh };
}

const staff = createTokenKeeper('staff', '/api/auth/refresh', '[auth]');
const customer = createTokenKeeper('customer', '/api/customer/auth/refresh', '[customer-auth]');

export const getStaffAccessToken = staff.getAccessToken;
export const getStaffRefreshToken = staff.getRefreshToken;
export const saveStaffTokens = staff.save;
export const replaceStaffAccessToken = staff.replaceAccessToken;
export const clearStaffTokens = staff.clear;
export const refreshStaffTokens = staff.refresh;

export const getCustomerAccessToken = customer.getAccessToken;
export const getCustomerRefreshToken = customer.getRefreshToken;
export const saveCustomerTokens = customer.save;
export const clearCustomerTokens = customer.clear;
export const refreshCustomerTokens = customer.refresh;
