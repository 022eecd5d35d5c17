/*
 * Shows the register of stock movements page by page, with filters and a CSV export. MovementsTab
 * holds the filters and the page, and both are part of the query, so changing either loads other
 * rows. The toolbar reports only the changed filter, which is merged into the others and sends the
 * user back to the first page. The export uses the same filters but not the page.
 */
import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { formatShortDateTime } from '../../core/text/dates';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { DataTable } from '../../ui/DataTable';
import { useAction } from '../../ui/writing/useAction';
import { Options } from '../../ui/fields/Options';
import { TextInput } from '../../ui/fields/TextInput';
import { downloadMovements, movementsQuery, stockItemsQuery } from './inventoryApi';
import {
  formatStockQuantity,
  MOVEMENT_KIND_LABELS,
  movementReference,
  type MovementFilters,
  type MovementKind,
  type StockMovement,
} from './inventoryModel';
import { useStockWrite } from './stockWrites';

/**
 * The order must match the cells in MovementRow. The amount entry marks the column with the
 * quantities.
 */
const COLUMNS = ['Data', 'Articolo', 'Tipo', { amount: 'Quantità' }, 'Riferimento', 'Nota'];

export function MovementsTab() {
  const [filters, setFilters] = useState<MovementFilters>({});
  // Counts from 0, as does the number in the answer. The text below the table adds 1.
  const [page, setPage] = useState(0);
  // Keeps the previous rows on screen while another page or filter loads, so the table doesn't
  // disappear in between.
  const movements = useQuery({ ...movementsQuery(filters, page), placeholderData: keepPreviousData });

  // The next button waits while the old rows are still shown, because their page count may not fit
  // the new filters. On the last of 3 pages number is 2, and 2 + 1 >= 3 disables it. The back
  // button relies on the requested page and so works at once.
  return (
    <div className="stack">
      <Toolbar
        filters={filters}
        onFilter={(change) => {
          setFilters({ ...filters, ...change });
          // A narrower filter may have fewer pages. Staying on page 7 when only 2 are left would
          // show an empty list.
          setPage(0);
        }}
      />
      <AsyncView query={movements} what="i movimenti">
        {({ content, number, totalPages }) =>
          content.length === 0 ? (
            <EmptyNote>
              📋 Nessun movimento nel periodo. I movimenti arrivano dai carichi manuali e, in automatico,
              dagli ordini confermati dei piatti con distinta base.
            </EmptyNote>
          ) : (
            <>
              <DataTable label="Movimenti" columns={COLUMNS}>
                {content.map((movement) => (
                  <MovementRow key={movement.id} {...movement} />
                ))}
              </DataTable>
              <nav className="cluster inventory-pages" aria-label="Pagine del registro">
                <button
                  type="button"
                  className="button button--line"
                  disabled={page === 0}
                  onClick={() => setPage(page - 1)}
                >
                  ← Precedenti
                </button>
                <span className="small num">
                  pagina {number + 1} di {Math.max(totalPages, 1)}
                </span>
                <button
                  type="button"
                  className="button button--line"
                  disabled={movements.isPlaceholderData || number + 1 >= totalPages}
                  onClick={() => setPage(page + 1)}
                >
                  Successivi →
                </button>
              </nav>
            </>
          )
        }
      </AsyncView>
    </div>
  );
}

/**
 * A quantity of 0 or more gets a plus sign and the positive style, so 0 appears as +0. A kind
 * without a label is shown by its raw name instead of leaving the cell empty.
 */
const MovementRow = (movement: StockMovement) => (
  <tr>
    <td className="num">{formatShortDateTime(movement.createdAt)}</td>
    <th scope="row">{movement.itemName}</th>
    <td>{MOVEMENT_KIND_LABELS[movement.type] ?? movement.type}</td>
    <td className={`amount inventory-${movement.qtyDelta < 0 ? 'negative' : 'positive'}`}>
      {movement.qtyDelta >= 0 && '+'}
      {formatStockQuantity(movement.qtyDelta)}
    </td>
    <td>{movementReference(movement) || '—'}</td>
    <td>{movement.note || '—'}</td>
  </tr>
);

interface ToolbarProps {
  filters: MovementFilters;
  /**
   * Receives just the filter that changed. A key with the value undefined removes that filter when
   * it is merged.
   */
  onFilter: (change: MovementFilters) => void;
}

function Toolbar({ filters, onFilter }: ToolbarProps) {
  // Until the articles have loaded, the list offers only the entry for all of them.
  const { data: items = [] } = useQuery(stockItemsQuery);
  // The empty refresh list must come after the spread to override the one from useStockWrite. An
  // export changes no data, so nothing has to be loaded again.
  const exporting = useAction(() => downloadMovements(filters), { ...useStockWrite(), refresh: [] });
  // An empty choice becomes undefined, which means no filter. For articles, Number('') gives 0,
  // and 0 || undefined gives undefined. The article with the id 12 arrives as the text 12 and is
  // passed on as a number.
  return (
    <div className="tools">
      <select
        className="input"
        aria-label="Articolo"
        value={filters.itemId ?? ''}
        onChange={({ target }) => onFilter({ itemId: Number(target.value) || undefined })}
      >
        <option value="">Tutti gli articoli</option>
        <Options of={items} />
      </select>
      <select
        className="input"
        aria-label="Tipo"
        value={filters.type ?? ''}
        onChange={({ target }) => onFilter({ type: (target.value || undefined) as MovementKind | undefined })}
      >
        <option value="">Tutti i tipi</option>
        <Options of={MOVEMENT_KIND_LABELS} />
      </select>
      <TextInput
        type="date"
        aria-label="Dal giorno"
        value={filters.from ?? ''}
        onChange={(from) => onFilter({ from: from || undefined })}
      />
      <TextInput
        type="date"
        aria-label="Al giorno"
        value={filters.to ?? ''}
        onChange={(to) => onFilter({ to: to || undefined })}
      />
      <button
        type="button"
        className="button button--line tools__end"
        disabled={exporting.busy}
        onClick={() => void exporting.run()}
      >
        <span aria-hidden="true">↓</span> Esporta CSV
      </button>
    </div>
  );
}
