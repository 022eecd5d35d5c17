/*
 * Shows the log of who did what in the venue, newest pages first loaded and older ones added on
 * request. The page holds the chosen category and gives it to both the filter, which changes it,
 * and the list, which queries by it. Each category has a query of its own, so a new choice starts
 * again from the first page. The list merges the loaded pages into one, and turns codes into
 * Italian text with the functions of actionLogModel.
 */
import { useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { formatDateTimeIt } from '../../core/text/dates';
import { pluralize } from '../../core/text/values';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { DropdownField } from '../../ui/fields/Field';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { actionLogCategoriesQuery, actionLogQuery } from './actionLogApi';
import {
  actionLogAuthorText,
  actionLogChannelText,
  actionLogOutcomeText,
  retentionText,
  type ActionLogEntry,
} from './actionLogModel';
import '../../styles/admin/action-log.css';

export default function ActionLogPage() {
  const [category, setCategory] = useState('');
  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="Impostazioni"
        title="Registro delle azioni"
        subtitle="Chi ha fatto che cosa, quando e su quale oggetto: le operazioni dell'assistente, le modifiche ai dati fiscali e la gestione degli account del personale."
        marginBottom={20}
      />
      <div className="stack">
        <CategoryFilter value={category} onChange={setCategory} />
        <Entries category={category} />
      </div>
    </AdminPageShell>
  );
}

/**
 * The hint depends on the choice: with a category it states how long those events are kept,
 * without one it asks for a choice. Until the categories have loaded, the list offers only
 * "Tutti".
 */
function CategoryFilter({ value, onChange }: { value: string; onChange: (code: string) => void }) {
  const { data: categories = [] } = useQuery(actionLogCategoriesQuery);
  const retention = value
    ? `Questi eventi si conservano ${retentionText(categories, value)}.`
    : 'Ogni tipo di evento ha una durata di conservazione propria: scegline uno per vederla.';
  return (
    <DropdownField
      label="Tipo di evento"
      className="input action-log__filter"
      hint={`${retention} Il nome di chi ha agito resta leggibile per sei mesi; dopo, l'evento resta ma diventa impersonale.`}
      value={value}
      onChange={onChange}
    >
      <option value="">Tutti</option>
      {categories.map(({ code, label }) => (
        <option key={code} value={code}>
          {label}
        </option>
      ))}
    </DropdownField>
  );
}

function Entries({ category }: { category: string }) {
  const log = useInfiniteQuery(actionLogQuery(category));
  // Stays undefined until the first page arrives, and so does `entries`, which keeps "not loaded
  // yet" apart from "loaded, but empty". In the Map, a repeated id keeps its first position but
  // takes the later row: pages with ids 9, 8 and 8, 7 give 9, 8, 7.
  const pages = log.data?.pages;
  // New events move the last row of a page onto the next one, so remove duplicates.
  const entries = pages && [
    ...new Map(pages.flatMap(({ content }) => content).map((row) => [row.id, row])).values(),
  ];
  // When only a further page fails, the error is withheld from AsyncView and reported below the
  // rows, where the button can try again. The count is the server's total from the page loaded
  // last, not the number of rows shown: 25 rows can stand under "60 eventi".
  return (
    <AsyncView
      query={{ data: entries, error: log.isFetchNextPageError ? null : log.error, refetch: log.refetch }}
      what="il registro"
      failed="Non è stato possibile caricare il registro. Riprova."
      empty="Nessuna azione registrata. Il registro raccoglie le operazioni dal momento in cui è stato acceso: non contiene quello che è successo prima."
    >
      {(rows) => (
        <>
          <p className="small soft">{pluralize(pages?.at(-1)?.totalElements ?? 0, 'evento', 'eventi')}</p>
          <ul className="records">
            {rows.map((entry) => (
              <Entry key={entry.id} entry={entry} />
            ))}
          </ul>
          <FailureLine>
            {log.isFetchNextPageError && 'Non è stato possibile caricare altre righe. Riprova.'}
          </FailureLine>
          {log.hasNextPage && (
            <button
              type="button"
              className="button button--line"
              disabled={log.isFetchingNextPage}
              onClick={() => void log.fetchNextPage()}
            >
              {log.isFetchingNextPage ? 'Carico…' : 'Mostra altri'}
            </button>
          )}
        </>
      )}
    </AsyncView>
  );
}

/**
 * One row of the log. Most fields are optional, so each part either has a substitute or is left
 * out.
 */
function Entry({ entry }: { entry: ActionLogEntry }) {
  const { oggetto, valorePrecedente, valoreNuovo, dettagli } = entry;
  // The readable description wins, and the bare code stands in when it is missing or empty.
  const category = entry.categoriaDescrizione || entry.categoria;
  // The author, channel and outcome functions return a phrase even for a missing field, so those
  // parts of the joined line are never blank.
  const facts = [
    formatDateTimeIt(entry.quando),
    actionLogAuthorText(entry),
    actionLogChannelText(entry.canale),
    actionLogOutcomeText(entry.esito),
  ];
  // The line about values appears if at least one of them is known. A value set for the first
  // time, with 10 as the new one, reads "Da — a 10".
  return (
    <li className="record">
      <div className="record__main">
        <p>
          <strong>{entry.azioneDescrizione || entry.azione}</strong>
          {oggetto && (
            <>
              {' '}
              su <em>{oggetto}</em>
            </>
          )}
        </p>
        <p className="record__detail">{facts.join(' · ')}</p>
        {(valorePrecedente || valoreNuovo) && (
          <p className="small">
            Da <strong>{valorePrecedente || '—'}</strong> a <strong>{valoreNuovo || '—'}</strong>
          </p>
        )}
        {dettagli && (
          <details className="action-log__details">
            <summary>Dettagli</summary>
            <code>{dettagli}</code>
          </details>
        )}
      </div>
      {category && <span className="state">{category}</span>}
    </li>
  );
}
