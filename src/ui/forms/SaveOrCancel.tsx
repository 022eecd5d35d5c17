interface SaveOrCancelProps {
  label: string;
  disabled?: boolean;
  onCancel: () => void;
}

/** The two buttons at the foot of a form. */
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
