/*
 * Lets housekeeping staff see the rooms by cleaning state and move a room one step along its
 * cycle. The board polls the server and lays the steps still waiting in the outbox over the
 * answer, so the grid, the header count and the open sheet agree on one list. Tapping a tile opens
 * a sheet whose single button performs the next step, either sent directly or queued. The
 * permission check sits in a separate outer component, so nothing is fetched for a role without
 * access.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { hapticFeedback } from '../../core/native/haptics';
import { useAuth } from '../../core/session/staffSession';
import { pluralize, joinWithDots } from '../../core/text/values';
import { floorLabel, sortRoomsByNumber, type HotelRoom } from '../../hotel/hotelModel';
import { housekeepingQuery, moveRoom } from '../../hotel/housekeeping/housekeepingApi';
import {
  HOUSEKEEPING_ACTION_LABELS,
  HOUSEKEEPING_NEXT_STATUS,
} from '../../hotel/housekeeping/housekeepingModel';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { useSeenStatus } from '../../ui/writing/seenStatus';
import { useAction } from '../../ui/writing/useAction';
import { hapticOutcome } from '../outcomes';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';
import { useOutbox } from '../outbox/outbox';
import { sendOrQueue } from '../outbox/sendOrQueue';
import {
  HOUSEKEEPING_LABELS,
  isCleaningQueued,
  queueCleaningStep,
  withQueuedCleaning,
} from './cleaningOutbox';
import { NoAccess } from './NoAccess';
import { RoomGrid, type RoomGridTile } from './RoomGrid';

/**
 * The tones must match the colour legend printed under the grid. Tiles look them up by status, so
 * a new status needs an entry here too.
 */
const HOUSEKEEPING_TONES = { DIRTY: 'late', CLEANING: 'ready', CLEAN: 'other', INSPECTED: 'mine' } as const;
/**
 * Keyed by the state a room is in now, and describes the step that leaves it. A CLEAN room
 * therefore has the kind `inspect`, and an INSPECTED one has `reset`.
 */
const HOUSEKEEPING_ACTION_KINDS = {
  DIRTY: 'advance',
  CLEANING: 'advance',
  CLEAN: 'inspect',
  INSPECTED: 'reset',
} as const;

/**
 * Spread straight into the button's props, so the keys here must be prop names of `MobileButton`.
 */
const ACTION_LOOKS = {
  advance: { leading: '→', variant: 'primary' },
  inspect: { leading: '🔍', variant: 'ghost' },
  reset: { leading: '↺', variant: 'secondary' },
} as const;

/**
 * Turns a room into what the grid needs. The state text comes from the same label table as the
 * grid's `states` list, so the two match exactly.
 */
const toGridTile = ({ id, roomNumber, floor, housekeepingStatus }: HotelRoom): RoomGridTile => ({
  roomId: id,
  roomNumber,
  floor: floorLabel(floor),
  state: HOUSEKEEPING_LABELS[housekeepingStatus],
  tone: HOUSEKEEPING_TONES[housekeepingStatus],
});

/**
 * With five rooms, two DIRTY and one CLEANING, the count is 2: a room already being cleaned no
 * longer counts as waiting.
 */
function housekeepingSummary(rooms: HotelRoom[]): string {
  // Without this case, a hotel with no rooms would read as if there were simply nothing left to
  // clean.
  if (rooms.length === 0) return 'Nessuna camera configurata';
  const dirty = rooms.filter(({ housekeepingStatus }) => housekeepingStatus === 'DIRTY').length;
  return `${pluralize(dirty, 'camera', 'camere', 'Nessuna camera')} da pulire`;
}

/**
 * The board is its own component so that its hooks, including the polling query, start only once
 * the permission is there.
 */
export default function MobileHousekeepingScreen() {
  return useAuth().hasPermission('HOUSEKEEPING') ? (
    <MobileHousekeepingBoard />
  ) : (
    <NoAccess title="Pulizie">
      Il tuo ruolo non ha il permesso «Pulizie». Chiedi al titolare di aggiungerlo dal pannello Team.
    </NoAccess>
  );
}

