/*
 * Edits a time of day with dropdowns, in the 24-hour or the 12-hour format. It keeps no state: the
 * parts are read from `value` at each render, and each pick sends a whole time or an empty string
 * to `onChange`. The parent must store that string and pass it back, or the dropdowns keep their
 * old choice.
 */
import { twoDigits } from '../../core/text/dates';
import { from12Hour, to12Hour, type TimeFormat } from './timeOfDay';

const upTo = (length: number) => Array.from({ length }, (_, index) => twoDigits(index));
const HOURS = upTo(24);
const MINUTES = upTo(60);
/**
 * Without leading zeros, because these must equal `String(hour)` for the current hour to be
 * selected.
 */
const HOURS_12 = Array.from({ length: 12 }, (_, index) => String(index + 1));

interface ScheduleTimeFieldProps {
  label: string;
  /** HH:MM, or an empty string for no time. */
  value: string;
  format: TimeFormat;
  optional: boolean;
  onChange: (time: string) => void;
}

export const ScheduleTimeField = (props: ScheduleTimeFieldProps) => (
  <fieldset className="menus-group">
    <legend className="field__label">{props.label}</legend>
    <div className="menus-time">
      {props.format === '24' ? <Entry24 {...props} /> : <Entry12 {...props} />}
    </div>
  </fieldset>
);

function Entry24({ label, value, optional, onChange }: ScheduleTimeFieldProps) {
  // An empty value splits into one empty part, so both dropdowns are blank. "09:30" gives "09" and
  // "30".
  const [hour = '', minute = ''] = value.split(':');
  // Only an optional time gets the blank option. Picking it in either dropdown sends an empty
  // string, which clears the whole time. A first hour without minutes gets "00", so "09" is sent
  // as "09:00".
  const none = optional ? [''] : [];
  return (
    <>
      <Selector
        name={`${label} — ora (24h)`}
        options={[...none, ...HOURS]}
        value={hour}
        onPick={(picked) => onChange(picked && `${picked}:${minute || '00'}`)}
      />
      :
      <Selector
        name={`${label} — minuti`}
        options={[...none, ...MINUTES]}
        value={minute}
        disabled={!value}
        onPick={(picked) => onChange(picked && `${hour}:${picked}`)}
      />
    </>
  );
}

function Entry12({ label, value, onChange }: ScheduleTimeFieldProps) {
  if (!value)
    return (
      <select className="input" aria-label={label} value="" onChange={({ target }) => onChange(target.value)}>
        <option value="">— Nessun orario —</option>
        <option value="12:00">Imposta orario…</option>
      </select>
    );
  // Each dropdown changes one part and recombines it with the other two, so changing 12:30 PM to
  // AM sends "00:30".
  const { hour, minute, period } = to12Hour(value);
  return (
    <>
      <Selector
        name={`${label} — ora`}
        options={HOURS_12}
        value={String(hour)}
        onPick={(picked) => onChange(from12Hour(Number(picked), minute, period))}
      />
      :
      <Selector
        name={`${label} — minuti`}
        options={MINUTES}
        value={twoDigits(minute)}
        onPick={(picked) => onChange(from12Hour(hour, Number(picked), period))}
      />
      <Selector
        name={`${label} — AM o PM`}
        options={['AM', 'PM']}
        value={period}
        onPick={(picked) => onChange(from12Hour(hour, minute, picked))}
      />
    </>
  );
}

interface SelectorProps {
  name: string;
  options: string[];
  value: string;
  disabled?: boolean;
  onPick: (value: string) => void;
}

const Selector = ({ name, options, onPick, ...select }: SelectorProps) => (
  <select className="input" aria-label={name} {...select} onChange={({ target }) => onPick(target.value)}>
    {options.map((option) => (
      <option key={option} value={option}>
        {option || '—'}
      </option>
    ))}
  </select>
);
