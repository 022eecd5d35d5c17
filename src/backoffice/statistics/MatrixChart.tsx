/*
 * Draws the sold dishes as a scatter chart, with portions sold on the horizontal axis and margin
 * or price on the vertical one. Two dashed lines at the medians split it into quarters. It is a
 * default export because the menu section loads it lazily.
 */
import {
  CartesianGrid,
  ReferenceLine,
  ResponsiveContainer,
  Scatter,
  ScatterChart,
  Tooltip,
  XAxis,
  YAxis,
} from 'recharts';
import { formatEuro } from '../../core/text/money';
import type { MatrixPoint, MenuMatrix } from './menuMatrix';

/**
 * Shared by the ticks and the titles of both axes, so that they look the same.
 */
const TICK = { fill: 'var(--ink-soft)', fontSize: 13 };
const MEDIAN = { stroke: 'var(--ink-soft)', strokeDasharray: '6 4' };

export default function MatrixChart({ matrix }: { matrix: MenuMatrix }) {
  // `byMargin` decides what `y` means for all points at once, so the axis and the tooltip must
  // both follow it.
  const { byMargin, points, medianX, medianY } = matrix;
  return (
    <ResponsiveContainer width="100%" height={320}>
      <ScatterChart margin={{ top: 8, right: 16, bottom: 20, left: 4 }} accessibilityLayer={false}>
        <CartesianGrid strokeDasharray="4 4" stroke="var(--line)" />
        <XAxis
          type="number"
          dataKey="x"
          name="Porzioni vendute"
          tick={TICK}
          stroke="var(--line-strong)"
          label={{ value: 'porzioni vendute', position: 'insideBottomRight', offset: -12, ...TICK }}
        />
        <YAxis
          type="number"
          dataKey="y"
          name={byMargin ? 'Margine €' : 'Prezzo €'}
          width={52}
          tick={TICK}
          stroke="var(--line-strong)"
          label={{
            value: byMargin ? 'margine €/porzione' : 'prezzo €',
            angle: -90,
            position: 'insideLeft',
            ...TICK,
          }}
        />
        <ReferenceLine x={medianX} {...MEDIAN} />
        <ReferenceLine y={medianY} {...MEDIAN} />
        <Tooltip
          cursor={false}
          content={({ active, payload }) => {
            // Recharts passes a list of entries, each with the original data object in its own
            // `payload`. The list can be empty or missing when no point is hovered.
            const point = payload?.[0]?.payload as MatrixPoint | undefined;
            // The point alone isn't enough: `active` tells whether the tooltip should be visible
            // now.
            return active && point ? <PointBox point={point} byMargin={byMargin} /> : null;
          }}
        />
        <Scatter data={points} fill="var(--brand)" fillOpacity={0.75} isAnimationActive={false} />
      </ScatterChart>
    </ResponsiveContainer>
  );
}

/**
 * The food cost appears only beside a margin. A cost of 0 is still shown, since only null and
 * undefined are skipped.
 */
const PointBox = ({ point, byMargin }: { point: MatrixPoint; byMargin: boolean }) => (
  <div className="statistics__tooltip">
    <b className="as-typed">{point.name}</b>
    <br />
    {point.x} porzioni — {formatEuro(point.revenue)} incassati
    <br />
    {byMargin ? 'Margine' : 'Prezzo'}: {formatEuro(point.y)}
    {byMargin && point.foodCost != null && ` (food cost ${formatEuro(point.foodCost)})`}
  </div>
);
