/*
 * Shows orders or bookings per day over a period chosen in the section itself. The period selects
 * the query, while the view only selects which field of the loaded points is read, so switching
 * the view needs no new request. The points are rendered twice: as a chart hidden from screen
 * readers, and as a visually hidden list with the same values.
 */
import { useState } from 'react';
import { formatDayMonthIt } from '../../core/text/dates';
import { CodeBoundary } from '../../ui/CodeBoundary';
import { lazyScreen } from '../../ui/lazyScreen';
import { useTodayQuery } from '../../ui/reading/useTodayQuery';
import { Tabs } from '../../ui/Tabs';
import { trendsQuery } from './statisticsApi';
import { TREND_PERIODS, type TrendPeriod, type TrendPoint } from './statisticsModel';
import { SectionRead, StatisticsSection } from './StatisticsSection';

/**
 * The chart's code is imported only when there are points to draw. This stays at module level,
 * since a component created during rendering would be remounted each time.
 */
const TrendChart = lazyScreen(() => import('./TrendChart'));

/**
 * The ids are also field names of `TrendPoint`. `as const` keeps them as literals, so `View`
 * becomes the union of the two and `point[view]` is type-checked.
 */
const VIEWS = [
  { id: 'orderCount', label: 'Ordini' },
  { id: 'bookingCount', label: 'Prenotazioni' },
] as const;
type View = (typeof VIEWS)[number]['id'];

/** Has a period of its own, which always ends today. */
export function TrendSection() {
  const [view, setView] = useState<View>('orderCount');
  const [period, setPeriod] = useState<TrendPeriod>('30d');
  const read = useTodayQuery(trendsQuery(period));
  const name = view === 'orderCount' ? 'Ordini' : 'Prenotazioni';
  // The boundary encloses only the chart, so its null fallback leaves the list of values in place.
  return (
    <StatisticsSection
      title="Tendenza nel tempo"
      about="Andamento giornaliero di ordini e prenotazioni nel periodo selezionato."
      tools={
        <div className="cluster">
          <Tabs<View> label="Mostra" className="switch" options={VIEWS} value={view} onChange={setView} />
          <Tabs<TrendPeriod>
            label="Periodo della tendenza"
            className="switch"
            options={TREND_PERIODS}
            value={period}
            onChange={setPeriod}
          />
        </div>
      }
    >
      <SectionRead query={read} what="la tendenza">
        {(points) =>
          points.length === 0 ? (
            <p className="soft">Nessun dato nel periodo.</p>
          ) : (
            <>
              <div className="statistics__chart statistics__chart--trend" aria-hidden="true">
                <CodeBoundary fallback={null}>
                  <TrendChart points={points.map((point) => toDrawn(point, view))} name={name} />
                </CodeBoundary>
              </div>
              <ul className="visually-hidden" aria-label={`${name} per giorno`}>
                {points.map((point) => (
                  <li key={point.date}>
                    {formatDayMonthIt(point.date)}: {point[view]}
                  </li>
                ))}
              </ul>
            </>
          )
        }
      </SectionRead>
    </StatisticsSection>
  );
}

/**
 * Keeps only what the chart reads. A day with 4 orders and 0 bookings gives the value 4 in the
 * order view and 0 in the booking view.
 */
const toDrawn = (point: TrendPoint, view: View) => ({
  day: formatDayMonthIt(point.date),
  value: point[view],
});
