import { useEffect, useId, useSyncExternalStore } from 'react';
import { createPortal } from 'react-dom';
import { Toaster } from 'sonner';

/** Every frame places a host for its notices; the one that came last speaks, so that nothing is said twice. */
let hosts: string[] = [];
const listeners = new Set<() => void>();

function setHosts(next: string[]): void {
  hosts = next;
  for (const listener of listeners) listener();
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

const classNames = {
  toast: 'toast',
  error: 'toast--error',
  success: 'toast--success',
  warning: 'toast--warning',
  info: 'toast--info',
};

/** The notices, in the top-right corner. They stand beside the application: an open dialog leaves them usable. */
export function AppToaster() {
  const id = useId();
  const speaking = useSyncExternalStore(subscribe, () => hosts.at(-1));

  useEffect(() => {
    setHosts([...hosts, id]);
    return () => setHosts(hosts.filter((host) => host !== id));
  }, [id]);

  if (speaking !== id) return null;
  return createPortal(
    <Toaster
      className="toaster"
      position="top-right"
      containerAriaLabel="Avvisi"
      toastOptions={{ unstyled: true, classNames }}
    />,
    document.body,
  );
}
