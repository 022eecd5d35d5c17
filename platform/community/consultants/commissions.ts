/*
 * Reports what a consultant has earned and turns finished months into statements. The data starts
 * as commission events, which `eventsOf` filters by consultant for the list, the CSV export and
 * the monthly totals. Nothing closes a month on a schedule: `closePastMonths` runs when the
 * periods are requested, and must run before they are read. Whether a statement is payable isn't
 * stored but worked out from the current tax data on each request.
 */
import {
  COMMISSION_TYPES,
  type CommissionPeriod,
  type CommissionSummary,
} from '../../../src/community/consultants/consultantModel';
import { eurosToCents } from '../../../src/core/text/money';
import { toCsv } from '../../../src/core/text/csv';
import { inItaly } from '../../kit/clock';
import type { Platform } from '../../kit/platform';
import { refuse } from '../../kit/refusal';
import { file, type Server } from '../../kit/server';
import { platformTable, type Stored } from '../../kit/store';
import { commissionEvents } from './commissionEvents';
import { consultant, estimateOf, venuesOf, type Consultant } from './consultants';
import { fiscalDataOf, missingForPayment } from './fiscalData';

/** A consultant's earnings, and the monthly statements that they send invoices for. */

type Closed = Omit<CommissionPeriod, 'payable' | 'missing'> & { consultantId: number };

const periods = platformTable<Closed>('commissionPeriods');

/**
 * Uses the Italian calendar, not UTC: an event at 2025-01-31T23:30Z happened at 00:30 on 1
 * February in Italy, so it counts for `2025-02`.
 */
const monthOf = (instant: string) => inItaly(new Date(instant)).day.slice(0, 7);

/**
 * Newest first. Comparing the instants as text works because ISO timestamps in UTC sort by time.
 */
const eventsOf = (platform: Platform, { id }: Stored<Consultant>) =>
  commissionEvents(platform)
    .where(({ consultantId }) => consultantId === id)
    .toSorted((a, b) => b.createdAt.localeCompare(a.createdAt));

function withoutOwner<Row extends { consultantId: number }>(row: Row): Omit<Row, 'consultantId'> {
  const { consultantId: _, ...shown } = row;
  return shown;
}

/** Returns the withholding tax: 23 % of half the amount, or of a smaller part if the consultant has declared that. */
function withholdingOn(taxableCents: number, platform: Platform, { id }: Stored<Consultant>): number {
  const { taxRegime, withholdingBasePct, withholdingDeclarationAt } = fiscalDataOf(platform, id);
  if (taxRegime === 'FORFETTARIO') return 0;
  // The smaller base needs both the choice of 20 and the date of the declaration; otherwise 50
  // applies. On 4410 cents, a base of 50 withholds 507 (507.15 rounded) and a base of 20 withholds
  // 203 (202.86 rounded).
  const basePct = withholdingBasePct === 20 && withholdingDeclarationAt ? 20 : 50;
  return Math.round((taxableCents * 0.23 * basePct) / 100);
}

/** Closes past months that are still open. Their figures don't change after that. */
function closePastMonths(platform: Platform, owner: Stored<Consultant>): void {
  const thisMonth = platform.clock.today().slice(0, 7);
  const totals = new Map<string, number>();
  for (const { createdAt, amount } of eventsOf(platform, owner)) {
    const month = monthOf(createdAt);
    // The current month stays out because it can still grow. Sign-ups have an amount of 0, so a
    // month with nothing else gets no statement. Each amount is converted to cents before adding,
    // which avoids floating-point drift: three times 14.70 gives exactly 4410.
    if (month < thisMonth && amount > 0) totals.set(month, (totals.get(month) ?? 0) + eurosToCents(amount));
  }
  for (const [name, totalTaxableCents] of totals) {
    const [year = 0, month = 0] = name.split('-').map(Number);
    const isClosed = periods(platform).find(
      (row) => row.consultantId === owner.id && row.year === year && row.month === month,
    );
    // Makes repeated calls harmless: a month that has a row is neither added twice nor
    // recalculated.
    if (isClosed) continue;
    // Uses the tax data as it stands at closing time. Later changes to the regime or base don't
    // alter this row.
    const withholdingCents = withholdingOn(totalTaxableCents, platform, owner);
    const netPayableCents = totalTaxableCents - withholdingCents;
    const amounts = { totalTaxableCents, withholdingCents, netPayableCents };
    periods(platform).add({ consultantId: owner.id, year, month, ...amounts, status: 'CHIUSO', notes: null });
  }
}

export function commissionRoutes(server: Server): void {
  server.get('/api/consultant/commissions', consultant, (request): CommissionSummary => ({
    totalEstimatedMonthly: estimateOf(venuesOf(request.platform, request.consultant)),
  }));

  server.get('/api/consultant/commission-events', consultant, (request) =>
    eventsOf(request.platform, request.consultant).map(withoutOwner),
  );

  server.get('/api/consultant/commissions/export', consultant, (request) => {
    const { year = '', month } = request.query;
    // The month comes without a leading zero, from 1 to 12, and may be left out to export the
    // whole year.
    if (!/^\d{4}$/.test(year) || (month && !/^([1-9]|1[0-2])$/.test(month)))
      refuse(400, 'Scegli un anno e, se vuoi, un mese.');
    // Used as a prefix of `YYYY-MM`, so the padding matters: `2025-1` would also match October to
    // December, while `2025-01` matches January only.
    const wanted = month ? `${year}-${month.padStart(2, '0')}` : year;
    const rows = eventsOf(request.platform, request.consultant)
      .filter(({ createdAt }) => monthOf(createdAt).startsWith(wanted))
      .map((event) => [
        inItaly(new Date(event.createdAt)).day,
        event.restaurantName,
        COMMISSION_TYPES[event.eventType]?.label,
        event.amount.toFixed(2).replace('.', ','),
        event.notes,
      ]);
    const text = toCsv([['Data', 'Ristorante', 'Tipo', 'Importo', 'Note'], ...rows]);
    // The byte order mark lets spreadsheet programs such as Excel recognise UTF-8, so that
    // accented letters show correctly.
    return file(new TextEncoder().encode(`\uFEFF${text}`), 'text/csv; charset=utf-8');
  });

  server.get('/api/consultant/commission-periods', consultant, (request): CommissionPeriod[] => {
    const { platform } = request;
    closePastMonths(platform, request.consultant);
    // Describes the consultant, not a single month, so all the periods share the same value. An
    // empty list joins to an empty string, which becomes null and makes them payable.
    const missing = missingForPayment(fiscalDataOf(platform, request.consultant.id)).join(', ') || null;
    return periods(platform)
      .where(({ consultantId }) => consultantId === request.consultant.id)
      .toSorted((a, b) => b.year - a.year || b.month - a.month)
      .map((period) => ({ ...withoutOwner(period), payable: !missing, missing }));
  });
}
