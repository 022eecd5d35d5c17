/*
 * Holds the library's requests: queries for React Query, and functions that write or download. The
 * writing functions don't touch the cache, so their callers must refresh the list.
 */
import { queryOptions } from '@tanstack/react-query';
import { apiClient, postRecord, readFile, readList, readRecord } from '../../core/http/apiClient';
import type { CsvDocument } from './documentsModel';

const PATH = '/api/csv-documents';

export const csvDocumentsQuery = queryOptions({
  queryKey: ['csv-documents'],
  queryFn: () => readList<CsvDocument>(PATH),
  staleTime: 0,
});

/**
 * With a stale time of 0, `fetchQuery` asks the server when a document is opened, instead of using
 * a cached copy.
 */
export const csvDocumentQuery = (id: number) =>
  queryOptions({
    queryKey: ['csv-document', id],
    queryFn: () => readRecord<CsvDocument>(`${PATH}/${id}`),
    staleTime: 0,
  });

export const createDocument = (name: string, content: string) =>
  postRecord<CsvDocument>(PATH, { name, content });

/** The content of a file can't be changed, only its name. */
export const updateDocument = (id: number, changes: { name: string; content?: string }) =>
  apiClient.put(`${PATH}/${id}`, changes);

export const deleteDocument = (id: number) => apiClient.delete(`${PATH}/${id}`);

/**
 * A blank name is left out of the form, and any other is trimmed: " listino " is sent as
 * "listino".
 */
export function uploadDocument(file: File, name: string): Promise<CsvDocument> {
  const form = new FormData();
  form.append('file', file);
  if (name.trim()) form.append('name', name.trim());
  return postRecord(`${PATH}/upload`, form);
}

export const downloadDocument = (id: number) => readFile(`${PATH}/${id}/file`);
