import { useState, type ReactNode } from 'react';
import { ConfirmDialog } from '../dialogs/ConfirmDialog';

interface RepeatWords {
  title: string;
  /** Explains what happens if the request is sent again, and where to check first. */
  text: ReactNode;
  confirm: string;
  back: string;
}

/**
 * For requests without an ID, which may be done twice if they are repeated after a lost answer. Asks users to check
 * first what became of the last one.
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
