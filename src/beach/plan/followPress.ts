const DRAG_THRESHOLD_PX = 4;

interface PressHandlers {
  onDrag: (pointer: PointerEvent) => void;
  onEnd: (wasDragged: boolean) => void;
}

/** Follows a press until it ends, anywhere in the window. Once it has moved far enough, it counts as a drag. */
export function followPress(press: PointerEvent, { onDrag, onEnd }: PressHandlers): void {
  const listening = new AbortController();
  let isDrag = false;

  function move(pointer: PointerEvent): void {
    if (pointer.pointerId !== press.pointerId) return;
    isDrag ||=
      Math.hypot(pointer.clientX - press.clientX, pointer.clientY - press.clientY) >= DRAG_THRESHOLD_PX;
    if (isDrag) onDrag(pointer);
  }
  function end(pointer: PointerEvent): void {
    if (pointer.pointerId !== press.pointerId) return;
    listening.abort();
    onEnd(isDrag);
  }

  const { signal } = listening;
  window.addEventListener('pointermove', move, { signal });
  window.addEventListener('pointerup', end, { signal });
  window.addEventListener('pointercancel', end, { signal });
}
