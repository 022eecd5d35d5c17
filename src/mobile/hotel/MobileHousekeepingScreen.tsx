import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useAuth } from '../../core/session/staffSession';
import { pluralize, joinWithDots } from '../../core/text/values';
import { floorLabel, sortRoomsByNumber, type HotelRoom } from '../../hotel/hotelModel';
import { housekeepingQuery, isRoomAt, moveRoom } from '../../hotel/housekeeping/housekeepingApi';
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
import { NoAccess } from './NoAccess';
import { RoomGrid, type RoomGridTile } from './RoomGrid';

const HOUSEKEEPING_LABELS = {
  DIRTY: 'da pulire',
  CLEANING: 'in pulizia',
  CLEAN: 'pulita',
  INSPECTED: 'ispezionata',
};
const HOUSEKEEPING_TONES = { DIRTY: 'late', CLEANING: 'ready', CLEAN: 'other', INSPECTED: 'mine' } as const;
const HOUSEKEEPING_ACTION_KINDS = {
  DIRTY: 'advance',
  CLEANING: 'advance',
  CLEAN: 'inspect',
  INSPECTED: 'reset',
} as const;

const ACTION_LOOKS = {
  advance: { leading: '→', variant: 'primary' },
  inspect: { leading: '🔍', variant: 'ghost' },
  reset: { leading: '↺', variant: 'secondary' },
} as const;

const toGridTile = ({ id, roomNumber, floor, housekeepingStatus }: HotelRoom): RoomGridTile => ({
  roomId: id,
  roomNumber,
  floor: floorLabel(floor),
  state: HOUSEKEEPING_LABELS[housekeepingStatus],
  tone: HOUSEKEEPING_TONES[housekeepingStatus],
});

function housekeepingSummary(rooms: HotelRoom[]): string {
  if (rooms.length === 0) return 'Nessuna camera configurata';
  const dirty = rooms.filter(({ housekeepingStatus }) => housekeepingStatus === 'DIRTY').length;
  return `${pluralize(dirty, 'camera', 'camere', 'Nessuna camera')} da pulire`;
}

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
  const rooms = useQuery({ ...housekeepingQuery, refetchInterval: 20_000 });
  const [openId, setOpenId] = useState<number>();
  const open = rooms.data?.find(({ id }) => id === openId);
  useMobileHeader({ title: 'Camere', subtitle: rooms.data && housekeepingSummary(rooms.data) });
  return (
    <AsyncView query={rooms} what="le camere" empty="Nessuna camera configurata.">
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
          {open && <MobileHousekeepingSheet room={open} onClose={() => setOpenId(undefined)} />}
        </>
      )}
    </AsyncView>
  );
}

function MobileHousekeepingSheet({ room, onClose }: { room: HotelRoom; onClose: () => void }) {
  const status = room.housekeepingStatus;
  const next = HOUSEKEEPING_NEXT_STATUS[status];
  const isSeen = useSeenStatus(status);
  const { run, busy, error } = useAction(moveRoom, {
    ...hapticOutcome('Non è stato possibile aggiornare lo stato della camera.', onClose),
    isDone: isRoomAt,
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
          onClick={() => isSeen(next) && void run(room, next)}
        >
          {busy ? 'Salvataggio…' : HOUSEKEEPING_ACTION_LABELS[status]}
        </MobileButton>
      }
    >
      <div className="stack">
        <p className="soft">{joinWithDots(HOUSEKEEPING_LABELS[status], floorLabel(room.floor))}</p>
        <FailureLine>{error}</FailureLine>
        <p>{room.roomTypeName}</p>
      </div>
    </MobileSheet>
  );
}
