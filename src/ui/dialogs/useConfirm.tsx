import type { ReactNode } from 'react';
import { ConfirmDialog } from './ConfirmDialog';
import { useOpenDialog } from './DialogHost';

interface Question {
  title: ReactNode;
  /** The consequences of the action. */
  text?: ReactNode;
  /** The label of the confirming button. It names the action. */
  confirm: string;
  /** The label of the other button, for cases where "Annulla" could be mistaken for the action itself. */
  back?: string;
  /** True if nothing can be lost, so that the button doesn't look like a warning. */
  harmless?: boolean;
}

/** Returns a function that asks for confirmation before it runs an action. */
export function useConfirm() {
  const openDialog = useOpenDialog();
  return ({ text, ...question }: Question, act: () => unknown) =>
    openDialog((close) => (
      <ConfirmDialog
        {...question}
        onClose={close}
        onConfirm={() => {
          close();
          act();
        }}
      >
        {text}
      </ConfirmDialog>
    ));
}
