/**
 * Renders the two buttons that end a form: cancelling calls `onCancel`, while the main button
 * submits the surrounding form and has no click handler.
 */
interface SaveOrCancelProps {
  label: string;
  disabled?: boolean;
  onCancel: () => void;
}

export function SaveOrCancel({ label, disabled, onCancel }: SaveOrCancelProps) {
  return (
    <>
      <button type="button" className="button" onClick={onCancel}>
        Annulla
      </button>
      <button type="submit" className="button button--main" disabled={disabled}>
        {label}
      </button>
    </>
  );
}
