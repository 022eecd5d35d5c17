import { useState, type ReactNode } from 'react';
import { EmptyNote } from './AsyncView';
import { SearchCount } from './SearchCount';

interface PagedListProps<Item> {
  items: readonly Item[];
  size?: number;
  /** What stands in place of a list in which nothing was found. */
  empty?: ReactNode;
  children: (shown: readonly Item[]) => ReactNode;
}

/**
 * A long list, a page at a time: a season's records, drawn at once, hold up a phone for seconds. Give it a `key`
 * where another choice of records begins from the top.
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
