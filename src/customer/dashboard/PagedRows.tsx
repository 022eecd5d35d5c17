/*
 * Splits a list that is already in memory into pages, so turning a page makes no request. It also
 * holds the layout for the empty texts of the dashboard sections.
 */
import { useState, type ReactNode } from 'react';

const DASHBOARD_PAGE_SIZE = 5;

interface PagedRowsProps<Row> {
  rows: readonly Row[];
  className: string;
  /** `index` counts across all pages. */
  children: (row: Row, index: number) => ReactNode;
}

/** Shows five rows at a time. If the list gets shorter, an empty page is never shown. */
export function PagedRows<Row>({ rows, className, children }: PagedRowsProps<Row>) {
  const [wanted, setPage] = useState(0);
  // Eleven rows give three pages. An empty list still counts as one, otherwise the last page would
  // be -1.
  const pages = Math.max(1, Math.ceil(rows.length / DASHBOARD_PAGE_SIZE));
  // `wanted` may lie past the end. If the second page is open with 6 rows and one goes, a single
  // page is left and `page` becomes 0. The buttons count from `page`, so the next click starts
  // from what is on screen.
  const page = Math.min(wanted, pages - 1);
  const first = page * DASHBOARD_PAGE_SIZE;
  return (
    <>
      <ul className={className}>
        {rows.slice(first, first + DASHBOARD_PAGE_SIZE).map((row, index) => children(row, first + index))}
      </ul>
      {pages > 1 && (
        <div className="loyalty-portal__pager">
          <button
            type="button"
            className="button button--line button--icon"
            aria-label="Pagina precedente"
            disabled={page === 0}
            onClick={() => setPage(page - 1)}
          >
            ‹
          </button>
          <span className="small" aria-live="polite">
            Pagina {page + 1} di {pages}
          </span>
          <button
            type="button"
            className="button button--line button--icon"
            aria-label="Pagina successiva"
            disabled={page === pages - 1}
            onClick={() => setPage(page + 1)}
          >
            ›
          </button>
        </div>
      )}
    </>
  );
}

export const Nothing = ({ title, children }: { title: string; children: ReactNode }) => (
  <>
    <p className="blank__title">{title}</p>
    <p className="small soft">{children}</p>
  </>
);
