import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { aroundMeQuery, leaderboardQuery } from './rankApi';
import type { RankStanding } from './rankFormat';

const VIEWS = [
  { id: 'top', label: 'Dal primo' },
  { id: 'around-me', label: 'Intorno a me' },
] as const;
type View = (typeof VIEWS)[number]['id'];

interface LeaderboardOptions {
  pageSize: number;
  /** Rows on each side of the venue's own. */
  radius: number;
  standing: RankStanding | undefined;
}

function nobodyIn(view: View, standing: RankStanding | undefined): string {
  if (view === 'top') return 'Nessun locale in classifica: la stagione non è ancora partita.';
  return standing?.participating === false
    ? 'Il tuo locale è fuori dalla classifica: non ha una posizione.'
    : 'Non sei ancora in classifica: la prima valutazione arriva entro un quarto d’ora.';
}

/** The leaderboard from its top, in pages, or around the venue's own row. Only the chosen view is read. */
export function useLeaderboard({ pageSize, radius, standing }: LeaderboardOptions) {
  const [view, setView] = useState<View>('top');
  const [page, setPage] = useState(0);
  const top = useQuery({ ...leaderboardQuery(page, pageSize), enabled: view === 'top' });
  const around = useQuery({ ...aroundMeQuery(radius), enabled: view === 'around-me' });
  const { totalPages = 1, totalElements } = top.data ?? {};
  // The only venue of the last page may have left the ranking.
  if (top.data && page > 0 && page >= totalPages) setPage(Math.max(0, totalPages - 1));
  return {
    /** For the tabs. */
    views: { label: 'Vista della classifica', options: VIEWS, value: view, onChange: setView },
    rows: view === 'top' ? { ...top, data: top.data?.content } : { ...around, data: around.data },
    empty: nobodyIn(view, standing),
    totalElements,
    /** None where there is a single one. */
    pages: view === 'top' && totalPages > 1 ? { page, totalPages, setPage, busy: top.isPending } : undefined,
  };
}
