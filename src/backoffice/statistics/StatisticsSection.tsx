import type { ReactNode } from 'react';
import type { UseQueryResult } from '@tanstack/react-query';
import { Skeleton } from '../../ui/reading/AsyncView';

interface StatisticsSectionProps {
  title: ReactNode;
  about?: ReactNode;
  /** Controls, such as the choice of a metric or a period. */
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

/** Shown if a section couldn't load. `what` is a noun with its article: "la tendenza". */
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

/** Shows a skeleton, an error or the content. If a refresh fails, the previous figures stay below the error. */
export const SectionRead = <Data,>({ query: { data, isError }, what, children }: SectionReadProps<Data>) => (
  <>
    {isError && <SectionLoadError what={what} />}
    {data !== undefined ? children(data) : !isError && <Skeleton />}
  </>
);
