import type { ComponentType } from 'react';
import { useMarkBadgeSeen } from '../../core/badges/useBadgeCounts';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { DialogHost } from '../../ui/dialogs/DialogHost';
import { Tabs } from '../../ui/Tabs';
import { PaymentRequestsTab } from './PaymentRequestsTab';
import { CASSA_TABS, useCassaParams, type CassaTab } from './useCassaParams';

interface TabFace {
  label: string;
  /** Until it has one, the tab isn't shown. */
  Panel?: ComponentType;
}

const TABS: Record<CassaTab, TabFace> = {
  payments: { label: 'Pagamenti', Panel: PaymentRequestsTab },
  report: { label: '📊 Report' },
  receipts: { label: '🧾 Scontrini' },
};

/** The cash desk: who wants to pay, and what was paid. */
export default function CassaPage() {
  useMarkBadgeSeen('cassa');
  const { tab, go } = useCassaParams();
  const shown = CASSA_TABS.filter((id) => TABS[id].Panel);
  const { Panel = PaymentRequestsTab } = TABS[tab];

  return (
    <DialogHost>
      <AdminPageShell eventsAdmin className="cassa-page">
        <AdminPageHeader
          eyebrow="Gestione cassa"
          title="Cassa"
          subtitle="Gestisci le richieste di pagamento e scontrini fiscali."
          marginBottom={20}
        />
        {shown.length > 1 && (
          <Tabs
            label="Viste della cassa"
            options={shown.map((id) => ({ id, label: TABS[id].label }))}
            value={tab}
            onChange={(id) => go({ tab: id })}
          />
        )}
        <Panel />
      </AdminPageShell>
    </DialogHost>
  );
}
