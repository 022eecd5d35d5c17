/*
 * Renders the public list of events, which works in two modes. Without a search, the address gives
 * the page number, and one page of upcoming events is shown with links to its neighbours. With a
 * search, a button appends further results instead, and the page links can only lead back. The
 * submitted search lives in the state of the history entry, while the fields being typed stay in
 * the form. `Catalogue` connects the two: it picks the query from the search, and turns a
 * submission into a navigation or a retry.
 */
import { useInfiniteQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useLocation, useNavigate, useSearchParams } from 'react-router';
import { usePageMeta } from '../../core/page/pageMeta';
import { todayInRome } from '../../core/text/dates';
import { EventiPromoBanner } from '../../customer/events/EventiPromoBanner';
import { eventsListQuery, eventsOfPages, type PublicEventFilter } from '../../customer/events/eventsApi';
import { Link } from '../../ui/Link';
import { useReadingPlace } from '../../ui/useReadingPlace';
import { OvtMarketingShell } from '../../public-site/frame/OvtMarketingShell';
import { LoadFailure } from '../../ui/reading/AsyncView';
import { TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { FonteDatiIstat } from '../../ui/geography/FonteDatiIstat';
import {
  EVENTS_FILTER_SEARCH_SIZE,
  EVENTS_LIST_PAGE_SIZE,
  eventsListPath,
  parseEventsListPage,
} from './eventsListPaging';
import { PublicEventCard } from './PublicEventCard';
import { eventsListMeta } from './publicEventMeta';
import { useEventFilterFields } from './useEventFilterFields';
import '../../styles/marketing/events-public.css';

export default function EventsListPage() {
  // A missing or malformed number counts as page 1: "7" gives 7, but "0", "07" and "123456" all
  // give 1.
  const page = parseEventsListPage(useSearchParams()[0].get('page'));
  usePageMeta(eventsListMeta(page));
  // Scroll up, because the links to other pages are at the bottom, and only change the query string.
  useEffect(() => void window.scrollTo(0, 0), [page]);

  return (
    <OvtMarketingShell pageClassName="public-events">
      <div className="public-events__opening">
        <header>
          <h1>Eventi</h1>
          <p className="soft">
            Fiere, rassegne e appuntamenti: cerca per luogo o parola chiave e scopri i ristoranti presenti.
          </p>
        </header>
        <OrganisersInvitation />
      </div>
      <Catalogue key={page} page={page} />
      <FonteDatiIstat />
      <EventiPromoBanner />
    </OvtMarketingShell>
  );
}

const OrganisersInvitation = () => (
  <section className="public-events__invitation">
    <p className="xs soft">Per ristoratori e organizzatori</p>
    <h2>Vuoi pubblicare un evento o una fiera gastronomica?</h2>
    <p className="xs">
      Crea la scheda evento su Orvetta, collega menu e prenotazioni e invita i ristoranti a iscriversi con
      stand e tavoli dedicati. Se sei un locale, puoi anche partecipare agli eventi già in calendario.
    </p>
    <p className="public-events__row">
      <Link className="button button--line button--small" to="/admin/register">
        Registrati gratis
      </Link>
      <Link className="button button--quiet button--small" to="/admin/login">
        Hai già un account? Accedi
      </Link>
    </p>
  </section>
);

/**
 * The caller passes the page as the key, so moving to another page mounts this afresh, and the
 * form fields start from the search of that history entry.
 */
function Catalogue({ page }: { page: number }) {
  // The search is stored in the history entry, so that going back from an event restores it.
  const { key, state, search: query } = useLocation();
  const navigate = useNavigate();
  // The state is null in an entry that was opened directly, which means no search.
  const search: PublicEventFilter | undefined = state?.search;
  // Replaces the current entry, so that searches don't pile up in the history and going back
  // leaves the list. The query string has to be passed along, otherwise the navigation would drop
  // `?page=3` from the address.
  const setSearch = (filter: PublicEventFilter | undefined) =>
    void navigate({ search: query }, { replace: true, state: { search: filter } });
  // The address counts pages from 1 but the query from 0: page 1 asks for page 0, page 3 for page
  // 2.
  const upcoming = { from: todayInRome(), page: page - 1, size: EVENTS_LIST_PAGE_SIZE };
  // A search ignores the page in the address and asks for 100 events at a time instead of 30.
  // Today's date isn't added as `from` here, so the dates are the ones the visitor entered.
  const list = useInfiniteQuery(
    eventsListQuery(search ? { ...search, size: EVENTS_FILTER_SEARCH_SIZE } : upcoming),
  );
  // The location key belongs to one history entry and changes when a search replaces it, so each
  // list of results gets a name of its own. Going back to an entry brings its key back.
  useReadingPlace(`events ${key}`, list);
  const events = eventsOfPages(list.data?.pages);
  // If loading a further page failed, only that page is requested again and the events already
  // shown stay. This also runs when an unchanged search is submitted, because storing the same
  // filter again wouldn't change the query.
  const retry = () => void (list.isFetchNextPageError ? list.fetchNextPage() : list.refetch());

  return (
    <>
      <SearchForm
        search={search}
        onSearch={(filter) =>
          JSON.stringify(filter) === JSON.stringify(search) ? retry() : setSearch(filter)
        }
      />
      {list.isPending && (
        <p className="soft" role="status">
          Caricamento…
        </p>
      )}
      {list.isSuccess && events.length === 0 && (
        <p className="blank">Nessun evento trovato con questi filtri.</p>
      )}
      <ul className="public-events__grid">
        {events.map((event) => (
          <PublicEventCard key={event.id} event={event} />
        ))}
      </ul>
      {list.isError && (
        <LoadFailure message="Non è stato possibile caricare gli eventi. Riprova fra poco." onRetry={retry} />
      )}
      {search && list.hasNextPage && (
        <button
          type="button"
          className="button button--line"
          disabled={list.isFetching}
          onClick={() => void list.fetchNextPage()}
        >
          Altri eventi
        </button>
      )}
      {list.isSuccess && <PageLinks page={page} total={search ? 0 : (list.data.pages[0]?.totalPages ?? 0)} />}
    </>
  );
}

/**
 * Undefined and an empty filter differ: undefined returns to the paged list, while `{}` is truthy
 * and counts as a search without conditions. Submitting the untouched form sends the latter.
 */
interface SearchFormProps {
  search: PublicEventFilter | undefined;
  onSearch: (filter: PublicEventFilter | undefined) => void;
}

function SearchForm({ search, onSearch }: SearchFormProps) {
  // `search` only provides the initial values. Clearing it later doesn't empty the fields, which
  // is why there is a separate `reset`.
  const { fields, change, reset, areaPicker } = useEventFilterFields(search);
  return (
    <Form className="card public-events__search" role="search" onSubmit={() => onSearch(fields)}>
      <TextField
        label="Testo"
        placeholder="Nome evento, luogo…"
        autoComplete="off"
        value={fields.text ?? ''}
        onChange={(text) => change({ text })}
      />
      {areaPicker}
      <div className="public-events__days">
        <TextField type="date" label="Dal" value={fields.from ?? ''} onChange={(from) => change({ from })} />
        <TextField type="date" label="Al" value={fields.to ?? ''} onChange={(to) => change({ to })} />
      </div>
      <div className="public-events__row">
        <button type="submit" className="button button--main">
          Cerca
        </button>
        <button
          type="button"
          className="button button--quiet"
          onClick={() => {
            // Both calls are needed: this one empties the fields, the next removes the search from
            // the history entry. If there was no search, `Catalogue` finds the filter unchanged
            // and just loads the list again.
            reset();
            onSearch(undefined);
          }}
        >
          Azzera filtri
        </button>
      </div>
    </Form>
  );
}

/**
 * A search passes a total of 0, which hides the counter and the link forward. On page 3 that
 * leaves only the link back to page 2.
 */
function PageLinks({ page, total }: { page: number; total: number }) {
  // A later page gets its links even if it lies beyond the end: page 9 of 4 still offers a way
  // back to page 8.
  if (page === 1 && total <= 1) return null;
  return (
    <nav className="public-events__row" aria-label="Pagine dell'elenco eventi">
      {page > 1 && (
        <Link className="button button--line" rel="prev" to={eventsListPath(page - 1)}>
          ← Pagina precedente
        </Link>
      )}
      {total > 1 && (
        <span className="soft">
          Pagina {page} di {total}
        </span>
      )}
      {page < total && (
        <Link className="button button--line" rel="next" to={eventsListPath(page + 1)}>
          Pagina successiva →
        </Link>
      )}
    </nav>
  );
}
