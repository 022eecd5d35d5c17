import { useRef, type KeyboardEvent, type PointerEvent } from 'react';
import { followPointers, panImage, stretchImage, type Edge, type Point, type Press } from './imageCrop';
import type { Crop } from './useCropLayout';

const KEY_STEP = 10;
const KEYS: Record<string, Point> = {
  ArrowLeft: { x: -KEY_STEP, y: 0 },
  ArrowRight: { x: KEY_STEP, y: 0 },
  ArrowUp: { x: 0, y: -KEY_STEP },
  ArrowDown: { x: 0, y: KEY_STEP },
};

/** Handles mouse, touch and arrow keys on the picture, or on one of its edges. */
export function useCropGestures({ layout, change }: Crop) {
  const pointers = useRef(new Map<number, Point>());
  const press = useRef<Press>(undefined);

  /** Starts a new gesture from the current layout, with the pointers that are down now. */
  function grip(edge?: Edge): void {
    const points = [...pointers.current.values()];
    press.current = layout && points.length > 0 ? { layout, edge, points } : undefined;
  }

  return (edge?: Edge) => ({
    onPointerDown: (event: PointerEvent) => {
      if (event.button !== 0) return;
      event.currentTarget.setPointerCapture(event.pointerId);
      pointers.current.set(event.pointerId, pointOf(event));
      grip(edge);
    },
    onPointerMove: (event: PointerEvent) => {
      const held = press.current;
      if (!held || !pointers.current.has(event.pointerId)) return;
      pointers.current.set(event.pointerId, pointOf(event));
      const now = [...pointers.current.values()];
      change(() => followPointers(held, now));
    },
    onLostPointerCapture: (event: PointerEvent) => {
      pointers.current.delete(event.pointerId);
      grip(edge);
    },
    onKeyDown: (event: KeyboardEvent) => {
      const by = KEYS[event.key];
      if (!by) return;
      event.preventDefault();
      change((now) => (edge ? stretchImage(now, edge, by) : panImage(now, by)));
    },
  });
}

const pointOf = ({ clientX, clientY }: PointerEvent): Point => ({ x: clientX, y: clientY });
