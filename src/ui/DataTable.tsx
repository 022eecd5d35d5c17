import type { ReactNode } from 'react';

interface DataTableProps {
  /** Names the table for screen readers. */
  label: string;
  /** Columns of amounts are aligned to the right. Their cells need the class "amount", too. */
  columns: readonly (string | { amount: string })[];
  className?: string;
  /** The rows. */
  children: ReactNode;
}

export function DataTable({ label, columns, className = '', children }: DataTableProps) {
  return (
    // The frame scrolls sideways, so the keyboard must be able to reach it.
    // oxlint-disable-next-line jsx-a11y/no-noninteractive-tabindex
    <div className={`data-table ${className}`} role="region" aria-label={label} tabIndex={0}>
      <table>
        <thead>
          <tr>
            {columns.map((column) => {
              const title = typeof column === 'string' ? column : column.amount;
              return (
                <th key={title} scope="col" className={title === column ? undefined : 'amount'}>
                  {title}
                </th>
              );
            })}
          </tr>
        </thead>
        <tbody>{children}</tbody>
      </table>
    </div>
  );
}
