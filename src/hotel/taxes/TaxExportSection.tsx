/*
 * Downloads the tax report of a chosen month as a CSV file. Year and month start at the server's
 * current date, and a click passes the current choice to downloadTaxReport. The caller supplies
 * the failure text and explains the file through the children.
 */
import { useState, type PropsWithChildren } from 'react';
import { serverNow } from '../../core/http/serverClock';
import { ITALIAN_MONTH_NAMES } from '../../core/text/calendarNames';
import { FailureLine } from '../../ui/reading/FailureLine';
import { DropdownField } from '../../ui/fields/Field';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { downloadTaxReport } from './taxApi';

/** Downloads a month's report for the municipality. The children describe its contents. */
export function TaxExportSection({ children, ...outcome }: PropsWithChildren<ActionOptions<[], void>>) {
  // React calls the passed function only for the initial state, so the three years on offer don't
  // shift while the section is open.
  const [now] = useState(serverNow);
  const [year, setYear] = useState(now.getFullYear());
  // The state counts months from 1, getMonth and the list of names from 0. March is 3 here and
  // index 2 in the button's text.
  const [month, setMonth] = useState(now.getMonth() + 1);
  // These two options come after the spread, so they win over the caller's.
  const { run, busy, error } = useAction(() => downloadTaxReport(year, month), {
    ...outcome,
    ifUnconfirmed: false,
    inPlace: true,
  });
  return (
    <section className="card form-section">
      <h2>Export CSV mensile</h2>
      <p className="help">{children}</p>
      <FailureLine>{error}</FailureLine>
      <div className="form-grid">
        <DropdownField label="Anno" value={year} onChange={(text) => setYear(Number(text))}>
          {[0, 1, 2].map((ago) => (
            <option key={ago}>{now.getFullYear() - ago}</option>
          ))}
        </DropdownField>
        <DropdownField label="Mese" value={month} onChange={(text) => setMonth(Number(text))}>
          {ITALIAN_MONTH_NAMES.map((name, index) => (
            <option key={name} value={index + 1}>
              {name}
            </option>
          ))}
        </DropdownField>
      </div>
      <div className="cluster">
        <button type="button" className="button button--line" disabled={busy} onClick={() => void run()}>
          {busy ? 'Generazione…' : `Scarica CSV — ${ITALIAN_MONTH_NAMES[month - 1]} ${year}`}
        </button>
      </div>
    </section>
  );
}
