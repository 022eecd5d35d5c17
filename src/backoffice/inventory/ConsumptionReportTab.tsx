/*
 * Reports what was consumed, wasted and corrected per article over the last 7, 30 or 90 days. The
 * chosen period and today's date give `from` and `to`, which drive both the report query and the
 * CSV export, so the two cover the same days. `Report` shows the totals and pages through the
 * articles, and each `ReportRow` decides which figures are worth showing and which become a dash.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { formatEuro } from '../../core/text/money';
import { addDays } from '../../core/text/period';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { PagedList } from '../../ui/reading/PagedList';
import { useToday } from '../../ui/reading/useToday';
import { DataTable } from '../../ui/DataTable';
import { BRAND_PALETTE } from '../../ui/ovtTheme';
import { Tabs } from '../../ui/Tabs';
import { useAction } from '../../ui/writing/useAction';
import { consumptionReportQuery, downloadMovements } from './inventoryApi';
import {
  formatStockQuantity,
  withUnit,
  type ConsumptionReport,
  type ConsumptionReportRow,
} from './inventoryModel';
import { StatCard } from './StatCard';
import { useStockWrite } from './stockWrites';

/**
 * `as const` keeps the exact numbers, so `Period` is 7, 30 or 90 and a new entry here extends both
 * the type and the tabs.
 */
const REPORT_PERIOD_DAYS = [7, 30, 90] as const;
type Period = (typeof REPORT_PERIOD_DAYS)[number];

/**
 * The order must match the cells of `ReportRow`, which are written by hand. An `amount` entry here
 * belongs to a cell with the class `amount` there.
 */
const COLUMNS = [
  'Articolo',
  { amount: 'Giacenza' },
  { amount: 'Consumato' },
  { amount: 'Media/giorno' },
  'Scorta residua',
  { amount: 'Sprechi' },
  { amount: 'Rettifiche' },
];

/** Returns the first day of a period that ends with `last`. */
export const firstDayOf = (days: number, last: string) => addDays(last, 1 - days);

export function ConsumptionReportTab() {
  const [period, setPeriod] = useState<Period>(30);
  // Comes from a hook, so the period can move on with the date while the tab stays open.
  const to = useToday();
  // Both ends count: 30 days that end on 2026-06-30 begin 29 days earlier, on 2026-06-01.
  const from = firstDayOf(period, to);
  // `refresh` stands after the spread so that it replaces any value from `useStockWrite`. An
  // export changes no stock, so no query has to be read again.
  const exporting = useAction(
    () => downloadMovements({ from, to }, `magazzino-movimenti-${from}-${to}.csv`),
    { ...useStockWrite(), refresh: [] },
  );
  // The report's `useQuery` is called within this JSX. It is still a hook, so no early return or
  // condition may come before it.
  return (
    <div className="stack">
      <div className="tools">
        <Tabs
          className="switch"
          label="Periodo"
          options={REPORT_PERIOD_DAYS.map((days) => ({ id: days, label: `${days} giorni` }))}
          value={period}
          onChange={setPeriod}
        />
        <button
          type="button"
          className="button button--line tools__end"
          disabled={exporting.busy}
          onClick={() => void exporting.run()}
        >
          <span aria-hidden="true">↓</span> Movimenti CSV
        </button>
      </div>
      <AsyncView query={useQuery(consumptionReportQuery(from, to))} what="il report">
        {(report) => <Report {...report} />}
      </AsyncView>
    </div>
  );
}

/**
 * Both totals come ready from the report and aren't added up from the rows, so paging through the
 * table doesn't change them.
 */
const Report = ({ days, totalConsumptionValue, totalWasteValue, rows }: ConsumptionReport) => (
  <>
    <dl className="key-figures">
      <StatCard
        label={`Consumato in ${days} gg`}
        value={formatEuro(totalConsumptionValue)}
        detail="al costo attuale degli articoli"
        accent={BRAND_PALETTE.teal}
      />
      <StatCard
        label="Sprechi"
        value={formatEuro(totalWasteValue)}
        detail="rotture, scadenze, errori"
        accent={BRAND_PALETTE.danger}
      />
    </dl>
    {rows.length === 0 ? (
      <EmptyNote>
        📊 Nessun articolo attivo. Crea gli articoli e compila le distinte base: qui vedrai consumi e
        previsioni.
      </EmptyNote>
    ) : (
      <>
        <PagedList items={rows}>
          {(shown) => (
            <DataTable label="Consumi" columns={COLUMNS}>
              {shown.map((row) => (
                <ReportRow key={row.itemId} {...row} />
              ))}
            </DataTable>
          )}
        </PagedList>
        <p className="help">
          «Scorta residua» = giacenza ÷ consumo medio del periodo (solo se c'è stato consumo). I valori in
          euro usano il costo <strong>attuale</strong> degli articoli. Le rettifiche negative possono indicare
          ammanchi tra saldo teorico e conteggio fisico.
        </p>
      </>
    )}
  </>
);

/**
 * A quantity of zero or less is marked as low even if `belowThreshold` is false. A null
 * consumption value is left out, while a value of 0 is shown. The waste value appears only next to
 * a positive waste quantity. An adjustment gets a plus sign here if it is positive, and a dash if
 * it is zero or missing.
 */
function ReportRow({ name, unit, quantity, belowThreshold, ...row }: ConsumptionReportRow) {
  return (
    <tr>
      <th scope="row">{name}</th>
      <td className={belowThreshold || quantity <= 0 ? 'amount inventory-low' : 'amount'}>
        {withUnit(quantity, unit)}
      </td>
      <td className="amount">
        {withUnit(row.consumed, unit)}
        {row.consumptionValue != null && <span className="soft"> · {formatEuro(row.consumptionValue)}</span>}
      </td>
      <td className="amount">{row.avgPerDay > 0 ? withUnit(row.avgPerDay, unit) : '—'}</td>
      <td>
        <DaysLeft quantity={quantity} days={row.daysRemaining} />
      </td>
      <td className="amount">
        {row.wasteQty > 0 ? withUnit(row.wasteQty, unit) : '—'}
        {row.wasteQty > 0 && row.wasteValue != null && (
          <>
            {' · '}
            <span className="inventory-negative">{formatEuro(row.wasteValue)}</span>
          </>
        )}
      </td>
      <td className={row.adjustmentQty < 0 ? 'amount inventory-negative' : 'amount'}>
        {!row.adjustmentQty
          ? '—'
          : `${row.adjustmentQty > 0 ? '+' : ''}${formatStockQuantity(row.adjustmentQty)}`}
      </td>
    </tr>
  );
}

/**
 * The order of the checks matters: an article without stock is "esaurito" whatever the forecast
 * says, and a missing forecast gives a dash before any comparison with a number.
 */
function DaysLeft({ quantity, days }: { quantity: number; days: number | null | undefined }) {
  if (quantity <= 0) return <span className="state state--danger">esaurito</span>;
  if (days == null) return <span className="soft">—</span>;
  // Both limits belong to the more urgent tone: 3 days is danger, 3.5 and 7 are warning, and 7.5
  // is success.
  const tone = days <= 3 ? 'danger' : days <= 7 ? 'warning' : 'success';
  return <span className={`state state--${tone}`}>{formatStockQuantity(days)} gg</span>;
}
