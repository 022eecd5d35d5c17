import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { localIsoDate } from '../../core/text/dates';
import { AsyncView } from '../../ui/AsyncView';
import { Dialog } from '../../ui/dialogs/Dialog';
import { SelectField, TextAreaField, TextField } from '../../ui/fields/Field';
import { NumberField } from '../../ui/fields/NumberField';
import { notKnown } from '../../ui/lostAnswers';
import { SaveOrCancel } from '../../ui/SaveOrCancel';
import { Tabs } from '../../ui/Tabs';
import { useAction } from '../../ui/useAction';
import { FieldGroup } from '../FieldGroup';
import { hotelRoomsQuery } from '../hotelApi';
import type { BillingUnit } from '../hotelModel';
import { boardKeys, createStay } from './staysApi';

const UNITS = [
  { id: 'NIGHTLY', label: 'Notturno' },
  { id: 'DAILY', label: 'Giornaliero' },
  { id: 'HOURLY', label: 'Orario' },
] as const;

function oneNightFromToday() {
  const tomorrow = new Date();
  tomorrow.setDate(tomorrow.getDate() + 1);
  return {
    guestName: '',
    guestEmail: '',
    guestPhone: '',
    notes: '',
    checkinAt: `${localIsoDate()}T14:00`,
    checkoutAt: `${localIsoDate(tomorrow)}T11:00`,
  };
}

export function NewStayDialog({ onClose }: { onClose: () => void }) {
  const rooms = useQuery(hotelRoomsQuery);
  const [texts, setTexts] = useState(oneNightFromToday);
  const [chosenRoomId, setRoomId] = useState<number>();
  const [billingUnit, setBillingUnit] = useState<BillingUnit>('NIGHTLY');
  const [adults, setAdults] = useState(1);
  const [children, setChildren] = useState(0);
  const roomId =
    chosenRoomId ?? (rooms.data?.find(({ status }) => status === 'AVAILABLE') ?? rooms.data?.[0])?.id;
  const bind = (field: keyof typeof texts) => ({
    value: texts[field],
    onChange: (text: string) => setTexts({ ...texts, [field]: text }),
  });
  const { run, busy, error } = useAction(createStay, {
    refresh: boardKeys,
    done: 'Soggiorno creato.',
    failed: 'Errore durante la creazione.',
    ifLost: notKnown('il soggiorno è stato creato'),
    inPlace: true,
    onDone: onClose,
  });

  function submit(): void {
    if (roomId === undefined) return;
    void run({
      ...texts,
      roomId,
      billingUnit,
      guestEmail: texts.guestEmail || undefined,
      guestPhone: texts.guestPhone || undefined,
      notes: texts.notes || undefined,
      adults,
      children,
    });
  }

  return (
    <Dialog
      title="Nuovo soggiorno"
      busy={busy}
      error={error}
      onClose={onClose}
      onSubmit={submit}
      actions={
        <SaveOrCancel
          label={busy ? 'Creazione...' : 'Crea soggiorno'}
          disabled={roomId === undefined}
          onCancel={onClose}
        />
      }
    >
      <TextField
        label="Nome ospite"
        placeholder="es. Mario Rossi"
        required
        maxLength={255}
        {...bind('guestName')}
      />
      <div className="hotel-fields__pair">
        <TextField label="Email (opzionale)" type="email" {...bind('guestEmail')} />
        <TextField label="Telefono (opzionale)" type="tel" {...bind('guestPhone')} />
      </div>
      <AsyncView query={rooms} what="le camere" empty="Nessuna camera configurata.">
        {(all) => (
          <SelectField label="Camera" value={roomId} onChange={(id) => setRoomId(Number(id))}>
            {all.map(({ id, roomNumber, roomTypeName, status }) => (
              <option
                key={id}
                value={id}
              >{`${roomNumber} — ${roomTypeName ?? ''}${status === 'AVAILABLE' ? '' : ` (${status})`}`}</option>
            ))}
          </SelectField>
        )}
      </AsyncView>
      <FieldGroup label="Tipo soggiorno">
        <Tabs label="Tariffa" options={UNITS} value={billingUnit} onChange={setBillingUnit} />
      </FieldGroup>
      <div className="form-grid">
        <TextField label="Check-in" type="datetime-local" required {...bind('checkinAt')} />
        <TextField label="Check-out" type="datetime-local" required {...bind('checkoutAt')} />
      </div>
      <div className="hotel-fields__pair">
        <NumberField
          label="Adulti"
          required
          value={adults}
          onChange={(count = 1) => setAdults(Math.max(1, count))}
        />
        <NumberField
          label="Bambini"
          value={children}
          onChange={(count = 0) => setChildren(Math.max(0, count))}
        />
      </div>
      <TextAreaField label="Note (opzionale)" rows={2} {...bind('notes')} />
    </Dialog>
  );
}
