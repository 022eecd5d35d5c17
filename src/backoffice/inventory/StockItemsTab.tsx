import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { formatEuro } from '../../core/text/money';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { DataTable } from '../../ui/DataTable';
import { SearchInput } from '../../ui/fields/SearchInput';
import { PagedList } from '../../ui/reading/PagedList';
import { useAction } from '../../ui/writing/useAction';
import { useToday } from '../../ui/reading/useToday';
import { ExpiryBadge } from './ExpiryBadge';
import { downloadItems, inventoryApi, stockAreasQuery, stockItemsQuery } from './inventoryApi';
import { isLow, withUnit, type StockItem } from './inventoryModel';
import { ItemUsageModal } from './ItemUsageModal';
import { StockAreasModal } from './StockAreasModal';
import { purchaseCostBasisQuery } from './purchaseCostBasis';
import { filterStockItems, placeOf, stockValue, type StockItemFilter } from './stockItems';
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

type ItemDialog = { kind: 'movement' | 'usage'; item: StockItem } | { kind: 'areas' };

export function StockItemsTab({ onEdit }: { onEdit: (item: StockItem) => void }) {
  const items = useQuery(stockItemsQuery);
  const { data: basis } = useQuery(purchaseCostBasisQuery);
  const today = useToday();
  const [chosen, setFilter] = useState<StockItemFilter>({ search: '', withInactive: false, area: 'all' });
  const { data: areas } = useQuery(stockAreasQuery);
  // An area can be deleted while the list shows it alone.
  const isGone = typeof chosen.area === 'number' && areas?.every(({ id }) => id !== chosen.area);
  const filter: StockItemFilter = isGone ? { ...chosen, area: 'all' } : chosen;
  const [dialog, setDialog] = useState<ItemDialog>();
  const close = () => setDialog(undefined);
  const deactivating = useStockRowChange(stockItemsQuery, inventoryApi.deactivateItem, (item) => ({
    ...item,
    active: false,
  }));

  return (
    <div className="stack">
      <Toolbar
        filter={filter}
        onFilter={(change) => setFilter((now) => ({ ...now, ...change }))}
        onAreas={() => setDialog({ kind: 'areas' })}
      />
      <AsyncView query={items} what="gli articoli" loading="Caricamento…" empty={<NoItems />}>
        {(all) => {
          const shown = filterStockItems(all, filter);
          if (shown.length === 0) return <EmptyNote>📦 Nessun articolo corrisponde alla ricerca.</EmptyNote>;
          return (
            <PagedList key={JSON.stringify(filter)} items={shown}>
              {(rows) => (
                <DataTable label="Articoli" columns={COLUMNS} className="data-table--acts inventory-items">
                  {rows.map((item) => (
                    <ItemRow
                      key={item.id}
                      item={item}
                      value={stockValue(item, basis)}
                      today={today}
                      onMove={() => setDialog({ kind: 'movement', item })}
                      onUsage={() => setDialog({ kind: 'usage', item })}
                      onEdit={() => onEdit(item)}
                      onDeactivate={deactivating.busy ? undefined : () => void deactivating.run(item.id)}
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

const NoItems = () => (
  <p className="blank__title">
    📦 Nessun articolo ancora. Crea il primo (es. &quot;Farina 00&quot;, &quot;Mozzarella&quot;) e poi collega
    i piatti nella Distinta base.
  </p>
);

interface ToolbarProps {
  filter: StockItemFilter;
  onFilter: (change: Partial<StockItemFilter>) => void;
  onAreas: () => void;
}

function Toolbar({ filter, onFilter, onAreas }: ToolbarProps) {
  const { data: areas = [] } = useQuery(stockAreasQuery);
  const exporting = useAction(downloadItems, { ...useStockWrite(), refresh: [] });
  return (
    <div className="tools">
      <SearchInput
        placeholder="Cerca articolo…"
        aria-label="Cerca articolo"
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
        {areas.map(({ id, name }) => (
          <option key={id} value={id}>
            {name}
          </option>
        ))}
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

interface ItemRowProps {
  item: StockItem;
  /** What its stock is worth to the venue. */
  value: number | undefined;
  today: string;
  onMove: () => void;
  onUsage: () => void;
  onEdit: () => void;
  onDeactivate: (() => void) | undefined;
}

function ItemRow({ item, value, today, onMove, onUsage, onEdit, onDeactivate }: ItemRowProps) {
  const { name, unit, quantity, reorderThreshold, costPerUnit, storageTemperature, active } = item;
  return (
    <tr className={active ? undefined : 'inventory-items__off'}>
      <th scope="row">{name}</th>
      <td className={isLow(item) ? 'amount inventory-low' : 'amount'}>
        {withUnit(quantity, unit)}
        {item.belowThreshold && (
          <>
            {' '}
            <span role="img" aria-label="sotto la soglia">
              ⚠️
            </span>
          </>
        )}
      </td>
      <td className="amount">{reorderThreshold === null ? '—' : withUnit(reorderThreshold, unit)}</td>
      <td className="amount">{costPerUnit === null ? '—' : formatEuro(costPerUnit)}</td>
      <td className="amount">{value === undefined ? '—' : formatEuro(value)}</td>
      <td>{item.supplierName || '—'}</td>
      <td>
        {placeOf(item) || '—'}
        {storageTemperature && (
          <span className="soft" title="Temperatura di conservazione suggerita">
            {' '}
            🌡️ {storageTemperature}
          </span>
        )}
      </td>
      <td>
        <ExpiryBadge day={item.expiryDate} today={today} />
      </td>
      <td>
        <div className="record__actions">
          <button
            type="button"
            className="button button--small button--line"
            aria-label={`Movimento ${name}`}
            disabled={!active}
            onClick={onMove}
          >
            Movimento
          </button>
          <button
            type="button"
            className="button button--small button--plain"
            aria-label={`Usato in… ${name}`}
            onClick={onUsage}
          >
            Usato in…
          </button>
          <button
            type="button"
            className="button button--small button--plain"
            aria-label={`Modifica ${name}`}
            onClick={onEdit}
          >
            Modifica
          </button>
          {active && (
            <button
              type="button"
              className="button button--small button--plain button--danger"
              aria-label={`Disattiva ${name}`}
              disabled={!onDeactivate}
              onClick={onDeactivate}
            >
              Disattiva
            </button>
          )}
        </div>
      </td>
    </tr>
  );
}
