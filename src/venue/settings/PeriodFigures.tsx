/*
 * Lets the owner choose a period, loads its figures and hands them to a render function supplied
 * by the caller. Loading, failure and a period without sessions are dealt with here, so callers
 * describe only real figures. FigureCards and Ranking are building blocks for drawing them.
 */
import { useQuery, type QueryKey, type UseQueryOptions } from '@tanstack/react-query';
import { useState, type ReactNode } from 'react';
import { keysOf } from '../../core/text/values';
import { LoadFailure } from '../../ui/reading/AsyncView';
import { Tabs } from '../../ui/Tabs';
import { ANALYTICS_PERIODS } from './analyticsModel';

interface PeriodFiguresProps<Figures, Key extends QueryKey> {
  /**
   * Called on each render with the chosen period. The key of the query must contain that period,
   * otherwise all periods would share one cache entry.
   */
  queryFor: (period: number) => UseQueryOptions<Figures | null, Error, Figures | null, Key>;
  failed: string;
  /** The start of the sentence for a period without sessions. */
  none: string;
  /**
   * Called only with figures that have at least one session, so it needs no empty case.
   */
  children: (figures: Figures) => ReactNode;
}

/**
 * The number of days serves as the tab's ID, so a chosen tab can be stored as the period directly:
 * 7 becomes the ID 7 with the label "7 giorni".
 */
const PERIODS = ANALYTICS_PERIODS.map((days) => ({ id: days, label: `${days} giorni` }));

/** Shows the figures for the last 7, 30 or 90 days. */
export function PeriodFigures<Figures extends { totalSessions: number }, Key extends QueryKey>(
  props: PeriodFiguresProps<Figures, Key>,
) {
  const [period, setPeriod] = useState<number>(30);
  const { data, error, isPending, refetch } = useQuery(props.queryFor(period));

  // The order of the checks matters. While the query is pending there is no data, so testing for
  // sessions first would announce an empty period before the answer is there.
  function content(): ReactNode {
    if (error) return <LoadFailure message={props.failed} onRetry={() => void refetch()} />;
    if (isPending) return <Placeholders />;
    // Covers both a null answer and a count of 0.
    if (!data?.totalSessions)
      return <p className="blank">{`${props.none} negli ultimi ${period} giorni.`}</p>;
    return props.children(data);
  }

  return (
    <>
      <Tabs label="Periodo" options={PERIODS} value={period} onChange={setPeriod} />
      {content()}
    </>
  );
}

const Placeholders = () => (
  <div className="key-figures venue-figures" role="status" aria-label="Caricamento…">
    {[1, 2, 3, 4].map((card) => (
      <div key={card} className="stack">
        <span className="skeleton" />
        <span className="skeleton" />
        <span className="skeleton" />
      </div>
    ))}
  </div>
);

/**
 * The label doubles as the React key, so labels must differ within one list.
 */
export const FigureCards = ({ cards }: { cards: [label: string, value: ReactNode, detail: string][] }) => (
  <dl className="key-figures venue-figures">
    {cards.map(([label, value, detail]) => (
      <div key={label}>
        <dt>{label}</dt>
        <dd>
          {value}
          <span className="venue-figures__detail">{detail}</span>
        </dd>
      </div>
    ))}
  </dl>
);

/**
 * Nothing is sorted here: the place is the index plus one, so the caller must pass the rows in
 * ranking order.
 */
export function Ranking({ title, rows }: { title: string; rows: [name: string, figure: string][] }) {
  if (rows.length === 0) return null;
  // The keys are matched to the rows by index, so both lists must keep the same order.
  const keys = keysOf(rows.map(([name]) => name));
  return (
    <section className="form-section">
      <h3>{title}</h3>
      <ol className="records">
        {rows.map(([name, figure], index) => (
          <li key={keys[index]} className="record">
            <span className="num soft">{index + 1}</span>
            <span className="record__main">{name}</span>
            <span className="record__figure">{figure}</span>
          </li>
        ))}
      </ol>
    </section>
  );
}
