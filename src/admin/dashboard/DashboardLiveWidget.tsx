/*
 * Polls the dashboard's figures and shows them as tiles. The tiles are drawn even before any
 * figures arrive, with a class that marks them as unknown.
 */
import { useRef } from 'react';
import { useFreshQuery } from '../../ui/reading/useFreshQuery';
import { useThemeVars } from '../../ui/useThemeVars';
import { dashboardStatsQuery } from './dashboardApi';
import { liveFigures, type LiveFigure } from './dashboardModel';
import '../../styles/ui/notices.css';

const POLL_MS = 30_000;

/** Shows today's figures, refreshed every 30 seconds while the page is visible. The takings are shown largest. */
export function DashboardLiveWidget() {
  // `'always'` fetches on focus even if the data still counts as fresh, so a returning member
  // needn't wait for the next interval.
  const { data: stats, failed } = useFreshQuery({
    ...dashboardStatsQuery,
    refetchInterval: POLL_MS,
    refetchOnWindowFocus: 'always',
  });
  // A failure also ends the waiting, so the loading text and the warning never appear together.
  // Figures that are still held stay visible beneath the warning.
  const isFetched = failed || stats !== undefined;

  return (
    <section className="live" aria-labelledby="live-title">
      <h2 id="live-title">Stato del locale</h2>
      {!isFetched && <p className="live__wait">Caricamento…</p>}
      {failed && (
        <p className="notice notice--warning" role="status">
          I dati di oggi non sono arrivati dal server. Riprovo da solo fra qualche secondo.
        </p>
      )}
      <dl className={`live__tiles${stats ? '' : ' live__tiles--unknown'}`}>
        {liveFigures(stats).map((figure) => (
          <LiveStatTile key={figure.label} {...figure} />
        ))}
      </dl>
    </section>
  );
}

/**
 * The accent is set on each tile's own element, so one tile can call for attention without
 * recolouring the others.
 */
function LiveStatTile({ label, value, note, attention = false }: LiveFigure) {
  const tile = useRef<HTMLDivElement>(null);
  useThemeVars(tile, { 'live-accent': attention ? 'var(--warning)' : 'var(--line-strong)' });
  return (
    <div ref={tile} className={`live__tile${attention ? ' live__tile--attention' : ''}`}>
      <dt>{label}</dt>
      <dd className="num">{value}</dd>
      {note && <dd className="live__note">{note}</dd>}
    </div>
  );
}
