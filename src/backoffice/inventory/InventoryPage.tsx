/*
 * Puts the stock section together: settings, summary, tabs and the article form. The address holds
 * the open tab in its tab parameter, so a reload or a link leads back to it. Failures reported
 * through useStockErrors are kept by the provider around the page and appear in one line above the
 * tab's content. The page also owns the article form, which the panels open by handing an article
 * to onEdit.
 */
import { useState } from 'react';
import { useSearchParams } from 'react-router';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { useFreshOnOpening } from '../../ui/reading/useFreshOnOpening';
import { Tabs } from '../../ui/Tabs';
import { BillOfMaterialsTab } from './BillOfMaterialsTab';
import { BlockedDishesBanner } from './BlockedDishesBanner';
import { ConsumptionReportTab } from './ConsumptionReportTab';
import { DishFeasibilityTab } from './DishFeasibilityTab';
import { inventoryKeys } from './inventoryApi';
import type { StockItem } from './inventoryModel';
import { MovementsTab } from './MovementsTab';
import { OrderDepletionSwitch } from './OrderDepletionSwitch';
import { PurchaseVatQuestion } from './PurchaseVatQuestion';
import { PurchaseVatRateNotice } from './PurchaseVatRateNotice';
import { ReorderTab } from './ReorderTab';
import { StockItemFormModal } from './StockItemFormModal';
import { StockItemsTab } from './StockItemsTab';
import { StockSummary } from './StockSummary';
import { StockErrorsProvider, useStockErrors } from './stockWrites';
import { SuppliersTab } from './SuppliersTab';
import '../../styles/backoffice/inventory.css';

/**
 * The id is the value of the tab parameter in the address, so changing one breaks saved links. The
 * first entry is also the fallback.
 */
const INVENTORY_TABS = [
  { id: 'items', label: 'Articoli', Panel: StockItemsTab },
  { id: 'movements', label: 'Movimenti', Panel: MovementsTab },
  { id: 'bom', label: 'Distinta base', Panel: BillOfMaterialsTab },
  { id: 'dishes', label: 'Piatti', Panel: DishFeasibilityTab },
  { id: 'reorder', label: 'Riordino', Panel: ReorderTab },
  { id: 'suppliers', label: 'Fornitori', Panel: SuppliersTab },
  { id: 'report', label: 'Report', Panel: ConsumptionReportTab },
] as const;

export default function InventoryPage() {
  useFreshOnOpening(inventoryKeys);
  const [searchParams, setSearchParams] = useSearchParams();
  // A missing or unknown parameter opens the first tab: both no tab and tab=abc lead to Articoli.
  const { id, Panel } = INVENTORY_TABS.find((tab) => tab.id === searchParams.get('tab')) ?? INVENTORY_TABS[0];
  function open(tab: string): void {
    // Works on a copy, so that other parameters in the address are kept.
    const next = new URLSearchParams(searchParams);
    next.set('tab', tab);
    // Replaces the history entry, so the back button leaves the page instead of stepping through
    // the tabs.
    setSearchParams(next, { replace: true });
  }
  /** Keeps the bill of materials mounted, so that its unsaved rows survive a look at another tab. */
  const [keepsRows, setKeepsRows] = useState(false);
  // Sets state during rendering, which React allows for the component's own state. The check of
  // keepsRows stops it from repeating. Nothing sets it back to false, so the tab stays mounted
  // until the page closes, but it isn't loaded before its first visit.
  if (id === 'bom' && !keepsRows) setKeepsRows(true);
  /** The article in the form. Null for a new one, undefined while the form is closed. */
  const [edited, setEdited] = useState<StockItem | null>();

  // The bill of materials is excluded from the normal panel, because it would otherwise be mounted
  // twice. It is only hidden while another tab is open. The form turns null into undefined for a
  // new article, while undefined keeps it closed.
  return (
    <StockErrorsProvider>
      <AdminPageShell className="inventory">
        <AdminPageHeader
          eyebrow="Gestionale"
          title="📦 Magazzino"
          subtitle="Articoli e giacenze, movimenti e distinta base. Lo scarico automatico dagli ordini confermati si accende qui sotto."
          actions={
            <button type="button" className="button button--main" onClick={() => setEdited(null)}>
              + Nuovo articolo
            </button>
          }
        />
        <div className="inventory-basis">
          <PurchaseVatQuestion />
          <PurchaseVatRateNotice />
          <OrderDepletionSwitch />
        </div>
        {/* Reads its figures again with each tab, because the tab's own list may be newer. */}
        <StockSummary key={id} />
        <BlockedDishesBanner onOpen={() => open('dishes')} />
        <Tabs
          role="tablist"
          label="Sezioni del magazzino"
          options={INVENTORY_TABS}
          value={id}
          onChange={open}
        />
        <ErrorLine />
        {id !== 'bom' && <Panel onEdit={setEdited} />}
        {keepsRows && (
          <div hidden={id !== 'bom'}>
            <BillOfMaterialsTab />
          </div>
        )}
        {edited !== undefined && (
          <StockItemFormModal item={edited ?? undefined} onClose={() => setEdited(undefined)} />
        )}
      </AdminPageShell>
    </StockErrorsProvider>
  );
}

/**
 * A component of its own, because the hook must be called below StockErrorsProvider, which
 * InventoryPage itself renders.
 */
function ErrorLine() {
  const { failure, tell } = useStockErrors();
  if (!failure) return null;
  return (
    <div className="notice notice--danger" role="alert">
      <p>{failure.message}</p>
      <button type="button" className="button button--line button--small" onClick={() => tell('')}>
        Chiudi
      </button>
    </div>
  );
}
