import type { ReactNode } from 'react';
import type { UseQueryResult } from '@tanstack/react-query';
import { Skeleton } from '../../ui/reading/AsyncView';

interface StatisticsSectionProps {
  title: ReactNode;
  about?: ReactNode;
  /** What is chosen here: a metric, a period. */
  tools?: ReactNode;
  children: ReactNode;
}

export const StatisticsSection = ({ title, about, tools, children }: StatisticsSectionProps) => (
  <section className="card statistics__section">
    <div className="statistics__head">
      <div>
        <h2>{title}</h2>
        {about && <p className="help">{about}</p>}
      </div>
      {tools}
    </div>
    {children}
  </section>
);

/** Says what one section could not read, with its article. The others stand. */
export const SectionLoadError = ({ what }: { what: string }) => (
  <p className="statistics__failed" role="alert">
    Non è stato possibile caricare {what}. Riprova con «Aggiorna».
  </p>
);

interface SectionReadProps<Data> {
  query: Pick<UseQueryResult<Data>, 'data' | 'isError'>;
  what: string;
  children: (data: Data) => ReactNode;
}

/** Loading, failed, or the content. Older figures of the same period stay below the failure. */
export const SectionRead = <Data,>({ query: { data, isError }, what, children }: SectionReadProps<Data>) => (
  <>
    {isError && <SectionLoadError what={what} />}
    {data !== undefined ? children(data) : !isError && <Skeleton />}
  </>
);
