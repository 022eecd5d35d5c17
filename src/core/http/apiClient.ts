import { currentRoute, hardNavigate, isReloadingApp } from '../page/address';
import { endExpiredCustomerSession, leaveStaffSession } from '../session/sessionLifecycle';
import { getVenueToken } from '../session/shownVenue';
import {
  clearStaffTokens,
  getCustomerAccessToken,
  getStaffAccessToken,
  refreshCustomerTokens,
  refreshStaffTokens,
} from '../session/tokens';
import { buildSettings } from '../buildSettings';
import { asArray } from '../text/values';
import { requirePlatformAnswer, timeoutFor } from './answers';
import { createCsrfKeeper } from './csrf';
import { errorBody, errorStatus, isAuthFailure, isRefused, WordedError } from './errors';
import { HttpError, isWrite, send, type HttpAnswer, type HttpRequest } from './send';

interface ApiRequest extends HttpRequest {
  /** Whose token the request carries; by default its path tells. */
  session?: 'staff' | 'customer';
  /** A request is repeated at most once for each of these reasons. */
  _csrfRetry?: boolean;
  _customerRetry?: boolean;
  _retry?: boolean;
}

/** What a call may say besides its path and its body. */
type ApiOptions = Omit<ApiRequest, 'url' | 'method'>;

/** What callers read of an answer. */
interface ApiAnswer<Data> {
  data: Data;
  /** Only for calls whose success has several meanings. */
  status?: number;
}

/** The platform's origin, without a trailing slash; empty where the page's own origin serves. */
export const getApiBaseUrl = () => buildSettings.platformOrigin;

const withoutBody =
  (method: string) =>
  <Data>(url: string, options?: ApiOptions): Promise<ApiAnswer<Data>> =>
    request<Data>({ ...options, method, url });

const withBody =
  (method: string) =>
  <Data>(url: string, data?: unknown, options?: ApiOptions): Promise<ApiAnswer<Data>> =>
    request<Data>({ ...options, method, url, data });

/** Every request of every screen goes through this client. */
export const apiClient = {
  defaults: { baseURL: getApiBaseUrl() },
  request,
  get: withoutBody('GET'),
  delete: withoutBody('DELETE'),
  post: withBody('POST'),
  put: withBody('PUT'),
  patch: withBody('PATCH'),
};

/** Reads an answer that may be empty, or whose shape the caller checks. */
export async function readAnswer<Answer = unknown>(path: string, options?: ApiOptions): Promise<Answer> {
  const { data } = await apiClient.get<Answer>(path, options);
  return data;
}

/** Reads what should be a list; anything else counts as an empty one. */
export const readList = async <Row>(path: string, options?: ApiOptions) =>
  asArray<Row>(await readAnswer(path, options));

/** Reads what must be a record. An empty answer is a failure, though not of the line: the server did answer. */
export async function readRecord<Stored>(path: string, options?: ApiOptions): Promise<Stored> {
  const answer = await apiClient.get<Stored>(path, options);
  const { data } = answer;
  if (typeof data === 'object' && data !== null) return data;
  throw new HttpError(`The answer to ${path} is no record`, { url: path }, answer as HttpAnswer);
}

/**
 * Whether a refusal says that there is no such record. A guest has no rights that he could lack, so to him every refusal
 * says it; a member of staff is told by 404 alone.
 */
const meansNone = (error: unknown, path: string) =>
  path.startsWith('/api/public/') ? isRefused(error) : errorStatus(error) === 404;

/** Reads a record that the platform may not have yet: then `none` holds. A lost answer is still a failure. */
export async function readRecordOr<Stored extends object>(
  path: string,
  none: Stored,
  options?: ApiOptions,
): Promise<Stored> {
  try {
    const data = await readAnswer<Stored | null>(path, options);
    return typeof data === 'object' && data !== null ? data : none;
  } catch (error) {
    if (meansNone(error, path)) return none;
    throw error;
  }
}

/** Reads a PDF, a picture or a CSV file. */
export const readFile = (path: string, options?: ApiOptions) =>
  readAnswer<Blob>(path, { ...options, responseType: 'blob' });

const writeWith =
  (method: 'post' | 'put' | 'patch') =>
  async <Answer>(path: string, body?: unknown, options?: ApiOptions): Promise<Answer> => {
    const { data } = await apiClient[method]<Answer>(path, body, options);
    return data;
  };

