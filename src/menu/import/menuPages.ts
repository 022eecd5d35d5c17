/*
 * Decides which files may join the queue of menu pages, and changes its order. A `QueueRules`
 * object supplies the test and the messages, so one `enqueue` serves both photos with PDFs and
 * photos alone. The functions don't change the array they get: they return a new queue or the same
 * one, and the caller must store it.
 */
import { clientRequestId } from '../../core/text/values';

/** The queue of photos and PDFs for the analysis, in the order of the menu's pages. */

export const MAX_PAGES_PER_ANALYSIS = 15;
export const MAX_PDF_BYTES = 20 * 1024 * 1024;
export const MENU_PAGE_ACCEPT = 'image/*,application/pdf,.pdf';

export const NOT_A_MENU_PAGE_MESSAGE = 'Aggiungi foto del menu (PNG, JPEG, WebP) o un PDF.';
export const NOT_A_SPREADSHEET_MESSAGE =
  'Qui vanno i listini in tabella (CSV, XLS o XLSX). Per foto e PDF del menu usa il riquadro qui sopra.';
export const NO_FILE_RECEIVED_MESSAGE =
  'Non ho ricevuto nessun file: trascinalo dal gestore file del computer, oppure clicca per selezionarlo.';

export interface QueuedMenuPage {
  id: string;
  file: File;
  isPdf: boolean;
}

/**
 * The file name counts only when the browser gives no type: `menu.pdf` with an empty type is a
 * PDF, but with `text/plain` it isn't.
 */
const isPdf = ({ type, name }: File) => type === 'application/pdf' || (!type && /\.pdf$/i.test(name));
const isPhoto = ({ type }: File) => type.startsWith('image/');
export const isMenuPageFile = (file: File) => isPhoto(file) || isPdf(file);
export const isSpreadsheetFile = ({ name }: File) => /\.(csv|xlsx?)$/i.test(name);
/**
 * The id is made here, so the same file added twice gives two entries that can be moved and
 * removed separately.
 */
const toQueuedPage = (file: File): QueuedMenuPage => ({ id: clientRequestId(), file, isPdf: isPdf(file) });

const pdfSizeProblem = (file: File) =>
  isPdf(file) && file.size > MAX_PDF_BYTES
    ? `Il PDF «${file.name}» supera i ${MAX_PDF_BYTES / 1024 ** 2} MB. Comprimilo o dividilo e importalo in più volte.`
    : undefined;

/** The files that a screen accepts, and its messages for those that it refuses. */
export const PAGES_AND_PDFS = {
  accepts: isMenuPageFile,
  none: NOT_A_MENU_PAGE_MESSAGE,
  full: `Puoi caricare al massimo ${MAX_PAGES_PER_ANALYSIS} pagine per volta (ordine = ordine delle pagine).`,
  some: (room: number) => `Aggiunti ${room} file; il limite è ${MAX_PAGES_PER_ANALYSIS} pagine per analisi.`,
};
export type QueueRules = typeof PAGES_AND_PDFS;

export const PHOTOS_ONLY: QueueRules = {
  accepts: isPhoto,
  none: 'Aggiungi solo immagini (foto o screenshot del menu).',
  full: `Puoi caricare al massimo ${MAX_PAGES_PER_ANALYSIS} immagini per volta.`,
  some: (room) => `Aggiunte ${room} immagini; il limite è ${MAX_PAGES_PER_ANALYSIS}.`,
};

/**
 * Adds the accepted files at the end, up to the limit. If at least one file is accepted, the
 * others are left out without a message.
 */
export function enqueue(queue: QueuedMenuPage[], files: File[], rules: QueueRules) {
  const pages = files.filter(rules.accepts);
  const room = MAX_PAGES_PER_ANALYSIS - queue.length;
  // The first reason found wins: nothing usable, then a PDF that is too large, then a full queue.
  // One PDF over the limit refuses the whole batch, including the good files beside it.
  const refusal =
    pages.length === 0 ? rules.none : (pages.map(pdfSizeProblem).find(Boolean) ?? (room <= 0 && rules.full));
  if (refusal) return { queue, problem: refusal };
  // With 13 pages queued and 5 new ones, `room` is 2: the first two are added and the message says
  // so. An empty `problem` means that all accepted files fitted.
  return {
    queue: [...queue, ...pages.slice(0, room).map(toQueuedPage)],
    problem: pages.length > room ? rules.some(room) : '',
  };
}

export function moveQueued(queue: QueuedMenuPage[], id: string, by: -1 | 1): QueuedMenuPage[] {
  const index = queue.findIndex((page) => page.id === id);
  const [page, neighbour] = [queue[index], queue[index + by]];
  // Swaps two neighbours in a copy. At either end, or with an unknown id, one of them is undefined
  // and the same queue comes back. The check must come first, because `with` counts a negative
  // index from the end.
  return page && neighbour ? queue.with(index, neighbour).with(index + by, page) : queue;
}
