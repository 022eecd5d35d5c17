import { announceMove } from '../announce';
import '../../styles/ui/sortable.css';

interface MoveButtonsProps {
  /** What is moved: its new place is read out. */
  name: string;
  place: number;
  count: number;
  /** What the two buttons are called. */
  up: string;
  down: string;
  /** Nothing can be moved now, for instance while the last move is being saved. */
  held?: boolean;
  className?: string;
  onMove: (step: -1 | 1) => void;
}

/** Move one thing of a list by a place. They stay in reach of the keyboard at the list's ends. */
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
