/*
 * Provides the date and time input of a scheduled post and the sentence that tells when it will
 * appear. Both work on the local text value of the input, and the lower limit comes from the
 * server clock instead of the device's.
 */
import { useState } from 'react';
import { serverNow } from '../../core/http/serverClock';
import { toDateTimeLocalValue } from '../../core/text/dates';
import { TextField } from '../../ui/fields/Field';
import { postDayLabel } from './socialModel';

const timeFormat = new Intl.DateTimeFormat('it-IT', { hour: '2-digit', minute: '2-digit' });

export function scheduleNoteText(scheduledAtLocal: string): string {
  // Text without a zone, such as 2030-05-01T20:30, is read as local time. An empty field gives an
  // invalid date, which must be caught here because `Intl.DateTimeFormat` throws a RangeError on
  // it.
  const moment = new Date(scheduledAtLocal);
  return Number.isNaN(moment.getTime())
    ? 'Il post uscirà da solo, al minuto.'
    : `Il post uscirà da solo, al minuto: ${postDayLabel(moment)} alle ${timeFormat.format(moment)}.`;
}

interface PostMomentFieldProps {
  label?: string;
  value: string;
  onChange: (scheduledAtLocal: string) => void;
  hint?: string;
  error?: string;
  disabled: boolean;
}

/** The time of a scheduled post. The earliest time is updated on focus, because the composer may be open for hours. */
export function PostMomentField({ label = 'Data e ora', ...field }: PostMomentFieldProps) {
  const [earliest, setEarliest] = useState(() => toDateTimeLocalValue(serverNow()));
  return (
    <TextField
      {...field}
      type="datetime-local"
      label={label}
      min={earliest}
      onFocus={() => setEarliest(toDateTimeLocalValue(serverNow()))}
    />
  );
}
