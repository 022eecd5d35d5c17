import { useState, type ReactNode } from 'react';
import { ConfirmDialog } from '../dialogs/ConfirmDialog';

interface RepeatWords {
  title: string;
  /** What happens if it is sent again, and where to look first. */
  text: ReactNode;
  confirm: string;
  back: string;
}

/**
 * For requests without an id of their own: repeated after a lost answer, they may be done twice. So the person is asked
 * whether he has found out what became of the first.
 */
export function useRepeatDialog({ text, ...words }: RepeatWords) {
  const [asked, setAsked] = useState<{ send: () => unknown }>();
  return {
    sendOrAsk: (isInDoubt: boolean, send: () => unknown) => void (isInDoubt ? setAsked({ send }) : send()),
    dialog: asked && (
      <ConfirmDialog
        {...words}
        onClose={() => setAsked(undefined)}
        onConfirm={() => {
          setAsked(undefined);
          asked.send();
        }}
      >
        {text}
      </ConfirmDialog>
    ),
  };
}
