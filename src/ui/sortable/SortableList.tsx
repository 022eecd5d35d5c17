import { DndContext, useDraggable } from '@dnd-kit/core';
import {
  createContext,
  useContext,
  type KeyboardEvent,
  type PropsWithChildren,
  type ReactNode,
  type SyntheticEvent,
} from 'react';
import '../../styles/ui/sortable.css';
import { announceMove } from '../announce';
import { moveItem } from './sorting';
import { useAdminReorderSensors } from './useAdminReorderSensors';
import { useListDrag } from './useListDrag';

interface SortableListProps<Item> {
  items: readonly Item[];
  keyOf: (item: Item) => string | number;
  /** Returns the item's name, which is read out after a move. */
  nameOf?: (item: Item) => string;
  /** Called with the reordered list, and with the old and new index of the item. */
  onReorder: (items: Item[], from: number, to: number) => void;
  /** True while nothing can be moved, for instance while the last order is being saved. */
  suspended?: boolean;
  /** Defines the layout, such as a column or a wrapping grid. */
  className?: string;
  label?: string;
  /** Renders an item, with a `SortableHandle` and, if wanted, its two `SortableArrow`s. */
  children: (item: Item, index: number) => ReactNode;
}

interface ItemPosition {
  index: number;
  count: number;
  suspended: boolean;
  move: (from: number, to: number) => void;
}

const ItemPositionContext = createContext<ItemPosition | undefined>(undefined);

/** A list that users can reorder by dragging a handle, or with the keyboard. */
export function SortableList<Item>(props: SortableListProps<Item>) {
  const { items, keyOf, nameOf, onReorder, suspended = false, className, label, children } = props;
  const count = items.length;

  function move(from: number, to: number): void {
    if (suspended || to < 0 || to >= count) return;
    const moved = items[from];
    announceMove(moved && nameOf?.(moved), to, count);
    onReorder(moveItem(items, from, to), from, to);
  }

  const { hold, ...drag } = useListDrag(move);

  return (
    <DndContext sensors={useAdminReorderSensors()} accessibility={OWN_WORDS} {...drag}>
      <DragSurface className={className} label={label} suspended={suspended} onHold={hold}>
        {items.map((item, index) => (
          <li key={keyOf(item)} className="sortable__item">
            <ItemPositionContext value={{ index, count, suspended, move }}>
              {children(item, index)}
            </ItemPositionContext>
          </li>
        ))}
      </DragSurface>
    </DndContext>
  );
}

const silent = () => undefined;
const OWN_WORDS = {
  announcements: { onDragStart: silent, onDragOver: silent, onDragEnd: silent, onDragCancel: silent },
  screenReaderInstructions: { draggable: '' },
};

interface DragSurfaceProps extends PropsWithChildren {
  className: string | undefined;
  label: string | undefined;
  suspended: boolean;
  onHold: (item: HTMLElement) => void;
}

/** The whole list is a single draggable, which moves the item whose handle is pressed. */
function DragSurface({ className = '', label, suspended, onHold, children }: DragSurfaceProps) {
  const { listeners, setNodeRef } = useDraggable({ id: 'item', disabled: suspended });

  const press = (name: 'onMouseDown' | 'onTouchStart') => (event: SyntheticEvent) => {
    const handle = (event.target as Element).closest('.sortable__handle');
    const item = handle?.closest<HTMLElement>('.sortable__item');
    // An item may contain another list, whose events bubble up to this one.
    if (item?.parentElement !== event.currentTarget) return;
    setNodeRef(item);
    onHold(item);
    listeners?.[name]?.(event);
  };

  return (
    // Only the handles react, but one listener serves hundreds of them.
    // oxlint-disable-next-line jsx-a11y/no-noninteractive-element-interactions
    <ul
      className={`sortable ${className}`}
      aria-label={label}
      onMouseDown={press('onMouseDown')}
      onTouchStart={press('onTouchStart')}
    >
      {children}
    </ul>
  );
}

interface HandleProps {
  /** The tooltip, which says what dragging does: "Trascina per riordinare". */
  title: string;
}

const ARROW_KEYS: Record<string, number> = { ArrowUp: -1, ArrowLeft: -1, ArrowDown: 1, ArrowRight: 1 };

/** Moves an item: with the mouse, with a long touch, or with the arrow keys. */
export function SortableHandle({ title }: HandleProps) {
  const { index, suspended, move } = useItemPosition();

  function onKeyDown(event: KeyboardEvent): void {
    const step = ARROW_KEYS[event.key];
    if (!step) return;
    event.preventDefault();
    move(index, index + step);
  }

  return (
    <button
      type="button"
      className="button button--quiet button--icon sortable__handle"
      title={title}
      aria-label={title}
      aria-disabled={suspended}
      onKeyDown={onKeyDown}
    >
      ⠿
    </button>
  );
}

interface ArrowProps {
  towards: 'start' | 'end';
  label: string;
}

/** Moves an item by one place. It stays focusable while it is disabled. */
export function SortableArrow({ towards, label }: ArrowProps) {
  const { index, count, suspended, move } = useItemPosition();
  const to = towards === 'start' ? index - 1 : index + 1;
  return (
    <button
      type="button"
      className="button button--quiet button--icon"
      aria-label={label}
      aria-disabled={suspended || to < 0 || to >= count}
      onClick={() => move(index, to)}
    >
      {towards === 'start' ? '↑' : '↓'}
    </button>
  );
}

function useItemPosition(): ItemPosition {
  const place = useContext(ItemPositionContext);
  if (!place) throw new Error('this belongs into an item of a SortableList');
  return place;
}
