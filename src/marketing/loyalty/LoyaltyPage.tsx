/*
 * Renders the admin page of the loyalty programme, and keeps the chosen tab in the `tab` parameter
 * of the address. The matching entry of the tab list supplies the component to render, so the
 * panels of the other tabs aren't mounted and don't load their data. The dashboard panel is
 * defined here as well, and turns the totals from its query into labelled figures, two of them
 * with a progress bar.
 */
import { useQuery } from '@tanstack/react-query';
import { useSearchParams } from 'react-router';
import { formatThousands } from '../../core/text/money';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { Tabs } from '../../ui/Tabs';
import { loyaltyDashboardQuery } from './loyaltyApi';
import { LoyaltyCardsTab } from './LoyaltyCardsTab';
import { LoyaltyProgramTab } from './LoyaltyProgramTab';
import { LoyaltyRewardsTab } from './LoyaltyRewardsTab';
import '../../styles/marketing/loyalty.css';

/**
 * The first entry is also the fallback, so its place matters. The ids appear in the address: after
 * renaming one, a saved link to it opens the first tab. `LoyaltyDashboardTab` can be used above
 * its definition because function declarations are hoisted; a `const` would fail here.
 */
const LOYALTY_TABS = [
  { id: 'dashboard', label: 'Dashboard', Panel: LoyaltyDashboardTab },
  { id: 'program', label: 'Programma', Panel: LoyaltyProgramTab },
  { id: 'rewards', label: 'Premi', Panel: LoyaltyRewardsTab },
  { id: 'cards', label: 'Clienti', Panel: LoyaltyCardsTab },
] as const;

export default function LoyaltyPage() {
  const [searchParams, setSearchParams] = useSearchParams();
  // A missing or unknown `tab` matches no entry and opens the dashboard. Changing the tab replaces
  // the history entry, so that Back leaves the page instead of stepping through the tabs.
  const { id, Panel } = LOYALTY_TABS.find((tab) => tab.id === searchParams.get('tab')) ?? LOYALTY_TABS[0];
  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="Fidelizzazione"
        title="Programma Fedeltà"
        subtitle="Gestisci punti, premi e clienti del tuo programma fedeltà"
      />
      <div className="stack">
        <Tabs
          label="Sezione del programma"
          options={LOYALTY_TABS}
          value={id}
          onChange={(tab) => setSearchParams({ tab }, { replace: true })}
        />
        <Panel />
      </div>
    </AdminPageShell>
  );
}

/**
 * Keeps a share within the progress bar's range: 104.2 becomes 100, and -3 becomes 0. Without `||
 * 0`, an undefined or NaN percentage would come out as NaN.
 */
const asShare = (percent: number) => Math.min(100, Math.max(0, percent || 0));

function LoyaltyDashboardTab() {
  return (
    <AsyncView
      query={useQuery(loyaltyDashboardQuery)}
      loading="Caricamento..."
      failed="Dati non disponibili."
    >
      {({
        totalCards,
        activeCards,
        activeCardPercent,
        totalPointsEverEarned,
        totalPointsRedeemed,
        redemptionRate,
      }) => (
        <dl className="key-figures">
          <Figure label="Carte totali" value={totalCards} />
          <Figure
            label="Carte attive"
            value={activeCards}
            share={asShare(activeCardPercent)}
            words={(share) => `${share}% del totale`}
          />
          <Figure label="Punti erogati (totale)" value={totalPointsEverEarned} />
          <Figure
            label="Punti riscattati"
            value={totalPointsRedeemed}
            share={asShare(redemptionRate)}
            words={(share) => `Tasso di riscatto: ${share}%`}
          />
        </dl>
      )}
    </AsyncView>
  );
}

const Figure = ({
  label,
  value,
  share = 0,
  words,
}: {
  label: string;
  value: number;
  share?: number;
  /**
   * Gets the share as text with one decimal, so 37.46 arrives as "37.5". Without this function
   * neither the bar nor the words are shown, and `share` has no effect.
   */
  words?: (share: string) => string;
}) => (
  <div>
    <dt>{label}</dt>
    <dd>
      {formatThousands(value)}
      {words && (
        <label className="loyalty-progress">
          <progress max={100} value={share} />
          {words(share.toFixed(1))}
        </label>
      )}
    </dd>
  </div>
);
