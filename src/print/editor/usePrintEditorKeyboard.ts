/*
 * Turns key presses in the window into commands for the open sheet. The listener first leaves out
 * typing, then looks up a command, and only if there is one does it stop the browser's own
 * reaction and run it.
 */
import { useEffect } from 'react';
import type { PrintSheet } from './PrintSheet';

export const EDITOR_SHORTCUTS_HINT =
  'Canc: elimina · Frecce: sposta (⇧×10) · Ctrl+Z/Y: annulla/ripeti · Ctrl+D: duplica · Ctrl+S: salva · +/-: zoom · Esc: deseleziona';

const ZOOM_STEP = 0.05;

const isEditableTarget = (target: EventTarget | null) =>
  target instanceof HTMLElement && (target.isContentEditable || target.matches('input, textarea, select'));

const ARROWS: Record<string, [dx: number, dy: number]> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};

/**
 * Some methods are returned without their sheet, so `PrintSheet` must keep them working when they
 * are called on their own.
 */
function commandFor(event: KeyboardEvent, sheet: PrintSheet): (() => void) | undefined {
  // With Shift, the key arrives as "Z", which has to match "z" for redo.
  const key = event.key.toLowerCase();
  if (event.metaKey || event.ctrlKey) {
    if (key === 'z') return event.shiftKey ? sheet.redo : sheet.undo;
    if (key === 'y') return sheet.redo;
    if (key === 's') return () => void sheet.save();
    if (key === 'd') return () => void sheet.duplicateSelected();
    if (key === 'a') return sheet.selectAllObjects;
  }
  if (key === 'delete' || key === 'backspace') return sheet.deleteSelected;
  if (key === 'escape') return sheet.deselectAll;
  // Must come before the single letters: otherwise Ctrl+R would add a rectangle instead of
  // reloading the page. Delete and Escape are handled above, so they work with these keys too.
  if (event.metaKey || event.ctrlKey || event.altKey) return undefined;

  // Uses the original spelling, because the names in `ARROWS` have capitals.
  const arrow = ARROWS[event.key];
  const far = event.shiftKey ? 10 : 1;
  if (arrow) return () => sheet.nudgeSelected(arrow[0] * far, arrow[1] * far);
  const zoomBy = (step: number) => () => sheet.setZoom(sheet.getState().zoom + step);
  const moveLayer = (direction: 'up' | 'down') => () => sheet.moveLayer(sheet.readActive(), direction);
  return {
    t: sheet.addText,
    r: sheet.addRect,
    o: sheet.addCircle,
    ']': moveLayer('up'),
    '[': moveLayer('down'),
    '+': zoomBy(ZOOM_STEP),
    '=': zoomBy(ZOOM_STEP),
    '-': zoomBy(-ZOOM_STEP),
    _: zoomBy(-ZOOM_STEP),
  }[key];
}

/** Keyboard shortcuts for the sheet. They don't work while the user is typing. Dialogs have their own. */
export function usePrintEditorKeyboard(sheet: PrintSheet | undefined, isOn: boolean): void {
  useEffect(() => {
    if (!sheet || !isOn) return;
    const listen = (event: KeyboardEvent) => {
      if (isEditableTarget(event.target) || sheet.isTextEditing()) return;
      const command = commandFor(event, sheet);
      if (!command) return;
      event.preventDefault();
      command();
    };
    window.addEventListener('keydown', listen);
    return () => window.removeEventListener('keydown', listen);
  }, [sheet, isOn]);
}
