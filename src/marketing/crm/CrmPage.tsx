/*
 * Shows the CRM page with one panel at a time, looked up in CRM_TABS by the tab parameter of the
 * address. The address is the single record of which tab is open: a click on a tab writes it, the
 * router renders the page again, and the lookup picks the new panel. Changing tabs unmounts the
 * old panel, so whatever it kept in React state is lost.
 */
import { useSearchParams } from 'react-router';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { Tabs } from '../../ui/Tabs';
import { CrmCampaignsTab, CrmResultsTab } from './CrmCampaignsTab';
import { CrmContactsTab } from './CrmContactsTab';
import { CrmSequencesTab } from './CrmSequencesTab';
import { CrmTemplatesTab } from './CrmTemplatesTab';
import '../../styles/marketing/crm.css';

const CRM_TABS = [
  { id: 'contacts', label: 'Contatti', Panel: CrmContactsTab },
  { id: 'templates', label: 'Template', Panel: CrmTemplatesTab },
  { id: 'sequences', label: 'Sequenze', Panel: CrmSequencesTab },
  { id: 'campaigns', label: 'Campagne', Panel: CrmCampaignsTab },
  { id: 'results', label: 'Risultati', Panel: CrmResultsTab },
] as const;

export default function CrmPage() {
  const [searchParams, setSearchParams] = useSearchParams();
  // A missing or unknown tab matches no entry, so the first one, contacts, is shown.
  const { id, Panel } = CRM_TABS.find((tab) => tab.id === searchParams.get('tab')) ?? CRM_TABS[0];
  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="Marketing"
        title="CRM Email"
        subtitle="Vedi i tuoi clienti fidelizzati e invia loro email mirate."
      />
      <div className="stack">
        <Tabs
          label="Sezione del CRM"
          options={CRM_TABS}
          value={id}
          onChange={(tab) => setSearchParams({ tab }, { replace: true })}
        />
        <Panel />
      </div>
    </AdminPageShell>
  );
}