/** Writes that give the body of their answer. A write whose answer nobody reads calls `apiClient` itself. */
export const postRecord = writeWith('post');
export const putRecord = writeWith('put');
export const patchRecord = writeWith('patch');
export async function deleteRecord<Answer>(path: string): Promise<Answer> {
  const { data } = await apiClient.delete<Answer>(path);
  return data;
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

/** Public paths on which a signed-in customer is recognised. */
const CUSTOMER_PATHS =
  /(\/api\/public\/restaurants\/[^/]+\/(reservations|hotel\/book)|\/api\/public\/[^/]+\/(beach\/reservations|takeaway\/orders)|\/api\/push\/mobile\/register)$/;

function sessionOf({ url, session }: ApiRequest) {
  if (session) return session;
  const path = url.split('?', 1)[0] ?? '';
  return url.includes('/api/customer/') || CUSTOMER_PATHS.test(path) ? 'customer' : 'staff';
}

/** The request as it leaves. What it is made from can be sent again with newer tokens. */
async function prepare(asked: ApiRequest): Promise<HttpRequest> {
  if (isWrite(asked)) await csrf.ensure();
  return {
    timeout: timeoutFor(asked),
    withCredentials: true,
    ...asked,
    url: apiClient.defaults.baseURL + asked.url,
    headers: {
      ...asked.headers,
      ...(isWrite(asked) && csrf.headers()),
      // A logout request brings the token of the session that it closes.
      Authorization: asked.headers?.Authorization ?? (await authorisationFor(asked)),
    },
  };
}

/** These tell or change in which venue the session is. */
const TELLS_VENUE = /^\/api\/(auth|consultant\/switch)\//;

async function authorisationFor(asked: ApiRequest): Promise<string | undefined> {
  const asCustomer = sessionOf(asked) === 'customer';
  const getStaffToken = TELLS_VENUE.test(asked.url) ? getStaffAccessToken : getVenueToken;
  const token = await (asCustomer ? getCustomerAccessToken() : getStaffToken());
  return token && `${asCustomer ? 'CustomerBearer' : 'Bearer'} ${token}`;
}

// ── When a request is refused ───────────────────────────────────────────────────────────────────────

type ApiError = HttpError & { config: ApiRequest };

export type Remedy =
  | 'ask-consent'
  | 'ask-mandatory-data'
  | 'renew-csrf'
  | 'renew-customer'
  | 'renew-staff'
  | 'renew-for-guest'
  | 'none';

const isAboutCsrf = (error: unknown) =>
  errorStatus(error) === 403 && /csrf|xsrf/i.test(String(errorBody(error).message));

/** What a refusal calls for; the first rule that applies decides. */
export function remedyFor(error: unknown): Remedy {
  const { config } = error as Partial<ApiError>;
  const status = errorStatus(error);
  if (!config || !status) return 'none';
  const { code } = errorBody(error);
  const under = (part: string) => config.url.includes(part);

  if (status === 403) {
    if (code === 'LEGAL_CONSENT_REQUIRED' && !under('/api/legal/')) return 'ask-consent';
    if (code === 'MANDATORY_DATA_REQUIRED' && !under('/api/hotel/dac7/gate-status'))
      return 'ask-mandatory-data';
    if (isAboutCsrf(error) && isWrite(config) && !config._csrfRetry && !under('/api/auth/'))
      return 'renew-csrf';
  }
  if (status !== 401 || under('/api/auth/') || under('/api/customer/auth/') || under('/api/admin/'))
    return 'none';
  if (sessionOf(config) === 'customer') {
    return !config._customerRetry && config.headers?.Authorization ? 'renew-customer' : 'none';
  }
  if (config._retry) return 'none';
  if (!under('/api/public/')) return 'renew-staff';
  // A guest has no session that could have ended, but the device may hold that of a member of staff.
  return config.headers?.Authorization ? 'renew-for-guest' : 'none';
}

async function request<Data>(asked: ApiRequest): Promise<HttpAnswer<Data>> {
  const prepared = await prepare(asked);
  // On a slow line the old page stands for seconds more, and would send for the new person, or to the new venue.
  if (isReloadingApp()) return new Promise(() => undefined);
  try {
    return await requirePlatformAnswer(await send<Data>(prepared));
  } catch (error) {
    return afterRefusal(error, asked);
  }
}

/** A browser that refuses cookies can't prove where a write comes from. The server's own sentence helps nobody. */
const COOKIES_REFUSED =
  'Il tuo browser blocca i cookie, e senza non possiamo inviare nulla. Consentili per questo sito e riprova.';

async function afterRefusal<Data>(error: unknown, asked: ApiRequest): Promise<HttpAnswer<Data>> {
  if (isAboutCsrf(error) && !navigator.cookieEnabled) throw new WordedError(COOKIES_REFUSED);
  switch (remedyFor(error)) {
    case 'ask-consent':
      window.dispatchEvent(new Event(LEGAL_CONSENT_REQUIRED));
      throw error;

    case 'ask-mandatory-data':
      window.dispatchEvent(new Event(MANDATORY_DATA_REQUIRED));
      throw error;

    case 'renew-csrf':
      await csrf.renew().catch(() => Promise.reject(error));
      return request({ ...asked, _csrfRetry: true });

    case 'renew-customer':
      await renewOrEnd(error, refreshCustomerTokens, endExpiredCustomerSession);
      return request<Data>({ ...asked, _customerRetry: true }).catch(async (second) => {
        if (errorStatus(second) === 401) await endExpiredCustomerSession();
        throw second;
      });

    case 'renew-staff':
      await renewOrEnd(error, refreshStaffTokens, endExpiredStaffSession);
      return request({ ...asked, _retry: true });

    case 'renew-for-guest':
      // Without the member's session, if that is over: a guest isn't led to the staff's login.
      await refreshStaffTokens().catch((failure) =>
        isAuthFailure(failure) ? clearStaffTokens() : Promise.reject(failure),
      );
      return request({ ...asked, _retry: true });

    case 'none':
      if (isRefusedToStaff(error)) window.dispatchEvent(new Event(RIGHT_REFUSED));
      throw error;
  }
}

/** Told when a signed-in member of staff has first to accept the terms, or to give data that the law asks for. */
export const LEGAL_CONSENT_REQUIRED = 'brisko:legal-consent-required';
export const MANDATORY_DATA_REQUIRED = 'brisko:mandatory-data-required';
/** Told when the server refuses him what his screen still offers. */
export const RIGHT_REFUSED = 'orvetta:right-refused';

function isRefusedToStaff(error: unknown): boolean {
  const { config } = error as Partial<ApiError>;
  const isStaffs = config?.headers?.Authorization && sessionOf(config) === 'staff';
  return Boolean(isStaffs) && errorStatus(error) === 403 && isAuthFailure(error);
}

/**
 * Gets the refused request a new token. Only a refusal ends the session: without a network everything
 * stays as it is, and the caller gets "no answer".
 */
async function renewOrEnd(
  refused: unknown,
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
  hardNavigate(`/admin/login?expired=1${returnTo}`);
}
