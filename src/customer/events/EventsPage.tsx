/*
 * Turns the current filters into a paged query and shows its pages as one growing list. The chips
 * and the panel hand changed filters back through `change`, and changed filters give the query a
 * new key and so a new list. The search field is bound to `text`, while the query reads
 * `filtri.q`. The result of the query then decides between skeleton, retry note, empty state and
 * cards.
 */
import { useInfiniteQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { erroreDiRete } from '../../core/text/loadFailure';
import { TextField } from '../../ui/fields/Field';
import { FonteDatiIstat } from '../../ui/geography/FonteDatiIstat';
import { contaFiltriEventi, dataInizioEffettiva, haFiltriEventiAttivi } from './filtriEventi';
import { EmptyState, ErrorNote, RetryNote, SkeletonList } from '../portalNotes';
import { useReadingPlace } from '../../ui/useReadingPlace';
import { CardEvento } from './CardEvento';
import { EventiPromoBanner } from './EventiPromoBanner';
import { EVENTS_PAGE_SIZE, eventsListQuery, eventsOfPages } from './eventsApi';
import { FiltriAttivi } from './FiltriAttivi';
import { PannelloFiltriEventi } from './PannelloFiltriEventi';
import { useFiltriEventi } from './useFiltriEventi';
import '../../styles/customer/events.css';
import { SearchCount } from '../../ui/reading/SearchCount';

export default function EventsPage() {
  const { filtri, oggi, change, reset, text, setText } = useFiltriEventi();
  const [panelOpen, setPanelOpen] = useState(false);
  const { q, reg, prov, com, al } = filtri;
  // These values become the query key. Trimming lets "jazz" and "jazz " share one cached list, and
  // an empty first day is replaced by today, so the key also changes when the day does.
  const query = eventsListQuery({
    text: q.trim(),
    regione: reg,
    provinciaId: prov,
    municipalityId: com,
    from: dataInizioEffettiva(filtri, oggi),
    to: al,
  });
  const list = useInfiniteQuery(query);
  // The key as text tells one set of filters from another, so that each has a reading place of its
  // own.
  useReadingPlace(JSON.stringify(query.queryKey), list);
  const events = eventsOfPages(list.data?.pages);
  // The newest page has the most recent count. This stays undefined until the first page has
  // arrived, which also keeps the counts below hidden.
  const total = list.data?.pages.at(-1)?.totalElements;
  // Covers a failed first load as well as a failed further page; `isFetchNextPageError` tells them
  // apart. In the second case the loaded events stay, the note appears below them, and the button
  // for more events serves as the retry.
  const problem = list.error && erroreDiRete(list.error, 'gli eventi');
  // Counts the area and the two days, but not the search text. A search for "jazz" alone therefore
  // shows no number and no chips, yet the empty state still offers a reset, because
  // `haFiltriEventiAttivi` includes the text.
  const active = contaFiltriEventi(filtri, oggi);

  // The button for more events shows what is left: with a total of 45 and 20 events loaded, it
  // reads "Altri eventi (25)". It is disabled during any fetch, so a second click can't start
  // another one.
  return (
    <div className="bk-stack bk-events">
      <h1>
        Cosa <br />
        succede
      </h1>
      <div className="bk-events__search">
        <TextField
          type="search"
          label="Cerca un evento"
          placeholder="Sagra, degustazione, live…"
          value={text}
          onChange={setText}
        />
        <button
          type="button"
          className="button button--line"
          aria-expanded={panelOpen}
          onClick={() => setPanelOpen(!panelOpen)}
        >
          {active > 0 ? `Filtri (${active})` : 'Filtri'} {panelOpen ? '▴' : '▾'}
        </button>
      </div>
      {panelOpen && (
        <PannelloFiltriEventi
          filtri={filtri}
          onChange={change}
          onAzzera={reset}
          totale={total}
          onChiudi={() => setPanelOpen(false)}
        />
      )}
      {active > 0 && <FiltriAttivi filtri={filtri} onChange={change} />}

      {list.isPending && <SkeletonList rows={3} />}
      {problem && !list.isFetchNextPageError && (
        <RetryNote onRetry={() => void list.refetch()}>{problem}</RetryNote>
      )}
      {total !== undefined && <SearchCount found={total} />}
      {list.isSuccess && events.length === 0 && (
        <NoEvents onReset={haFiltriEventiAttivi(filtri, oggi) ? reset : undefined} />
      )}
      <ul className="bk-list">
        {events.map((evento) => (
          <CardEvento key={evento.id} evento={evento} />
        ))}
      </ul>
      {list.isFetchNextPageError && <ErrorNote>{problem}</ErrorNote>}
      {list.hasNextPage && (
        <button
          type="button"
          className="button button--line"
          disabled={list.isFetching}
          onClick={() => void list.fetchNextPage()}
        >
          {list.isFetching ? 'Carico…' : `Altri eventi (${(total ?? 0) - events.length})`}
        </button>
      )}
      {total !== undefined && total > EVENTS_PAGE_SIZE && (
        <p className="bk-small-print">
          {events.length} di {total}
        </p>
      )}
      <FonteDatiIstat />
      <EventiPromoBanner variante="app" />
    </div>
  );
}

/**
 * The presence of `onReset` selects the wording. Without it nothing is filtered, so the list
 * itself is empty and there is nothing to reset.
 */
function NoEvents({ onReset }: { onReset: (() => void) | undefined }) {
  if (!onReset)
    return (
      <EmptyState
        title="Nessun evento in programma"
        text="Quando i locali pubblicheranno i loro eventi, li troverai qui."
      />
    );
  return (
    <EmptyState
      title="Nessun evento con questi filtri"
      text="Prova a togliere un filtro o a cercare un’altra parola: la ricerca guarda il titolo e il luogo."
    >
      <button type="button" className="button button--line" onClick={onReset}>
        Azzera i filtri
      </button>
    </EmptyState>
  );
}
