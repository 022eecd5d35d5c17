import { isAuthFailure } from '../http/errors';
import { reconnectDelayMs } from './eventStream';

interface EventSourceOptions {
  /** Attaches the handlers. Called for each new source. */
  setup: (source: EventSource) => void;
  delayForAttempt?: (failures: number) => number;
  /** Called before each new attempt. If the session is refused, the stream ends for good. */
  refreshAuth?: () => Promise<unknown>;
}

/** Opens a stream that needs no token. Browsers retry a broken connection themselves, but give up after a refusal. */
export function openReconnectingEventSource(url: string, options: EventSourceOptions): () => void {
  const { setup, delayForAttempt = reconnectDelayMs, refreshAuth } = options;
  let current: EventSource;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let failures = 0;
  let stopped = false;

  function open(): void {
    const source = new EventSource(url, { withCredentials: true });
    current = source;
    setup(source);
    source.addEventListener('open', () => (failures = 0));
    source.addEventListener('error', () => {
      if (stopped || source.readyState !== EventSource.CLOSED) return;
      source.close();
      failures += 1;
      timer = setTimeout(reopen, delayForAttempt(failures));
    });
  }

  async function reopen(): Promise<void> {
    try {
      await refreshAuth?.();
    } catch (error) {
      if (isAuthFailure(error)) return;
    }
    if (!stopped) open();
  }

  open();
  return () => {
    stopped = true;
    clearTimeout(timer);
    current.close();
  };
}
