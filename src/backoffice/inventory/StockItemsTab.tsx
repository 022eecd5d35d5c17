/*
 * Shows the stock articles as a filtered, paged table and opens the dialogs for movements, usage
 * and stock areas. The tab owns the filter and the open dialog, while the toolbar only reports
 * which filter fields changed. Articles flow from the query through `filterStockItems` into the
 * pages, and each row gets callbacks that open a dialog, start an edit or deactivate its article.
 * Tab and toolbar read the areas with the same query object, so both see one cached list.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { AsyncView } from '../../ui/reading/AsyncView';
import { DataTable } from '../../ui/DataTable';
import { SearchInput } from '../../ui/fields/SearchInput';
import { useSessionState } from '../../ui/forms/useSessionState';
import { PagedList } from '../../ui/reading/PagedList';
import { useAction } from '../../ui/writing/useAction';
import { useToday } from '../../ui/reading/useToday';
import { Options } from '../../ui/fields/Options';
import { downloadItems, inventoryApi, stockAreasQuery, stockItemsQuery } from './inventoryApi';
import type { StockItem } from './inventoryModel';
import { ItemUsageModal } from './ItemUsageModal';
import { StockAreasModal } from './StockAreasModal';
import { purchaseCostBasisQuery } from './purchaseCostBasis';
import { filterStockItems, stockValue, type StockItemFilter } from './stockItems';
import { StockItemRow } from './StockItemRow';
import { StockMovementModal } from './StockMovementModal';
import { useStockRowChange, useStockWrite } from './stockWrites';

const COLUMNS = [
  'Articolo',
  { amount: 'Giacenza' },
  { amount: 'Soglia' },
  { amount: 'Costo/unità' },
  { amount: 'Valore' },
  'Fornitore',
  'Posizione',
  'Scadenza',
  '',
];

/**
 * The article is part of the two kinds that need one, so their dialogs can't be opened without it.
 * It is the object from the moment of the click: a later reload of the list doesn't replace it in
 * an open dialog.
 */
type ItemDialog = { kind: 'movement' | 'usage'; item: StockItem } | { kind: 'areas' };

const ALL_ITEMS: StockItemFilter = { search: '', withInactive: false, area: 'all' };

export function StockItemsTab({ onEdit }: { onEdit: (item: StockItem) => void }) {
  const items = useQuery(stockItemsQuery);
  // The table doesn't wait for this query. Until it has loaded, `basis` is undefined and
  // `stockValue` is called without it.
  const { data: basis } = useQuery(purchaseCostBasisQuery);
  const today = useToday();
  const [chosen, setFilter] = useSessionState('stock-filter', ALL_ITEMS, () => false);
  const { data: areas } = useQuery(stockAreasQuery);
  // True if the selected area was deleted in the meantime.
  const isGone = typeof chosen.area === 'number' && areas?.every(({ id }) => id !== chosen.area);
  // The stored choice stays untouched and is only overridden here. With a stored area 7 and
  // existing areas 3 and 5, the filter becomes 'all'. While the areas are loading, `isGone` is
  // undefined and the choice stands. The words 'all' and 'none' aren't numbers, so they never
  // count as deleted.
  const filter: StockItemFilter = isGone ? { ...chosen, area: 'all' } : chosen;
  const [dialog, setDialog] = useState<ItemDialog>();
  const close = () => setDialog(undefined);
  // Describes the row after the change. It returns a copy, because query data is shared through
  // the cache and must not be modified in place.
  const deactivating = useStockRowChange(stockItemsQuery, inventoryApi.deactivateItem, (item) => ({
    ...item,
    active: false,
  }));

  // The dialogs stand beside the `AsyncView`, not inside it, so a change in the state of the list
  // doesn't unmount them and lose what was typed. Each is mounted only while open and therefore
  // starts with fresh fields.
  return (
    <div className="stack">
      <Toolbar
        filter={filter}
        onFilter={(change) => setFilter((now) => ({ ...now, ...change }))}
        onAreas={() => setDialog({ kind: 'areas' })}
      />
      <AsyncView query={items} what="gli articoli" empty={<NoItems />}>
        {(all) => {
          // Filters the whole list before it is paged, so a search also finds articles of other
          // pages. The filter is also the key of the list below: any change to it mounts a new
          // list, which drops the state of the old one.
          const shown = filterStockItems(all, filter);
          return (
            <PagedList
              key={JSON.stringify(filter)}
              items={shown}
              empty="📦 Nessun articolo corrisponde alla ricerca."
            >
              {(rows) => (
                <DataTable label="Articoli" columns={COLUMNS} className="data-table--acts inventory-items">
                  {rows.map((item) => (
                    <StockItemRow
                      key={item.id}
                      item={item}
                      value={stockValue(item, basis)}
                      today={today}
                      onMove={() => setDialog({ kind: 'movement', item })}
                      onUsage={() => setDialog({ kind: 'usage', item })}
                      onEdit={() => onEdit(item)}
                      onDeactivate={() => void deactivating.run(item.id)}
                    />
                  ))}
                </DataTable>
              )}
            </PagedList>
          );
        }}
      </AsyncView>
      {dialog?.kind === 'movement' && <StockMovementModal item={dialog.item} onClose={close} />}
      {dialog?.kind === 'usage' && <ItemUsageModal item={dialog.item} onClose={close} />}
      {dialog?.kind === 'areas' && <StockAreasModal onClose={close} />}
    </div>
  );
}

