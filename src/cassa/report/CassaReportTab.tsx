/*
 * Shows the cash desk report for a chosen period and exports the same period as CSV. The period is
 * the shared state: the bar changes it, the query reads the report for it, and the export sends it
 * to the server. The sections below receive parts of that one report and fetch no takings
 * themselves.
 */
import { useQuery } from '@tanstack/react-query';
import { saveFile } from '../../core/page/saveFile';
import { toast } from '../../ui/notices';
import { AsyncView } from '../../ui/reading/AsyncView';
import { PeriodBar } from '../../ui/PeriodBar';
import { useChosenPeriod } from '../../ui/reading/useChosenPeriod';
import { useAction } from '../../ui/writing/useAction';
import { cassaReportQuery, fetchReportCsv } from './reportApi';
import { DailyTrend, OpenAndCancelled, ReceiptCounts, ReportTotals } from './ReportSections';
import { MethodsTable, VatTable } from './ReportTables';
import '../../styles/cassa/report.css';

/**
 * `as const` keeps the IDs as literal types instead of plain strings.
 */
const PRESETS = [
  { id: 'today', label: 'Oggi' },
  { id: 'yesterday', label: 'Ieri' },
  { id: 'last7', label: 'Ultimi 7 giorni' },
  { id: 'thisMonth', label: 'Mese corrente' },
] as const;

export function CassaReportTab() {
  const [period, setPeriod] = useChosenPeriod('today');
  // A new period gives a new query key, so changing it is enough to load the other report.
  const read = useQuery(cassaReportQuery(period));
  const exporting = useAction(
    async () => {
      toast('Download in corso...');
      // The name and the contents use the same `period`, so choosing another one during the
      // download can't mix them up.
      saveFile(`cassa-report-${period.from}-${period.to}.csv`, await fetchReportCsv(period));
    },
    { failed: "Errore durante l'esportazione CSV." },
  );

  // The export button waits until the report has first loaded and is disabled during an export,
  // which prevents a second download at the same time. The VAT table is left out if there are no
  // rates, while the other sections show their own zeros or empty text.
  return (
    <>
      <PeriodBar presets={PRESETS} value={period} onChange={setPeriod}>
        <button
          type="button"
          className="button button--line"
          disabled={exporting.busy || read.isPending}
          onClick={() => void exporting.run()}
        >
          ⬇ Esporta CSV
        </button>
      </PeriodBar>
      <AsyncView query={read} failed="Impossibile caricare il report di cassa.">
        {(report) => (
          <div className="cassa-report">
            <ReportTotals report={report} />
            <MethodsTable methods={report.methods} />
            <div className="cassa-report__columns">
              <ReceiptCounts receipts={report.receipts} />
              {report.vat.length > 0 && <VatTable rates={report.vat} />}
              <OpenAndCancelled report={report} />
              <DailyTrend days={report.daily} />
            </div>
          </div>
        )}
      </AsyncView>
    </>
  );
}
