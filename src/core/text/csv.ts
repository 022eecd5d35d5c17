export type CsvCell = string | number | null | undefined;

/** True if a spreadsheet would run the cell as a formula. A signed number is harmless. */
const looksLikeFormula = (text: string) => /^\s*[=+\-@]/.test(text) && !/^-?[\d.,]+$/.test(text);

function csvCell(cell: CsvCell, separator: string, quoteAll: boolean): string {
  const text = String(cell ?? '');
  const safe = looksLikeFormula(text) ? `'${text}` : text;
  return quoteAll || /["\r\n]/.test(safe) || safe.includes(separator)
    ? `"${safe.replaceAll('"', '""')}"`
    : safe;
}

/** Returns rows as CSV that is safe to open in a spreadsheet, whoever wrote the cells. */
export function toCsv(
  rows: readonly (readonly CsvCell[])[],
  { separator = ';', lineEnd = '\r\n', quoteAll = false } = {},
): string {
  return rows
    .map((row) => row.map((cell) => csvCell(cell, separator, quoteAll)).join(separator))
    .join(lineEnd);
}

/** For `saveFile`. The byte order mark tells spreadsheets that the text is UTF-8. */
export const csvFile = (text: string) => new Blob(['\uFEFF', text], { type: 'text/csv;charset=utf-8;' });
