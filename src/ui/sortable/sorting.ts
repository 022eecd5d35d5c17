/** Calculates the positions in a list while one of its items is being dragged. */

export interface Place {
  left: number;
  top: number;
  width: number;
  height: number;
}

export interface Shift {
  x: number;
  y: number;
}

export function moveItem<Item>(items: readonly Item[], from: number, to: number): Item[] {
  const moved = items[from];
  if (moved === undefined || to < 0 || to >= items.length) return [...items];
  const rest = items.toSpliced(from, 1);
  return rest.toSpliced(to, 0, moved);
}

/** Returns the position under a dragged item. Undefined if the item is further from the list than its own height. */
export function positionUnder(places: readonly Place[], from: number, by: Shift): number | undefined {
  const origin = places[from];
  if (!origin) return undefined;
  const hangs = { ...origin, left: origin.left + by.x, top: origin.top + by.y };
  // At the edge of the window, a finger can only hold the item just below the end of the list.
  const around = { ...hangs, top: hangs.top - hangs.height, height: 3 * hangs.height };
  if (!places.some((place) => touch(place, around))) return undefined;
  const distances = places.map((place) => distance(place, hangs));
  return distances.indexOf(Math.min(...distances));
}

const touch = (one: Place, other: Place) =>
  one.left < other.left + other.width &&
  other.left < one.left + one.width &&
  one.top < other.top + other.height &&
  other.top < one.top + one.height;

const distance = (one: Place, other: Place) =>
  Math.hypot(
    one.left + one.width / 2 - other.left - other.width / 2,
    one.top + one.height / 2 - other.top - other.height / 2,
  );

const UNMOVED: Shift = { x: 0, y: 0 };

/** Returns how far the item at `index` moves aside while the one from `from` is over `to`. */
export function makeWay(places: readonly Place[], from: number, to: number, index: number): Shift {
  const later = from < index && index <= to;
  const earlier = to <= index && index < from;
  if (!later && !earlier) return UNMOVED;
  const step = later ? -1 : 1;
  const [here, next] = [places[index], places[index + step]];
  if (!here || !next) return UNMOVED;
  if (here.left !== next.left) return { x: next.left - here.left, y: next.top - here.top };
  // In a column, items may differ in height, so each one moves by the height of the dragged item.
  const [moved, neighbour] = [places[from], places[from - step]];
  if (!moved || !neighbour) return UNMOVED;
  const room = later
    ? neighbour.top - moved.top
    : moved.top + moved.height - neighbour.top - neighbour.height;
  return { x: 0, y: step * room };
}
