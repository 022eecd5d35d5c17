/*
 * Lets staff choose a period, see its figures and export its orders and bookings as CSV. The
 * chosen period drives the main query here, and it is also passed to the exports and to the
 * heatmap, menu matrix and economics sections. The main answer flows down as props to the headline
 * cards, the daily bars and the dish ranking, so those need no request of their own. The trend
 * section takes no period from this page.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { saveFile } from '../../core/page/saveFile';
import { useAuth } from '../../core/session/staffSession';
import type { Period } from '../../core/text/period';
import { toast } from '../../ui/notices';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { PeriodBar } from '../../ui/PeriodBar';
import { useChosenPeriod } from '../../ui/reading/useChosenPeriod';
import { useFreshOnOpening } from '../../ui/reading/useFreshOnOpening';
import { useAction } from '../../ui/writing/useAction';
import { AiAnalysisCard } from './AiAnalysisCard';
import { EconomicsSection } from './EconomicsSection';
import { CardTakings, HeadlineFigures, OrderStates, Takings } from './KpiCards';
import { MenuMatrixSection } from './MenuMatrixSection';
import { OrdersHeatmapSection } from './OrdersHeatmapSection';
import { DailyRevenueSection, TopDishesSection } from './SalesBars';
import {
  analyticsQuery,
  economicsQuery,
  fetchOrdersCsv,
  fetchReservationsCsv,
  heatmapQuery,
  menuMatrixQuery,
  statisticsKeys,
  type PeriodAnalytics,
} from './statisticsApi';
import { describeStatisticsError, STATISTICS_PRESETS } from './statisticsModel';
import { TrendSection } from './TrendSection';
import { Skeleton } from '../../ui/reading/AsyncView';
import '../../styles/backoffice/statistics.css';

export default function StatisticsPage() {
  const client = useQueryClient();
  const [period, setPeriod] = useChosenPeriod('last30');
  const read = useQuery(analyticsQuery(period));
  useFreshOnOpening(statisticsKeys);

  // The main query is refetched directly, even if its data is still fresh. The others are
  // invalidated: those on screen reload at once, and cached ones that aren't in use reload when
  // they are next needed. Nothing is awaited, so the button's busy state follows only the main
  // query.
  function refresh(): void {
    void read.refetch();
    // These options are built just for their keys, so the keys stay defined in one place.
    // `['trends']` is a prefix that matches each trend period, because the one chosen in that
    // section isn't known here.
    const sections = [heatmapQuery(period), menuMatrixQuery(period), economicsQuery(period)];
    for (const queryKey of [['trends'], ...sections.map((section) => section.queryKey)])
      void client.invalidateQueries({ queryKey });
  }

  // Error and figures can appear together: after a failed refetch the query keeps its earlier
  // data, which stays below the notice. The skeleton needs both to be absent, otherwise a failed
  // first load would look as if it were still loading.
  return (
    <AdminPageShell className="statistics">
      <AdminPageHeader
        eyebrow="Analisi avanzata"
        title="Statistiche"
        subtitle="Andamento ordini, fatturato giornaliero e piatti più venduti nel periodo scelto."
        actions={<Exports period={period} />}
      />
      <PeriodBar presets={STATISTICS_PRESETS} value={period} onChange={setPeriod}>
        <button type="button" className="button button--line" disabled={read.isFetching} onClick={refresh}>
          {read.isFetching ? 'Caricamento…' : 'Aggiorna'}
        </button>
      </PeriodBar>
      {read.error && (
        <p className="notice notice--danger" role="alert">
          {describeStatisticsError(read.error)}
        </p>
      )}
      {read.data ? <PeriodFigures period={period} analytics={read.data} /> : !read.error && <Skeleton />}
    </AdminPageShell>
  );
}

/** Rendered once the period's figures are loaded. Some sections then load figures of their own. */
function PeriodFigures({ period, analytics }: { period: Period; analytics: PeriodAnalytics }) {
  // `prevSummary` may be null if the comparison couldn't be loaded. The current figures are still
  // shown then.
  const { data, prevSummary } = analytics;
  // Without this permission the AI card isn't rendered at all.
  const mayAskAi = useAuth().hasPermission('AI_CHAT');
  return (
    <>
      <HeadlineFigures summary={data.summary} previous={prevSummary} />
      <div className="statistics__columns">
        <OrderStates summary={data.summary} />
        <Takings summary={data.summary} />
      </div>
      <CardTakings summary={data.summary} />
      {mayAskAi && <AiAnalysisCard period={period} analytics={analytics} />}
      <TrendSection />
      <DailyRevenueSection days={data.dailySeries} />
      <TopDishesSection dishes={data.topDishes} />
      <OrdersHeatmapSection period={period} />
      <MenuMatrixSection period={period} />
      <EconomicsSection period={period} />
    </>
  );
}

const Exports = ({ period }: { period: Period }) => (
  <>
    <ExportButton name="ordini" period={period} fetchCsv={fetchOrdersCsv}>
      Esporta ordini CSV
    </ExportButton>
    <ExportButton name="prenotazioni" period={period} fetchCsv={fetchReservationsCsv}>
      Esporta prenotazioni CSV
    </ExportButton>
  </>
);

interface ExportButtonProps {
  /** The beginning of the file's name. */
  name: string;
  period: Period;
  /**
   * Must reject on failure. A resolved Blob is saved as the file.
   */
  fetchCsv: (period: Period) => Promise<Blob>;
  children: string;
}

/**
 * The name and the request use the same `period`, so the file's name matches the range asked for.
 * With "ordini" and March 2026 it becomes `ordini-2026-03-01-2026-03-31.csv`.
 */
function ExportButton({ name, period, fetchCsv, children }: ExportButtonProps) {
  const exporting = useAction(
    async () => {
      // The notice comes before the request, because the file is fetched completely before it is
      // saved. If the fetch fails, `saveFile` is never reached.
      toast('Download in corso...');
      saveFile(`${name}-${period.from}-${period.to}.csv`, await fetchCsv(period));
    },
    { failed: "Errore durante l'esportazione CSV.", ifUnconfirmed: false },
  );
  return (
    <button
      type="button"
      className="button button--line"
      disabled={exporting.busy}
      onClick={() => void exporting.run()}
    >
      {children}
    </button>
  );
}
