/*
 * Shows sales figures and the best-selling dishes for a chosen recent period. The route first
 * waits for the session, then checks the permission, and only then mounts the screen that reads
 * data. The chosen tab sets the period, the period sets the query, and the result feeds both the
 * header and the figures. A button reads the same period again.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { Navigate } from 'react-router';
import { mobileStatisticsQuery, statisticsKeys } from '../../backoffice/statistics/statisticsApi';
import { ordersText, type DashboardAnalytics } from '../../backoffice/statistics/statisticsModel';
import { useAuth } from '../../core/session/staffSession';
import { formatEuro } from '../../core/text/money';
import { presetPeriod } from '../../core/text/period';
import { AsyncView, Skeleton } from '../../ui/reading/AsyncView';
import { useFreshOnOpening } from '../../ui/reading/useFreshOnOpening';
import { useToday } from '../../ui/reading/useToday';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileTabs } from '../MobileTabs';
import { PhoneFigures } from '../PhoneFigures';
import '../../styles/mobile/mobile-rows.css';

export default function MobileStatisticsRoute() {
  const auth = useAuth();
  // This must come before the permission check: while the session is loading, its permissions are
  // not known, and a user who has them could be sent away.
  if (auth.isLoading) return <Skeleton />;
  // Replaces the history entry, so that going back does not return to this route and get
  // redirected again.
  return auth.hasPermission('DASHBOARD') ? <MobileStatisticsScreen /> : <Navigate to="/admin" replace />;
}

/**
 * The ids are passed to presetPeriod, so each one must be a period that it knows. The constant
 * assertion keeps them as exact strings, from which the type below is built.
 */
export const STATISTICS_PERIODS = [
  { id: 'today', label: 'Oggi' },
  { id: 'last7', label: '7 giorni' },
  { id: 'last30', label: '30 giorni' },
] as const;
/**
 * Follows the list above, so a period added there is accepted here at once.
 */
type StatisticsPeriod = (typeof STATISTICS_PERIODS)[number]['id'];

function MobileStatisticsScreen() {
  const [chosen, setChosen] = useState<StatisticsPeriod>('last7');
  useToday();
  // The period is worked out at each render from the chosen id, and is not stored. If the dates it
  // gives change, the query changes with them.
  const read = useQuery(mobileStatisticsQuery(presetPeriod(chosen)));
  useFreshOnOpening(statisticsKeys);
  // There is no subtitle until the data is there.
  useMobileHeader({
    title: 'Statistiche',
    subtitle: read.data && ordersText(read.data.summary.orderCount, 'nel periodo'),
  });
  // The refresh button appears once there is something to refresh. It is disabled during any fetch
  // of this query, including one it did not start, so that taps do not pile up.
  return (
    <div className="stack">
      <MobileTabs<StatisticsPeriod>
        label="Periodo"
        options={STATISTICS_PERIODS}
        value={chosen}
        onChange={setChosen}
      />
      <AsyncView query={read} failed="Impossibile caricare le statistiche.">
        {(analytics) => <PeriodSales analytics={analytics} />}
      </AsyncView>
      {read.data && (
        <MobileButton
          variant="secondary"
          block
          disabled={read.isFetching}
          onClick={() => void read.refetch()}
        >
          {read.isFetching ? 'Aggiornamento…' : 'Aggiorna'}
        </MobileButton>
      )}
    </div>
  );
}

/**
 * The amount still to collect is the revenue minus what was collected, but not less than zero: 500
 * and 420 give 80, while 500 and 520 give 0 instead of -20. A missing order count is shown as a
 * dash, so that it is not taken for zero. Dishes are keyed by id and name together, which keeps
 * rows apart that share an id but differ in name.
 */
const PeriodSales = ({ analytics: { summary, topDishes } }: { analytics: DashboardAnalytics }) => (
  <>
    <PhoneFigures
      figures={{
        Ordini: summary.orderCount ?? '—',
        Fatturato: formatEuro(summary.revenue),
        'Scontrino medio': formatEuro(summary.avgOrderValue),
        'Da incassare': formatEuro(Math.max(0, summary.revenue - summary.collectedRevenue)),
      }}
    />
    <section className="form-section">
      <h2>Piatti più venduti</h2>
      {topDishes.length === 0 ? (
        <p className="soft">Nessun piatto venduto nel periodo.</p>
      ) : (
        <ol className="records">
          {topDishes.map(({ dishId, dishName, quantitySold, revenue }) => (
            <li key={`${dishId} ${dishName}`} className="record">
              <span className="record__main as-typed">{dishName}</span>
              <span className="num">{quantitySold}×</span>
              <span className="record__figure">{formatEuro(revenue)}</span>
            </li>
          ))}
        </ol>
      )}
    </section>
  </>
);
