/*
 * Two sheets for taking part in an event: one asks for the position of the stand and joins, the
 * other asks for confirmation and leaves. The parent decides when a sheet is mounted and which
 * event it concerns. Both close through onClose after a successful write, refresh EVENT_READS, and
 * stay open with the error shown when the write fails.
 */
import { useState } from 'react';
import { EVENT_READS, isJoined, isLeft, joinEvent, leaveEvent } from '../../marketing/events/venueEventsApi';
import { POSITION_MISSING } from '../../marketing/events/venueEventsModel';
import { TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { FailureLine } from '../../ui/reading/FailureLine';
import { useAction } from '../../ui/writing/useAction';
import { MobileButton } from '../MobileButton';
import { MobileSheet } from '../MobileSheet';
import { hapticOutcome } from '../outcomes';

interface EventSheetProps {
  event: { id: number; title: string };
  onClose: () => void;
}

export function JoinEventSheet({ event, onClose }: EventSheetProps) {
  const [position, setPosition] = useState('');
  // The check works on trimmed text, so a position of three spaces counts as missing.
  const { errors, check } = useFieldErrors({ position: !position.trim() && POSITION_MISSING });
  // The position is trimmed again for sending: " Stand 12 " goes out as "Stand 12". Awaiting
  // before void drops the answer but still lets a rejection reach useAction.
  const { run, busy, error } = useAction(
    async () => void (await joinEvent(event.id, { venuePositionLabel: position.trim(), linkedMenuId: null })),
    {
      ...hapticOutcome("Non è stato possibile completare l'iscrizione.", onClose),
      isDone: isJoined(event.id),
      refresh: EVENT_READS,
    },
  );
  // The button calls check first, and run is reached only if it passes, so a missing position
  // shows under the field without a request.
  return (
    <MobileSheet
      open
      title={`Iscriviti a «${event.title}»`}
      busy={busy}
      onClose={onClose}
      footer={
        <MobileButton block disabled={busy} onClick={() => check() && void run()}>
          {busy ? 'Invio…' : 'Conferma iscrizione'}
        </MobileButton>
      }
    >
      <TextField
        label="Dove sarà il tuo stand/posizione (obbligatorio)"
        placeholder="es. Stand 12, Padiglione A"
        error={errors.position}
        value={position}
        onChange={setPosition}
      />
      <FailureLine>{error}</FailureLine>
    </MobileSheet>
  );
}

export function LeaveEventSheet({ event, onClose }: EventSheetProps) {
  // Nothing has to be validated here, so the button runs the action directly. The sheet itself is
  // the confirmation step.
  const { run, busy, error } = useAction(async () => void (await leaveEvent(event.id)), {
    ...hapticOutcome("Non è stato possibile uscire dall'evento.", onClose, 'tap'),
    isDone: isLeft(event.id),
    refresh: EVENT_READS,
  });
  return (
    <MobileSheet
      open
      title={`Uscire da «${event.title}»?`}
      busy={busy}
      onClose={onClose}
      footer={
        <MobileButton variant="danger" block disabled={busy} onClick={() => void run()}>
          Sì, esci
        </MobileButton>
      }
    >
      <p>La tua iscrizione e la posizione assegnata verranno rimosse.</p>
      <FailureLine>{error}</FailureLine>
    </MobileSheet>
  );
}
