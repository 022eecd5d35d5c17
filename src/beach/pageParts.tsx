/*
 * Supplies the shared parts of the beach pages: a page header, a note for empty lists and a list
 * of cards filtered by status. The list keeps the chosen chip as its own state and derives both
 * the counts on the chips and the visible cards from the same query data, so the two agree. The
 * query itself goes to AsyncView along with the failure text, and the cards are built by a
 * function that the caller passes as children.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { useState, type ReactNode } from 'react';
import { AsyncView, EmptyNote } from '../ui/reading/AsyncView';
import { PagedList } from '../ui/reading/PagedList';
import { FilterChips } from '../ui/FilterChips';
import { AdminPageHeader } from '../ui/page/AdminPageHeader';
import '../styles/beach/beach.css';

interface BeachHeaderProps {
  eyebrow?: string;
  title: string;
  badge?: string | false;
  subtitle?: string;
}

/**
 * A `badge` of false or an empty string draws no badge, so a caller can pass `condition && text`.
 * Title and subtitle reach AdminPageHeader unchanged through `texts`.
 */
export function BeachHeader({ eyebrow = 'Balneazione', badge, ...texts }: BeachHeaderProps) {
  return (
    <AdminPageHeader
      {...texts}
      eyebrow={eyebrow}
      marginBottom={20}
      actions={badge && <span className="state state--info">{badge}</span>}
    />
  );
}

export function NothingHere({ title, children }: { title: string; children: ReactNode }) {
  return (
    <EmptyNote>
      <p className="blank__title">{title}</p>
      <p>{children}</p>
    </EmptyNote>
  );
}

interface ByStatusProps<Row> {
  query: Pick<UseQueryResult<Row[]>, 'data' | 'error' | 'refetch'>;
  /** The name of the records with its article: "gli ordini". */
  what: string;
  label: string;
  /** The filter chips. The status "ALL" shows every record. */
  tabs: readonly (readonly [status: string, label: string])[];
  /**
   * The status chosen when the component mounts. It seeds useState, so changing this prop later
   * doesn't switch the chip.
   */
  first: string;
  /** Shown if no record has the chosen status. */
  none: ReactNode;
  children: (row: Row) => ReactNode;
}

/** Shows records as cards, with a filter chip for each status. */
export function ByStatus<Row extends { status: string }>(props: ByStatusProps<Row>) {
  const { query, what, tabs, none, children } = props;
  const [tab, setTab] = useState(props.first);
  // Gives an empty list while there is no data. With records of status A, A and B, "ALL" gives 3,
  // A gives 2 and B gives 1.
  const under = (id: string) => query.data?.filter(({ status }) => id === 'ALL' || status === id) ?? [];
  const shown = under(tab);
  // PagedList is keyed by the chosen status, so another chip mounts a new list instead of carrying
  // over state from the previous one.
  return (
    <>
      <FilterChips
        label={props.label}
        options={tabs.map(([id, label]) => ({
          id,
          label: query.data ? `${label} (${under(id).length})` : label,
        }))}
        value={tab}
        onChange={setTab}
      />
      <AsyncView query={query} what={what} failed={`Impossibile caricare ${what}.`}>
        {() =>
          shown.length === 0 ? (
            none
          ) : (
            <PagedList key={tab} items={shown}>
              {(page) => <div className="beach-cards">{page.map(children)}</div>}
            </PagedList>
          )
        }
      </AsyncView>
    </>
  );
}
