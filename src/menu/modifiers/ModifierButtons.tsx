/*
 * Adds Italian labels that name the item to the shared move buttons, and puts a confirmation
 * dialog between a click on delete and the deletion. The caller supplies the question and the
 * action, and the delete button itself only remembers whether it is asking.
 */
import { useState, type ComponentProps } from 'react';
import { ConfirmDialog } from '../../ui/dialogs/ConfirmDialog';
import { MoveButtons } from '../../ui/sortable/MoveButtons';

/** Buttons that groups of options and single options share. */

type ModifierMoveProps = Omit<ComponentProps<typeof MoveButtons>, 'up' | 'down' | 'className'>;

/**
 * The labels come after the caller's props, so they win over them.
 */
export const ModifierMoveButtons = (move: ModifierMoveProps) => (
  <MoveButtons {...move} up={`Sposta «${move.name}» più su`} down={`Sposta «${move.name}» più giù`} />
);

interface DeleteButtonProps {
  disabled: boolean;
  title?: string;
  question: string;
  /** The label of the button that confirms, which says what will happen. */
  confirm: string;
  onConfirm: () => void;
}

/** Asks for confirmation first. */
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
            // Closes the dialog before the action starts, so it doesn't stay open while the
            // deletion runs.
            setIsAsking(false);
            onConfirm();
          }}
        />
      )}
    </>
  );
}
