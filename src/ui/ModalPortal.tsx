import { useEffect, type PropsWithChildren } from 'react';
import { createPortal } from 'react-dom';

/** One token for each open dialog. While there is one, the page behind is at rest. */
const openDialogs = new Set<symbol>();

function restPage(): void {
  const resting = openDialogs.size > 0;
  document.body.classList.toggle('app-modal-open', resting);
  const app = document.getElementById('root');
  app?.toggleAttribute('inert', resting);
  if (resting) app?.setAttribute('aria-hidden', 'true');
  else app?.removeAttribute('aria-hidden');
}

/** Draws a dialog beside the application, which can't be used meanwhile. */
export function ModalPortal({ open = true, children }: PropsWithChildren<{ open?: boolean }>) {
  useEffect(() => {
    if (!open) return;
    const token = Symbol('dialog');
    openDialogs.add(token);
    restPage();
    return () => {
      openDialogs.delete(token);
      restPage();
    };
  }, [open]);

  return open ? createPortal(children, document.body) : null;
}
