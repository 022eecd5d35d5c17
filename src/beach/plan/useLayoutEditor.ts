/*
 * Holds the state of the layout editor and turns pointer and keyboard events into unsaved moves. A
 * gesture writes an umbrella's new position, or null for the reserve, into a map that is laid over
 * the stored list. Comparing the two gives the changes, which decide whether saving is possible
 * and what is sent. After a save the map is cleared, unless it was edited in the meantime.
 */
import { useMemo, useRef, useState, type KeyboardEvent, type MouseEvent, type PointerEvent } from 'react';
import { useLatestRef } from '../../core/useLatestRef';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { layoutQuery, umbrellasApi, umbrellasQuery } from '../beachApi';
import type { BeachUmbrella } from '../beachModel';
import { keyedPosition, positionChanges, toFraction, type Moves } from './editorModel';
import { followPress } from './followPress';
import type { Position } from './planModel';

/** Keeps the moved umbrellas until they are saved, even if the list is refreshed in the meantime. */
export function useLayoutEditor(
  umbrellas: readonly BeachUmbrella[],
  onSelect: (umbrella: BeachUmbrella) => void,
) {
  const canvas = useRef<HTMLDivElement>(null);
  // Replaced by a new map on each change and never mutated, so React sees the update and identity
  // shows whether anything was edited.
  const [moves, setMoves] = useState<Moves>(new Map());
  const [draggedId, setDraggedId] = useState<number>();
  const [keyedId, setKeyedId] = useState<number>();
  const [snap, setSnap] = useState(false);
  // Counts real differences, not entries: an umbrella dragged away and back keeps its entry in
  // `moves` but adds no change, so it doesn't enable saving by itself.
  const changes = positionChanges(umbrellas, moves);
  const discard = () => setMoves(new Map());

  const saving = useAction((sent: Moves) => umbrellasApi.savePositions(positionChanges(umbrellas, sent)), {
    failed: 'Errore nel salvataggio della disposizione',
    done: 'Disposizione salvata',
    // Applies the sent moves to the stored umbrellas: if no difference is left, the server already
    // has this layout.
    isDone: (client, sent) =>
      confirmedBy(umbrellasQuery, (stored) => positionChanges(stored, sent).length === 0)(client),
    refresh: [umbrellasQuery.queryKey, layoutQuery.queryKey],
    // An identical map means that nothing was moved since the save started. Otherwise the newer
    // map stays, so those edits aren't lost.
    onDone: (_answer, sent) => setMoves((now) => (now === sent ? new Map() : now)),
  });

  // The memoized gestures read these values through the ref when an event arrives. Reading them
  // directly would freeze them at the first render.
  const latest = useLatestRef({ snap, onSelect, isSaving: saving.busy });

  // Keep these functions stable, so that a drag only re-renders the cell that moves.
  const gestures = useMemo(() => {
    // Copies the map from the previous state, so that several moves handled before one render
    // build on each other.
    const put = (id: number, at: Position | null) => setMoves((before) => new Map(before).set(id, at));
    return {
      press(umbrella: BeachUmbrella, event: PointerEvent): void {
        // Accepts just the main button, and ignores presses while a save is running.
        if (latest.current.isSaving || event.button !== 0) return;
        event.preventDefault();
        setDraggedId(umbrella.id);
        followPress(event.nativeEvent, {
          onDrag({ clientX, clientY }) {
            const box = canvas.current?.getBoundingClientRect();
            // Stops if the canvas isn't mounted or has no size, since the fractions are computed
            // by dividing by its sides.
            if (!box?.width || !box.height) return;
            const onGrid = latest.current.snap;
            put(umbrella.id, {
              x: toFraction(clientX - box.left, box.width, onGrid),
              y: toFraction(clientY - box.top, box.height, onGrid),
            });
          },
          // A press that stayed under the 4 px threshold selects the umbrella: 3 px across and 2
          // px down is about 3.6 px. A cancelled pointer ends here too.
          onEnd(wasDragged) {
            setDraggedId(undefined);
            if (!wasDragged) latest.current.onSelect(umbrella);
          },
        });
      },
      /** Handles clicks from the keyboard. Those of a pointer are handled when the press ends. */
      click(umbrella: BeachUmbrella, event: MouseEvent): void {
        if (event.detail === 0) latest.current.onSelect(umbrella);
      },
      key({ id }: BeachUmbrella, at: Position | null, event: KeyboardEvent): void {
        const to = keyedPosition(event.key, at);
        // Null is a real result that means the reserve, so only undefined is skipped. Other keys,
        // such as Tab, keep their normal effect, while handled arrows no longer scroll the page.
        if (to === undefined || latest.current.isSaving) return;
        event.preventDefault();
        setKeyedId(id);
        put(id, to);
      },
      takeOff({ id }: BeachUmbrella): void {
        if (!latest.current.isSaving) put(id, null);
      },
    };
  }, [latest]);

  return {
    canvas,
    moves,
    draggedId,
    /** The umbrella that was last moved by keyboard. It keeps the focus between the canvas and the reserve. */
    keyedId,
    snap,
    setSnap,
    gestures,
    saving,
    discard,
    canSave: changes.length > 0 && !saving.busy,
  };
}

export type EditorGestures = ReturnType<typeof useLayoutEditor>['gestures'];
