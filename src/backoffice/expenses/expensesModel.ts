import { serverNow } from '../../core/http/serverClock';
import { errorBody } from '../../core/http/errors';
import { localIsoDate, parseIsoDate } from '../../core/text/dates';
import type { Period } from '../../core/text/period';

/** The venue's expenses, apart from its goods, and the documents that belong to them. */

export const EXPENSE_CATEGORY_LABELS = {
  BOLLETTE: '💡 Bollette',
  AFFITTO: '🏠 Affitto',
  PERSONALE: '👥 Personale',
  FORNITORI_ALTRO: '🚚 Fornitori (altro)',
  MANUTENZIONE: '🔧 Manutenzione',
  MARKETING: '📣 Marketing',
  TASSE_LOCALI: '🏛️ Tasse e tributi locali',
  ALTRO: '📦 Altro',
};
export type ExpenseCategory = keyof typeof EXPENSE_CATEGORY_LABELS;
export const EXPENSE_CATEGORIES = Object.keys(EXPENSE_CATEGORY_LABELS) as ExpenseCategory[];

/** Returns the label without its pictogram, for the phone. */
export const categoryName = (category: ExpenseCategory) =>
  (EXPENSE_CATEGORY_LABELS[category] ?? category).replace(/^\P{L}+/u, '');

export const EXPENSE_DOCUMENT_TYPE_LABELS = {
  BOLLA: 'Bolla di consegna',
  FATTURA_FORNITORE: 'Fattura fornitore',
  BOLLETTA: 'Bolletta',
  CONTRATTO: 'Contratto',
  ALTRO: 'Altro',
};
export type ExpenseDocumentType = keyof typeof EXPENSE_DOCUMENT_TYPE_LABELS;
export const EXPENSE_DOCUMENT_TYPES = Object.keys(EXPENSE_DOCUMENT_TYPE_LABELS) as ExpenseDocumentType[];

/** In percent. Only used to estimate the VAT that an amount contains. */
export const EXPENSE_VAT_RATES = ['0', '4', '5', '10', '22'] as const;

export interface Expense {
  id: number;
  category: ExpenseCategory;
  description: string;
  /** The amount in euros, including VAT. */
  amount: number;
  vatRate: string;
  expenseDate: string;
  supplierId: number | null;
  supplierName: string | null;
  notes: string | null;
}

export type ExpenseBody = Omit<Expense, 'id' | 'supplierName'>;

/** Fills in missing fields, because a missing amount would spoil the month's total. */
export const tidyExpense = (sent: Expense): Expense => ({
  ...sent,
  category: sent.category ?? 'ALTRO',
  description: sent.description ?? '',
  amount: sent.amount ?? 0,
  vatRate: String(sent.vatRate ?? '0'),
  expenseDate: sent.expenseDate ?? '',
});

export interface ExpenseDocument {
  id: number;
  originalName: string;
  category: ExpenseDocumentType;
  supplierName: string | null;
  sizeBytes: number;
  createdAt: string;
  note: string | null;
}

/** The file types that the file picker offers. */
export const EXPENSE_FILE_ACCEPT = '.pdf,.csv,.xls,.xlsx,.png,.jpg,.jpeg,.webp';

// ── Months ──────────────────────────────────────────────────────────────────────────────────────────

const monthLabel = new Intl.DateTimeFormat('it-IT', { month: 'long', year: 'numeric' });

/** Returns the month that is `offset` months from the current one, with a label such as "giugno 2025". */
export function expenseMonthRange(offset: number, now = serverNow()): Period & { label: string } {
  const first = new Date(now.getFullYear(), now.getMonth() + offset, 1);
  const last = new Date(now.getFullYear(), now.getMonth() + offset + 1, 0);
  return { from: localIsoDate(first), to: localIsoDate(last), label: monthLabel.format(first) };
}

/** Returns twelve months that include the month of the given day. */
export function yearAround(day: string): Period {
  const date = parseIsoDate(day) ?? new Date();
  return { from: expenseMonthRange(-5, date).from, to: expenseMonthRange(6, date).to };
}

export const totalOf = (expenses: readonly Expense[]) =>
  expenses.reduce((sum, { amount }) => sum + amount, 0);

/** Returns the largest total first. Equal totals keep the order of the list. */
export function totalsByCategory(expenses: readonly Expense[]): [ExpenseCategory, number][] {
  const totals = new Map<ExpenseCategory, number>();
  for (const { category, amount } of expenses) totals.set(category, (totals.get(category) ?? 0) + amount);
  return [...totals].toSorted(([, left], [, right]) => right - left);
}

// ── Form ────────────────────────────────────────────────────────────────────────────────────────────

export interface ExpenseForm extends Omit<ExpenseBody, 'amount' | 'notes'> {
  amount: number | undefined;
  notes: string;
}

export const toExpenseForm = (expense: Expense | undefined, day: string): ExpenseForm => ({
  category: expense?.category ?? 'BOLLETTE',
  description: expense?.description ?? '',
  amount: expense?.amount,
  vatRate: expense?.vatRate ?? '22',
  expenseDate: expense?.expenseDate ?? day,
  supplierId: expense?.supplierId ?? null,
  notes: expense?.notes ?? '',
});

export const toExpenseBody = ({ amount, notes, ...form }: ExpenseForm): ExpenseBody => ({
  ...form,
  amount: amount ?? 0,
  notes: notes || null,
});

/** Returns why the expense can't be saved, with a message for each field. */
export const expenseProblems = ({ description, amount, expenseDate }: ExpenseForm) => ({
  description: !description.trim() && 'Scrivi di che spesa si tratta.',
  amount: amount === undefined && "Scrivi l'importo, ad esempio 245,80.",
  expenseDate: !expenseDate && 'Scegli il giorno della spesa.',
});

/** Finds a new expense after a lost answer. Its amount doesn't count, because somebody may have corrected it since. */
export const isSameExpense = (expense: Expense, form: ExpenseForm) =>
  expense.description.trim() === form.description.trim() &&
  expense.expenseDate === form.expenseDate &&
  expense.category === form.category;

// ── Texts ───────────────────────────────────────────────────────────────────────────────────────────

export const EXPENSE_NOT_DONE = 'Operazione non riuscita. Riprova.';
export const expenseErrorMessage = (error: unknown) => errorBody(error).message || EXPENSE_NOT_DONE;

const [KILOBYTE, MEGABYTE] = [1024, 1024 ** 2];

export function formatDocumentSize(bytes: number | null | undefined): string {
  if (bytes == null) return '—';
  return bytes >= MEGABYTE
    ? `${(bytes / MEGABYTE).toFixed(1)} MB`
    : `${Math.max(1, Math.round(bytes / KILOBYTE))} KB`;
}
