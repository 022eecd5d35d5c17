import { postRecord, readRecord } from '../../core/http/apiClient';
import { formatLongDateIt } from '../../core/text/dates';

/** Anybody can report content that venues publish, and look up what became of the report. */

export const REPORT_CATEGORIES = [
  { value: 'CONTENUTO_ILLECITO', label: 'Un contenuto illecito o contrario alla legge' },
  { value: 'CONTENUTO_INGANNEVOLE', label: 'Informazioni false o ingannevoli su un locale' },
  { value: 'DIRITTI_DI_TERZI', label: 'Una foto, un testo o un marchio usati senza permesso' },
  { value: 'DATI_PERSONALI', label: 'Dati personali pubblicati senza titolo' },
  { value: 'TRUFFA', label: 'Una truffa o un tentativo di truffa' },
  { value: 'IDENTITA_FALSA', label: "Qualcuno che si spaccia per un'altra persona o attività" },
  { value: 'RICHIESTA_DI_RIMOZIONE', label: 'Chiedo la rimozione di un contenuto' },
  { value: 'ALTRO', label: 'Altro (lo spiego qui sotto)' },
] as const;
export type ContentReportCategory = (typeof REPORT_CATEGORIES)[number]['value'];

export const REPORT_MESSAGE_MAX = 4000;
export const REPORT_FOLLOW_UP_DAYS = 7;

export interface ContentReportRequest {
  category: ContentReportCategory;
  targetUrl?: string;
  message: string;
  email?: string;
  name?: string;
}

const STATUS_LABELS = {
  RICEVUTA: 'Ricevuta, in attesa',
  IN_ESAME: 'Qualcuno la sta guardando',
  ACCOLTA: 'Il contenuto è stato rimosso',
  SENZA_OGGETTO: "Senza oggetto: il contenuto indicato non c'è più",
  NON_DI_COMPETENZA: 'Non riguarda un contenuto pubblicato attraverso Orvetta',
  RESPINTA: 'Non abbiamo riscontrato una violazione',
};
export type ContentReportStatus = keyof typeof STATUS_LABELS;

export interface ContentReportState {
  status: ContentReportStatus;
  createdAt?: string | null;
  /** When the report was closed. Missing while it is open. */
  chiusaIl?: string | null;
  motivazione?: string | null;
  baseDellaDecisione?: string | null;
  /** "AUTOMATICA" for an automatic decision. Any other value stands for a person. */
  haDeciso?: string | null;
}

/** Unknown statuses are shown as they are. */
export const reportStatusLabel = (status: string) =>
  Object.entries(STATUS_LABELS).find(([known]) => known === status)?.[1] ?? status;

/** Returns "26 settembre 2026", or an empty text for an invalid time. */
export function reportFollowUpDate(createdAt: string | null | undefined): string {
  const date = new Date(createdAt ?? '');
  date.setDate(date.getDate() + REPORT_FOLLOW_UP_DAYS);
  return formatLongDateIt(date);
}

const REPORTS = '/api/public/reports';

/** Without a token, so that a signed-in user who gives no name stays anonymous. */
const UNNAMED = { headers: { Authorization: '' } };

const filled = (text: string | undefined) => text?.trim() || undefined;

export async function submitContentReport(report: ContentReportRequest): Promise<string> {
  const sent = {
    ...report,
    targetUrl: filled(report.targetUrl),
    email: filled(report.email),
    name: filled(report.name),
  };
  const { reference } = await postRecord<{ reference: string }>(REPORTS, sent, UNNAMED);
  return reference;
}

export const fetchContentReport = (code: string) =>
  readRecord<ContentReportState>(`${REPORTS}/${encodeURIComponent(code.trim())}`, UNNAMED);
