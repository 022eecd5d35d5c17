/*
 * Edits the weekly opening hours through ready-made presets, a day-by-day editor and free notes.
 * The schedule and notes live in the parent's form and change only through `change`; the pressed
 * preset and the typing state are local. The schedule's problem is worked out again at each
 * render, but reaches the editor only when the focus is outside it.
 */
import { useState, type FocusEvent } from 'react';
import { TextAreaField } from '../../ui/fields/Field';
import { FieldError } from '../../ui/fields/FieldError';
import { WeekScheduleEditor } from '../../venue/hours/WeekScheduleEditor';
import { findScheduleProblem, WEEK_DAYS, type Shift } from '../../venue/weekSchedule';
import type { WelcomeFieldErrors, WelcomeForm } from './welcomeStep';

/** The props of each part of the first step. */
export interface WelcomeFields {
  form: WelcomeForm;
  change: (fields: Partial<WelcomeForm>) => void;
  errors: WelcomeFieldErrors;
}

const shift = (startTime: string, endTime: string): Shift => ({ startTime, endTime });

/** Each preset opens the whole week. The last one changes nothing. */
const WELCOME_TIME_PRESETS: readonly { label: string; shifts?: Shift[] }[] = [
  { label: 'Colazione', shifts: [shift('07:00', '12:00')] },
  { label: 'Pranzo + Cena', shifts: [shift('12:00', '15:00'), shift('19:00', '23:00')] },
  { label: 'Solo Cena', shifts: [shift('19:00', '23:30')] },
  { label: 'Continuato', shifts: [shift('12:00', '23:30')] },
  { label: 'Personalizzato' },
];

export function WelcomeHours({ form, change, errors }: WelcomeFields) {
  // Remembers the last preset clicked, not what the schedule contains: editing the hours
  // afterwards leaves the chip pressed. No chip is pressed at first.
  const [preset, setPreset] = useState<string>();
  const [isTyping, setTyping] = useState(false);
  const schedule = form.schedule;
  const problem = findScheduleProblem(schedule);
  // The general message appears only if the step reports an error in the hours and the schedule
  // has no specific problem. Otherwise the editor shows that problem, and two messages would
  // compete.
  const isNeverOpen = errors.openingHours && !problem;

  function apply({ label, shifts }: (typeof WELCOME_TIME_PRESETS)[number]): void {
    setPreset(label);
    // 'Personalizzato' stops here: its chip is pressed and the current hours stay.
    if (!shifts) return;
    // Replaces the whole week, including days that were closed. 'Pranzo + Cena' gives each day
    // 12:00–15:00 and 19:00–23:00. The shifts are copied so that the days share no objects with
    // each other or with the preset.
    change({
      schedule: WEEK_DAYS.map((dayOfWeek) => ({
        dayOfWeek,
        enabled: true,
        shifts: shifts.map((times) => ({ ...times })),
      })),
    });
  }

  // `|| undefined` removes the attribute when there is no error, since React would write `false`
  // as the text "false". In the editor's wrapper, moving between two inner fields keeps the typing
  // state, because `relatedTarget` is still inside; leaving it ends the state and lets the problem
  // appear.
  return (
    <section className="form-section" data-invalid={errors.openingHours || undefined}>
      <h3>Giorni e orari di lavoro (obbligatorio)</h3>
      <FieldError>
        {isNeverOpen && 'Seleziona almeno un giorno e compila l’orario di apertura e chiusura.'}
      </FieldError>
      <div className="cluster" role="group" aria-label="Orari già pronti">
        {WELCOME_TIME_PRESETS.map((choice) => (
          <button
            key={choice.label}
            type="button"
            className="chip"
            aria-pressed={choice.label === preset}
            onClick={() => apply(choice)}
          >
            {choice.label}
          </button>
        ))}
      </div>
      {/* A shift shows no errors while it is being typed. */}
      <div
        // Safari doesn't focus a clicked button. This takes the focus instead, so that no error appears and moves it.
        tabIndex={-1}
        onFocus={() => setTyping(true)}
        onBlur={({ currentTarget, relatedTarget }: FocusEvent) =>
          setTyping(currentTarget.contains(relatedTarget))
        }
      >
        <WeekScheduleEditor
          schedule={schedule}
          problem={isTyping ? undefined : problem}
          onChange={(schedule) => change({ schedule })}
        />
      </div>
      <TextAreaField
        label="Note sugli orari (facoltative)"
        rows={2}
        placeholder="es. Chiusi il 25 dicembre. La cucina chiude mezz'ora prima."
        hint="Per i casi che una tabella non regge: chiusure stagionali, festività, orari diversi per un servizio. Comparirà sotto la tabella degli orari nella pagina Contatti del tuo sito; la modifichi quando vuoi da Sito → Contatti."
        value={form.openingHoursNotes}
        onChange={(openingHoursNotes) => change({ openingHoursNotes })}
      />
    </section>
  );
}
