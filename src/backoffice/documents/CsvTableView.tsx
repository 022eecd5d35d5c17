import { maxRowWidth, type CsvTable } from './simpleCsv';
import '../../styles/backoffice/documents.css';

interface CsvTableViewProps {
  table: CsvTable;
  /** The maximum number of rows to render: a document may have tens of thousands. */
  maxRows: number;
  /** Returns the last line, which says how many rows are left out. */
  more: (left: number) => string;
}

export function CsvTableView({ table: { headerCells, bodyRows }, maxRows, more }: CsvTableViewProps) {
  const left = bodyRows.length - maxRows;
  return (
    // The region scrolls sideways, so the keyboard must be able to focus it.
    // oxlint-disable-next-line jsx-a11y/no-noninteractive-tabindex
    <div className="data-table csv-table" role="region" aria-label="Contenuto del documento" tabIndex={0}>
      <table>
        {headerCells && (
          <thead>
            <tr>
              {headerCells.map((cell, column) => (
                // Rows and cells have no ids, and never move.
                // oxlint-disable-next-line react/no-array-index-key
                <th key={column} scope="col">
                  {cell}
                </th>
              ))}
            </tr>
          </thead>
        )}
        <tbody>
          {bodyRows.slice(0, maxRows).map((row, place) => (
            // oxlint-disable-next-line react/no-array-index-key
            <tr key={place}>
              {row.map((cell, column) => (
                // oxlint-disable-next-line react/no-array-index-key
                <td key={column}>{cell}</td>
              ))}
            </tr>
          ))}
          {left > 0 && (
            <tr>
              <td colSpan={Math.max(1, headerCells?.length ?? maxRowWidth(bodyRows.slice(0, 1)))}>
                {more(left)}
              </td>
            </tr>
          )}
        </tbody>
      </table>
    </div>
  );
}
