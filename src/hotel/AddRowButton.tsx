interface AddRowButtonProps {
  label: string;
  /** Why no more rows can be added, or false if they can. */
  full: string | false;
  onAdd: () => void;
}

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