/**
 * For a stock without any article. A filter that matches nothing has its own text in the
 * `PagedList`.
 */
const NoItems = () => (
  <p className="blank__title">
    📦 Nessun articolo ancora. Crea il primo (es. &quot;Farina 00&quot;, &quot;Mozzarella&quot;) e poi collega
    i piatti nella Distinta base.
  </p>
);

interface ToolbarProps {
  filter: StockItemFilter;
  /**
   * Gets only the changed fields. The tab merges them into the latest filter, so a search that is
   * reported late doesn't undo a change of area made in the meantime.
   */
  onFilter: (change: Partial<StockItemFilter>) => void;
  onAreas: () => void;
}

function Toolbar({ filter, onFilter, onAreas }: ToolbarProps) {
  const { data: areas = [] } = useQuery(stockAreasQuery);
  // `refresh` must come after the spread to replace the value from `useStockWrite`. An export
  // changes no data, so nothing has to be reloaded.
  const exporting = useAction(downloadItems, { ...useStockWrite(), refresh: [] });
  // A select always reports a string. The two words are kept and an id is converted, so "7"
  // becomes 7, because the tab recognises a chosen area by its number type.
  return (
    <div className="tools">
      <SearchInput
        placeholder="Cerca articolo…"
        aria-label="Cerca articolo"
        initial={filter.search}
        onSearch={(search) => onFilter({ search })}
      />
      <select
        className="input"
        aria-label="Area del magazzino"
        value={filter.area}
        onChange={({ target: { value } }) =>
          onFilter({ area: value === 'all' || value === 'none' ? value : Number(value) })
        }
      >
        <option value="all">Tutte le aree</option>
        <Options of={areas} />
        <option value="none">Senza area</option>
      </select>
      <label className="check">
        <input
          type="checkbox"
          checked={filter.withInactive}
          onChange={({ target }) => onFilter({ withInactive: target.checked })}
        />
        mostra disattivati
      </label>
      <button type="button" className="button button--line tools__end" onClick={onAreas}>
        🗄️ Gestisci aree
      </button>
      <button
        type="button"
        className="button button--line"
        disabled={exporting.busy}
        onClick={() => void exporting.run()}
      >
        <span aria-hidden="true">↓</span> Esporta CSV
      </button>
    </div>
  );
}
