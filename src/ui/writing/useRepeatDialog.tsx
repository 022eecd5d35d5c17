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
 * For what carries no id: sent again after a lost answer, the server would take it for a second one. So the person is
 * asked whether he has found out.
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
