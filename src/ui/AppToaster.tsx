import { useEffect, useId, useSyncExternalStore } from 'react';
import { createPortal } from 'react-dom';
import { Listeners } from '../core/listeners';
import { Toaster } from './notices';

/**
 * Every frame places a host for its notices, and only one is active, so that nothing is shown twice. It is
 * the first: that one stays when the frame changes, and so do the notices that it shows.
 */
let hosts: string[] = [];
const listeners = new Listeners();

function setHosts(next: string[]): void {
  hosts = next;
  listeners.notify();
}

/**
 * The notices, in the top-right corner. Several make a pile no higher than the page's header, which spreads
 * when it is pointed at. They stand beside the application: an open dialog leaves them usable.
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
      // The style sheet limits the pile. A limit here would hide a failure behind three later notices.
      visibleToasts={Infinity}
      containerAriaLabel="Avvisi"
      toastOptions={{ unstyled: true, className: 'toast dark', duration: 6_000 }}
    />,
    document.body,
  );
}
