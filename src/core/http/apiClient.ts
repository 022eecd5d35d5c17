import axios, { type AxiosError, type AxiosRequestConfig, type InternalAxiosRequestConfig } from 'axios';
import { currentRoute } from '../page/address';
import { endExpiredCustomerSession, leaveStaffSession } from '../session/sessionLifecycle';
import {
  getCustomerAccessToken,
  getStaffAccessToken,
  refreshCustomerTokens,
  refreshStaffTokens,
} from '../session/tokens';
import { settings } from '../settings';
import { asArray } from '../text/values';
import { requirePlatformAnswer, timeoutFor, unreadableAnswer } from './answers';
import { createCsrfKeeper } from './csrf';
import { errorBody, errorStatus, isAuthFailure } from './errors';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Whose token the request carries; by default its path tells. */
    session?: 'staff' | 'customer';
    /** A request is repeated at most once for each of these reasons. */
    _csrfRetry?: boolean;
    _customerRetry?: boolean;
    _retry?: boolean;
  }
}

/** The platform's origin, without a trailing slash; empty where the page's own origin serves. */
export const getApiBaseUrl = () => settings.platformOrigin;

/** Every request of every screen goes through this client. */
export const apiClient = axios.create({
  baseURL: getApiBaseUrl(),
  headers: { 'Content-Type': 'application/json' },
  withCredentials: true,
  withXSRFToken: false,
});

/** Reads an answer that may be empty, or whose shape the caller checks. */
export async function readAnswer<Answer = unknown>(
  path: string,
  config?: AxiosRequestConfig,
): Promise<Answer> {
  const response = await apiClient.get(path, config);
  return response.data;
}

/** Reads what should be a list; anything else counts as an empty one. */
export const readList = async <Row>(path: string, config?: AxiosRequestConfig) =>
  asArray<Row>(await readAnswer(path, config));

/** Reads what must be a record; an empty answer is a failure. */
export async function readRecord<Stored>(path: string, config?: AxiosRequestConfig): Promise<Stored> {
  const response = await apiClient.get(path, config);
  if (typeof response.data !== 'object' || response.data === null) throw unreadableAnswer(response);
  return response.data;
}

/** Reads a PDF, a picture or a CSV file. */
export const readFile = (path: string, config?: AxiosRequestConfig) =>
  readAnswer<Blob>(path, { ...config, responseType: 'blob' });

const writeWith =
  (method: 'post' | 'put' | 'patch') =>
  async <Answer>(path: string, body?: unknown, config?: AxiosRequestConfig): Promise<Answer> => {
    const response = await apiClient[method](path, body, config);
    return response.data;
  };

/** Writes that give the body of their answer. A write whose answer nobody reads calls `apiClient` itself. */
export const postRecord = writeWith('post');
export const putRecord = writeWith('put');
export const patchRecord = writeWith('patch');
export async function deleteRecord<Answer>(path: string): Promise<Answer> {
  const response = await apiClient.delete(path);
  return response.data;
}

const csrf = createCsrfKeeper(() => readAnswer('/api/auth/csrf'));
export const ensureCsrfToken = csrf.ensure;
export const getCsrfToken = csrf.getToken;
export const renewCsrfToken = csrf.renew;

/** Gets a token ahead of the first write. Nothing waits for it. */
export function bootstrapCsrfToken(): void {
  csrf.ensure().catch((error) => console.error('[csrf] background CSRF bootstrap failed:', error));
}

// ── Before a request leaves ─────────────────────────────────────────────────────────────────────────

const isWrite = (config: { method?: string }) => /^(post|put|patch|delete)$/i.test(config.method ?? 'get');

/** Public paths on which a signed-in customer is recognised. */
const CUSTOMER_PATHS =
  /(\/api\/public\/restaurants\/[^/]+\/(reservations|hotel\/book)|\/api\/public\/[^/]+\/(beach\/reservations|takeaway\/orders)|\/api\/push\/mobile\/register)$/;

function sessionOf({ url = '', session }: { url?: string; session?: 'staff' | 'customer' }) {
  if (session) return session;
  const path = url.split('?', 1)[0] ?? '';
  return url.includes('/api/customer/') || CUSTOMER_PATHS.test(path) ? 'customer' : 'staff';
}

apiClient.interceptors.request.use(async (config) => {
  config.timeout ||= timeoutFor(config);
  if (isWrite(config)) {
    await csrf.ensure();
    config.headers.set(csrf.headers());
  }
  // A logout request brings the token of the session that it closes.
  if (!config.headers.has('Authorization')) await authorise(config);
  if (config.data instanceof FormData) config.headers.delete('Content-Type');
  return config;
});

