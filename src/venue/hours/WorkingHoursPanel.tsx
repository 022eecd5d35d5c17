/*
 * Loads the venue's weekly hours into an editable form, checks them and saves the whole week at
 * once. The form is the single source for the screen: the day count in the subtitle, the schedule
 * check and the editor all read it, so they follow edits before anything is saved. On submit the
 * check runs first, and only a week that passes it reaches the save call, which then starts the
 * three-second success flag.
 */
import { pluralize } from '../../core/text/values';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import { useTimedFlag } from '../../ui/useTimedFlag';
import { SaveRow, VenueForm } from '../VenueForm';
import { findScheduleProblem } from '../weekSchedule';
import { saveSchedule, scheduleQuery } from './hoursApi';
import { WeekScheduleEditor } from './WeekScheduleEditor';

export function WorkingHoursPanel() {
  const [isSaved, markSaved] = useTimedFlag(3_000);
  // The zero stale time makes cached hours count as old at once, so opening the panel doesn't rely
  // on an earlier read for a form that replaces the whole week.
  const { read, form, change, save, busy, error } = useRecordForm({
    query: { ...scheduleQuery, staleTime: 0 },
    toForm: (schedule) => ({ schedule }),
    save: ({ schedule }) => saveSchedule(schedule),
    failed: 'Errore durante il salvataggio.',
    inPlace: true,
  });
  // Worked out on each render, but handed to the editor only once the field errors hold its
  // message. Until then it just keeps the success text hidden.
  const problem = form && findScheduleProblem(form.schedule);
  const { errors, check } = useFieldErrors({ schedule: problem?.message });

  // Stays undefined until there is a form, which keeps "not read yet" apart from a real zero, a
  // week with every day closed.
  const openDaysCount = form?.schedule.filter(({ enabled }) => enabled).length;
  const unread = read.error ? 'Orari non caricati' : 'Caricamento…';

  return (
    <AdminCollapsiblePanel
      title="Orari di lavoro"
      subtitle={
        openDaysCount === undefined ? unread : pluralize(openDaysCount, 'giorno aperto', 'giorni aperti')
      }
    >
      <p className="help">
        Configura i giorni e i turni in cui il ristorante è aperto. Sono <strong>gli unici</strong> orari del
        locale: da qui nascono gli slot delle prenotazioni online, gli orari di ritiro dell’asporto, la
        sezione «Orari» del tuo sito e i dati che legge Google.
      </p>
      <p className="help">
        Le prenotazioni già prese restano, anche nei giorni e nelle ore che ora chiudi: avvisa tu i clienti.
      </p>
      <AsyncView query={{ ...read, data: form }} what="gli orari">
        {({ schedule }) => (
          <VenueForm onSave={async () => check() && save(markSaved)}>
            <WeekScheduleEditor
              schedule={schedule}
              problem={errors.schedule ? problem : undefined}
              onChange={(edited) => change({ schedule: edited })}
            />
            <SaveRow
              label={busy ? 'Salvataggio...' : 'Salva orari'}
              disabled={busy}
              saved={isSaved && !busy && !error && !problem && '✓ Salvato con successo'}
              error={error}
            />
          </VenueForm>
        )}
      </AsyncView>
    </AdminCollapsiblePanel>
  );
}
