interface AddRowButtonProps {
  label: string;
  /** Why no row can be added; false while one can. */
  full: string | false;
  onAdd: () => void;
}

/** The end of a list of rows that has a limit. */
export function AddRowButton({ label, full, onAdd }: AddRowButtonProps) {
  return (
    <div className="cluster">
      <button type="button" className="button button--line" disabled={full !== false} onClick={onAdd}>
        {label}
      </button>
      {full && <span className="field__hint">{full}</span>}
    </div>
  );
}
