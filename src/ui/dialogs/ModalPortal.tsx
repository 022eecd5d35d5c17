import { useEffect, type PropsWithChildren } from 'react';
import { createPortal } from 'react-dom';

/** One token for each open dialog. The page is inert while there are any. */
const openDialogs = new Set<symbol>();

function restPage(): void {
  const resting = openDialogs.size > 0;
  document.body.classList.toggle('app-modal-open', resting);
  const app = document.getElementById('root');
  app?.toggleAttribute('inert', resting);
  if (resting) app?.setAttribute('aria-hidden', 'true');
  else app?.removeAttribute('aria-hidden');
}

/** Makes the app inert while a dialog is open. */
export function useInertPage(resting = true): void {
  useEffect(() => {
    if (!resting) return;
    const token = Symbol('dialog');
    openDialogs.add(token);
    restPage();
    return () => {
      openDialogs.delete(token);
      restPage();
    };
  }, [resting]);
}

/** Renders a dialog outside the app, which is inert in the meantime. */
export function ModalPortal({ open = true, children }: PropsWithChildren<{ open?: boolean }>) {
  useInertPage(open);
  return open ? createPortal(children, document.body) : null;
}
