import { useEffect, useSyncExternalStore, type ReactNode } from 'react';
import type { ExternalToast, ToasterProps } from 'sonner';
import { Listeners } from '../core/listeners';

/**
 * Shows notices ("toasts") in a corner of the page. Their library is loaded with the first one: most guests never see
 * any, and their pages are 10 KB smaller without it. If it can't be loaded, the texts are shown without it.
 */

type Library = typeof import('sonner');
type Kind = 'message' | 'success' | 'info' | 'warning' | 'error';

interface Notice {
  kind: Kind;
  text: ReactNode;
  options: ExternalToast & { id: number | string };
}

interface Notices {
  library?: Library;
  isMissing?: boolean;
  waiting: readonly Notice[];
}

const PLAIN_FOR_MS = 6_000;

/** How long to wait for the library: on a dead connection, a request may hang for minutes. */
const LIBRARY_PATIENCE_MS = 2_000;

let state: Notices = { waiting: [] };
const listeners = new Listeners();

function change(next: Partial<Notices>): void {
  state = { ...state, ...next };
  listeners.notify();
}

let loading: Promise<void> | undefined;
function load(): void {
  if (loading) return;
  setTimeout(() => state.library || change({ isMissing: true }), LIBRARY_PATIENCE_MS);
  // oxlint-disable-next-line eslint/no-restricted-imports
  loading = import('sonner').then(
    (library) => change({ library, isMissing: false }),
    () => {
      loading = undefined;
      change({ isMissing: true });
    },
  );
}

const drop = (dropped: readonly Notice[]) =>
  change({ waiting: state.waiting.filter((notice) => !dropped.includes(notice)) });

let said = 0;
/** Returns how many notices there have been so far. */
export const countNotices = () => said;

function say(kind: Kind) {
  return (text: ReactNode, options: ExternalToast = {}): number | string => {
    said += 1;
    const notice = { kind, text, options: { ...options, id: options.id ?? `notice-${said}` } };
    change({ waiting: [...state.waiting.filter((other) => other.options.id !== notice.options.id), notice] });
    load();
    return notice.options.id;
  };
}

export const toast = Object.assign(say('message'), {
  message: say('message'),
  success: say('success'),
  info: say('info'),
  warning: say('warning'),
  error: say('error'),
  dismiss(id?: number | string): void {
    drop(state.waiting.filter(({ options }) => id === undefined || options.id === id));
    state.library?.toast.dismiss(id);
  },
});

export function Toaster(props: ToasterProps) {
  const { library, isMissing, waiting } = useSyncExternalStore(listeners.subscribe, () => state);

  // Staff are told about a lost connection by a notice, so the library must be loaded before that happens.
  useEffect(() => {
    if (document.documentElement.dataset.area === 'staff') load();
  }, []);

  // The library's own host is listening by now, because the effects of children run first.
  useEffect(() => {
    if (waiting.length === 0) return undefined;
    if (library) {
      for (const { kind, text, options } of waiting) library.toast[kind](text, options);
      drop(waiting);
    }
    const timer = isMissing ? setTimeout(drop, PLAIN_FOR_MS, waiting) : undefined;
    return () => clearTimeout(timer);
  }, [library, isMissing, waiting]);

  if (library) return <library.Toaster {...props} />;
  if (!isMissing) return null;
  return (
    <div className="toaster toaster--plain" role="status">
      {waiting.map(({ kind, text, options }) => (
        <p key={options.id} className="toast" data-type={kind}>
          {text}
        </p>
      ))}
    </div>
  );
}
