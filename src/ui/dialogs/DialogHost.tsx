import {
  createContext,
  useCallback,
  useContext,
  useState,
  type PropsWithChildren,
  type ReactNode,
} from 'react';

type OpenDialog = (draw: (close: () => void) => ReactNode) => void;

const DialogContext = createContext<OpenDialog>(() => {
  throw new Error('a DialogHost is missing above');
});

/** Opens a dialog that stays when the card or row that asked for it moves or goes. */
export const useOpenDialog = () => useContext(DialogContext);

/** Shows the dialogs of what lies below, one at a time. */
export function DialogHost({ children }: PropsWithChildren) {
  const [dialog, setDialog] = useState<ReactNode>(null);
  const open = useCallback<OpenDialog>((draw) => setDialog(draw(() => setDialog(null))), []);
  return (
    <DialogContext value={open}>
      {children}
      {dialog}
    </DialogContext>
  );
}
