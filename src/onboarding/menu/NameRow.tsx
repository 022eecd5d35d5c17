import { MoveButtons } from '../../ui/sortable/MoveButtons';
import { takeFocus } from '../../ui/takeFocus';

interface NameRowProps {
  /** What the name is of; it stands in the empty field. */
  placeholder: string;
  name: string;
  onRename: (name: string) => void;
  onRemove: () => void;
  /** It was just added, and waits for its name. */
  isNew?: boolean;
  /** For rows whose order counts. */
  order?: {
    /** "categoria" */
    what: string;
    place: number;
    count: number;
    onMove: (step: -1 | 1) => void;
  };
}

/** One name in a list: its place, the name, and the way out. */
export const NameRow = ({ placeholder, name, onRename, onRemove, isNew, order }: NameRowProps) => (
  <div className="menu-setup__row">
    {order && (
      <span className="menu-setup__move">
        <MoveButtons
          {...order}
          name={name}
          up={`Sposta ${order.what} su`}
          down={`Sposta ${order.what} giù`}
          className="button--icon"
        />
      </span>
    )}
    <input
      ref={isNew ? takeFocus : undefined}
      className="input"
      aria-label={placeholder}
      placeholder={placeholder}
      value={name}
      onChange={({ target }) => onRename(target.value)}
    />
    <button
      type="button"
      className="button button--plain button--danger"
      aria-label={`Rimuovi ${name.trim() || placeholder}`}
      onClick={onRemove}
    >
      <span className="menu-setup__remove">Rimuovi</span>
      <span className="menu-setup__remove-sign">✕</span>
    </button>
  </div>
);
