import { createContext, use, useCallback, useState, type PropsWithChildren, type ReactNode } from 'react';
import { useLocation } from 'react-router';
import { DialogBoundary } from './DialogBoundary';

type OpenDialog = (draw: (close: () => void) => ReactNode) => void;

interface Opened {
  /** The page that opened it. */
  pathname: string;
  dialog: ReactNode;
  close: () => void;
}

const DialogContext = createContext<OpenDialog | undefined>(undefined);

/** Returns a function that opens a dialog, which stays even if the card or row that opened it is removed. */
export function useOpenDialog(): OpenDialog {
  const open = use(DialogContext);
  if (!open) throw new Error("useOpenDialog needs a DialogHost above it, as in the staff's frame");
  return open;
}

/** Shows the dialogs of all pages below it, one at a time. A dialog closes with the page that opened it. */
export function DialogHost({ children }: PropsWithChildren) {
  const { pathname } = useLocation();
  const [opened, setOpened] = useState<Opened>();
  if (opened && opened.pathname !== pathname) setOpened(undefined);

  const open = useCallback<OpenDialog>(
    (draw) => {
      // A save that finishes after its dialog was closed must not close the next one.
      const close = () => setOpened((now) => (now?.close === close ? undefined : now));
      setOpened({ pathname, dialog: draw(close), close });
    },
    [pathname],
  );

  return (
    <DialogContext value={open}>
      {children}
      {opened && <DialogBoundary onClose={opened.close}>{opened.dialog}</DialogBoundary>}
    </DialogContext>
  );
}
