import { useState, type ReactNode } from 'react';

interface InPagesProps<Item> {
  items: readonly Item[];
  size?: number;
  children: (shown: readonly Item[]) => ReactNode;
}

/**
 * A long list, a page at a time: a season's records, drawn at once, hold up a phone for seconds. Give it a `key`
 * where another choice of records begins from the top.
 */
export function PagedList<Item>({ items, size = 30, children }: InPagesProps<Item>) {
  const [pages, setPages] = useState(1);
  const hidden = items.length - pages * size;
  return (
    <>
      {children(items.slice(0, pages * size))}
      {hidden > 0 && (
        <button
          type="button"
          className="button button--line button--block"
          onClick={() => setPages(pages + 1)}
        >
          Mostra altri {Math.min(size, hidden)} di {hidden}
        </button>
      )}
    </>
  );
}
