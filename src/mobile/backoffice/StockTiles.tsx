/*
 * Filters and sorts the articles, and leaves the drawing of each tile to the caller's function.
 * The search text is also the key of the paged list, so a new search mounts a fresh list without
 * the old paging state.
 */
import type { ReactNode } from 'react';
import type { StockItem } from '../../backoffice/inventory/inventoryModel';
import { PagedList } from '../../ui/reading/PagedList';
import { sortedActiveItems } from './stockTileModel';

interface StockTilesProps {
  items: readonly StockItem[];
  search: string;
  children: (item: StockItem) => ReactNode;
}

/** Shows the articles that match the search, with those that are running out first. */
export function StockTiles({ items, search, children }: StockTilesProps) {
  const shown = sortedActiveItems(items, search);
  return (
    <PagedList key={search} items={shown} empty={`Nessun articolo corrisponde a «${search}».`}>
      {(page) => <div className="m-grid m-grid--names">{page.map(children)}</div>}
    </PagedList>
  );
}
