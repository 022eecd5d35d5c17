import { MobileTile, type MobileTileTone } from '../MobileTile';
import { haveNames } from './roomLabels';
import '../../styles/mobile/mobile-hotel.css';

export interface RoomGridTile {
  roomId: number;
  roomNumber: string;
  guestName?: string;
  floor: string;
  state: string;
  tone: MobileTileTone;
  /** The tile of a guest who leaves on the day another one arrives. Grouped by state, it is among the departures. */
  leaving?: RoomGridTile;
}

interface RoomGridProps {
  tiles: readonly RoomGridTile[];
  /** Every state that a tile can have, with the most urgent one first. */
  states: readonly string[];
  onOpen: (roomId: number) => void;
}

/** How many full-size tiles fit on a phone's screen. */
const ROOMS_IN_SIGHT = 40;

/**
 * Shows the rooms of a phone's board. If they don't fit on one screen, they are grouped by state, with the most urgent
 * ones first, and the tiles are smaller because the heading names their state.
 */
export function RoomGrid({ tiles, states, onOpen }: RoomGridProps) {
  if (tiles.length <= ROOMS_IN_SIGHT) return <Tiles tiles={tiles} onOpen={onOpen} />;
  const all = tiles.flatMap((tile) => (tile.leaving ? [tile, tile.leaving] : [tile]));
  return states.map((state) => {
    const here = all.filter((tile) => tile.state === state);
    return (
      here.length > 0 && (
        <section key={state} className="m-hotel__state" aria-label={state}>
          <h2>
            {state} <span className="soft num">{here.length}</span>
          </h2>
          <Tiles tiles={here} onOpen={onOpen} isGathered />
        </section>
      )
    );
  });
}

function Tiles({ tiles, onOpen, isGathered }: Omit<RoomGridProps, 'states'> & { isGathered?: boolean }) {
  const width = !isGathered && haveNames(tiles) ? 'm-grid--names' : '';
  return (
    <div className={`m-grid m-hotel__board ${width}`} data-names={tiles.some(({ guestName }) => guestName)}>
      {tiles.map(({ roomId, roomNumber, guestName, floor, state, tone }) => (
        <MobileTile
          key={roomId}
          title={roomNumber}
          value={guestName ?? floor}
          state={!isGathered && state}
          tone={tone}
          ariaLabel={[`Camera ${roomNumber}`, state, guestName].filter(Boolean).join(', ')}
          onClick={() => onOpen(roomId)}
        />
      ))}
    </div>
  );
}
