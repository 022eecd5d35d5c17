import type { DragMoveEvent } from '@dnd-kit/core';
import { useRef } from 'react';
import { makeWay, positionUnder, type Place } from './sorting';

interface Drag {
  list: HTMLElement;
  /** The items at the start of the drag, with their positions. */
  items: HTMLElement[];
  places: Place[];
  from: number;
  to: number | undefined;
}

/**
 * Moves the items of a list aside while one of them is being dragged. Positions are only measured once, and items are
 * moved without rendering the list again, so that the drag stays smooth with hundreds of them.
 */
export function useListDrag(onDrop: (from: number, to: number) => void) {
  const held = useRef<HTMLElement>(undefined);
  const drag = useRef<Drag>(undefined);

  function end(): Drag | undefined {
    const ended = drag.current;
    drag.current = undefined;
    held.current?.removeAttribute('data-dragged');
    // Turn off the transition first, or the items would slide back from their shifted positions.
    ended?.list.classList.remove('sortable--dragging');
    for (const item of ended?.items ?? []) item.style.removeProperty('translate');
    return ended;
  }

  return {
    /** Sets the item whose handle is pressed. */
    hold: (item: HTMLElement) => {
      held.current = item;
    },
    onDragStart: () => {
      const item = held.current;
      const list = item?.parentElement;
      if (!list) return;
      const items = siblings(item);
      const from = items.indexOf(item);
      drag.current = { list, items, places: items.map(boxOf), from, to: from };
      item.setAttribute('data-dragged', '');
      list.classList.add('sortable--dragging');
    },
    onDragMove: ({ delta }: Pick<DragMoveEvent, 'delta'>) => {
      const now = drag.current;
      if (!now) return;
      const to = positionUnder(now.places, now.from, delta);
      if (to !== now.to) {
        const before = now.to ?? now.from;
        const after = to ?? now.from;
        const first = Math.min(before, after, now.from);
        const last = Math.max(before, after, now.from);
        for (let index = first; index <= last; index += 1) {
          const way = makeWay(now.places, now.from, after, index);
          shift(now.items[index], way);
        }
        now.to = to;
      }
      shift(now.items[now.from], delta);
    },
    onDragCancel: () => void end(),
    onDragEnd: () => {
      const ended = end();
      if (!ended || ended.to === undefined) return;
      // The list may have changed in the meantime, so use the current positions of both items.
      const from = positionOf(ended.items[ended.from]);
      const to = positionOf(ended.items[ended.to]);
      if (from !== to && from !== -1 && to !== -1) onDrop(from, to);
    },
  };
}

const siblings = (item: HTMLElement) => [...(item.parentElement?.children ?? [])] as HTMLElement[];

const positionOf = (item: HTMLElement | undefined) => (item ? siblings(item).indexOf(item) : -1);

const boxOf = ({ offsetLeft, offsetTop, offsetWidth, offsetHeight }: HTMLElement): Place => ({
  left: offsetLeft,
  top: offsetTop,
  width: offsetWidth,
  height: offsetHeight,
});

function shift(item: HTMLElement | undefined, { x, y }: { x: number; y: number }): void {
  if (item) item.style.translate = x || y ? `${x}px ${y}px` : '';
}
