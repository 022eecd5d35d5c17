import type { ReactNode } from 'react';

interface RowActionsProps {
  /** Names the row in the buttons' accessible labels: "la fascia Adulti". */
  subject?: string;
  disabled?: boolean;
  /** True while a row is being deleted: the next deletion has to wait. */
  removing?: boolean;
  onEdit: () => void;
  onRemove: () => void;
  /** More buttons, shown before these two. */
  children?: ReactNode;
}

export function RowActions({ subject, disabled, removing, onEdit, onRemove, children }: RowActionsProps) {
  return (
    <div className="record__actions">
      {children}
      <button
        type="button"
        className="button button--small button--quiet"
        aria-label={subject && `Modifica ${subject}`}
        disabled={disabled}
        onClick={onEdit}
      >
        Modifica
      </button>
      <button
        type="button"
        className="button button--small button--plain button--danger"
        aria-label={subject && `Elimina ${subject}`}
        disabled={disabled || removing}
        onClick={onRemove}
      >
        Elimina
      </button>
    </div>
  );
}
