import type { ReactNode } from 'react';
import { ConfirmDialog } from './ConfirmDialog';
import { useOpenDialog } from './DialogHost';

interface Question {
  title: ReactNode;
  /** What follows from it. */
  text?: ReactNode;
  /** What will happen, as the button says it. */
  confirm: string;
  /** The way back, where "Annulla" could be taken for what is asked. */
  back?: string;
  /** Nothing is lost by it: the button is no warning. */
  harmless?: boolean;
}

/** Asks first, and acts when the person agrees. */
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
