import { ITALIAN_WEEKDAYS } from '../../core/text/calendarNames';
import { twoDigits } from '../../core/text/dates';
import { formatEuro } from '../../core/text/money';

/** The venue's orders by weekday and hour. */

export interface HeatmapCell {
  /** The day of the week. 0 is Sunday. */
  dow: number;
  hour: number;
  orderCount: number;
  revenue: number;
}

export type HeatmapMetric = 'orderCount' | 'revenue';

export const WEEKDAY_SHORT = ['Dom', 'Lun', 'Mar', 'Mer', 'Gio', 'Ven', 'Sab'];
export const HEATMAP_WEEK_ORDER = [1, 2, 3, 4, 5, 6, 0];
export const HOURS = Array.from({ length: 24 }, (_, hour) => hour);

interface HeatmapSquare {
  hour: number;
  /** From 0 for an empty hour to 1 for the busiest one. */
  strength: number;
  title: string;
}

export interface HeatmapDay {
  dow: number;
  squares: HeatmapSquare[];
}

/** Returns undefined if there is nothing to show. */
export function heatmapRows(cells: readonly HeatmapCell[], metric: HeatmapMetric): HeatmapDay[] | undefined {
  const byPlace = new Map(cells.map((cell) => [`${cell.dow}:${cell.hour}`, cell]));
  const highest = cells.reduce((high, cell) => Math.max(high, cell[metric]), 0);
  if (highest <= 0) return undefined;

  return HEATMAP_WEEK_ORDER.map((dow) => ({
    dow,
    squares: HOURS.map((hour) => {
      const cell = byPlace.get(`${dow}:${hour}`);
      const value = cell?.[metric] ?? 0;
      const sold = cell ? `${cell.orderCount} ordini, ${formatEuro(cell.revenue)}` : 'nessun ordine';
      return {
        hour,
        strength: value > 0 ? Math.max(0.12, value / highest) : 0,
        title: `${WEEKDAY_SHORT[dow]} ${twoDigits(hour)}:00 — ${sold}`,
      };
    }),
  }));
}

/** Returns the three busiest hours. Equal ones keep the server's order. */
export const peakCells = (cells: readonly HeatmapCell[]) =>
  cells.toSorted((left, right) => right.orderCount - left.orderCount).slice(0, 3);

/** Returns the orders per weekday, the busiest first. Equal ones are sorted from Sunday. */
export const weekdayTotals = (cells: readonly HeatmapCell[]) =>
  ITALIAN_WEEKDAYS.map((name, dow) => ({
    name,
    total: cells.filter((cell) => cell.dow === dow).reduce((sum, { orderCount }) => sum + orderCount, 0),
  })).toSorted((left, right) => right.total - left.total);

export const slotName = ({ dow, hour }: HeatmapCell) => `${ITALIAN_WEEKDAYS[dow]} h${twoDigits(hour)}`;
