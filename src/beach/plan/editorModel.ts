import type { UmbrellaPosition } from '../beachApi';
import { positionOf, type PlanUmbrella, type Position } from './planModel';

/** The unsaved positions by umbrella ID. Null if the umbrella was taken off the canvas. */
export type Moves = ReadonlyMap<number, Position | null>;

const GRID_STEPS = 20;
const PRECISION = 10_000;

/** Converts a distance along one side of the canvas to a fraction of that side, which is what the server stores. */
export function toFraction(distance: number, side: number, snap: boolean): number {
  const inside = Math.min(1, Math.max(0, distance / side));
  const steps = snap ? GRID_STEPS : PRECISION;
  return Math.round(inside * steps) / steps;
}

const STEPS: Partial<Record<string, Position>> = {
  ArrowLeft: { x: -1, y: 0 },
  ArrowRight: { x: 1, y: 0 },
  ArrowUp: { x: 0, y: -1 },
  ArrowDown: { x: 0, y: 1 },
};

/**
 * Returns where a key moves an umbrella. Arrows move it by one grid step, or from the reserve to the middle of the
 * canvas. Delete moves it back to the reserve. Returns undefined for other keys.
 */
export function keyedPosition(key: string, at: Position | null): Position | null | undefined {
  if (key === 'Delete' || key === 'Backspace') return null;
  const step = STEPS[key];
  if (!step) return undefined;
  if (!at) return { x: 0.5, y: 0.5 };
  const move = (from: number, by: number) => toFraction(from + by / GRID_STEPS, 1, false);
  return { x: move(at.x, step.x), y: move(at.y, step.y) };
}

export const currentPosition = (umbrella: PlanUmbrella, moves: Moves) =>
  moves.has(umbrella.id) ? (moves.get(umbrella.id) ?? null) : positionOf(umbrella);

const isClose = (left: number, right: number) =>
  Math.round(left * PRECISION) === Math.round(right * PRECISION);

const isSame = (left: Position | null, right: Position | null) =>
  left && right ? isClose(left.x, right.x) && isClose(left.y, right.y) : left === right;

export const positionChanges = (umbrellas: readonly PlanUmbrella[], moves: Moves): UmbrellaPosition[] =>
  umbrellas.flatMap((umbrella) => {
    const at = currentPosition(umbrella, moves);
    return isSame(at, positionOf(umbrella))
      ? []
      : { id: umbrella.id, posX: at?.x ?? null, posY: at?.y ?? null };
  });
