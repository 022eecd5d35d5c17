/*
 * Shows staff the anonymous notes of guests, newest first, and loads further pages on demand. The
 * pages come from one infinite query per visit and are flattened into a single list without
 * duplicates. Once the loaded pages reach past the last new note, an effect tells the server that
 * the notes were read. Because a later read would then return them as seen, a set held by the page
 * remembers which ones were new, so that their label stays.
 */
import { useInfiniteQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { useLocation } from 'react-router';
import { formatDateTimeIt } from '../../core/text/dates';
import { pluralize } from '../../core/text/values';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FieldError } from '../../ui/fields/FieldError';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { anonymousNotesQuery, markAnonymousNotesRead } from './anonymousNotesApi';
import type { AnonymousNote } from './anonymousNotesModel';
import '../../styles/marketing/feedback.css';

export default function AnonymousNotesPage() {
  // Pressing «Note anonime» in the menu starts a new visit, because its dot may announce a new note.
  const { key: visit } = useLocation();
  // The visit is part of the query key, so a new visit reads again from the first page.
  const { data, error, refetch, fetchNextPage, hasNextPage, isFetchingNextPage, isFetchNextPageError } =
    useInfiniteQuery(anonymousNotesQuery(visit));
  // Data survives a later read that fails. The view is therefore given an error only while there
  // is nothing to show; a failed next page gets its own message below the list.
  const isRead = data !== undefined;
  // True once all new notes were shown. The newest come first, and the server can only mark all notes at once.
  const showsAllNew =
    isRead && (!hasNextPage || data.pages.some(({ content }) => content.some(({ viewed }) => viewed)));
  // Depends on the flag alone, so loading more pages afterwards doesn't send the request again.
  // With 25 new notes out of 60, the first page of 20 holds only new ones and nothing is marked;
  // the second page brings a seen note, and the request goes out. A failure is ignored, and the
  // list stays usable.
  useEffect(() => void (showsAllNew && markAnonymousNotesRead().catch(() => undefined)), [showsAllNew]);
  // Remove duplicates: a note that arrives between two reads pushes another one onto both pages.
  const notes = data && [
    ...new Map(data.pages.flatMap(({ content }) => content).map((note) => [note.id, note])).values(),
  ];
  // Notes that were new on this page. When the list is read again, the server no longer returns them as new.
  const [newHere] = useState(() => new Set<number>());
  // Runs after every render, without a dependency list, because `notes` is a new array each time.
  // Adding an id twice changes nothing. The set is changed in place and causes no render, which is
  // enough because `isNew` also looks at `viewed`.
  useEffect(() => notes?.forEach(({ id, viewed }) => viewed !== true && newHere.add(id)));
  // The first test covers the render before the effect has run, the second a note that has since
  // come back as seen.
  const isNew = ({ id, viewed }: AnonymousNote) => viewed !== true || newHere.has(id);

  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="Marketing"
        title="Note anonime"
        subtitle="I consigli che i clienti ti lasciano dal tavolo. Solo tu puoi leggerli: non sono mai pubblici."
      />
      <AsyncView
        query={{ data: notes, error: isRead ? null : error, refetch }}
        failed="Non è stato possibile caricare le note. Riprova."
        empty={<NoNotes />}
      >
        {(shown) => (
          <div className="stack">
            <p className="small soft">
              {pluralize(data?.pages.at(-1)?.totalElements ?? 0, 'nota ricevuta', 'note ricevute')}
            </p>
            <ul className="records">
              {shown.map((entry) => (
                <li
                  key={entry.id}
                  className={isNew(entry) ? 'feedback-entry feedback-entry--new' : 'feedback-entry'}
                >
                  <p className="cluster xs soft">
                    {isNew(entry) && <span className="state state--info">Nuova</span>}
                    {formatDateTimeIt(entry.createdAt)}
                  </p>
                  <p className="feedback-entry__words">{entry.note}</p>
                </li>
              ))}
            </ul>
            {isFetchNextPageError && (
              <FieldError>Non è stato possibile caricare altre note. Riprova.</FieldError>
            )}
            {hasNextPage && (
              <button
                type="button"
                className="button button--line"
                disabled={isFetchingNextPage}
                onClick={() => void fetchNextPage()}
              >
                {isFetchingNextPage ? 'Caricamento…' : 'Carica altri'}
              </button>
            )}
          </div>
        )}
      </AsyncView>
    </AdminPageShell>
  );
}

/**
 * Explains where notes come from and where to switch them on, since an empty list may just mean
 * that the feature is off.
 */
const NoNotes = () => (
  <>
    <h2 className="blank__title">Ancora nessuna nota</h2>
    <p>
      Quando la funzione è attiva, dopo un ordine al tavolo un assistente propone al cliente di lasciarti un
      consiglio anonimo e privato. Le note arrivano qui, e solo tu puoi leggerle.
    </p>
    <p>
      Si accende dalle <Link to="/admin/settings">Impostazioni</Link>, sezione «Note anonime dai clienti».
    </p>
  </>
);
