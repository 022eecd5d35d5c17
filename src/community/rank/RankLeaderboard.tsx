import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { AsyncView } from '../../ui/reading/AsyncView';
import { DataTable } from '../../ui/DataTable';
import { Tabs } from '../../ui/Tabs';
import { aroundMeQuery, leaderboardQuery } from './rankApi';
import { formatRankCount, formatRankPosition, type LeaderboardEntry } from './rankFormat';

const LEADERBOARD_PAGE_SIZE = 25;
const AROUND_ME_RADIUS = 5;

export const LEADERBOARD_VIEWS = [
  { id: 'top', label: 'Dal primo' },
  { id: 'around-me', label: 'Intorno a me' },
] as const;
export type LeaderboardView = (typeof LEADERBOARD_VIEWS)[number]['id'];

export const NOBODY = {
  top: 'Nessun locale in classifica: la stagione non è ancora partita.',
  'around-me': 'Non sei ancora in classifica: la prima valutazione arriva entro un quarto d’ora.',
};

export function RankLeaderboard({ isAnonymous }: { isAnonymous: boolean }) {
  const [view, setView] = useState<LeaderboardView>('top');
  const [page, setPage] = useState(0);
  const top = useQuery({ ...leaderboardQuery(page, LEADERBOARD_PAGE_SIZE), enabled: view === 'top' });
  const around = useQuery({ ...aroundMeQuery(AROUND_ME_RADIUS), enabled: view === 'around-me' });
  const { totalPages = 1, totalElements } = top.data ?? {};
  const shown = view === 'top' ? { ...top, data: top.data?.content } : { ...around, data: around.data };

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
          <Tabs label="Vista della classifica" options={LEADERBOARD_VIEWS} value={view} onChange={setView} />
        </div>
      </div>
      <AsyncView
        query={shown}
        loading="Caricamento…"
        failed="Classifica non disponibile in questo momento. Riprova fra poco."
        empty={NOBODY[view]}
      >
        {(rows) => <RankLeaderboardTable rows={rows} isAnonymous={isAnonymous} />}
      </AsyncView>
      {view === 'top' && totalPages > 1 && (
        <nav className="cluster" aria-label="Pagine della classifica">
          <button
            type="button"
            className="button button--line"
            disabled={page === 0 || top.isPending}
            onClick={() => setPage(Math.max(0, page - 1))}
          >
            ← Precedenti
          </button>
          Pagina {page + 1} di {totalPages}
          <button
            type="button"
            className="button button--line"
            disabled={page + 1 >= totalPages || top.isPending}
            onClick={() => setPage(page + 1)}
          >
            Successivi →
          </button>
        </nav>
      )}
    </section>
  );
}

function RankLeaderboardTable({ rows, isAnonymous }: { rows: LeaderboardEntry[]; isAnonymous: boolean }) {
  const mine = rows.find(({ me }) => me);
  return (
    <>
      <DataTable label="Classifica dei locali" columns={['#', 'Locale', { amount: 'Punti' }]}>
        {rows.map(({ position, displayName, logoUrl, anonymous, me, totalPoints }) => (
          <tr key={`${position} ${displayName}`} className={me ? 'rank-mine' : undefined}>
            <td>{formatRankPosition(position)}</td>
            <td>
              <span className="rank-venue">
                {logoUrl && !anonymous ? (
                  <img className="rank-logo" src={logoUrl} alt="" loading="lazy" />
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
