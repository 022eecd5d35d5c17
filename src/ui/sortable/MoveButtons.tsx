import { announceMove } from '../announce';
import '../../styles/ui/sortable.css';

interface MoveButtonsProps {
  /** The name of the item, which is read out with its new position. */
  name: string;
  place: number;
  count: number;
  /** The labels of the two buttons. */
  up: string;
  down: string;
  /** True while nothing can be moved, for instance while the last move is being saved. */
  held?: boolean;
  className?: string;
  onMove: (step: -1 | 1) => void;
}

/** Buttons that move an item up or down in a list. They stay focusable at the ends of the list. */
export function MoveButtons(props: MoveButtonsProps) {
  const {
    name,
    place,
    count,
    up,
    down,
    held = false,
    className = 'button--quiet button--icon',
    onMove,
  } = props;

  const button = (sign: string, label: string, step: -1 | 1) => {
    const to = place + step;
    const isHeld = held || to < 0 || to >= count;
    return (
      <button
        type="button"
        className={`button move-button ${className}`}
        title={label}
        aria-label={label}
        aria-disabled={isHeld}
        onClick={() => {
          if (isHeld) return;
          announceMove(name, to, count);
          onMove(step);
        }}
      >
        {sign}
      </button>
    );
  };

  return (
    <>
      {button('↑', up, -1)}
      {button('↓', down, 1)}
    </>
  );
}
