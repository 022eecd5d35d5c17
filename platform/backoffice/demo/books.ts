/*
 * Fills the demo venue's books relative to today's date, so that the figures look current whenever
 * the demo is created. A monthly template of costs is repeated over the recent months, leaving out
 * days that are still to come. Then come one delivery note, stored as a real file, and two written
 * texts for the library. Suppliers are found by name and must already exist to be linked.
 */
import { toCsv } from '../../../src/core/text/csv';
import type { ExpenseCategory } from '../../../src/backoffice/expenses/expensesModel';
import type { Demo } from '../../kit/area';
import { DAY } from '../../kit/clock';
import { addCsvDocument } from '../csvDocuments';
import { expenseDocuments, expenses } from '../expenses';
import { keepFile } from '../keptFiles';
import { suppliers } from '../stock';

/** The Osteria's running costs of the last three months, some of their documents, and texts for its AI assistant. */

type Cost = [
  day: number,
  category: ExpenseCategory,
  description: string,
  amount: number,
  vatRate: string,
  supplier?: string,
];

/**
 * The supplier's name must match a stored supplier exactly, or the expense is saved without one.
 * Keep the days at 28 or lower, because a 30th would slip into March when the month is February.
 */
const EACH_MONTH: Cost[] = [
  [1, 'AFFITTO', 'Affitto del locale', 1800, '22'],
  [3, 'MANUTENZIONE', 'Controllo della cappa', 146.4, '22'],
  [5, 'TASSE_LOCALI', 'Tassa rifiuti, rata', 212.5, '0'],
  [8, 'FORNITORI_ALTRO', 'Detersivi e tovaglioli', 187.32, '22', 'Bevande Adriatiche'],
  [12, 'BOLLETTE', 'Bolletta luce', 412.8, '22'],
  [14, 'BOLLETTE', 'Bolletta gas', 268.15, '22'],
  [18, 'MARKETING', 'Volantini per le feste', 95, '22'],
  [22, 'ALTRO', 'Noleggio del terminale', 24.4, '22'],
  [27, 'PERSONALE', 'Stipendi', 6450, '0'],
];
/**
 * Includes the current month, which is usually incomplete.
 */
const MONTHS = 3;

const DELIVERY = [
  ['Articolo', 'Quantità', 'Prezzo'],
  ['Vongole veraci', '10 kg', '145,00'],
  ['Polpo', '6 kg', '99,00'],
];

const PRICE_LIST = [
  ['Prodotto', 'Confezione', 'Prezzo'],
  ['Farina 00', '25 kg', '30,00'],
  ['Spaghetti di Gragnano', '5 kg', '17,00'],
  ['Riso Carnaroli', '5 kg', '21,00'],
];

const HOUSE_RULES = `Cani: benvenuti in terrazza.
Tavoli: li teniamo quindici minuti oltre l'orario prenotato.
Allergie: la cucina va avvisata prima dell'ordine.`;

export function keepBooks({ platform, osteria }: Demo): void {
  const now = platform.clock.now();
  const today = platform.clock.today();
  // The month counts from 1 here, whereas Date.UTC below counts from 0.
  const [year = 0, month = 1] = today.split('-').map(Number);
  const supplierId = (name?: string) =>
    suppliers(osteria).find((supplier) => supplier.name === name)?.id ?? null;

  // Goes from the oldest month to the current one, so expenses are added in order of date.
  for (let back = MONTHS - 1; back >= 0; back -= 1) {
    for (const [day, category, description, amount, vatRate, supplier] of EACH_MONTH) {
      // Date.UTC carries negative months into the year before: in January, two months back gives
      // index -2, which is November. Using UTC throughout keeps toISOString from moving the day.
      const expenseDate = new Date(Date.UTC(year, month - 1 - back, day)).toISOString().slice(0, 10);
      if (expenseDate > today) continue;
      expenses(osteria).add({
        category,
        description,
        amount,
        vatRate,
        expenseDate,
        supplierId: supplierId(supplier),
        notes: null,
      });
    }
  }

  // Dated one day back, to match a past delivery. The byte order mark before the CSV tells
  // spreadsheet programs that the text is UTF-8, so that "Quantità" shows correctly.
  expenseDocuments(osteria).add({
    category: 'BOLLA',
    supplierId: supplierId('Pescheria del Porto'),
    note: 'Consegna del mattino',
    createdAt: new Date(now.getTime() - DAY).toISOString(),
    ...keepFile(platform, {
      originalName: 'bolla-pescheria.csv',
      bytes: Buffer.from(`\uFEFF${toCsv(DELIVERY)}`),
    }),
  });
  addCsvDocument(platform, osteria, { name: 'Listino Molino Savio', content: toCsv(PRICE_LIST) });
  addCsvDocument(platform, osteria, { name: 'Regole della casa', content: HOUSE_RULES });
}
