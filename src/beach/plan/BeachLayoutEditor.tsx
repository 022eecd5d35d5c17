/*
 * Draws the editor in which staff place umbrellas on a canvas, with a reserve below for those that
 * have no position. The hook useLayoutEditor owns the unsaved moves and the gestures, while this
 * component turns them into two groups of cells and the buttons that save or discard. A gesture on
 * a cell changes the moves, the next render computes the positions again, and the cell appears at
 * its new place or in the other group. Nothing is sent until the save button runs.
 */
import { memo } from 'react';
import { CheckField } from '../../ui/fields/Field';
import type { BeachUmbrella, SeaSide } from '../beachModel';
import { currentPosition } from './editorModel';
import { BeachBands, BeachCell, BeachPlanLegend, type Legend } from './planParts';
import { useLayoutEditor, type EditorGestures } from './useLayoutEditor';

interface BeachLayoutEditorProps {
  umbrellas: readonly BeachUmbrella[];
  statusOf: (umbrella: BeachUmbrella) => string;
  seaSide?: SeaSide;
  selectedId: number | undefined;
  onSelect: (umbrella: BeachUmbrella) => void;
  legend?: Legend;
}

/** Lets staff arrange the umbrellas by dragging them on a canvas. */
export function BeachLayoutEditor(props: BeachLayoutEditorProps) {
  const { umbrellas, statusOf, seaSide = 'TOP', selectedId, onSelect, legend } = props;
  const editor = useLayoutEditor(umbrellas, onSelect);
  const { canvas, moves, draggedId, keyedId, snap, setSnap, gestures, saving, discard, canSave } = editor;
  // Both filters read the unsaved moves before the stored position, so an umbrella that was just
  // taken off appears in the reserve before anything is saved. The two conditions are opposites,
  // which puts each umbrella in exactly one group.
  const placed = umbrellas.filter((umbrella) => currentPosition(umbrella, moves));
  const reserve = umbrellas.filter((umbrella) => !currentPosition(umbrella, moves));

  // Spreads the position into separate numbers because currentPosition can return a new object on
  // each call, which would defeat the shallow comparison of memo. Spreading null adds nothing, so
  // x and y stay undefined in the reserve.
  const cell = (umbrella: BeachUmbrella) => (
    <EditorCell
      key={umbrella.id}
      umbrella={umbrella}
      {...currentPosition(umbrella, moves)}
      status={statusOf(umbrella)}
      selected={umbrella.id === selectedId}
      dragged={umbrella.id === draggedId}
      keyed={umbrella.id === keyedId}
      gestures={gestures}
    />
  );

  // Saving passes the `moves` map itself, not a copy, because the hook later compares it by
  // identity to decide whether to clear it. The `data-dragging` flag is true only while the
  // dragged umbrella is on the canvas, not while it is still in the reserve.
  return (
    <div className="beach-plan beach-plan--editor" data-dragging={placed.some(({ id }) => id === draggedId)}>
      <div className="tools">
        <CheckField label="Aggancia alla griglia" checked={snap} onChange={setSnap} />
        <button
          type="button"
          className="button button--main tools__end"
          disabled={!canSave}
          onClick={() => saving.run(moves)}
        >
          {saving.busy ? 'Salvataggio…' : 'Salva disposizione'}
        </button>
        <button type="button" className="button button--plain" disabled={!canSave} onClick={discard}>
          Annulla modifiche
        </button>
      </div>
      <BeachPlanLegend items={legend} />
      <BeachBands seaSide={seaSide}>
        <div ref={canvas} className="beach-plan__canvas">
          {placed.map(cell)}
        </div>
      </BeachBands>
      <p className="help">
        Trascina gli ombrelloni sulla tela (click = seleziona per la modifica, doppio click = togli dalla
        tela). Ricordati di salvare la disposizione. Da tastiera: le frecce spostano l'ombrellone scelto, Canc
        lo toglie dalla tela.
      </p>
      {reserve.length > 0 && (
        <div className="beach-plan__row">
          <p>Da posizionare ({reserve.length}) — trascinali sulla tela:</p>
          <div className="beach-plan__cells">{reserve.map(cell)}</div>
        </div>
      )}
    </div>
  );
}

interface EditorCellProps {
  umbrella: BeachUmbrella;
  /**
   * Fractions of the canvas width and height, from 0 to 1. Both are undefined for an umbrella in
   * the reserve.
   */
  x?: number;
  y?: number;
  status: string;
  selected: boolean;
  dragged: boolean;
  keyed: boolean;
  gestures: EditorGestures;
}

/** Focuses the new button that an umbrella gets when it moves between the canvas and the reserve. */
const followWithFocus = (button: HTMLElement | null) => button?.focus();

/**
 * Skips rendering while its props are equal. This relies on `gestures` keeping its identity and on
 * the parent passing plain values for position, status and flags.
 */
const EditorCell = memo(function EditorCell(props: EditorCellProps) {
  const { umbrella, x, y, dragged, keyed, gestures, ...look } = props;
  // Compares with undefined because 0 is a valid coordinate: an umbrella at the left edge has x =
  // 0 and is still on the canvas.
  const at = x === undefined || y === undefined ? null : { x, y };
  const help = at
    ? 'trascina per spostare, doppio click per togliere dalla tela'
    : 'trascina sulla tela per posizionarlo';
  // Moving between canvas and reserve changes the parent element, so React mounts a new button and
  // calls the ref, which restores the focus. The ref function is defined outside the component, so
  // an ordinary render doesn't call it again. A double click in the reserve does nothing, because
  // `at` is null there.
  return (
    <BeachCell
      {...look}
      at={at}
      title={`Ombrellone ${umbrella.number} — ${help}`}
      data-dragged={dragged}
      ref={keyed ? followWithFocus : undefined}
      onKeyDown={(event) => gestures.key(umbrella, at, event)}
      onPointerDown={(event) => gestures.press(umbrella, event)}
      onClick={(event) => gestures.click(umbrella, event)}
      onDoubleClick={() => at && gestures.takeOff(umbrella)}
    >
      {umbrella.number}
    </BeachCell>
  );
});
