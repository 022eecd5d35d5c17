/*
 * Shows how busy each hour of the week is, as a table with a row per day and a column per hour.
 * The query delivers the cells of the period, heatmapRows turns them into days for the chosen
 * metric, and the squares show the strength as opacity.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { Period } from '../../core/text/period';
import { Tabs } from '../../ui/Tabs';
import { heatmapRows, HOURS, WEEKDAY_SHORT, type HeatmapDay, type HeatmapMetric } from './heatmap';
import { heatmapQuery } from './statisticsApi';
import { SectionRead, StatisticsSection } from './StatisticsSection';

/**
 * The ids are the metric names passed to heatmapRows. `as const` keeps them as literal types, so
 * they fit HeatmapMetric.
 */
const METRICS = [
  { id: 'orderCount', label: 'Ordini' },
  { id: 'revenue', label: 'Incasso' },
] as const;

export function OrdersHeatmapSection({ period }: { period: Period }) {
  // The metric isn't part of the query, so switching tabs recalculates the rows from the same
  // cells without another request.
  const [metric, setMetric] = useState<HeatmapMetric>('orderCount');
  const read = useQuery(heatmapQuery(period));
  return (
    <StatisticsSection
      title="Heatmap ordini — quando lavora il locale"
      about="Ogni casella è un'ora della settimana: più è scura, più ordini (o incasso) arrivano in quella fascia nel periodo selezionato."
      tools={<Tabs label="Mostra" className="switch" options={METRICS} value={metric} onChange={setMetric} />}
    >
      <SectionRead query={read} what="la heatmap degli ordini">
        {(cells) => {
          // A falsy result means there is nothing to draw, and the message replaces the table.
          const days = heatmapRows(cells, metric);
          return days ? <Heatmap days={days} /> : <p className="soft">Nessun ordine nel periodo.</p>;
        }}
      </SectionRead>
    </StatisticsSection>
  );
}

/**
 * The header shows every third hour (0, 3, 6 and so on) to save width. The others are hidden only
 * visually, so each column keeps its name for screen readers. The legend's opacities are fixed
 * samples and don't follow the data.
 */
const Heatmap = ({ days }: { days: HeatmapDay[] }) => (
  <>
    {/* The region scrolls sideways, so the keyboard must be able to focus it. */}
    {/* oxlint-disable-next-line jsx-a11y/no-noninteractive-tabindex */}
    <div className="statistics__heatmap" role="region" aria-label="Ordini per giorno e ora" tabIndex={0}>
      <table>
        <thead>
          <tr>
            <th scope="col">
              <span className="visually-hidden">Giorno</span>
            </th>
            {HOURS.map((hour) => (
              <th key={hour} scope="col">
                <span className={hour % 3 === 0 ? undefined : 'visually-hidden'}>{hour}</span>
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {days.map((day) => (
            <HeatmapDayRow key={day.dow} day={day} />
          ))}
        </tbody>
      </table>
    </div>
    <p className="statistics__legend" aria-hidden="true">
      poco
      {[0.15, 0.4, 0.7, 1].map((opacity) => (
        <span key={opacity} className="statistics__swatch" style={{ opacity }} />
      ))}
      tanto
    </p>
  </>
);

/**
 * The squares must come in the order of HOURS, because a cell belongs to its hour by position
 * alone. The title is repeated as hidden text, since a colour says nothing to a screen reader.
 */
const HeatmapDayRow = ({ day: { dow, squares } }: { day: HeatmapDay }) => (
  <tr>
    <th scope="row">{WEEKDAY_SHORT[dow]}</th>
    {squares.map(({ hour, strength, title }) => (
      <td key={hour} title={title}>
        <span className="statistics__square" style={{ opacity: strength }} />
        <span className="visually-hidden">{title}</span>
      </td>
    ))}
  </tr>
);
