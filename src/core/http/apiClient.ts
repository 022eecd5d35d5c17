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
  /** Whose token the request carries. By default, the path decides. */
  session?: 'staff' | 'customer';
  /** Set on a repeated request, so that it is repeated only once for each of these reasons. */
  _csrfRetry?: boolean;
  _customerRetry?: boolean;
  _retry?: boolean;
}

type ApiOptions = Omit<ApiRequest, 'url' | 'method'>;

interface ApiAnswer<Data> {
  data: Data;
  /** Only needed for calls that have more than one success status. */
  status?: number;
}

/** Returns the platform's origin without a trailing slash, or an empty text if it is the page's own origin. */
export const getApiBaseUrl = () => buildSettings.platformOrigin;

const withoutBody =
  (method: string) =>
  <Data>(url: string, options?: ApiOptions): Promise<ApiAnswer<Data>> =>
    request<Data>({ ...options, method, url });

const withBody =
  (method: string) =>
  <Data>(url: string, data?: unknown, options?: ApiOptions): Promise<ApiAnswer<Data>> =>
    request<Data>({ ...options, method, url, data });

/** All screens send their requests through this client. */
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

/** Reads a list. Anything else counts as an empty one. */
export const readList = async <Row>(path: string, options?: ApiOptions) =>
  asArray<Row>(await readAnswer(path, options));

/** Reads a record. An empty answer is a failure, but not of the connection, because the server did answer. */
export async function readRecord<Stored>(path: string, options?: ApiOptions): Promise<Stored> {
  const answer = await apiClient.get<Stored>(path, options);
  const { data } = answer;
  if (typeof data === 'object' && data !== null) return data;
  throw new HttpError(`The answer to ${path} is no record`, { url: path }, answer as HttpAnswer);
}

/**
 * True if a refusal means that the record doesn't exist. Guests have no rights that could be missing, so for them every
 * refusal means this. For staff, only a 404 does.
 */
const meansNone = (error: unknown, path: string) =>
  path.startsWith('/api/public/') ? isRefused(error) : errorStatus(error) === 404;

/** Reads a record that may not exist yet, and returns `none` in that case. A lost answer is still a failure. */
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

/** Writes that return the body of the answer. If nobody needs it, use `apiClient` directly. */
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

/** Fetches a token in the background, before the first write needs it. */
export function bootstrapCsrfToken(): void {
  csrf.ensure().catch((error) => console.error('[csrf] background CSRF bootstrap failed:', error));
}

// ── Outgoing requests ───────────────────────────────────────────────────────────────────────────────

/** Public paths that recognise a signed-in customer. */
const CUSTOMER_PATHS =
  /(\/api\/public\/restaurants\/[^/]+\/(reservations|hotel\/book)|\/api\/public\/[^/]+\/(beach\/reservations|takeaway\/orders)|\/api\/push\/mobile\/register)$/;

function sessionOf({ url, session }: ApiRequest) {
  if (session) return session;
  const path = url.split('?', 1)[0] ?? '';
  return url.includes('/api/customer/') || CUSTOMER_PATHS.test(path) ? 'customer' : 'staff';
}

/** Returns the request as it is sent. `asked` stays unchanged, so that it can be sent again with newer tokens. */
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
      // A logout request brings the token of the session that it ends.
      Authorization: asked.headers?.Authorization ?? (await authorisationFor(asked)),
    },
  };
}

/** Calls that read or change the session's venue. */
const TELLS_VENUE = /^\/api\/(auth|consultant\/switch)\//;

async function authorisationFor(asked: ApiRequest): Promise<string | undefined> {
  const asCustomer = sessionOf(asked) === 'customer';
  const getStaffToken = TELLS_VENUE.test(asked.url) ? getStaffAccessToken : getVenueToken;
  const token = await (asCustomer ? getCustomerAccessToken() : getStaffToken());
  return token && `${asCustomer ? 'CustomerBearer' : 'Bearer'} ${token}`;
}

// ── Refused requests ────────────────────────────────────────────────────────────────────────────────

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

/** Returns how to react to a refusal. The first matching rule wins. */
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
  // Guests have no session that could expire, but the device may still have that of a member of staff.
  return config.headers?.Authorization ? 'renew-for-guest' : 'none';
}

async function request<Data>(asked: ApiRequest): Promise<HttpAnswer<Data>> {
  const prepared = await prepare(asked);
  // On a slow connection, the old page stays for seconds, and would send as the new user or to the new venue.
  if (isReloadingApp()) return new Promise(() => undefined);
  try {
    return await requirePlatformAnswer(await send<Data>(prepared));
  } catch (error) {
    return afterRefusal(error, asked);
  }
}

/** Replaces the server's message, which helps nobody. Without cookies, no write can prove where it comes from. */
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
      // If the member's session is over, continue without it: a guest must not end up at the staff's login.
      await refreshStaffTokens().catch((failure) =>
        isAuthFailure(failure) ? clearStaffTokens() : Promise.reject(failure),
      );
      return request({ ...asked, _retry: true });

    case 'none':
      if (isRefusedToStaff(error)) window.dispatchEvent(new Event(RIGHT_REFUSED));
      throw error;
  }
}

/** Dispatched when a signed-in member must first accept the terms, or provide data that the law requires. */
export const LEGAL_CONSENT_REQUIRED = 'brisko:legal-consent-required';
export const MANDATORY_DATA_REQUIRED = 'brisko:mandatory-data-required';
/** Dispatched when the server refuses a member something that the screen still offers. */
export const RIGHT_REFUSED = 'orvetta:right-refused';

function isRefusedToStaff(error: unknown): boolean {
  const { config } = error as Partial<ApiError>;
  const isStaffs = config?.headers?.Authorization && sessionOf(config) === 'staff';
  return Boolean(isStaffs) && errorStatus(error) === 403 && isAuthFailure(error);
}

/**
 * Renews the token after a refusal. Ends the session only if the renewal is refused, too: without a network, everything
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

/** Leads to the login, and from there back to this page. Runs only once, however many requests were refused. */
export async function endExpiredStaffSession(): Promise<void> {
  // At the login, the session is already over: a late 401 of an earlier request must not reload the form.
  if (currentRoute().startsWith('/admin/login')) return;
  await (ending ??= leaveForLogin());
}

async function leaveForLogin(): Promise<void> {
  await leaveStaffSession();
  const route = currentRoute();
  const returnTo = route.startsWith('/admin') ? `&returnTo=${encodeURIComponent(route)}` : '';
  hardNavigate(`/admin/login?expired=1${returnTo}`);
}
