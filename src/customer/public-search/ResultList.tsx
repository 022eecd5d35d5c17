/*
 * Shows the outcome of a search: the rows, a skeleton while loading, a failure message or a note
 * that nothing was found. It draws what the search object holds, and the caller supplies the card
 * for a row. Sorting happens here, on rows already received, without a new request.
 */
import { useState, type ReactNode } from 'react';
import { EmptyNote, LoadFailure, Skeleton } from '../../ui/reading/AsyncView';
import { DropdownField } from '../../ui/fields/Field';
import { FonteDatiIstat } from '../../ui/geography/FonteDatiIstat';
import { Options } from '../../ui/fields/Options';
import { PRICE_SORT_OPTIONS, sortByPrice } from './sortByPrice';
import { RESULTS_ID } from './PublicSearchForm';
import type { PublicSearch } from './usePublicSearch';

interface ResultListProps<Row> {
  search: PublicSearch<Row>;
  empty: string;
  /** The kind of result, in the plural: "ristoranti". */
  plural: string;
  /** Lets users sort the list by this price. */
  priceOf?: (row: Row) => number | null;
  note?: ReactNode;
  /**
   * Called from map, so the element it returns needs a key.
   */
  children: (row: Row) => ReactNode;
}

export function ResultList<Row>({ search, empty, plural, priceOf, note, children }: ResultListProps<Row>) {
  const { rows, status } = search;
  // The choice outlasts a new search, because it is kept here and not with the rows.
  const [sort, setSort] = useState('');
  const hasRows = rows.length > 0;
  // After a failure, the rows of the search before stay in view. The count below is left out when
  // a failure leaves no rows, as zero would look like an answer.
  const showsList = hasRows && status !== 'loading';

  return (
    <section id={RESULTS_ID} className="public-search__results fills-in-order" aria-label="Risultati">
      {status === 'failed' && (
        <LoadFailure
          message={
            hasRows
              ? 'La ricerca non è riuscita: qui sotto restano i risultati di quella precedente.'
              : 'La ricerca non è riuscita. Controlla la rete e riprova.'
          }
          onRetry={search.submit}
        />
      )}
      {showsList && priceOf && (
        <div className="public-search__sort">
          <DropdownField label="Ordina" value={sort} onChange={setSort}>
            <Options of={PRICE_SORT_OPTIONS} />
          </DropdownField>
        </div>
      )}
      {showsList && note}
      {showsList && (priceOf ? sortByPrice(rows, sort, priceOf) : rows).map(children)}
      {status === 'loading' && <Skeleton />}
      {status === 'answered' && !hasRows && <EmptyNote>{empty}</EmptyNote>}
      {(hasRows || status !== 'failed') && (
        <p className="soft small" role="status">
          Trovati {rows.length} {plural}
        </p>
      )}
      <FonteDatiIstat />
    </section>
  );
}
