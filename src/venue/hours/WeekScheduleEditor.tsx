/*
 * Shows a week of opening hours as one row per day and reports each edit as a whole new schedule.
 * It keeps no schedule of its own: the props hold the week, and an edit climbs from a time input
 * through its day row, which builds new shifts, to the editor, which swaps that day into the week.
 * Problems travel the other way, down to the one input they belong to. Because the values come
 * back through props, a parent that ignores the change callback leaves the inputs as they were.
 */
import { useId } from 'react';
import { CheckField } from '../../ui/fields/Field';
import { FieldError } from '../../ui/fields/FieldError';
import { toast } from '../../ui/notices';
import {
  finishTime,
  MAX_SHIFTS,
  mayBecomeTime,
  TIME_FORMAT_TEXTS,
  WEEK_DAY_LABELS,
  WEEK_DAYS,
  withoutSeconds,
  type ScheduleProblem,
  type Shift,
  type WeekSchedule,
  type WeekScheduleDay,
} from '../weekSchedule';
import '../../styles/venue/week-schedule.css';

interface WeekScheduleEditorProps {
  schedule: WeekSchedule;
  onChange: (schedule: WeekSchedule) => void;
  /** The reason why the week couldn't be saved. Its field is marked. */
  problem?: ScheduleProblem;
}

/**
 * Each click on the add button puts this same object into the list, possibly twice in one day.
 * That works because edits replace a shift with a spread copy and don't write to it.
 */
const NEW_SHIFT: Shift = { startTime: '12:00', endTime: '14:00' };

export function WeekScheduleEditor({ schedule, onChange, problem }: WeekScheduleEditorProps) {
  // Rows follow the order of WEEK_DAYS, whatever order the schedule has. A day that the schedule
  // lacks gives an empty array, which flatMap drops, so it gets no row. The entries must stay the
  // schedule's own objects: the change handler finds the day to replace by identity, and a copy
  // made here would match nothing.
  const days = WEEK_DAYS.flatMap((code) => schedule.find(({ dayOfWeek }) => dayOfWeek === code) ?? []);
  return (
    <div className="week-schedule">
      {days.map((day) => (
        <DayRow
          key={day.dayOfWeek}
          day={day}
          problem={problem?.dayOfWeek === day.dayOfWeek ? problem : undefined}
          onChange={(fields) =>
            onChange(schedule.map((entry) => (entry === day ? { ...day, ...fields } : entry)))
          }
        />
      ))}
    </div>
  );
}

/** Finds an impossible time while it is typed. An error shown on blur would move the button that is being pressed. */
const findTypingProblem = ({ shifts }: WeekScheduleDay) =>
  shifts
    .flatMap((shift, place) =>
      (['startTime', 'endTime'] as const).map((field) => ({
        shift: place,
        field,
        message: TIME_FORMAT_TEXTS[field],
        text: withoutSeconds(shift[field]),
      })),
    )
    .find(({ text }) => !mayBecomeTime(text));

interface DayRowProps {
  day: WeekScheduleDay;
  problem: ScheduleProblem | undefined;
  onChange: (fields: Partial<WeekScheduleDay>) => void;
}

function DayRow({ day, problem: saveProblem, onChange }: DayRowProps) {
  const { dayOfWeek, enabled, shifts } = day;
  // A problem from the parent wins over one found while typing, so a row shows one message at a
  // time. Closed days skip the typing check because their time inputs are hidden.
  const problem = saveProblem ?? (enabled ? findTypingProblem(day) : undefined);
  const problemId = useId();
  const name = WEEK_DAY_LABELS[dayOfWeek];
  const isFull = shifts.length >= MAX_SHIFTS;

  // Both inputs of a shift come from here, so they differ only in the field they read and write.
  // For the second shift on Monday, place is 1 and the label says turno 2. The array method with()
  // returns a new array, which leaves the previous schedule untouched. Only the input whose place
  // and field match the problem gets the id, and with it the invalid mark.
  const timeField = (shift: Shift, place: number, field: keyof Shift) => (
    <TimeField
      label={`${name}, ${field === 'startTime' ? 'inizio' : 'fine'} del turno ${place + 1}`}
      value={withoutSeconds(shift[field])}
      problemId={problem?.shift === place && problem.field === field ? problemId : undefined}
      onChange={(time) => onChange({ shifts: shifts.with(place, { ...shift, [field]: time }) })}
    />
  );

  return (
    <div className={`week-schedule__day${enabled ? '' : ' week-schedule__day--closed'}`}>
      <CheckField label={name} checked={enabled} onChange={(open) => onChange({ enabled: open })} />
      {enabled ? (
        <div className="week-schedule__shifts">
          {shifts.map((shift, place) => (
            // oxlint-disable-next-line react/no-array-index-key -- a shift has nothing but its place
            <div key={place} className="week-schedule__shift">
              {timeField(shift, place, 'startTime')}
              <span aria-hidden="true">→</span>
              {timeField(shift, place, 'endTime')}
              <button
                type="button"
                className="button button--danger button--plain button--icon"
                aria-label={`${name}, togli il turno ${place + 1}`}
                onClick={() => onChange({ shifts: shifts.toSpliced(place, 1) })}
              >
                ×
              </button>
            </div>
          ))}
          <button
            type="button"
            className="button button--quiet"
            disabled={isFull}
            onClick={() => onChange({ shifts: [...shifts, NEW_SHIFT] })}
          >
            <span className="visually-hidden">{name}: </span>
            {isFull ? `max ${MAX_SHIFTS}` : '+ turno'}
          </button>
        </div>
      ) : (
        <span className="small">Chiuso</span>
      )}
      {problem && <FieldError id={problemId}>{problem.message}</FieldError>}
    </div>
  );
}

/** Adds the colon after two digits, but not while the user is deleting it. */
const appendTimeColon = (typed: string, before: string) =>
  /^\d\d$/.test(typed) && before.length < 2 ? `${typed}:` : typed;

interface TimeFieldProps {
  label: string;
  value: string;
  onChange: (time: string) => void;
  problemId: string | undefined;
}

function TimeField({ label, value, onChange, problemId }: TimeFieldProps) {
  // Handles both keystrokes and the finished text on blur. Going from "1" to "12" gives "12:", and
  // a colon typed next makes "12::", which shrinks back to "12:". Deleting the colon from "12:"
  // leaves "12", since the earlier text already had three characters.
  function type(typed: string): void {
    // Users who type the colon themselves would get two.
    const time = appendTimeColon(typed, value).replace(/:[:.,]/, ':');
    // Leaving a field that needs no finishing, or typing a second colon, ends here, so the parent
    // gets no change for it.
    if (time === value) return;
    if (time !== '24:00') return onChange(time);
    toast.info('24:00 non esiste — convertito in 23:59', { id: 'normalize-2400', duration: 2_500 });
    onChange('23:59');
  }

  // The text completed on blur goes through the same function as typing, so a 24:00 that only
  // appears then is converted too.
  return (
    <input
      className="input num"
      inputMode="numeric"
      autoComplete="off"
      maxLength={5}
      placeholder="00:00"
      aria-label={label}
      aria-invalid={problemId ? true : undefined}
      aria-describedby={problemId}
      value={value}
      onChange={({ target }) => type(target.value)}
      onBlur={() => type(finishTime(value))}
    />
  );
}
