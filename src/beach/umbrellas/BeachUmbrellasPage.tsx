/*
 * Lays out the umbrella page, with the forms at the top and the plan, the lists and the rental
 * history below. The selection ties them together: the plan and the lists call `select`, which
 * marks the umbrella and then loads it into the editor above. The query result supplies the
 * umbrellas, and the map of days supplies their status for today. Leaving the editor clears the
 * selection for the whole page.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { pluralize } from '../../core/text/values';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { FoldingCard } from '../../ui/page/FoldingCard';
import { scrollAndFocus } from '../../ui/scrollAndFocus';
import { layoutQuery, umbrellasQuery } from '../beachApi';
import { byNumber, type BeachUmbrella } from '../beachModel';
import { BeachHeader } from '../pageParts';
import { RentalHistory } from '../rentals/RentalHistory';
import type { UmbrellaDay } from '../umbrellaDay';
import { useUmbrellaDays } from '../useUmbrellaDays';
import { BeachUmbrellaCard } from './BeachUmbrellaCard';
import { PlanPanel } from './PlanPanel';
import { SectorsAndRows } from './SectorsAndRows';
import { UmbrellaBlockForm } from './UmbrellaBlockForm';
import { editorTitle, UmbrellaEditor } from './UmbrellaEditor';

/**
 * `selectedId` is the umbrella that was pressed and `formId` the one in the editor. They differ
 * for a moment after a press on the canvas, and meanwhile the editor is inert and its `onLeave` is
 * ignored. The editor's key joins the umbrella's ID and `round`, so a change in either mounts a
 * fresh editor, while new data for the same umbrella keeps what staff have typed.
 */
export default function BeachUmbrellasPage() {
  const { read, days, warning } = useUmbrellaDays();
  const layout = useQuery(layoutQuery);
  const { selectedId, formId, select, leave, form, round } = useSelection();
  const all = read.data ?? [];
  const active = all.filter((umbrella) => umbrella.active);
  // Read the cache directly: at midnight, `read` is empty for a moment, and the form would lose its umbrella.
  const selected = useQuery({ ...umbrellasQuery, enabled: false }).data?.find(({ id }) => id === formId);
  // Compares `read.data` and not `all`, which is also empty while loading. Otherwise the page
  // would look like a new beach until the data arrives.
  const isNewBeach = read.data?.length === 0;

  return (
    <AdminPageShell>
      <BeachHeader
        eyebrow="Gestione spiaggia"
        title="Ombrelloni"
        badge={all.length > 0 && `${active.length} attivi · ${all.length} totali`}
      />
      <div className="beach-forms">
        <SectorsAndRows layout={layout} needed={isNewBeach} />
        <FoldingCard ref={form} title={editorTitle(selected)} needed={isNewBeach}>
          {/* Until the form shows the selected umbrella, its buttons still belong to the previous one. */}
          <div className="stack" inert={formId !== selectedId}>
            <UmbrellaEditor
              key={`${selected?.id}:${round}`}
              umbrella={selected}
              layout={layout.data}
              onLeave={() => formId === selectedId && leave()}
            />
          </div>
        </FoldingCard>
        <UmbrellaBlockForm layout={layout.data} needed={isNewBeach} />
      </div>
      {warning}
      <AsyncView query={read} what="gli ombrelloni" empty="Nessun ombrellone ancora. Usa i form qui sopra.">
        {() => (
          <>
            <PlanPanel
              umbrellas={all}
              days={days}
              layout={layout}
              selectedId={selectedId}
              onSelect={select}
            />
            <UmbrellaList kind="attivi" umbrellas={active} days={days} onEdit={select} />
            <UmbrellaList
              kind="disattivati"
              umbrellas={all.filter((umbrella) => !umbrella.active)}
              days={days}
              onEdit={select}
            />
            <RentalHistory />
          </>
        )}
      </AsyncView>
    </AdminPageShell>
  );
}

const DOUBLE_CLICK_MS = 500;

/**
 * Selects an umbrella. After a press on the canvas, the form above it only changes half a second later: it grows and
 * moves the canvas, so that the second click of a double click would miss the umbrella.
 */
function useSelection() {
  // Holds a new object for each selection, so that choosing the same umbrella again still runs the
  // effect and brings staff back to the form.
  const [selection, setSelection] = useState<{ id: number; isOnCanvas: boolean }>();
  const [formId, setFormId] = useState<number>();
  // A form for a new umbrella has no ID before or after leaving, so the ID alone couldn't reset
  // it. `round` changes the key from `undefined:0` to `undefined:1`.
  const [round, setRound] = useState(0);
  const form = useRef<HTMLDetailsElement>(null);
  // A new selection first cleans up the previous one. Pressing umbrella 2 within half a second of
  // umbrella 1 cancels the first timer, so the form goes straight to 2.
  useEffect(() => {
    if (!selection) return;
    let stays = false;
    const edit = () => {
      setFormId(selection.id);
      // The form's content has changed by now in either case. `stays` only prevents opening the
      // form and scrolling to it.
      if (stays || !form.current) return;
      form.current.open = true;
      scrollAndFocus(form.current);
    };
    // A choice from a list takes effect at once. `edit` returns nothing, so no cleanup is
    // registered.
    if (!selection.isOnCanvas) return edit();
    const timer = setTimeout(edit, DOUBLE_CLICK_MS);
    const stay = () => {
      stays = true;
    };
    // Don't scroll to the form after another press or a double click: staff are still working on the plan.
    window.addEventListener('pointerdown', stay);
    window.addEventListener('dblclick', stay);
    // Also runs when the page is left, so a waiting timer can't move the focus afterwards.
    return () => {
      clearTimeout(timer);
      window.removeEventListener('pointerdown', stay);
      window.removeEventListener('dblclick', stay);
    };
  }, [selection]);
  return {
    form,
    selectedId: selection?.id,
    formId,
    // The lists pass only the umbrella and so get no delay. `PlanPanel` passes true for the canvas
    // view.
    select: ({ id }: BeachUmbrella, isOnCanvas = false) => setSelection({ id, isOnCanvas }),
    /** Changes when staff leave the form or save it, which resets the form. */
    round,
    // Clears both IDs together. If `formId` stayed behind, the two would differ and the form would
    // remain inert.
    leave(): void {
      setSelection(undefined);
      setFormId(undefined);
      setRound(round + 1);
    },
  };
}

interface UmbrellaListProps {
  kind: 'attivi' | 'disattivati';
  umbrellas: BeachUmbrella[];
  days: ReadonlyMap<number, UmbrellaDay>;
  onEdit: (umbrella: BeachUmbrella) => void;
}

/**
 * Shows nothing for an empty group, not even its heading. `toSorted` returns a new array, so the
 * one passed in keeps its order.
 */
function UmbrellaList({ kind, umbrellas, days, onEdit }: UmbrellaListProps) {
  const count = umbrellas.length;
  if (count === 0) return null;
  return (
    <AdminCollapsiblePanel
      title={`Ombrelloni ${kind}`}
      subtitle={pluralize(count, 'ombrellone', 'ombrelloni')}
      count={count}
      countAriaLabel={`${count} ombrelloni ${kind}`}
    >
      <ul className="records">
        {umbrellas.toSorted(byNumber).map((umbrella) => (
          <BeachUmbrellaCard
            key={umbrella.id}
            umbrella={umbrella}
            state={days.get(umbrella.id)?.state}
            onEdit={onEdit}
          />
        ))}
      </ul>
    </AdminCollapsiblePanel>
  );
}
