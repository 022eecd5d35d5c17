/*
 * Draws the beach plan in one of two views, depending on the stored `layoutMode`, and lets staff
 * change that view and the side of the sea. Both views get the same umbrellas, statuses and
 * legend, and report a press to the page through `onSelect`. A change of view or sea side is saved
 * first, and then appears when the refreshed layout comes back down.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { pluralize } from '../../core/text/values';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { layoutApi, layoutQuery } from '../beachApi';
import { rowKeyOf, UMBRELLA_STATUSES, type BeachLayout, type BeachUmbrella } from '../beachModel';
import { BeachLayoutEditor } from '../plan/BeachLayoutEditor';
import { BeachPlanLayout } from '../plan/BeachPlanLayout';
import { UMBRELLA_DAY_LABELS, type UmbrellaDay } from '../umbrellaDay';

/**
 * The keys are the values that get saved, and their order here is the order of the buttons.
 */
const SEA_SIDE_LABELS = { TOP: 'In alto', BOTTOM: 'In basso', LEFT: 'A sinistra', RIGHT: 'A destra' };
const MODE_LABELS = { FLOW: 'Per file', CANVAS: 'Disposizione libera' };
/**
 * `INACTIVE` is not one of the day states, so it is added by hand. It has to match the string that
 * `umbrellaCellStatus` returns.
 */
const LEGEND = [
  ...UMBRELLA_STATUSES.map((status) => ({ status, label: UMBRELLA_DAY_LABELS[status] })),
  { status: 'INACTIVE', label: 'Disattivato' },
];

interface PlanPanelProps {
  umbrellas: BeachUmbrella[];
  days: ReadonlyMap<number, UmbrellaDay>;
  layout: UseQueryResult<BeachLayout>;
  selectedId: number | undefined;
  onSelect: (umbrella: BeachUmbrella, isOnCanvas?: boolean) => void;
}

/**
 * `selection` collects `selectedId` and `onSelect`. The canvas view replaces `onSelect` to add the
 * flag that makes the page delay its form, while the view by rows passes it on unchanged.
 */
export function PlanPanel({ umbrellas, days, layout, ...selection }: PlanPanelProps) {
  // An umbrella whose own record says `LIBERO` can still be `IN_RITARDO` here because of a
  // booking. The record's status is used only if the map has no entry.
  const stateOf = ({ id, status }: BeachUmbrella) => days.get(id)?.state ?? status;
  // Being inactive comes before any status, so an inactive umbrella with a season guest is still
  // drawn as `INACTIVE`.
  const umbrellaCellStatus = (umbrella: BeachUmbrella) => (umbrella.active ? stateOf(umbrella) : 'INACTIVE');
  const cellTitle = (umbrella: BeachUmbrella) =>
    `Ombrellone ${umbrella.number} — ${umbrella.active ? UMBRELLA_DAY_LABELS[stateOf(umbrella)] : 'disattivato'}`;
  // Counts the different rows among the umbrellas, not the rows in the layout, so a row without
  // umbrellas is left out. Three umbrellas in row A and one in row B give 2.
  const rowCount = new Set(umbrellas.map(rowKeyOf)).size;
  const plan = { umbrellas, statusOf: umbrellaCellStatus, legend: LEGEND };
  return (
    <AdminCollapsiblePanel
      title="Planimetria"
      subtitle={`${pluralize(rowCount, 'fila', 'file')} · stato per ombrellone`}
      count={rowCount}
      countAriaLabel={`${rowCount} file`}
    >
      <AsyncView query={layout} what="la planimetria">
        {({ rows, sectors, seaSide, layoutMode }) => (
          <div className="stack">
            {layoutMode === 'CANVAS' ? (
              <BeachLayoutEditor
                {...plan}
                {...selection}
                seaSide={seaSide}
                onSelect={(umbrella) => selection.onSelect(umbrella, true)}
              />
            ) : (
              <BeachPlanLayout
                {...plan}
                rows={rows}
                sectors={sectors}
                seaSide={seaSide}
                interactive={selection}
                cellTitle={cellTitle}
              />
            )}
            <div className="beach-choices">
              <LayoutChoice
                label="Dov’è il mare?"
                labels={SEA_SIDE_LABELS}
                name="seaSide"
                value={seaSide}
                save={layoutApi.setSeaSide}
                failed="Errore nel salvataggio dell’orientamento"
              />
              <LayoutChoice
                label="Vista"
                labels={MODE_LABELS}
                name="layoutMode"
                value={layoutMode}
                save={layoutApi.setMode}
                failed="Errore nel salvataggio della vista"
              />
            </div>
            <p className="help">È anche la mappa che vedono i clienti quando prenotano un ombrellone.</p>
          </div>
        )}
      </AsyncView>
    </AdminCollapsiblePanel>
  );
}

interface LayoutChoiceProps<Value extends string> {
  label: string;
  labels: Record<Value, string>;
  /**
   * The field of the layout that this choice changes. It must be the field that `save` writes,
   * because the check after saving reads it back.
   */
  name: 'seaSide' | 'layoutMode';
  value: Value;
  save: (value: Value) => Promise<void>;
  failed: string;
}

/**
 * Keeps no choice of its own: the pressed button follows `value`, so it moves only once the
 * refreshed layout arrives. All the buttons are disabled while saving, and pressing the current
 * option sends nothing.
 */
function LayoutChoice<Value extends string>({
  label,
  labels,
  name,
  value,
  save,
  failed,
}: LayoutChoiceProps<Value>) {
  const { run, busy } = useAction(save, {
    failed,
    refresh: [layoutQuery.queryKey],
    // `wanted` is the option passed to `run`. `value` wouldn't do, because it still holds the old
    // choice: after a change from `TOP` to `LEFT`, the layout must say `LEFT`.
    isDone: (client, wanted) => confirmedBy(layoutQuery, (layout) => layout[name] === wanted)(client),
  });
  return (
    <div className="cluster" role="group" aria-label={label}>
      <span className="field__label">{label}</span>
      {(Object.keys(labels) as Value[]).map((option) => (
        <button
          key={option}
          type="button"
          className="chip"
          aria-pressed={option === value}
          disabled={busy}
          onClick={() => option !== value && run(option)}
        >
          {labels[option]}
        </button>
      ))}
    </div>
  );
}
