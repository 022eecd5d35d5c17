/*
 * Shows what to order, with one card for each supplier name. `reorderGroups` picks and groups the
 * articles from the stock query; the cards and the copied text are both made from that one result,
 * so they list the same articles. Each card then works out its own costs and looks up the
 * supplier's contacts in a second query.
 */
import { useQuery } from '@tanstack/react-query';
import { copyToClipboard } from '../../core/page/clipboard';
import { eurosToCents, formatEuro } from '../../core/text/money';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { DataTable } from '../../ui/DataTable';
import { stockItemsQuery, suppliersQuery } from './inventoryApi';
import { withUnit, type StockItem } from './inventoryModel';
import { reorderGroups, reorderQuantity, reorderText } from './stockItems';

/**
 * The order must match the cells that `SupplierOrder` writes in each row: name, stock, threshold,
 * quantity to order, cost.
 */
const COLUMNS = [
  'Articolo',
  { amount: 'In casa' },
  { amount: 'Soglia' },
  { amount: 'Da ordinare' },
  { amount: 'Costo stimato' },
];

export function ReorderTab() {
  return (
    <AsyncView query={useQuery(stockItemsQuery)} what="gli articoli">
      {(items) => {
        // Computed anew from the loaded articles on each render, so the list follows every refresh
        // of the stock query.
        const groups = reorderGroups(items);
        if (groups.size === 0)
          return (
            <EmptyNote>
              ✓ Nessun articolo sotto soglia: non c'è niente da riordinare. Gli articoli entrano qui quando la
              giacenza scende sotto la «soglia di riordino» impostata.
            </EmptyNote>
          );
        return (
          <div className="stack">
            <div className="tools">
              <p className="help inventory-hint">
                Quantità suggerita = riportare la scorta al <strong>doppio della soglia</strong> (indicativa:
                aggiustala a mano prima di ordinare).
              </p>
              <button
                type="button"
                className="button button--line tools__end"
                onClick={() => void copyToClipboard(reorderText(groups))}
              >
                📋 Copia lista
              </button>
            </div>
            {[...groups].map(([name, group]) => (
              <SupplierOrder key={name} name={name} items={group} />
            ))}
          </div>
        );
      }}
    </AsyncView>
  );
}

/** Rounded to cents, so that the total is the sum of the amounts above it. */
const estimate = (item: StockItem) =>
  item.costPerUnit === null ? undefined : eurosToCents(reorderQuantity(item) * item.costPerUnit) / 100;

/**
 * The group carries only a name, so the supplier is found by exact name, not by id. If none
 * matches, or the suppliers haven't loaded, the card just lacks the phone and email links; the
 * order itself doesn't depend on them.
 */
function SupplierOrder({ name, items }: { name: string; items: StockItem[] }) {
  // Each card calls this, but the cards share one cache entry, so the suppliers aren't fetched
  // once per card.
  const { data: suppliers = [] } = useQuery(suppliersQuery);
  const supplier = suppliers.find((candidate) => candidate.name === name);
  // Adds amounts that are already rounded: two articles at 1.234 show 1.23 each and total 2.46,
  // while rounding only the sum would give 2.47. An article without a cost adds 0, so the total
  // covers just the priced ones, and no total appears when it is 0.
  const total = items.reduce((sum, item) => sum + (estimate(item) ?? 0), 0);
  return (
    <section className="card" aria-label={name}>
      <div className="tools">
        <h2 className="record__title">{name}</h2>
        {supplier && (
          <p className="small cluster">
            {supplier.phone && <a href={`tel:${supplier.phone}`}>📞 {supplier.phone}</a>}
            {supplier.phone && supplier.email && ' · '}
            {supplier.email && <a href={`mailto:${supplier.email}`}>✉️ {supplier.email}</a>}
          </p>
        )}
      </div>
      <DataTable label={`Da ordinare: ${name}`} columns={COLUMNS}>
        {items.map((item) => {
          // `undefined` means that the cost is unknown and shows a dash. A cost of 0 is a real
          // amount and is formatted as money.
          const cost = estimate(item);
          return (
            <tr key={item.id}>
              <th scope="row">{item.name}</th>
              <td className="amount inventory-low">{withUnit(item.quantity, item.unit)}</td>
              <td className="amount">{withUnit(item.reorderThreshold ?? 0, item.unit)}</td>
              <td className="amount">
                <strong>{withUnit(reorderQuantity(item), item.unit)}</strong>
              </td>
              <td className="amount">{cost === undefined ? '—' : formatEuro(cost)}</td>
            </tr>
          );
        })}
      </DataTable>
      {total > 0 && (
        <p className="amount small">
          Totale stimato {name}: <strong>{formatEuro(total)}</strong>
        </p>
      )}
    </section>
  );
}
