/*
 * Shows the key figures of the stock as cards, taken from the inventory summary and from the
 * portions that can still be made of each dish. Both queries must settle before a card appears.
 */
import { useQuery } from '@tanstack/react-query';
import { formatEuro } from '../../core/text/money';
import { AwaitedNotice } from '../../ui/reading/AwaitedNotice';
import { BRAND_PALETTE } from '../../ui/ovtTheme';
import { inventorySummaryQuery, producibilityQuery } from './inventoryApi';

import { StatCard } from './StatCard';

export function StockSummary() {
  const { data: summary, isPending } = useQuery(inventorySummaryQuery);
  const { data: dishes = [], isPending: areDishesPending } = useQuery(producibilityQuery);
  if (isPending || areDishesPending) return <AwaitedNotice />;
  // No longer pending but without data: the summary couldn't be loaded. If only the dishes fail,
  // their list is empty and just their card is left out.
  if (!summary) return null;

  const isLow = summary.lowStockCount > 0;
  // Only dishes with exactly 0 portions count: 0, 4 and 0 give 2.
  const blocked = dishes.filter(({ maxPortions }) => maxPortions === 0).length;
  return (
    <dl className="key-figures inventory-summary">
      <StatCard label="Articoli attivi" value={summary.itemCount} accent={BRAND_PALETTE.teal} />
      <StatCard
        label="Sotto soglia"
        value={summary.lowStockCount}
        detail={isLow ? 'vedi tab Riordino' : 'tutto ok'}
        accent={isLow ? BRAND_PALETTE.warning : BRAND_PALETTE.success}
      />
      <StatCard
        label="Valore magazzino"
        value={formatEuro(summary.totalValue)}
        accent={BRAND_PALETTE.success}
      />
      {dishes.length > 0 && (
        <StatCard
          label="Piatti bloccati"
          value={blocked}
          detail={blocked > 0 ? 'scorte insufficienti' : 'tutti fattibili'}
          accent={blocked > 0 ? BRAND_PALETTE.danger : BRAND_PALETTE.success}
        />
      )}
    </dl>
  );
}
