import { MoveButtons } from '../../ui/sortable/MoveButtons';
import { takeFocus } from '../../ui/takeFocus';

interface NameRowProps {
  /** Says what is being named. Also the accessible name. */
  placeholder: string;
  name: string;
  onRename: (name: string) => void;
  onRemove: () => void;
  /** True if the row was just added. It then gets the focus. */
  isNew?: boolean;
  /** Only for rows that can be moved. */
  order?: {
    /** For example "categoria". */
    what: string;
    place: number;
    count: number;
    onMove: (step: -1 | 1) => void;
  };
}

/** A name in a list, with buttons to move and remove it. */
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
