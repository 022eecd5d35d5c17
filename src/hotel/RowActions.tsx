import type { ReactNode } from 'react';

interface RowActionsProps {
  /** Follows each verb for those who don't see the row: "la fascia Adulti". */
  subject?: string;
  disabled?: boolean;
  /** A row is being deleted: the next one waits. */
  removing?: boolean;
  onEdit: () => void;
  onRemove: () => void;
  /** Further buttons, before these two. */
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
