/*
 * Shows a consultant's closed months as a table, one row for each period. AsyncView stands between
 * the query and the table, so the rows are only built from periods that were read, and an empty
 * list shows a sentence instead. Amounts arrive in cents and are turned into euros only when a row
 * is drawn.
 */
import { useQuery } from '@tanstack/react-query';
import { AsyncView } from '../../ui/reading/AsyncView';
import { DataTable } from '../../ui/DataTable';
import { commissionPeriodsQuery } from './consultantApi';
import { centsAsEuros, periodName, type CommissionPeriod } from './consultantModel';

/** The closed months, whose amounts no longer change. */
export const CommissionPeriods = () => (
  <section className="stack">
    <h2>Prospetti mensili</h2>
    <p className="notice">
      <span>
        <span aria-hidden="true">📄</span> Sono i mesi <strong>chiusi</strong>: a differenza del cruscotto,
        questi numeri non cambiano più ed è su di essi che emetti fattura.
      </span>
    </p>
    <AsyncView
      query={useQuery(commissionPeriodsQuery)}
      what="i prospetti"
      empty="Nessun mese chiuso, per ora."
    >
      {(periods) => (
        <DataTable
          label="Prospetti mensili"
          className="consultant-table"
          columns={[
            'Periodo',
            { amount: 'Imponibile' },
            { amount: 'Ritenuta' },
            { amount: 'Netto' },
            'Stato',
            'Note',
          ]}
        >
          {periods.map((period) => (
            <PeriodRow key={period.id} period={period} />
          ))}
        </DataTable>
      )}
    </AsyncView>
  </section>
);

/**
 * Draws one period, with the month as the row's heading. The data-label texts repeat the column
 * names given to DataTable above, so a renamed column has to change in both places. The last cell
 * joins what is missing with the notes: for an unpayable period that lacks 'IBAN' and has the note
 * 'Sospeso', it shows 'Manca: IBAN Sospeso'. A payable period shows only its notes, and filter
 * drops the absent parts, so that no 'false' or stray space appears.
 */
const PeriodRow = ({ period }: { period: CommissionPeriod }) => (
  <tr>
    <th scope="row">{periodName(period)}</th>
    <td className="amount" data-label="Imponibile">
      {centsAsEuros(period.totalTaxableCents)}
    </td>
    <td className="amount" data-label="Ritenuta">
      {centsAsEuros(period.withholdingCents)}
    </td>
    <td className="amount" data-label="Netto">
      <strong>{centsAsEuros(period.netPayableCents)}</strong>
    </td>
    <td data-label="Stato">{period.status}</td>
    <td data-label="Note">
      {[!period.payable && period.missing && `Manca: ${period.missing}`, period.notes]
        .filter(Boolean)
        .join(' ')}
    </td>
  </tr>
);
