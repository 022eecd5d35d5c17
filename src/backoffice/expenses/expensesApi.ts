/*
 * Makes the requests for expenses and their documents, and defines the queries that cache what is
 * read. Both expense queries go through the same list call, so their rows are tidied in the same
 * way. Their keys start with 'expenses', and a key in expenseKeys matches by its beginning, so
 * refreshing that list reaches each month as well as the lookup of a single expense.
 */
import { queryOptions } from '@tanstack/react-query';
import { apiClient, postRecord, putRecord, readFile, readList } from '../../core/http/apiClient';
import { THIS_VISIT_ONLY } from '../../core/http/queryClient';
import { saveFile } from '../../core/page/saveFile';
import { monthPeriod, type Period } from '../../core/text/period';
import {
  tidyExpense,
  yearAround,
  type Expense,
  type ExpenseBody,
  type ExpenseDocument,
  type ExpenseDocumentType,
} from './expensesModel';

const PATH = '/api/expenses';

interface DocumentFields {
  type: ExpenseDocumentType;
  supplierId: number | null;
  note: string;
}

export const expensesApi = {
  list: async (from: string, to: string) =>
    (await readList<Expense>(PATH, { params: { from, to } })).map(tidyExpense),
  create: (body: ExpenseBody) => postRecord<Expense>(PATH, body),
  update: (id: number, body: ExpenseBody) => putRecord<Expense>(`${PATH}/${id}`, body),
  remove: (id: number) => apiClient.delete(`${PATH}/${id}`),

  listDocuments: () => readList<ExpenseDocument>(`${PATH}/documents`),
  // A missing supplier and an empty note are left out of the form. Appending a null supplier would
  // send the text "null", because form values are strings.
  uploadDocument(file: File, { type, supplierId, note }: DocumentFields): Promise<ExpenseDocument> {
    const form = new FormData();
    form.append('file', file);
    form.append('category', type);
    if (supplierId !== null) form.append('supplierId', String(supplierId));
    if (note) form.append('note', note);
    return postRecord(`${PATH}/documents`, form);
  },
  removeDocument: (id: number) => apiClient.delete(`${PATH}/documents/${id}`),
  // The file is read completely before it is saved under the given name, so a failed request saves
  // nothing.
  downloadDocument: async (id: number, name: string) =>
    saveFile(name, await readFile(`${PATH}/documents/${id}/download`)),
};

export const expensesQuery = ({ from, to }: Period) =>
  queryOptions({ queryKey: ['expenses', from, to], queryFn: () => expensesApi.list(from, to) });

/**
 * Finds an existing expense even if its date is now in another month: a colleague may have moved it, or a save to
 * `typedDay` whose answer was lost.
 */
export const expenseItselfQuery = ({ id, expenseDate }: Expense, typedDay: string) =>
  queryOptions({
    queryKey: ['expenses', 'itself', id],
    queryFn: async () => {
      // Two ranges are searched because the typed day may lie outside the year around the known
      // date. Where they overlap, the same expense is in the result twice, so look it up by id and
      // don't count or add up the rows. If either read fails, the whole query fails, and a partial
      // result can't pass for a missing expense.
      const periods = [yearAround(expenseDate), monthPeriod(typedDay)];
      const found = await Promise.all(periods.map(({ from, to }) => expensesApi.list(from, to)));
      return found.flat();
    },
    ...THIS_VISIT_ONLY,
  });

export const expenseDocumentsQuery = queryOptions({
  queryKey: ['expense-documents'],
  queryFn: expensesApi.listDocuments,
});

/** Everything that an expense appears in: all months, the documents, and the finances in the statistics. */
export const expenseKeys = [['expenses'], expenseDocumentsQuery.queryKey, ['dashboard-economics']] as const;
