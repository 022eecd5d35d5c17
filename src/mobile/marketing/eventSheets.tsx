import { useState } from 'react';
import { hapticFeedback, type HapticKind } from '../../core/native/haptics';
import { EVENT_READS, joinEvent, leaveEvent } from '../../marketing/events/venueEventsApi';
import { TextField } from '../../ui/fields/Field';
import { useAction } from '../../ui/useAction';
import { MobileButton } from '../MobileButton';
import { mobileErrorMessage } from '../mobileErrors';
import { MobileSheet } from '../MobileSheet';

interface EventSheetProps {
  event: { id: number; title: string };
  onClose: () => void;
}

const useSheetAction = (
  call: () => Promise<unknown>,
  failed: string,
  haptic: HapticKind,
  close: () => void,
) =>
  useAction(call, {
    failed,
    describe: mobileErrorMessage,
    refresh: EVENT_READS,
    onFailed: () => hapticFeedback('error'),
    onDone() {
      hapticFeedback(haptic);
      close();
    },
  });

const Problem = ({ text }: { text: string | undefined }) =>
  text && (
    <p className="m-problem" role="alert">
      {text}
    </p>
  );

export function JoinEventSheet({ event, onClose }: EventSheetProps) {
  const [position, setPosition] = useState('');
  const join = () => joinEvent(event.id, { venuePositionLabel: position.trim(), linkedMenuId: null });
  const { run, busy, error } = useSheetAction(
    join,
    "Non è stato possibile completare l'iscrizione.",
    'success',
    onClose,
  );
  return (
    <MobileSheet
      open
      title={`Iscriviti a «${event.title}»`}
      onClose={onClose}
      footer={
        <MobileButton block disabled={busy || !position.trim()} onClick={() => void run()}>
          {busy ? 'Invio…' : 'Conferma iscrizione'}
        </MobileButton>
      }
    >
      <TextField
        label="Dove sarà il tuo stand/posizione (obbligatorio)"
        placeholder="es. Stand 12, Padiglione A"
        value={position}
        onChange={setPosition}
      />
      <Problem text={error} />
    </MobileSheet>
  );
}

export function LeaveEventSheet({ event, onClose }: EventSheetProps) {
  const { run, busy, error } = useSheetAction(
    () => leaveEvent(event.id),
    "Non è stato possibile uscire dall'evento.",
    'tap',
    onClose,
  );
  return (
    <MobileSheet
      open
      title={`Uscire da «${event.title}»?`}
      onClose={onClose}
      footer={
        <MobileButton variant="danger" block disabled={busy} onClick={() => void run()}>
          Sì, esci
        </MobileButton>
      }
    >
      <p>La tua iscrizione e la posizione assegnata verranno rimosse.</p>
      <Problem text={error} />
    </MobileSheet>
  );
}
