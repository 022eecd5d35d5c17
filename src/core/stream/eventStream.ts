import { connectionRestored } from '../cache/connectionRestored';
import { requirePlatformStream } from '../http/answers';
import { getApiBaseUrl } from '../http/apiClient';
import { isAuthFailure } from '../http/errors';
import { getVenueToken } from '../session/shownVenue';
import { refreshStaffTokens } from '../session/tokens';
import { readSseBody, type SseEvent } from './sseParser';

const STREAM_HEALTHY_MS = 5_000;
const RECONNECT_BASE_MS = 1_000;
const RECONNECT_MAX_MS = 30_000;
const JITTER = 0.25;

/** Returns the delay after this many failures in a row. It varies, so that devices don't all reconnect at once. */
export function reconnectDelayMs(failures: number, random: () => number = Math.random): number {
  if (failures <= 0) return 0;
  const base = Math.min(RECONNECT_BASE_MS * 2 ** Math.min(failures - 1, 10), RECONNECT_MAX_MS);
  return Math.max(0, Math.round(base + base * JITTER * (2 * random() - 1)));
}

interface StreamOptions {
  getToken: () => Promise<string | undefined>;
  refreshAuth: () => Promise<void>;
  onEvent: (event: SseEvent) => void;
  /** Called each time the server answers. Earlier events may have been missed. */
  onOpen?: () => void;
  /** Called each time a connection ends or fails. */
  onBreak?: () => void;
  signal: AbortSignal;
  sleep?: (ms: number) => Promise<void>;
  now?: () => number;
}

/** Waits for the given time, or until the server can be reached again. */
const wait = (ms: number) =>
  new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      stopListening();
      resolve();
    };
    const timer = setTimeout(end, ms);
    const stopListening = connectionRestored.subscribe(end);
  });

/** Encodes the text as UTF-8, because `fetch` refuses headers with characters that don't fit into one byte. */
const asHeaderValue = (text: string) => String.fromCharCode(...new TextEncoder().encode(text));

/** Follows a stream until it is aborted or the session ends. After any other failure, it reconnects. */
export async function runSseStream(url: string, options: StreamOptions): Promise<void> {
  const { getToken, refreshAuth, onEvent, onOpen, signal, sleep = wait, now = Date.now } = options;
  let lastEventId: string | undefined;
  let failures = 0;
  let refreshUsed = false;

  async function open(connection: AbortSignal): Promise<Response> {
    const token = await getToken();
    const headers: Record<string, string> = { Accept: 'text/event-stream' };
    if (token) headers.Authorization = `Bearer ${token}`;
    if (lastEventId) headers['Last-Event-ID'] = asHeaderValue(lastEventId);
    return fetch(url, { headers, credentials: 'include', cache: 'no-store', signal: connection });
  }

  async function follow(response: Response): Promise<void> {
    if (!response.ok) throw new Error(`[sse] HTTP ${response.status}`);
    if (!response.body) throw new Error('[sse] risposta senza body');
    requirePlatformStream(response);
    refreshUsed = false;
    const openedAt = now();
    onOpen?.();
    const take = (event: SseEvent) => {
      if (event.id !== undefined) lastEventId = event.id;
      onEvent(event);
    };
    await readSseBody(response.body, take, (id) => (lastEventId = id));
    failures = now() - openedAt >= STREAM_HEALTHY_MS ? 0 : failures + 1;
  }

  while (!signal.aborted) {
    // Needed to drop a connection that a dead router has forgotten: it would stay open, but silent forever.
    const connection = new AbortController();
    const drop = () => connection.abort();
    const stopListening = connectionRestored.subscribe(drop);
    signal.addEventListener('abort', drop);
    try {
      const response = await open(connection.signal);
      if (response.status === 401) {
        if (refreshUsed) throw new Error('[sse] 401 anche dopo il refresh');
        refreshUsed = true;
        try {
          await refreshAuth();
        } catch (refusal) {
          if (isAuthFailure(refusal)) return;
          throw refusal;
        }
        continue;
      }
      await follow(response);
    } catch {
      if (signal.aborted) return;
      failures = connection.signal.aborted ? 0 : failures + 1;
    } finally {
      stopListening();
      signal.removeEventListener('abort', drop);
      // Without this, a refusal whose body nobody reads would keep its connection open.
      connection.abort();
    }
    if (!signal.aborted) options.onBreak?.();
    const delay = reconnectDelayMs(failures);
    if (delay > 0) {
      await sleep(delay);
      refreshUsed = false;
    }
  }
}

/** Subscribes to a stream of the staff's server, with a handler for each event name. Returns a function to stop it. */
export function authenticatedSse(
  path: string,
  handlers: Record<string, (data: string) => void>,
  onOpen?: () => void,
  onBreak?: () => void,
): () => void {
  const controller = new AbortController();
  void runSseStream(`${getApiBaseUrl()}${path}`, {
    getToken: getVenueToken,
    refreshAuth: refreshStaffTokens,
    signal: controller.signal,
    onOpen,
    onBreak,
    onEvent: ({ event, data }) => {
      try {
        handlers[event]?.(data);
      } catch (error) {
        console.error(`[sse] gestore dell'evento «${event}» fallito:`, error);
      }
    },
  });
  return () => controller.abort();
}
