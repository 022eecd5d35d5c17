/*
 * Lists the schedules of one menu and opens a form above them to add or change one. The parent
 * keeps which schedule is being edited and the time format; the cards only report that they want
 * to be edited, and the form reports when it is finished. Switching and deleting are handled by
 * each card itself, and both refresh the menu queries, from which the list is drawn again.
 */
import { useState } from 'react';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { FailureLine } from '../../ui/reading/FailureLine';
import { combineActions, useAction } from '../../ui/writing/useAction';
import { deleteSchedule, menuKeys, switchSchedule } from './menusApi';
import type { MenuSchedule, MenuWithDishes } from './menusModel';
import { ScheduleForm } from './ScheduleForm';
import { SCHEDULE_TYPE_LABELS, scheduleSummary } from './schedules';
import { readScheduleTimeFormat, storeScheduleTimeFormat, type TimeFormat } from './timeOfDay';

export function MenuSchedulesCard({ menu }: { menu: MenuWithDishes }) {
  // Undefined means no form, "new" an empty one, a number the schedule with that id.
  const [editing, setEditing] = useState<number | 'new'>();
  // Looked up at each render, so the form gets the latest stored schedule. If that schedule has
  // disappeared, nothing is found and the form goes away, even though `editing` still holds its
  // id.
  const edited = menu.schedules.find(({ id }) => id === editing);
  // Passed as a function, so the stored format is read on the first render only.
  const [timeFormat, setTimeFormat] = useState(readScheduleTimeFormat);
  // The "new" button keeps a form that is already open: with schedule 7 being edited it sets 7
  // again, and unsaved input survives. The key on the form does the opposite when the target
  // changes: going from 7 to 9 mounts a fresh form.
  return (
    <section className="card stack">
      <header className="menus-head">
        <h2>Schedulazioni ({menu.schedules.length})</h2>
        <button type="button" className="button button--line" onClick={() => setEditing(edited?.id ?? 'new')}>
          + Nuova Schedulazione
        </button>
      </header>
      <p className="help">
        Le schedulazioni determinano quando questo menù è visibile ai clienti. Il menù è attivo se almeno una
        schedulazione è soddisfatta.
      </p>
      {(editing === 'new' || edited) && (
        <ScheduleForm
          key={editing}
          menu={menu}
          schedule={edited}
          timeFormat={timeFormat}
          onTimeFormat={(format) => {
            // Both steps are needed: storing keeps the choice for the next time the card is
            // mounted, and the state redraws the form and the summaries now.
            storeScheduleTimeFormat(format);
            setTimeFormat(format);
          }}
          // Another schedule may have been opened while this one was being saved.
          onClose={() => setEditing((now) => (now === editing ? undefined : now))}
        />
      )}
      {menu.schedules.length === 0 && (
        <p className="soft">
          Nessuna schedulazione configurata. Il menù sarà sempre attivo se attivato manualmente.
        </p>
      )}
      {menu.schedules.map((schedule) => (
        <ScheduleCard
          key={schedule.id}
          menuId={menu.id}
          schedule={schedule}
          timeFormat={timeFormat}
          onEdit={() => setEditing(schedule.id)}
        />
      ))}
    </section>
  );
}

interface ScheduleCardProps {
  menuId: number;
  schedule: MenuSchedule;
  timeFormat: TimeFormat;
  onEdit: () => void;
}

/**
 * Two separate actions, so a running switch disables only its own button and leaves the delete
 * button usable, and the other way round.
 */
function ScheduleCard({ menuId, schedule, timeFormat, onEdit }: ScheduleCardProps) {
  const confirm = useConfirm();
  const shared = { refresh: menuKeys, inPlace: true };
  const deleting = useAction(() => deleteSchedule(menuId, schedule.id), {
    ...shared,
    failed: "Errore nell'eliminazione della schedulazione",
  });
  // Receives the whole schedule as last rendered, where deletion needs only its id.
  const switching = useAction(() => switchSchedule(menuId, schedule), {
    ...shared,
    failed: "Errore nell'aggiornamento della schedulazione",
  });
  const { enabled } = schedule;
  // Deleting asks first, switching runs at once because it can be reversed with the same button.
  // Both errors share one line through combineActions. Each summary line is its own key, so the
  // lines of one schedule must differ from each other.
  return (
    <article className={`menus-inset${enabled ? '' : ' menus-inset--off'}`}>
      <header className="menus-head">
        <h3>{SCHEDULE_TYPE_LABELS[schedule.scheduleType]}</h3>
        <span className={`state state--${enabled ? 'success' : 'danger'}`}>
          {enabled ? 'Abilitata' : 'Disabilitata'}
        </span>
      </header>
      {scheduleSummary(schedule, timeFormat).map((line) => (
        <p key={line}>{line}</p>
      ))}
      <div className="cluster">
        <button type="button" className="button button--plain button--small" onClick={onEdit}>
          ✏️ Modifica
        </button>
        <button
          type="button"
          className="button button--plain button--small"
          disabled={switching.busy}
          onClick={() => void switching.run()}
        >
          {enabled ? '⏸️ Disabilita' : '▶️ Abilita'}
        </button>
        <button
          type="button"
          className="button button--plain button--danger button--small"
          disabled={deleting.busy}
          onClick={() =>
            confirm({ title: 'Eliminare questa schedulazione?', confirm: 'Elimina' }, deleting.run)
          }
        >
          🗑️ Elimina
        </button>
      </div>
      <FailureLine sign>{combineActions(deleting, switching).error}</FailureLine>
    </article>
  );
}
