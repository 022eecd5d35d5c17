import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useAuth } from '../../core/session/staffSession';
import { counted } from '../../core/text/values';
import { sortRoomsByNumber, type HotelRoom } from '../../hotel/hotelModel';
import {
  HOUSEKEEPING_STEPS,
  housekeepingQuery,
  setHousekeepingStatus,
} from '../../hotel/housekeeping/housekeepingApi';
import { AsyncView } from '../../ui/AsyncView';
import { useAction } from '../../ui/useAction';
import { FailureLine } from '../../venue/VenueForm';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';
import { MobileTile } from '../MobileTile';
import { felt, floorLabel, NoAccess } from './receptionParts';

const LOOKS = {
  DIRTY: { label: 'da pulire', tone: 'late', sign: '→', variant: 'primary' },
  CLEANING: { label: 'in pulizia', tone: 'ready', sign: '→', variant: 'primary' },
  CLEAN: { label: 'pulita', tone: 'other', sign: '🔍', variant: 'ghost' },
  INSPECTED: { label: 'ispezionata', tone: 'mine', sign: '↺', variant: 'secondary' },
} as const;

function housekeepingSummary(rooms: HotelRoom[]): string {
  if (rooms.length === 0) return 'Nessuna camera configurata';
  const dirty = rooms.filter(({ housekeepingStatus }) => housekeepingStatus === 'DIRTY').length;
  return `${counted(dirty, 'camera', 'camere', 'Nessuna camera')} da pulire`;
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
          <div className="m-grid m-hotel__board">
            {sortRoomsByNumber(all).map(({ id, roomNumber, floor, housekeepingStatus }) => {
              const { label, tone } = LOOKS[housekeepingStatus];
              return (
                <MobileTile
                  key={id}
                  title={roomNumber}
                  value={floorLabel(floor)}
                  state={label}
                  tone={tone}
                  ariaLabel={`Camera ${roomNumber}, ${label}`}
                  onClick={() => setOpenId(id)}
                />
              );
            })}
          </div>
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
  const { label, sign, variant } = LOOKS[room.housekeepingStatus];
  const step = HOUSEKEEPING_STEPS[room.housekeepingStatus];
  const { run, busy, error } = useAction(
    () => setHousekeepingStatus(room.id, step.next),
    felt('Non è stato possibile aggiornare lo stato della camera.', onClose),
  );
  return (
    <MobileSheet
      open
      title={`Camera ${room.roomNumber}`}
      onClose={onClose}
      footer={
        <MobileButton size="hot" block variant={variant} disabled={busy} onClick={() => void run()}>
          {busy ? 'Salvataggio…' : `${sign} ${step.label}`}
        </MobileButton>
      }
    >
      <div className="stack">
        <p className="soft">{[label, floorLabel(room.floor)].filter(Boolean).join(' · ')}</p>
        <FailureLine>{error}</FailureLine>
        <p>{room.roomTypeName}</p>
      </div>
    </MobileSheet>
  );
}
