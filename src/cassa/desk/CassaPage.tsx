/*
 * Shows the cash desk as tabs, with one panel mounted at a time. The active tab comes from
 * useCassaParams instead of local state: choosing a tab calls go, and the panel is then looked up
 * from the tab that the hook returns.
 */
import type { ComponentType } from 'react';
import { useMarkBadgeSeen } from '../../core/badges/useBadgeCounts';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { Tabs } from '../../ui/Tabs';
import { FiscalReceiptsTab } from '../receipts/FiscalReceiptsTab';
import { CassaReportTab } from '../report/CassaReportTab';
import { PaymentRequestsTab } from './PaymentRequestsTab';
import { CASSA_TABS, useCassaParams, type CassaTab } from './useCassaParams';

/**
 * The Record type requires an entry for each CassaTab, so a new tab doesn't compile without a
 * label and a panel. The order on screen comes from CASSA_TABS, not from here.
 */
const TABS: Record<CassaTab, { label: string; Panel: ComponentType }> = {
  payments: { label: 'Pagamenti', Panel: PaymentRequestsTab },
  report: { label: '📊 Report', Panel: CassaReportTab },
  receipts: { label: '🧾 Scontrini', Panel: FiscalReceiptsTab },
};

export default function CassaPage() {
  useMarkBadgeSeen('cassa');
  const { tab, go } = useCassaParams();
  const { Panel } = TABS[tab];

  return (
    <AdminPageShell eventsAdmin board className="cassa-page">
      <AdminPageHeader
        eyebrow="Gestione cassa"
        title="Cassa"
        subtitle="Gestisci le richieste di pagamento e scontrini fiscali."
        marginBottom={20}
      />

      <Tabs
        label="Viste della cassa"
        options={CASSA_TABS.map((id) => ({ id, label: TABS[id].label }))}
        value={tab}
        onChange={(id) => go({ tab: id })}
      />
      <Panel />
    </AdminPageShell>
  );
}
