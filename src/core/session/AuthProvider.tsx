import { replaceEqualDeep } from '@tanstack/react-query';
import {
  useCallback,
  useEffect,
  useMemo,
  useRef,
  useState,
  type PropsWithChildren,
  type ReactNode,
} from 'react';
import { apiClient, bootstrapCsrfToken, postRecord, readRecord, renewCsrfToken } from '../http/apiClient';
import { errorStatus, isAuthFailure } from '../http/errors';
import { SessionGates } from './SessionGates';
import { enterStaffSession, leaveStaffSession } from './sessionLifecycle';
import { checkTokensWith, keepToShownVenue } from './shownVenue';
import { checkVenueOf } from './venueOfToken';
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
import { useRightsRecheck } from './useRightsRecheck';
import { useSessionRecheck } from './useSessionRecheck';

checkTokensWith(checkVenueOf);

const askMe = () => readRecord<StaffSession>('/api/auth/me');

/** Returns who is signed in. On this path, the shared client doesn't renew the session, so this does it once. */
async function readMe(): Promise<StaffSession> {
  try {
    return await askMe();
  } catch (error) {
    if (errorStatus(error) !== 401) throw error;
    await refreshStaffTokens();
    // The CSRF token may have been refused together with the old access token.
    bootstrapCsrfToken();
    return askMe();
  }
}

/** Provides the signed-in member to the staff's screens. `gates` are the dialogs that members must pass first. */
export function AuthProvider({ children, gates }: PropsWithChildren<{ gates?: ReactNode }>) {
  const [isAuthenticated, setAuthenticated] = useState(false);
  const [isLoading, setLoading] = useState(true);
  const [me, setMe] = useState<StaffSession>();
  const [recheck, setRecheck] = useState<'due' | 'passed'>();
  const sessionUnverifiable = recheck === 'due';
  const isResumed = recheck === 'passed';
  const lastSuccessAt = useRef(0);
  /** Changes with each sign-out, so that answers to earlier requests are ignored. */
  const visit = useRef({});

  const keep = useCallback((record: StaffSession) => {
    lastSuccessAt.current = Date.now();
    keepToShownVenue(record);
    // The member is read again on each page. If nothing changed, keep the object, so that no screen renders again.
    setMe((known) => replaceEqualDeep(known, record));
    return record;
  }, []);

  useEffect(() => {
    let gone = false;
    bootstrapCsrfToken();
    readMe()
      .then((record) => {
        // Somebody may have signed in while this check was pending.
        if (gone || lastSuccessAt.current > 0) return;
        keep(record);
        setAuthenticated(true);
      })
      .catch(async (error) => {
        // No answer isn't a refusal: the stored session may still be valid.
        const isStored = !isAuthFailure(error) && (await getStaffRefreshToken().catch(() => undefined));
        if (!gone && isStored && lastSuccessAt.current === 0) setRecheck('due');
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

  const refreshMe = useCallback(async () => {
    const asked = visit.current;
    const record = await readMe();
    return asked === visit.current ? keep(record) : record;
  }, [keep]);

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
    visit.current = {};
    setAuthenticated(false);
    setMe(undefined);
    setRecheck(undefined);
    void leaveStaffSession()
      .then((accessToken) => sayGoodbye(accessToken))
      .catch((error) => console.error('[AuthContext] failed to call logout endpoint:', error));
  }, []);

  const hasPermission = useCallback((code: PermissionCode) => permits(me, code), [me]);

  useReloadWhenSessionChangesElsewhere('staff');
  const rereading = {
    active: isAuthenticated,
    refresh: refreshMe,
    getLastSuccessAt: () => lastSuccessAt.current,
  };
  useForegroundRefresh(rereading);
  useRightsRecheck(rereading);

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

  return (
    <StaffAuthContext value={auth}>
      <SessionGates gates={isAuthenticated && gates}>{children}</SessionGates>
    </StaffAuthContext>
  );
}

/** Tells the server that the session is over, with the token that the device no longer has. */
function sayGoodbye(accessToken: string | undefined): Promise<unknown> {
  const headers = accessToken ? { Authorization: `Bearer ${accessToken}` } : {};
  return apiClient.post('/api/auth/logout', undefined, { headers });
}
