/*
 * Shows parsed rows as a table in a collapsible panel that starts closed, with the number of rows
 * and columns readable from outside.
 */
import { useMemo, useState } from 'react';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { CsvTableView } from './CsvTableView';
import { maxRowWidth, toCsvTable, type CsvRow } from './simpleCsv';

/**
 * With 5200 body rows, the table shows the first 5000 and a last line for the other 200.
 */
export const DOCUMENT_PREVIEW_MAX_ROWS = 5000;

export function CsvTablePreview({ rows }: { rows: CsvRow[] }) {
  const [isOpen, setOpen] = useState(false);
  // Copies and pads the rows, so it only runs again when `rows` changes. A header isn't counted
  // below: 21 even rows give a count of 20.
  const table = useMemo(() => toCsvTable(rows), [rows]);
  const count = table.bodyRows.length;
  return (
    <AdminCollapsiblePanel
      open={isOpen}
      onOpenChange={setOpen}
      title="Anteprima tabella"
      subtitle={`${count} righe · ${table.headerCells?.length ?? maxRowWidth(rows)} colonne`}
      count={count || 1}
      countAriaLabel={`${count} righe in anteprima`}
    >
      <p className="help">Scorri in orizzontale se servono colonne aggiuntive</p>
      {/* Only rendered when the panel is open, because there may be thousands of rows. */}
      {isOpen && (
        <CsvTableView
          table={table}
          maxRows={DOCUMENT_PREVIEW_MAX_ROWS}
          more={(left) => `… altre ${left} righe (sorgente completa in «Modifica sorgente CSV»)`}
        />
      )}
    </AdminCollapsiblePanel>
  );
}
