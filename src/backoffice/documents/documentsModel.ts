import { formatShortDateTime } from '../../core/text/dates';
import { maxRowWidth, type CsvRow } from './simpleCsv';

/** The venue's library: texts and tables that the AI assistant reads, and files that are stored unchanged. */

export interface CsvDocument {
  id: number;
  name: string;
  /** "FILE" for an uploaded file. All other kinds are texts that can be edited. */
  kind: string;
  /** The text, or what the server could read in a file. Missing in the list of documents. */
  content?: string | null;
  contentLength?: number | null;
  originalName?: string | null;
  sizeBytes?: number | null;
  extractionStatus?: string | null;
  updatedAt: string;
}

export const isFileDocument = ({ kind }: Pick<CsvDocument, 'kind'>) => kind === 'FILE';

// ── Picked files ────────────────────────────────────────────────────────────────────────────────────

export const DOCUMENT_MAX_BYTES = 10 * 1024 * 1024;
export const DOCUMENT_FILE_ACCEPT = '.csv,.txt,.pdf,.doc,.docx,.xls,.xlsx';

/** The first bytes of PDF files, of new and old Office files, and of texts in UTF-16. */
const DOCUMENT_STARTS = [/^25504446/, /^504b0[357]/, /^d0cf11e0/, /^(fffe|feff)/];
const SNIFFED_BYTES = 8192;

type SniffedContent = 'document' | 'undetermined' | 'text';

/** Detects the type of a file by its bytes, because only plain texts open in the editor. */
export function sniffFileContent(bytes: Uint8Array): SniffedContent {
  const start = [...bytes.subarray(0, 4)].map((byte) => byte.toString(16).padStart(2, '0')).join('');
  if (bytes.length >= 4 && DOCUMENT_STARTS.some((pattern) => pattern.test(start))) return 'document';
  return bytes.subarray(0, SNIFFED_BYTES).includes(0) ? 'undetermined' : 'text';
}

/** Spreadsheets on Windows save CSV files in Windows-1252, where "perché" isn't valid UTF-8. */
export function decodeText(bytes: Uint8Array): string {
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes);
  } catch {
    return new TextDecoder('windows-1252').decode(bytes);
  }
}

/** Returns "listino-2026" for "listino-2026.csv". */
export const nameWithoutExtension = (fileName: string) => fileName.replace(/\.[^.]*$/, '') || fileName;

/** True if the text of a file looks like a table. */
export function isTabularText(rows: readonly CsvRow[]): boolean {
  const filled = rows.filter((row) => row.some((cell) => cell.trim() !== ''));
  const width = maxRowWidth(filled);
  if (filled.length < 2 || width < 2) return false;
  return filled.filter((row) => row.length === width).length / filled.length >= 0.8;
}

// ── Texts ───────────────────────────────────────────────────────────────────────────────────────────

const KILOBYTE = 1024;

export function formatFileSize(bytes: number | null | undefined): string {
  if (bytes == null) return '';
  if (bytes < KILOBYTE) return `${bytes} B`;
  if (bytes < KILOBYTE ** 2) return `${Math.round(bytes / KILOBYTE)} KB`;
  return `${(bytes / KILOBYTE ** 2).toFixed(1).replace('.', ',')} MB`;
}

export function documentKindLabel(document: Pick<CsvDocument, 'kind' | 'originalName'>): string {
  if (!isFileDocument(document)) return 'TESTO';
  return /\.([^.]+)$/.exec(document.originalName ?? '')?.[1]?.toUpperCase() ?? 'FILE';
}

export const formatDocumentDate = formatShortDateTime;

/** Returns the line under a document's name. */
export function documentDetails(document: CsvDocument): string {
  const { sizeBytes, contentLength, updatedAt } = document;
  const size =
    isFileDocument(document) && sizeBytes != null
      ? formatFileSize(sizeBytes)
      : `${contentLength ?? 0} caratteri`;
  return `${size} · ${formatDocumentDate(updatedAt)}`;
}

export function csvDownloadName(name: string): string {
  const trimmed = name.trim();
  if (!trimmed) return 'documento.csv';
  return /\.csv$/i.test(trimmed) ? trimmed : `${trimmed}.csv`;
}

const EXTRACTION_MESSAGES: Partial<Record<string, string>> = {
  EMPTY:
    'Dentro questo file non c’è testo da leggere: è probabilmente una scansione o contiene solo immagini. Il file originale resta scaricabile, ma l’assistente AI non può leggerne il contenuto.',
  TRUNCATED:
    'Il file è molto lungo: qui sotto (e per l’assistente AI) è disponibile solo la prima parte. Il file originale che scarichi è invece completo.',
  FAILED:
    'Non siamo riusciti a leggere il testo dentro questo file: può essere protetto da password o danneggiato. Il file originale resta scaricabile.',
};

export const extractionStatusMessage = (status: string | null | undefined) =>
  EXTRACTION_MESSAGES[status ?? ''];
