/*
 * Puts together the receipts page: payments that need attention, notices about the service, the
 * receipts of a period and the fiscal register. The chosen period drives the receipts, the export
 * and the register, while the banners at the top load their own data and don't depend on it.
 */
import { useQuery } from '@tanstack/react-query';
import { saveFile } from '../../core/page/saveFile';
import { csvFile } from '../../core/text/csv';
import { AsyncView } from '../../ui/reading/AsyncView';
import { PagedList } from '../../ui/reading/PagedList';
import { useChosenPeriod } from '../../ui/reading/useChosenPeriod';
import { PeriodBar } from '../../ui/PeriodBar';
import { DismissedFiscalChoicesBanner, PendingFiscalChoicesBanner } from './FiscalChoiceBanners';
import { FiscalDocumentsRegister } from './FiscalDocumentsRegister';
import { FiscalServiceNotices } from './FiscalServiceNotices';
import { receiptsQuery } from './receiptsApi';
import { receiptsCsv } from './receiptsModel';
import { ReceiptsTable } from './ReceiptsTable';
import '../../styles/ui/notices.css';
import '../../styles/cassa/receipts.css';

const PRESETS = [
  { id: 'today', label: 'Oggi' },
  { id: 'last7', label: 'Ultimi 7 giorni' },
  { id: 'last30', label: 'Ultimi 30 giorni' },
] as const;

/** Lists a period's receipts, with their status and delivery. */
export function FiscalReceiptsTab() {
  const [period, setPeriod] = useChosenPeriod('last7');
  const read = useQuery(receiptsQuery(period));
  // Names the exported file and also identifies the paged list, so that a new period starts with a
  // new list instead of the old one's position.
  const days = `${period.from}_${period.to}`;

  // The export takes every receipt that was read for the period, not just the rows shown so far.
  // Its button is disabled while there is nothing to export, be it during loading or for an empty
  // period.
  return (
    <>
      <PendingFiscalChoicesBanner />
      <DismissedFiscalChoicesBanner />
      <FiscalServiceNotices />
      <PeriodBar presets={PRESETS} value={period} onChange={setPeriod} />
      <section className="stack">
        <header className="tools">
          <h2 className="receipts-title">Scontrini emessi dall'app</h2>
          <button
            type="button"
            className="button button--line tools__end"
            disabled={!read.data?.length}
            onClick={() => saveFile(`scontrini_${days}.csv`, csvFile(receiptsCsv(read.data ?? [])))}
          >
            ⬇ Esporta CSV
          </button>
        </header>
        <AsyncView
          query={read}
          failed="Impossibile caricare gli scontrini fiscali."
          empty="Nessuno scontrino nel periodo selezionato."
        >
          {(receipts) => (
            <PagedList key={days} items={receipts}>
              {(shown) => <ReceiptsTable receipts={shown} />}
            </PagedList>
          )}
        </AsyncView>
      </section>
      <FiscalDocumentsRegister period={period} />
    </>
  );
}