async function authorise(config: InternalAxiosRequestConfig): Promise<void> {
  const asCustomer = sessionOf(config) === 'customer';
  const token = await (asCustomer ? getCustomerAccessToken() : getStaffAccessToken());
  if (token) config.headers.set('Authorization', `${asCustomer ? 'CustomerBearer' : 'Bearer'} ${token}`);
}

// ── When a request is refused ───────────────────────────────────────────────────────────────────────

export type Remedy =
  | 'ask-consent'
  | 'ask-mandatory-data'
  | 'renew-csrf'
  | 'renew-customer'
  | 'renew-staff'
  | 'none';

/** What a refusal calls for; the first rule that applies decides. */
export function remedyFor(error: AxiosError): Remedy {
  const { config } = error;
  const status = errorStatus(error);
  if (!config || !status) return 'none';
  const { code, message } = errorBody(error);
  const under = (part: string) => (config.url ?? '').includes(part);

  if (status === 403) {
    if (code === 'LEGAL_CONSENT_REQUIRED' && !under('/api/legal/')) return 'ask-consent';
    if (code === 'MANDATORY_DATA_REQUIRED' && !under('/api/hotel/dac7/gate-status'))
      return 'ask-mandatory-data';
    const aboutCsrf = typeof message === 'string' && /csrf|xsrf/i.test(message);
    if (aboutCsrf && isWrite(config) && !config._csrfRetry && !under('/api/auth/')) return 'renew-csrf';
  }
  if (status !== 401 || under('/api/auth/') || under('/api/customer/auth/') || under('/api/admin/'))
    return 'none';
  if (sessionOf(config) === 'customer') {
    return !config._customerRetry && config.headers.has('Authorization') ? 'renew-customer' : 'none';
  }
  // A guest has no session that could have ended.
  return config._retry || under('/api/public/') ? 'none' : 'renew-staff';
}

apiClient.interceptors.response.use(requirePlatformAnswer, async (error: AxiosError) => {
  const config = error.config as InternalAxiosRequestConfig;
  const repeat = () => apiClient.request(config);

  switch (remedyFor(error)) {
    case 'ask-consent':
      window.dispatchEvent(new Event('brisko:legal-consent-required'));
      throw error;

    case 'ask-mandatory-data':
      window.dispatchEvent(new Event('brisko:mandatory-data-required'));
      throw error;

    case 'renew-csrf':
      config._csrfRetry = true;
      await csrf.renew().catch(() => Promise.reject(error));
      return repeat();

    case 'renew-customer':
      config._customerRetry = true;
      await renewOrEnd(error, refreshCustomerTokens, endExpiredCustomerSession);
      return repeat().catch(async (second) => {
        if (errorStatus(second) === 401) await endExpiredCustomerSession();
        throw second;
      });

    case 'renew-staff':
      config._retry = true;
      await renewOrEnd(error, refreshStaffTokens, endExpiredStaffSession);
      return repeat();

    case 'none':
      if (isRightRefused(error)) window.dispatchEvent(new Event(RIGHT_REFUSED));
      throw error;
  }
});

/** Told when the server refuses a signed-in member of staff what his screen still offers him. */
export const RIGHT_REFUSED = 'orvetta:right-refused';

function isRightRefused(error: AxiosError): boolean {
  const { config } = error;
  const isStaffs = config && sessionOf(config) === 'staff' && config.headers.has('Authorization');
  return Boolean(isStaffs) && errorStatus(error) === 403 && isAuthFailure(error);
}

/**
 * Gets the refused request a new token. Only a refusal ends the session: without a network everything
 * stays as it is, and the caller hears that nobody answered.
 */
async function renewOrEnd(
  refused: AxiosError,
  renew: () => Promise<void>,
  end: () => Promise<void>,
): Promise<void> {
  try {
    await renew();
  } catch (failure) {
    if (!isAuthFailure(failure)) throw failure;
    await end();
    throw refused;
  }
  refused.config?.headers.delete('Authorization');
}

let ending: Promise<void> | undefined;

/** Leads to the login, which leads back here. Once for a page, however many requests were refused. */
export async function endExpiredStaffSession(): Promise<void> {
  // At the login the session has ended already: a late 401 of an earlier request must not reload the form.
  if (currentRoute().startsWith('/admin/login')) return;
  await (ending ??= leaveForLogin());
}

async function leaveForLogin(): Promise<void> {
  await leaveStaffSession();
  const route = currentRoute();
  const returnTo = route.startsWith('/admin') ? `&returnTo=${encodeURIComponent(route)}` : '';
  window.location.hash = `#/admin/login?expired=1${returnTo}`;
  window.location.reload();
}
