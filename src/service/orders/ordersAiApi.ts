/*
 * Asks the server's AI about the orders of a period, and stores CSV text as a document on the
 * server.
 */
import { apiClient, postRecord } from '../../core/http/apiClient';

export interface OrdersQuestion {
  question: string;
  /** Days as YYYY-MM-DD. If they are empty, the server takes the last 30. */
  fromDate: string;
  toDate: string;
  includeDetailedCsv: boolean;
}

export interface OrdersAiInsights {
  answer?: string | null;
  csvExport?: string | null;
  suggestedCsvFilename?: string | null;
  periodLabel?: string | null;
}

/**
 * Dates left empty in the form are sent as null, not as empty texts.
 */
export const askOrdersAi = ({ question, fromDate, toDate, includeDetailedCsv }: OrdersQuestion) =>
  postRecord<OrdersAiInsights>('/api/orders/ai/insights', {
    question: question.trim(),
    fromDate: fromDate || null,
    toDate: toDate || null,
    includeDetailedCsv,
  });

/**
 * "marzo" is stored as "marzo.csv", while "marzo.csv" keeps its name.
 */
export const saveOrdersCsvDocument = (name: string, content: string) =>
  apiClient.post('/api/csv-documents', { name: name.endsWith('.csv') ? name : `${name}.csv`, content });
