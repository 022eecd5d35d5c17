/*
 * Shows the season's ranking as a table with tabs for its views and, where the hook offers them,
 * page controls. `useLeaderboard` decides which rows, empty text and pages apply; the component
 * hands it the page size, the radius and the venue's standing, and renders what comes back. The
 * entries go through `AsyncView` to the table, which highlights the venue's own row.
 */
import { platformFile } from '../../core/page/platformFile';
import { AsyncView } from '../../ui/reading/AsyncView';
import { DataTable } from '../../ui/DataTable';
import { Tabs } from '../../ui/Tabs';
import { formatRankCount, formatRankPosition, type LeaderboardEntry, type RankStanding } from './rankFormat';
import { useLeaderboard } from './useLeaderboard';

const LEADERBOARD_PAGE_SIZE = 25;
const AROUND_ME_RADIUS = 5;

export function RankLeaderboard({ standing }: { standing: RankStanding | undefined }) {
  // `totalElements` can be undefined, and then a general sentence replaces the number of venues.
  // `pages` can be missing too, and then no pager is drawn.
  const { views, rows, empty, totalElements, pages } = useLeaderboard({
    pageSize: LEADERBOARD_PAGE_SIZE,
    radius: AROUND_ME_RADIUS,
    standing,
  });
  return (
    <section className="form-section">
      <div className="tools">
        <div>
          <h2>Classifica</h2>
          <p className="soft">
            {totalElements === undefined
              ? 'Chi ha fatto più punti in questa stagione.'
              : `${formatRankCount(totalElements)} locali in gara.`}
          </p>
        </div>
        <div className="tools__end">
          <Tabs {...views} />
        </div>
      </div>
      <AsyncView
        query={rows}
        failed="Classifica non disponibile in questo momento. Riprova fra poco."
        empty={empty}
      >
        {(entries) => <RankLeaderboardTable rows={entries} isAnonymous={standing?.anonymous === true} />}
      </AsyncView>
      {pages && <Pager {...pages} />}
    </section>
  );
}

/**
 * Derived from the hook's result, so the pager's props follow any change made there. `NonNullable`
 * is needed because `pages` can be absent.
 */
type PagerProps = NonNullable<ReturnType<typeof useLeaderboard>['pages']>;

/**
 * `page` counts from zero, but the text counts from one: with `page` 1 and `totalPages` 2 it reads
 * "Pagina 2 di 2", and the next button is disabled because 1 + 1 >= 2. Both buttons are also
 * disabled while `busy`.
 */
const Pager = ({ page, totalPages, setPage, busy }: PagerProps) => (
  <nav className="cluster" aria-label="Pagine della classifica">
    <button
      type="button"
      className="button button--line"
      disabled={page === 0 || busy}
      onClick={() => setPage(Math.max(0, page - 1))}
    >
      ← Precedenti
    </button>
    Pagina {page + 1} di {totalPages}
    <button
      type="button"
      className="button button--line"
      disabled={page + 1 >= totalPages || busy}
      onClick={() => setPage(page + 1)}
    >
      Successivi →
    </button>
  </nav>
);

function RankLeaderboardTable({ rows, isAnonymous }: { rows: LeaderboardEntry[]; isAnonymous: boolean }) {
  // Undefined if the venue's row isn't among the entries on show. The note about anonymity quotes
  // this row's name, so it is left out then.
  const mine = rows.find(({ me }) => me);
  // The row key joins position and name, so venues that share a position still get different keys
  // if their names differ. An anonymous row gets the placeholder even if it carries a logo URL.
  return (
    <>
      <DataTable label="Classifica dei locali" columns={['#', 'Locale', { amount: 'Punti' }]}>
        {rows.map(({ position, displayName, logoUrl, anonymous, me, totalPoints }) => (
          <tr key={`${position} ${displayName}`} className={me ? 'rank-mine' : undefined}>
            <td>{formatRankPosition(position)}</td>
            <td>
              <span className="rank-venue">
                {logoUrl && !anonymous ? (
                  <img className="rank-logo" src={platformFile(logoUrl)} alt="" loading="lazy" />
                ) : (
                  <span
                    className={anonymous ? 'rank-logo rank-logo--anonymous' : 'rank-logo'}
                    aria-hidden="true"
                  />
                )}
                {displayName} {me && <span className="state state--success">sei tu</span>}
              </span>
            </td>
            <td className="amount">{formatRankCount(totalPoints)}</td>
          </tr>
        ))}
      </DataTable>
      {isAnonymous && mine && (
        <p className="help">
          La tua riga è evidenziata ma anonima: «{mine.displayName}» è esattamente quello che leggono gli
          altri locali.
        </p>
      )}
    </>
  );
}
