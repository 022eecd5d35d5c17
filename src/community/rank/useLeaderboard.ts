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
  /** How many rows to show above and below the venue's own. */
  radius: number;
  standing: RankStanding | undefined;
}

function nobodyIn(view: View, standing: RankStanding | undefined): string {
  if (view === 'top') return 'Nessun locale in classifica: la stagione non è ancora partita.';
  return standing?.participating === false
    ? 'Il tuo locale è fuori dalla classifica: non ha una posizione.'
    : 'Non sei ancora in classifica: la prima valutazione arriva entro un quarto d’ora.';
}

/** Reads the leaderboard: page by page from the top, or the rows around the venue's own. */
export function useLeaderboard({ pageSize, radius, standing }: LeaderboardOptions) {
  const [view, setView] = useState<View>('top');
  const [page, setPage] = useState(0);
  const top = useQuery({ ...leaderboardQuery(page, pageSize), enabled: view === 'top' });
  const around = useQuery({ ...aroundMeQuery(radius), enabled: view === 'around-me' });
  const { totalPages = 1, totalElements } = top.data ?? {};
  // The last page may be gone, because its only venue has left the ranking.
  if (top.data && page > 0 && page >= totalPages) setPage(Math.max(0, totalPages - 1));
  return {
    /** The props of the tabs. */
    views: { label: 'Vista della classifica', options: VIEWS, value: view, onChange: setView },
    rows: view === 'top' ? { ...top, data: top.data?.content } : { ...around, data: around.data },
    empty: nobodyIn(view, standing),
    totalElements,
    /** Undefined if there is only one page. */
    pages: view === 'top' && totalPages > 1 ? { page, totalPages, setPage, busy: top.isPending } : undefined,
  };
}
