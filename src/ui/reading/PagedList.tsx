import { useState, type ReactNode } from 'react';
import { EmptyNote } from './AsyncView';
import { SearchCount } from './SearchCount';

interface PagedListProps<Item> {
  items: readonly Item[];
  size?: number;
  /** Replaces the list if nothing was found. */
  empty?: ReactNode;
  children: (shown: readonly Item[]) => ReactNode;
}

/**
 * Shows a long list in pages, because rendering a season's records at once would block a phone for seconds. A new `key`
 * starts from the first page, for instance after a change of filters.
 */
export function PagedList<Item>({ items, size = 30, empty, children }: PagedListProps<Item>) {
  const [pages, setPages] = useState(1);
  const hidden = items.length - pages * size;
  return (
    <>
      <SearchCount found={items.length} />
      {items.length === 0 && empty ? <EmptyNote>{empty}</EmptyNote> : children(items.slice(0, pages * size))}
      {hidden > 0 && (
        <button
          type="button"
          className="button button--line button--block"
          onClick={() => setPages(pages + 1)}
        >
          {hidden > size ? `Mostra altri ${size} di ${hidden}` : 'Mostra tutto'}
        </button>
      )}
    </>
  );
}
