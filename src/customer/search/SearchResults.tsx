/*
 * Shows the places that match a search, in a list that grows page by page. SearchResults turns the
 * search into a JSON string, delays it while a name is present, and hands the parsed copy to the
 * memoised Results, which runs the infinite query. Results chooses between skeleton, cards, empty
 * state and error. MoreResults fetches the following page on a press, or when the end of the list
 * comes near.
 */
import { useInfiniteQuery } from '@tanstack/react-query';
import { memo, useEffect, useMemo, useRef } from 'react';
import { erroreDiRete } from '../../core/text/loadFailure';
import { useDebounced } from '../../ui/reading/useDebounced';
import { PlaceCard } from '../place/PlaceCard';
import { usePreferiti } from '../place/usePreferiti';
import { EmptyState, ErrorNote, RetryNote, SkeletonList } from '../portalNotes';
import { useReadingPlace } from '../../ui/useReadingPlace';
import { placesQuery } from './clienteSearch';
import type { Search } from './searchAddress';
import { countActiveFilters, EMPTY_RESULT_HINTS } from './searchFilters';

const NAME_PAUSE_MS = 300;
/**
 * Widens the observed area around the viewport, so that loading starts before the end of the list
 * is visible.
 */
const LOAD_AHEAD = '250px';

/** Only renders its many cards again for a new search, not for every key that is typed in the form above them. */
export function SearchResults({ search }: { search: Search }) {
  // The text in "Dove" only counts once a municipality is selected.
  const wanted = JSON.stringify({ ...search, placeText: '' });
  // Typing "Ro" and then "Rom" in "Dove" gives the same string twice, so the memo below returns
  // the same object and Results doesn't render again. The delay applies to any change while a name
  // is present, and is 0 without one.
  const asked = useDebounced(wanted, search.text ? NAME_PAUSE_MS : 0);
  return <Results search={useMemo(() => JSON.parse(asked) as Search, [asked])} />;
}

const Results = memo(function Results({ search }: { search: Search }) {
  const query = placesQuery(search.vertical, search);
  const results = useInfiniteQuery(query);
  const preferiti = usePreferiti();
  useReadingPlace(query.queryKey.join(), results);

  const { data, error, isFetchNextPageError } = results;
  // Remove duplicates: if a venue joins the platform between two requests, another one appears on both pages.
  const places = new Map(data?.pages.flatMap(({ items }) => items).map((place) => [place.slug, place]));
  // A failed next page keeps the cards and puts this text below them; other failures show it above
  // with a retry. Automatic loading stops while the error stands, so a failing page isn't
  // requested over and over, but the button stays.
  const problem = error && erroreDiRete(error, 'i risultati');

  return (
    <section className="bk-stack bk-search__results" aria-label="Risultati">
      {problem && !isFetchNextPageError && (
        <RetryNote onRetry={() => void results.refetch()}>{problem}</RetryNote>
      )}
      {results.isPending && <SkeletonList />}
      {results.isSuccess && places.size === 0 && <NothingFound search={search} />}
      {places.size > 0 && (
        <ul className="bk-list">
          {[...places.values()].map((place) => (
            <PlaceCard key={`${place.vertical}/${place.slug}`} place={place} preferiti={preferiti} />
          ))}
        </ul>
      )}
      {isFetchNextPageError && <ErrorNote>{problem}</ErrorNote>}
      {results.hasNextPage && (
        <MoreResults
          key={data?.pages.length}
          busy={results.isFetchingNextPage}
          automatic={!results.isFetching && !error}
          load={results.fetchNextPage}
        />
      )}
    </section>
  );
});

function NothingFound({ search: { vertical, filters } }: { search: Search }) {
  // Active filters come first, whatever the vertical, because removing one may already bring
  // results back.
  const hint =
    countActiveFilters(vertical, filters) > 0
      ? 'Prova a togliere qualche filtro: sono in AND, valgono tutti insieme.'
      : EMPTY_RESULT_HINTS[vertical];
  return <EmptyState title="Nessun risultato" text={hint} />;
}

interface MoreResultsProps {
  busy: boolean;
  /** True to load more when the end of the list comes near, without a press. */
  automatic: boolean;
  load: () => unknown;
}

function MoreResults({ busy, automatic, load }: MoreResultsProps) {
  const marker = useRef<HTMLDivElement>(null);
  // An observer reports the marker's current position as soon as it starts. If the marker is still
  // near after a short page, the next page therefore loads without any scrolling.
  useEffect(() => {
    // Without IntersectionObserver, the button is the way to load more.
    if (!automatic || !marker.current || typeof IntersectionObserver === 'undefined') return undefined;
    const observer = new IntersectionObserver(
      (entries) => entries.some((entry) => entry.isIntersecting) && load(),
      {
        rootMargin: LOAD_AHEAD,
      },
    );
    observer.observe(marker.current);
    return () => observer.disconnect();
  }, [automatic, load]);

  return (
    <div ref={marker} className="bk-stack">
      <button type="button" className="button button--line" disabled={busy} onClick={() => load()}>
        {busy ? 'Carico…' : 'Mostra altri'}
      </button>
    </div>
  );
}
