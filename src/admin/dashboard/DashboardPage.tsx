/*
 * Lays out the admin landing page for one venue. The venue's record is read once here and its
 * categories are reduced to a set of verticals, which decide the figures that are requested and
 * the links, cards and texts that several children show. Notices and advice are rendered without
 * waiting for that record, while quick actions and figures are held back until the first read has
 * ended.
 */
import { useAuth } from '../../core/session/staffSession';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { AsyncView } from '../../ui/reading/AsyncView';
import { normalizeBusinessCategories } from '../../venue/restaurant';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { AiAdvisorCard } from './AiAdvisorCard';
import { AppDownloadCard } from '../phone-app/AppDownloadCard';
import { DashboardLiveWidget } from './DashboardLiveWidget';
import { quickActions, verticalsOf } from './dashboardModel';
import { DashboardQuickActions } from './DashboardQuickActions';
import { DashboardStats } from './DashboardStats';
import { DashboardVenueCard } from './DashboardVenueCard';
import { FidelitySuggestionBanner } from './FidelitySuggestionBanner';
import { LowStockBanner } from './LowStockBanner';
import { SeoChecklistCard } from './SeoChecklistCard';
import { SystemNoticesBanner } from './SystemNoticesBanner';
import { useVenueFigures } from './useVenueFigures';
import '../../styles/admin/dashboard.css';

/** The venue at a glance: today's figures, pending work, and what could be better. */
export default function DashboardPage() {
  // Permissions act in two ways below. LowStockBanner stays mounted and gets a flag that stops its
  // request, while FidelitySuggestionBanner isn't mounted for anyone but the owner.
  const { hasPermission, isOwner } = useAuth();
  // `isFetched` also becomes true when the first read fails, so quick actions and figures still
  // appear then, although there is no venue.
  const reading = useRestaurantMe();
  const venue = reading.data;
  // An empty list makes verticalsOf choose a restaurant, so the result is provisional until the
  // record has arrived.
  const categories = normalizeBusinessCategories(venue?.businessCategories);
  const verticals = verticalsOf(categories);
  // A hook can't be called conditionally, so this one runs before the venue is known. Quick
  // actions and statistics share its result, which keeps their counts in step.
  const figures = useVenueFigures(verticals);

  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow={venue?.name ?? 'Dashboard'}
        title="Panoramica del locale"
        subtitle="Numeri chiave e accesso rapido alle sezioni principali."
        marginBottom={20}
      />
      <div className="dashboard fills-in-order">
        <div className="dashboard__notices">
          <SystemNoticesBanner />
        </div>
        <div className="dashboard__plan">
          <div className="dashboard__advice fills-in-order">
            <AppDownloadCard />
            <LowStockBanner enabled={hasPermission('INVENTORY')} />
            <AiAdvisorCard />
            <SeoChecklistCard categories={categories} />
            {/* Only the owner can enable the loyalty card. */}
            {isOwner && <FidelitySuggestionBanner />}
          </div>
          <DashboardLiveWidget />
          <div className="dashboard__work fills-in-order">
            {/* Wait for the venue's record, otherwise a hotel would see links to dishes. */}
            {(venue || reading.isFetched) && (
              <>
                <DashboardQuickActions actions={quickActions(verticals, figures)} />
                <DashboardStats figures={figures} verticals={verticals} />
              </>
            )}
            <AsyncView query={reading} what="i dati del locale">
              {(restaurant) => <DashboardVenueCard venue={restaurant} verticals={verticals} />}
            </AsyncView>
          </div>
        </div>
      </div>
    </AdminPageShell>
  );
}
