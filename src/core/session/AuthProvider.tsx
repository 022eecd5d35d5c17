import { createContext, useCallback, useContext, useEffect, useMemo, useRef, useState } from 'react';
import type { PropsWithChildren, ReactNode } from 'react';
import { Outlet } from 'react-router';
import {
  apiClient,
  bootstrapCsrfToken,
  postRecord,
  readRecord,
  renewCsrfToken,
  RIGHT_REFUSED,
} from '../http/apiClient';
import { errorStatus, isAuthFailure } from '../http/errors';
import { enterStaffSession, leaveStaffSession } from './sessionLifecycle';
import {
  permits,
  StaffAuthContext,
  type PermissionCode,
  type StaffAuth,
  type StaffSession,
} from './staffSession';
import { getStaffRefreshToken, refreshStaffTokens, type TokenPair } from './tokens';
import { useForegroundRefresh } from './useForegroundRefresh';
import { useReloadWhenSessionChangesElsewhere } from './useReloadWhenSessionChangesElsewhere';
import { useSessionRecheck } from './useSessionRecheck';

/** Some calls are refused for as long as a screen is open: they must not ask again and again. */
const RIGHTS_PAUSE_MS = 5000;

const askMe = () => readRecord<StaffSession>('/api/auth/me');

/** Who is signed in. The shared client renews nothing on this path, so the one renewal is done here. */
async function readMe(): Promise<StaffSession> {
  try {
    return await askMe();
  } catch (error) {
    if (errorStatus(error) !== 401) throw error;
    await refreshStaffTokens();
    // The token that writes need may have been refused together with the old one.
    bootstrapCsrfToken();
    return askMe();
  }
}

const SuppressionContext = createContext<() => () => void>(() => () => undefined);

/**
 * Holds who is signed in for the staff's screens. `gates` are the dialogs that a member must pass first;
 * they show while he is signed in, unless a screen keeps them off.
 */
export function AuthProvider({ children, gates }: PropsWithChildren<{ gates?: ReactNode }>) {
  const [isAuthenticated, setAuthenticated] = useState(false);
  const [isLoading, setLoading] = useState(true);
  const [me, setMe] = useState<StaffSession>();
  const [recheck, setRecheck] = useState<'due' | 'passed'>();
  const sessionUnverifiable = recheck === 'due';
  const isResumed = recheck === 'passed';
  const [suppressors, setSuppressors] = useState(0);
  const lastSuccessAt = useRef(0);

  const keep = useCallback((record: StaffSession) => {
    lastSuccessAt.current = Date.now();
    setMe(record);
    return record;
  }, []);

  useEffect(() => {
    let gone = false;
    bootstrapCsrfToken();
    readMe()
      .then((record) => {
        if (gone) return;
        keep(record);
        setAuthenticated(true);
      })
      .catch(async (error) => {
        // No answer is no refusal: the stored session may still be good.
        const isStored = !isAuthFailure(error) && (await getStaffRefreshToken().catch(() => undefined));
        if (!gone && isStored) setRecheck('due');
      })
      .finally(() => gone || setLoading(false));
    return () => {
      gone = true;
    };
  }, [keep]);

  useSessionRecheck({
    active: sessionUnverifiable,
    read: readMe,
    onAnswer: (record) => {
      setRecheck(record && 'passed');
      if (!record) return;
      keep(record);
      setAuthenticated(true);
      bootstrapCsrfToken();
    },
  });

  const refreshMe = useCallback(async () => keep(await readMe()), [keep]);

  // A right that was taken from his role goes from his screens with the first refusal.
  useEffect(() => {
    if (!isAuthenticated) return;
    let timer: number | undefined;
    const readRights = () => {
      timer ??= window.setTimeout(
        () => {
          timer = undefined;
          refreshMe().catch(() => undefined);
        },
        Math.max(0, lastSuccessAt.current + RIGHTS_PAUSE_MS - Date.now()),
      );
    };
    window.addEventListener(RIGHT_REFUSED, readRights);
    return () => {
      window.removeEventListener(RIGHT_REFUSED, readRights);
      clearTimeout(timer);
    };
  }, [isAuthenticated, refreshMe]);

  const login = useCallback(
    async (email: string, password: string) => {
      await renewCsrfToken().catch((error) =>
        console.error('[AuthContext] failed to bootstrap CSRF before login:', error),
      );
      const { accessToken, refreshToken, firstLogin } = await postRecord<
        TokenPair & { firstLogin?: boolean }
      >('/api/auth/login', { email, password });
      setRecheck(undefined);
      await enterStaffSession({ accessToken, refreshToken });
      setAuthenticated(true);
      bootstrapCsrfToken();
      const record = await refreshMe();
      return { firstLogin: Boolean(firstLogin), consultant: Boolean(record.consultant) };
    },
    [refreshMe],
  );

  const logout = useCallback(() => {
    setAuthenticated(false);
    setMe(undefined);
    setRecheck(undefined);
    void leaveStaffSession()
      .then((accessToken) => sayGoodbye(accessToken))
      .catch((error) => console.error('[AuthContext] failed to call logout endpoint:', error));
  }, []);

  const hasPermission = useCallback((code: PermissionCode) => permits(me, code), [me]);

  useReloadWhenSessionChangesElsewhere('staff');
  useForegroundRefresh({
    active: isAuthenticated,
    refresh: refreshMe,
    getLastSuccessAt: () => lastSuccessAt.current,
  });

  const auth = useMemo<StaffAuth>(
    () => ({
      isAuthenticated,
      isLoading,
      sessionUnverifiable,
      isResumed,
      me,
      isOwner: Boolean(me?.owner),
      isPlatformAdmin: Boolean(me?.platformAdmin),
      hasPermission,
      login,
      logout,
      refreshMe,
    }),
    [isAuthenticated, isLoading, sessionUnverifiable, isResumed, me, hasPermission, login, logout, refreshMe],
  );

  const suppress = useCallback(() => {
    setSuppressors((count) => count + 1);
    return () => setSuppressors((count) => count - 1);
  }, []);

  return (
    <StaffAuthContext value={auth}>
      <SuppressionContext value={suppress}>
        {children}
        {isAuthenticated && suppressors === 0 && gates}
      </SuppressionContext>
    </StaffAuthContext>
  );
}

/** Tells the server that the session is over, with the token that the device no longer has. */
function sayGoodbye(accessToken: string | undefined): Promise<unknown> {
  const headers = accessToken ? { Authorization: `Bearer ${accessToken}` } : {};
  return apiClient.post('/api/auth/logout', undefined, { headers });
}

/** Layout of the routes on which no gate is shown. */
export function GateSuppressor() {
  const suppress = useContext(SuppressionContext);
  useEffect(() => suppress(), [suppress]);
  return <Outlet />;
}
