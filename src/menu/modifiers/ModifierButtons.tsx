import { useState } from 'react';
import { ConfirmDialog } from '../../ui/dialogs/ConfirmDialog';

/** What groups of options and the options in them have in common. */

interface MoveButtonsProps {
  name: string;
  busy: boolean;
  isFirst: boolean;
  isLast: boolean;
  onMove: (step: -1 | 1) => void;
}

export const MoveButtons = ({ name, busy, isFirst, isLast, onMove }: MoveButtonsProps) => (
  <>
    <button
      type="button"
      className="button button--quiet button--icon"
      aria-label={`Sposta «${name}» più su`}
      disabled={busy || isFirst}
      onClick={() => onMove(-1)}
    >
      ↑
    </button>
    <button
      type="button"
      className="button button--quiet button--icon"
      aria-label={`Sposta «${name}» più giù`}
      disabled={busy || isLast}
      onClick={() => onMove(1)}
    >
      ↓
    </button>
  </>
);

interface DeleteButtonProps {
  disabled: boolean;
  title?: string;
  question: string;
  /** What will happen, as the button of the question says it. */
  confirm: string;
  onConfirm: () => void;
}

/** Asks before it deletes. */
export function DeleteButton({ disabled, title, question, confirm, onConfirm }: DeleteButtonProps) {
  const [isAsking, setIsAsking] = useState(false);
  return (
    <>
      <button
        type="button"
        className="button button--quiet modifier-delete"
        disabled={disabled}
        title={title}
        onClick={() => setIsAsking(true)}
      >
        Elimina
      </button>
      {isAsking && (
        <ConfirmDialog
          title={question}
          confirm={confirm}
          onClose={() => setIsAsking(false)}
          onConfirm={() => {
            setIsAsking(false);
            onConfirm();
          }}
        />
      )}
    </>
  );
}
