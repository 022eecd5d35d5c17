import { isAuthFailure } from '../http/errors';
import { reconnectDelayMs } from './eventStream';

interface EventSourceOptions {
  /** Attaches the handlers, to each new source. */
  setup: (source: EventSource) => void;
  delayForAttempt?: (failures: number) => number;
  /** Runs before a new attempt. A refused session ends the stream for good. */
  refreshAuth?: () => Promise<unknown>;
}

/** A stream that needs no token. The browser retries a broken line itself, but gives up after a refusal. */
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
