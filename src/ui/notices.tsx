import { useEffect, useSyncExternalStore, type ReactNode } from 'react';
import type { ExternalToast, ToasterProps } from 'sonner';
import { Listeners } from '../core/listeners';

/**
 * Notices ("toasts") in the corner of the page. Their library is fetched with the first one: most guests never see
 * any, and their pages load 10 KB less. If the library can't be fetched, the texts are shown without it.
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

/** On a dead line a request may hang for minutes. */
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
/** Grows with each notice. */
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

  // Staff are told of a lost network by a notice: their library must be loaded before it goes.
  useEffect(() => {
    if (document.documentElement.dataset.area === 'staff') load();
  }, []);

  // By now the library's own host listens: the effects of what is inside run first.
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
