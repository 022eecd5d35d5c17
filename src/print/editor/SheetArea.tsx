/*
 * Keeps the canvas container rendered at every stage, merely hidden if the design can't be read,
 * with a loading text until the canvas is ready.
 */
import type { PrintEditor } from './usePrintStudioEditor';

export function SheetArea({ editor }: { editor: PrintEditor }) {
  const { canvasContainerRef, canvasReady, isUnreadable } = editor;
  return (
    <div className="print-area">
      <div ref={canvasContainerRef} className="print-area__sheet" hidden={isUnreadable} />
      {!canvasReady && !isUnreadable && <p className="loading">Preparazione area di lavoro…</p>}
    </div>
  );
}
