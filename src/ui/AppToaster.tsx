import { useEffect, useId, useSyncExternalStore } from 'react';
import { createPortal } from 'react-dom';
import { Listeners } from '../core/listeners';
import { Toaster } from './notices';

/**
 * Every frame has a host for notices, but only the first one is active, so that no notice shows twice. The first one
 * stays when the frame changes, and so do its notices.
 */
let hosts: string[] = [];
const listeners = new Listeners();

function setHosts(next: string[]): void {
  hosts = next;
  listeners.notify();
}

/**
 * Shows notices in the top-right corner. Several of them form a stack no higher than the page's header, which expands
 * on hover. They are outside the app's root, so they stay usable while a dialog is open.
 */
export function AppToaster() {
  const id = useId();
  const speaking = useSyncExternalStore(listeners.subscribe, () => hosts[0]);

  useEffect(() => {
    setHosts([...hosts, id]);
    return () => setHosts(hosts.filter((host) => host !== id));
  }, [id]);

  if (speaking !== id) return null;
  return createPortal(
    <Toaster
      className="toaster"
      position="top-right"
      offset={{ top: 'calc(12px + env(safe-area-inset-top))' }}
      mobileOffset={{ top: 'calc(6px + env(safe-area-inset-top))', left: 12, right: 12 }}
      gap={4}
      // The style sheet limits the stack. A limit here would hide an error behind three later notices.
      visibleToasts={Infinity}
      containerAriaLabel="Avvisi"
      toastOptions={{ unstyled: true, className: 'toast dark', duration: 6_000 }}
    />,
    document.body,
  );
}
