/*
 * Stores expenses and uploaded documents in two tables of the venue and serves them to staff with
 * the EXPENSES permission. Records hold a supplier's id, and the name is looked up on the way out,
 * so a renamed supplier shows its new name. New and changed expenses both pass through readExpense
 * before they are stored. A document is split in two: its record lies in the table, its bytes in
 * the platform's files, joined by storedAs.
 */
import {
  EXPENSE_CATEGORIES,
  EXPENSE_DOCUMENT_TYPES,
  EXPENSE_VAT_RATES,
  type Expense,
  type ExpenseDocument,
} from '../../src/backoffice/expenses/expensesModel';
import { eurosToCents } from '../../src/core/text/money';
import type { Period } from '../../src/core/text/period';
import { readPeriod } from '../cassa/period';
import { calendarDay, decimal, filledText, integer, oneOf, orNull, readAll, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { venueTable, type Stored, type Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { handOut, keepFile, readUpload, type KeptFile } from './keptFiles';
import { suppliers } from './stock';

/** A venue's expenses other than goods, and their documents. */

type StoredExpense = Omit<Expense, 'supplierName'>;
type StoredDocument = Omit<ExpenseDocument, 'supplierName'> & KeptFile & { supplierId: number | null };

export const expenses = venueTable<StoredExpense>('expenses');
export const expenseDocuments = venueTable<StoredDocument>('expenseDocuments');

/**
 * Both ends are included. Days are compared as text, which works because year, month and day come
 * in that order.
 */
export const expensesWithin = (venue: Venue, { from, to }: Period) =>
  expenses(venue).where(({ expenseDate }) => expenseDate >= from && expenseDate <= to);

const supplierNameOf = (venue: Venue, supplierId: number | null) =>
  suppliers(venue).find(({ id }) => id === supplierId)?.name ?? null;

const describe = (venue: Venue, expense: Stored<StoredExpense>): Expense => ({
  ...expense,
  supplierName: supplierNameOf(venue, expense.supplierId),
});

function describeDocument(venue: Venue, document: Stored<StoredDocument>): ExpenseDocument {
  // The stored name is an internal key to the file and stays out of the answer; downloads go by
  // the document's id.
  const { storedAs: _place, supplierId, ...told } = document;
  return { ...told, supplierName: supplierNameOf(venue, supplierId) };
}

function readExpense(venue: Venue, body: unknown): Omit<StoredExpense, 'id'> {
  const sent = readAll(body, {
    category: oneOf(...EXPENSE_CATEGORIES),
    description: filledText,
    amount: (value: unknown, name: string) =>
      value === null ? refuse(400, "Indica l'importo della spesa.") : decimal(value, name),
    vatRate: oneOf(...EXPENSE_VAT_RATES),
    expenseDate: calendarDay,
    supplierId: orNull(integer),
    notes: orNull(text),
  });
  // The result is not used: the call makes an id without a supplier fail before the expense is
  // stored.
  if (sent.supplierId !== null) suppliers(venue).get(sent.supplierId);
  // Rounds to whole cents, so 12.346 is kept as 12.35.
  return { ...sent, amount: eurosToCents(sent.amount) / 100 };
}

/**
 * Looks at the ending of the name, in upper or lower case: 'Fattura.PDF' passes, while readUpload
 * refuses a name that ends in '.docx'.
 */
const PAPERS = /\.(pdf|csv|xlsx?|png|jpe?g|webp)$/i;

export function expenseRoutes(server: Server): void {
  const keeper = staff('EXPENSES');

  server.get('/api/expenses', keeper, ({ venue, query }) =>
    expensesWithin(venue, readPeriod(query))
      .toSorted((left, right) => right.expenseDate.localeCompare(left.expenseDate) || right.id - left.id)
      .map((expense) => describe(venue, expense)),
  );
  server.post('/api/expenses', keeper, ({ venue, body }) =>
    describe(venue, expenses(venue).add(readExpense(venue, body))),
  );
  server.put('/api/expenses/:id', keeper, ({ venue, id, body }) =>
    describe(venue, expenses(venue).change(id, readExpense(venue, body))),
  );
  server.delete('/api/expenses/:id', keeper, ({ venue, id }) => expenses(venue).remove(id));

  server.get('/api/expenses/documents', keeper, ({ venue }) =>
    expenseDocuments(venue)
      .all()
      .toReversed()
      .map((document) => describeDocument(venue, document)),
  );
  server.post('/api/expenses/documents', keeper, async ({ platform, venue, form }) => {
    const sent = await readUpload(form, PAPERS);
    // Number turns a missing or empty field into 0 and other text into NaN, and both become null.
    const supplierId = Number(form.get('supplierId')) || null;
    if (supplierId !== null) suppliers(venue).get(supplierId);
    // keepFile comes last in the object because fields are evaluated in order: a wrong category is
    // refused before any bytes are written, and leaves no file without a record.
    const document = expenseDocuments(venue).add({
      category: oneOf(...EXPENSE_DOCUMENT_TYPES)(form.get('category'), 'category'),
      supplierId,
      note: String(form.get('note') ?? '') || null,
      createdAt: platform.clock.now().toISOString(),
      ...keepFile(platform, sent),
    });
    return describeDocument(venue, document);
  });
  server.delete('/api/expenses/documents/:id', keeper, ({ platform, venue, id }) => {
    // The name has to be read first, since it goes away with the record.
    const { storedAs } = expenseDocuments(venue).get(id);
    expenseDocuments(venue).remove(id);
    platform.files.remove(storedAs);
  });
  server.get('/api/expenses/documents/:id/download', keeper, ({ platform, venue, id }) =>
    handOut(platform, expenseDocuments(venue).get(id).storedAs),
  );
}