export function MobileHousekeepingBoard() {
  // Asks again every 20 seconds, so steps made on other devices appear without a manual reload.
  const { data, error, refetch } = useQuery({ ...housekeepingQuery, refetchInterval: 20_000 });
  const { pending } = useOutbox();
  // Everything below uses `rooms`, not `data`. With the raw answer, a room whose step is still
  // queued would jump back to its old state. While nothing has loaded, `rooms` stays undefined.
  const rooms = data && withQueuedCleaning(data, pending);
  // Keeps the id, not the room, so that an open sheet follows each new poll result.
  const [openId, setOpenId] = useState<number>();
  // Undefined if no sheet is open, and also if the room has gone from the list. The sheet then
  // disappears by itself.
  const open = rooms?.find(({ id }) => id === openId);
  // A slow step may end when the next room is already open, and must not close its sheet.
  const close = () => setOpenId((now) => (now === openId ? undefined : now));
  useMobileHeader({ title: 'Camere', subtitle: rooms && housekeepingSummary(rooms) });
  return (
    <AsyncView query={{ data: rooms, error, refetch }} what="le camere" empty="Nessuna camera configurata.">
      {(all) => (
        <>
          <RoomGrid
            tiles={sortRoomsByNumber(all).map(toGridTile)}
            states={Object.values(HOUSEKEEPING_LABELS)}
            onOpen={setOpenId}
          />
          <p className="help">
            Rosso = da pulire · ambra = in pulizia · grigio = pulita, da ispezionare · verde = ispezionata
          </p>
          {open && (
            <MobileHousekeepingSheet
              room={open}
              isQueued={isCleaningQueued(pending, open.id)}
              onClose={close}
            />
          )}
        </>
      )}
    </AsyncView>
  );
}

interface HousekeepingSheetProps {
  room: HotelRoom;
  /** True if the room's last step is waiting in the outbox. */
  isQueued: boolean;
  onClose: () => void;
}

function MobileHousekeepingSheet({ room, isQueued, onClose }: HousekeepingSheetProps) {
  const status = room.housekeepingStatus;
  // Computed from the displayed status, which already includes a queued step. A second step made
  // offline thus continues from the first one.
  const next = HOUSEKEEPING_NEXT_STATUS[status];
  // A tap starts the step only if this check accepts `next`. Otherwise the tap does nothing and
  // shows no error.
  const isSeen = useSeenStatus(status);
  // `sendOrQueue` gets both routes and is told whether an earlier step of this room still waits.
  // The two routes must carry the same `next`, or the result would depend on the connection.
  const move = () =>
    sendOrQueue(
      isQueued,
      () => queueCleaningStep(room, next),
      () => moveRoom(room, next),
    );
  const { run, busy, error } = useAction(move, {
    ...hapticOutcome('Non è stato possibile aggiornare lo stato della camera.'),
    // Stands after the spread, so it takes precedence over an `onDone` from `hapticOutcome`. It
    // gives the feedback first and then calls `onClose`, which ignores the call if another room
    // has been opened meanwhile.
    onDone(feel) {
      hapticFeedback(feel);
      onClose();
    },
  });
  return (
    <MobileSheet
      open
      title={`Camera ${room.roomNumber}`}
      onClose={onClose}
      footer={
        <MobileButton
          size="hot"
          block
          {...ACTION_LOOKS[HOUSEKEEPING_ACTION_KINDS[status]]}
          disabled={busy}
          onClick={() => isSeen(next) && void run()}
        >
          {busy ? 'Salvataggio…' : HOUSEKEEPING_ACTION_LABELS[status]}
        </MobileButton>
      }
    >
      <div className="stack">
        <p className="soft">{joinWithDots(HOUSEKEEPING_LABELS[status], floorLabel(room.floor))}</p>
        {isQueued && <p className="soft">In attesa di rete — parte da sé appena torna il collegamento.</p>}
        <FailureLine>{error}</FailureLine>
        <p>{room.roomTypeName}</p>
      </div>
    </MobileSheet>
  );
}
