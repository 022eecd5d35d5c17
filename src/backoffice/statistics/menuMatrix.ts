/** Compares dishes by how much they sell and how much they earn. */

export interface MenuMatrixRow {
  dishId: number;
  dishName: string;
  quantitySold: number;
  price: number;
  /** The margin per portion. Null if the dish's ingredients have no costs. */
  margin: number | null;
  foodCost: number | null;
  revenue: number;
}

export interface MatrixPoint {
  name: string;
  /** How many portions were sold. */
  x: number;
  /** The margin per portion, or the price. */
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
  /** True if any dish has a margin. Otherwise, prices are compared. */
  byMargin: boolean;
  points: MatrixPoint[];
  /** How many of the sold dishes are missing in the chart, because they have no margin. */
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

/** True if the dish sells well and earns well. */
export const isStar = ({ x, y }: MatrixPoint, { medianX, medianY }: Medians) => x >= medianX && y >= medianY;
/** True if the dish sells little and earns little. */
export const isDog = ({ x, y }: MatrixPoint, { medianX, medianY }: Medians) => x < medianX && y < medianY;
