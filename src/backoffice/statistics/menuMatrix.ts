/** The dishes by how much they sell and how much they earn. */

export interface MenuMatrixRow {
  dishId: number;
  dishName: string;
  quantitySold: number;
  price: number;
  /** Of one portion; none for a dish whose ingredients have no costs. */
  margin: number | null;
  foodCost: number | null;
  revenue: number;
}

export interface MatrixPoint {
  name: string;
  /** Portions sold. */
  x: number;
  /** Margin of one portion, or its price. */
  y: number;
  revenue: number;
  foodCost: number | null;
}

function median(values: readonly number[]): number {
  const sorted = values.toSorted((left, right) => left - right);
  const middle = sorted.length / 2;
  const upper = sorted[Math.floor(middle)] ?? 0;
  return Number.isInteger(middle) ? ((sorted[middle - 1] ?? 0) + upper) / 2 : upper;
}

export interface MenuMatrix {
  /** Whether any dish has a margin. Without one, prices take its place. */
  byMargin: boolean;
  points: MatrixPoint[];
  /** Sold dishes that can't be drawn among margins. */
  withoutCosts: number;
  medianX: number;
  medianY: number;
  neverSold: string[];
}

export function menuMatrix(rows: readonly MenuMatrixRow[]): MenuMatrix {
  const byMargin = rows.some(({ margin }) => margin != null);
  const sold = rows.filter(({ quantitySold }) => quantitySold > 0);
  const points = sold.flatMap(({ dishName: name, quantitySold: x, price, margin, revenue, foodCost }) => {
    const y = byMargin ? margin : price;
    return y == null ? [] : [{ name, x, y, revenue, foodCost }];
  });
  return {
    byMargin,
    points,
    withoutCosts: sold.length - points.length,
    medianX: median(points.map(({ x }) => x)),
    medianY: median(points.map(({ y }) => y)),
    neverSold: rows.filter(({ quantitySold }) => quantitySold === 0).map(({ dishName }) => dishName),
  };
}

type Medians = Pick<MenuMatrix, 'medianX' | 'medianY'>;

/** Sells much and earns well. */
export const isStar = ({ x, y }: MatrixPoint, { medianX, medianY }: Medians) => x >= medianX && y >= medianY;
/** Sells little and earns little. */
export const isDog = ({ x, y }: MatrixPoint, { medianX, medianY }: Medians) => x < medianX && y < medianY;
