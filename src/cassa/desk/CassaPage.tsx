import type { ComponentType } from 'react';
import { useMarkBadgeSeen } from '../../core/badges/useBadgeCounts';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { DialogHost } from '../../ui/dialogs/DialogHost';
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
          <div className="tabs" role="group" aria-label="Viste della cassa">
            {shown.map((id) => (
              <button key={id} type="button" aria-pressed={id === tab} onClick={() => go({ tab: id })}>
                {TABS[id].label}
              </button>
            ))}
          </div>
        )}
        <Panel />
      </AdminPageShell>
    </DialogHost>
  );
}
