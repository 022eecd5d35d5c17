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
  order?: MoveButtonsProps;
}

/** One name in a list: its place, the name, and the way out. */
export const NameRow = ({ placeholder, name, onRename, onRemove, isNew, order }: NameRowProps) => (
  <div className="menu-setup__row">
    {order && <MoveButtons {...order} />}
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

interface MoveButtonsProps {
  /** "categoria" */
  what: string;
  isFirst: boolean;
  isLast: boolean;
  onMove: (by: -1 | 1) => void;
}

const MoveButtons = ({ what, isFirst, isLast, onMove }: MoveButtonsProps) => (
  <span className="menu-setup__move">
    <button
      type="button"
      className="button button--icon"
      aria-label={`Sposta ${what} su`}
      disabled={isFirst}
      onClick={() => onMove(-1)}
    >
      ↑
    </button>
    <button
      type="button"
      className="button button--icon"
      aria-label={`Sposta ${what} giù`}
      disabled={isLast}
      onClick={() => onMove(1)}
    >
      ↓
    </button>
  </span>
);
