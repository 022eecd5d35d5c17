import { postRecord, readRecord } from '../../core/http/apiClient';
import { formatLongDateIt } from '../../core/text/dates';

/** What anybody can report of the content that venues publish, and how the report stands. */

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
  /** When it was closed; none while it is open. */
  chiusaIl?: string | null;
  motivazione?: string | null;
  baseDellaDecisione?: string | null;
  /** "AUTOMATICA", or anything else for a person. */
  haDeciso?: string | null;
}

/** A status that this client doesn't know is shown as it comes. */
export const reportStatusLabel = (status: string) =>
  Object.entries(STATUS_LABELS).find(([known]) => known === status)?.[1] ?? status;

/** 26 settembre 2026; empty for what is no instant. */
export function reportFollowUpDate(createdAt: string | null | undefined): string {
  const date = new Date(createdAt ?? '');
  date.setDate(date.getDate() + REPORT_FOLLOW_UP_DAYS);
  return formatLongDateIt(date);
}

const REPORTS = '/api/public/reports';

/** Whoever leaves no name stays anonymous, also if he is signed in: no session's token goes along. */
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
