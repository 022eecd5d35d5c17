/*
 * Draws one line of daily values with recharts, as wide as its container and 300 pixels high. The
 * caller reduces its data to a label and a value beforehand, so changing the metric means passing
 * other points and another name.
 */
import { CartesianGrid, Line, LineChart, ResponsiveContainer, Tooltip, XAxis, YAxis } from 'recharts';

interface TrendChartProps {
  /**
   * Drawn in array order without sorting, so they must arrive by date.
   */
  points: { day: string; value: number }[];
  /** The name of the values, as in "Ordini". */
  name: string;
}

/**
 * Shared by both axes, so their labels look alike.
 */
const TICK = { fill: 'var(--ink-soft)', fontSize: 13 };

/**
 * A default export, because the trend section loads this module lazily. The keyboard layer is off
 * since that section hides the chart from assistive technology and offers a list instead.
 */
export default function TrendChart({ points, name }: TrendChartProps) {
  return (
    <ResponsiveContainer width="100%" height={300}>
      <LineChart data={points} margin={{ top: 8, right: 24, bottom: 0, left: 0 }} accessibilityLayer={false}>
        <CartesianGrid vertical={false} strokeDasharray="4 4" stroke="var(--line)" />
        <XAxis
          dataKey="day"
          interval="preserveStartEnd"
          minTickGap={24}
          tick={TICK}
          stroke="var(--line-strong)"
        />
        <YAxis allowDecimals={false} width={36} tick={TICK} stroke="var(--line-strong)" />
        <Tooltip
          content={({ active, payload, label }) =>
            active && payload?.[0] ? (
              <div className="statistics__tooltip">
                <b>{label}</b>
                <br />
                {name}: {payload[0].value}
              </div>
            ) : null
          }
        />
        <Line
          type="monotone"
          dataKey="value"
          name={name}
          stroke="var(--brand)"
          strokeWidth={2}
          dot={false}
          activeDot={{ r: 4 }}
          isAnimationActive={false}
        />
      </LineChart>
    </ResponsiveContainer>
  );
}
