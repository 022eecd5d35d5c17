import { useMemo, useRef, useState, type KeyboardEvent, type MouseEvent, type PointerEvent } from 'react';
import { useLatestRef } from '../../core/useLatestRef';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { layoutQuery, umbrellasApi, umbrellasQuery } from '../beachApi';
import type { BeachUmbrella } from '../beachModel';
import { keyedPosition, positionChanges, toFraction, type Moves } from './editorModel';
import { followPress } from './followPress';
import type { Position } from './planModel';

/** Placing umbrellas by hand. Moves are held here until they are saved, whatever is read meanwhile. */
export function useLayoutEditor(
  umbrellas: readonly BeachUmbrella[],
  onSelect: (umbrella: BeachUmbrella) => void,
) {
  const canvas = useRef<HTMLDivElement>(null);
  const [moves, setMoves] = useState<Moves>(new Map());
  const [draggedId, setDraggedId] = useState<number>();
  const [keyedId, setKeyedId] = useState<number>();
  const [snap, setSnap] = useState(false);
  const changes = positionChanges(umbrellas, moves);
  const discard = () => setMoves(new Map());

  const saving = useAction((sent: Moves) => umbrellasApi.savePositions(positionChanges(umbrellas, sent)), {
    failed: 'Errore nel salvataggio della disposizione',
    done: 'Disposizione salvata',
    isDone: (client, sent) =>
      confirmedBy(umbrellasQuery, (stored) => positionChanges(stored, sent).length === 0)(client),
    refresh: [umbrellasQuery.queryKey, layoutQuery.queryKey],
    onDone: (_answer, sent) => setMoves((now) => (now === sent ? new Map() : now)),
  });

  const latest = useLatestRef({ snap, onSelect, isSaving: saving.busy });

  // The same functions for the editor's whole life, so that a drag draws only the cell that moves.
  const gestures = useMemo(() => {
    const put = (id: number, at: Position | null) => setMoves((before) => new Map(before).set(id, at));
    return {
      press(umbrella: BeachUmbrella, event: PointerEvent): void {
        if (latest.current.isSaving || event.button !== 0) return;
        event.preventDefault();
        setDraggedId(umbrella.id);
        followPress(event.nativeEvent, {
          onDrag({ clientX, clientY }) {
            const box = canvas.current?.getBoundingClientRect();
            if (!box?.width || !box.height) return;
            const onGrid = latest.current.snap;
            put(umbrella.id, {
              x: toFraction(clientX - box.left, box.width, onGrid),
              y: toFraction(clientY - box.top, box.height, onGrid),
            });
          },
          onEnd(wasDragged) {
            setDraggedId(undefined);
            if (!wasDragged) latest.current.onSelect(umbrella);
          },
        });
      },
      /** A click without a press comes from the keyboard. */
      click(umbrella: BeachUmbrella, event: MouseEvent): void {
        if (event.detail === 0) latest.current.onSelect(umbrella);
      },
      key({ id }: BeachUmbrella, at: Position | null, event: KeyboardEvent): void {
        const to = keyedPosition(event.key, at);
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
    /** The umbrella that is placed by keyboard. It keeps the focus on its way between canvas and reserve. */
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
