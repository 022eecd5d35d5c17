/*
 * Puts the app bar, the notices, the current page, the bottom bar and the "Altro" sheet around
 * each other and feeds them. The path determines the active section, which sets the fallback
 * title, the screen policy and which dots count as seen. The navigation data is worked out once
 * and shared by the bar, the sheet and the choice of the start page. Titles travel the other way:
 * pages set them through contexts, and the app bar reads them.
 */
import {
  createContext,
  useContext,
  useEffect,
  useMemo,
  useState,
  type PropsWithChildren,
  type ReactNode,
} from 'react';
import { useLocation } from 'react-router';
import { useAdminCustomization } from '../../admin/navigation/adminCustomizationApi';
import { AppUpdateBanner } from '../../admin/phone-app/AppUpdateBanner';
import { ConsultantBanner } from '../../admin/frame/ConsultantBanner';
import { deriveNavPlatformFlags } from '../../admin/navigation/navConditions';
import { sanitizeHiddenNavKeys } from '../../admin/navigation/navCustomization';
import { useNavigationLoading } from '../../admin/navigation/useNavigationLoading';
import { useAdminPanelTheme } from '../../admin/frame/useAdminPanelTheme';
import { useAdminBadgeCountsRaw } from '../../core/badges/useBadgeCounts';
import { useAuth } from '../../core/session/staffSession';
import { AppToaster } from '../../ui/AppToaster';
import { Skeleton } from '../../ui/reading/AsyncView';
import { Redirect } from '../../ui/Redirect';
import { FrameTitleContext } from '../../ui/page/frameTitle';
import { InformativaAttribuzione } from '../../venue/InformativaAttribuzione';
import { normalizeBusinessCategories } from '../../venue/restaurant';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { MobileAppBar } from './MobileAppBar';
import { MobileBottomNav } from './MobileBottomNav';
import { MobileHeaderContext, useMobileHeaderValue, type MobileHeader } from '../mobileHeader';
import { MobileMoreSheet } from './MobileMoreSheet';
import { MobileOutboxBanner } from '../outbox/MobileOutboxBanner';
import {
  activeSectionId,
  advanceSeenBadges,
  buildMobileNav,
  MOBILE_NAV_SECTIONS,
  overflowBadgeTotal,
  sectionBadgeCounts,
  unseenSectionBadges,
} from './mobileNavigation';
import { MobileRouteOutlet, normalizeMobilePath } from '../mobileRoutes';
import { applySectionScreenPolicy } from './screenPolicy';
import '../../styles/mobile/mobile.css';
import '../../styles/ui/page-parts.css';

/** The frame of the staff's pages on the phone. */
export default function MobileShell() {
  // The provider has to be outside the layout, since the app bar and the pages are both inside it
  // and meet through its contexts.
  return (
    <MobileHeaderProvider>
      <MobileShellLayout />
    </MobileHeaderProvider>
  );
}

/** The title of a web page that is shown in this frame. */
const WebPageTitle = createContext<ReactNode>(undefined);

function MobileHeaderProvider({ children }: PropsWithChildren) {
  const [header, setHeader] = useState<MobileHeader>();
  // Without the memo, each render would make a new object and re-render everything that reads this
  // context, even if the header is the same.
  const slot = useMemo(() => ({ header, setHeader }), [header]);
  // The setter and the value go into two contexts. The setter keeps its identity, so a page that
  // only sets its title isn't rendered again when the title changes.
  const [webPageTitle, setWebPageTitle] = useState<ReactNode>();
  return (
    <MobileHeaderContext value={slot}>
      <FrameTitleContext value={setWebPageTitle}>
        <WebPageTitle value={webPageTitle}>{children}</WebPageTitle>
      </FrameTitleContext>
    </MobileHeaderContext>
  );
}

function MobileShellLayout() {
  // The key differs for each navigation, even one to the same path, which `pathname` couldn't
  // show.
  const { pathname, key: visit } = useLocation();
  // Close the sheet on every navigation: a tapped notification may open a page, even this one, which it would cover.
  const [moreOpenAt, setMoreOpenAt] = useState<string>();
  // Setting state during render makes React repeat this component before anything is painted.
  // Comparing the keys alone would not be enough: going back in the history brings an old key
  // back, and the sheet would open again. The test for undefined ends the repetition.
  if (moreOpenAt !== undefined && moreOpenAt !== visit) setMoreOpenAt(undefined);
  const moreOpen = moreOpenAt === visit;
  const activeId = activeSectionId(pathname);
  const nav = useMobileNav();
  const badges = useUnseenBadges(activeId);
  useAdminPanelTheme();
  // Applied again only if the section changes, not on each page within it. What the call returns
  // is handed to React as the cleanup of the effect.
  useEffect(() => applySectionScreenPolicy(activeId), [activeId]);

  return (
    <div className="m-shell">
      <ShellBar activeId={activeId} />
      <div className="m-shell__notices">
        <MobileOutboxBanner />
        <ConsultantBanner />
        <AppUpdateBanner />
        <InformativaAttribuzione />
      </div>
      <main className={`m-shell__body${activeId === 'cucina' ? ' m-scope-kitchen' : ''}`}>
        <Opening nav={nav}>
          <MobileRouteOutlet />
        </Opening>
      </main>
      <MobileBottomNav
        items={nav.visible}
        activeId={activeId}
        moreOpen={moreOpen}
        onMore={() => setMoreOpenAt(visit)}
        badges={badges}
        moreBadge={nav.loading ? null : overflowBadgeTotal(badges, nav.overflow)}
        platformFlags={nav.context.platformFlags}
      />
      <MobileMoreSheet
        open={moreOpen}
        onClose={() => setMoreOpenAt(undefined)}
        overflow={nav.overflow}
        badges={badges}
        context={nav.context}
        loading={nav.loading}
      />
      <AppToaster />
    </div>
  );
}

/** Members without the dashboard start at the first section in their bar, to which they can always return. */
function Opening({ nav, children }: PropsWithChildren<{ nav: ReturnType<typeof useMobileNav> }>) {
  const isAtStart = normalizeMobilePath(useLocation().pathname) === '/admin';
  // Checked before loading, so members with the dashboard don't wait for the navigation data.
  if (!isAtStart || nav.context.hasPermission('DASHBOARD')) return children;
  // The list of sections is empty while loading. Deciding now would show the dashboard page to a
  // member who should be sent elsewhere.
  if (nav.loading) return <Skeleton />;
  // Leaves out '/admin', so the redirect can't lead back to the page it starts from. A member with
  // just RESTAURANT_SETTINGS goes to '/admin/settings', because the section's route has already
  // been replaced by the one they can open.
  const first = nav.visible.find(({ route }) => route !== '/admin');
  // A member without any section stays on this page, as there is nowhere to send them.
  return first ? <Redirect to={first.route} /> : children;
}

/** Shows the screen's own title, or that of its section. */
function ShellBar({ activeId }: { activeId: string | undefined }) {
  const { me } = useAuth();
  // Undefined until a screen sets a header. Its fields are spread first and the title and subtitle
  // come after them, so that the fallbacks win over missing values: first the screen's title, then
  // the web page's, then the section's, then the app's name.
  const header = useMobileHeaderValue();
  const webPageTitle = useContext(WebPageTitle);
  const section = MOBILE_NAV_SECTIONS.find(({ id }) => id === activeId);
  return (
    <MobileAppBar
      {...header}
      title={header?.title ?? webPageTitle ?? section?.longLabel ?? 'Orvetta'}
      subtitle={header?.subtitle ?? me?.email}
      showBrand
    />
  );
}

/** Returns the member's sections: those in the bar, those in the "Altro" sheet, and the data for that sheet. */
function useMobileNav() {
  const { hasPermission, isOwner } = useAuth();
  // Undefined until it has been read. The comparisons with `true` below then count every module as
  // off.
  const { data: venue } = useRestaurantMe();
  const { data: customization } = useAdminCustomization();
  const loading = useNavigationLoading();
  const context = {
    hasPermission,
    isOwner,
    hotelModuleEnabled: venue?.hotelModuleEnabled === true,
    beachFeatureEnabled: venue?.beachFeatureEnabled === true,
    takeawayEnabled: venue?.takeawayEnabled === true,
    businessCategories: normalizeBusinessCategories(venue?.businessCategories),
    hiddenKeys: sanitizeHiddenNavKeys(customization.hiddenKeys),
    platformFlags: deriveNavPlatformFlags(venue),
  };
  // Both lists are empty while loading, which must not be read as a member without sections. Hence
  // `loading` is returned as well, and the users of these lists check it.
  const sections = loading ? { visible: [], overflow: [] } : buildMobileNav(context, context.hiddenKeys);
  return { ...sections, context, loading };
}

/** Counts what is new since the member last opened each section. Opening one marks everything in it as seen. */
function useUnseenBadges(activeId: string | undefined) {
  const counts = sectionBadgeCounts(useAdminBadgeCountsRaw(true));
  // Kept in memory only, so after a reload everything counts as new again.
  const [seen, setSeen] = useState<Record<string, number>>({});
  const seenNow = advanceSeenBadges(seen, counts, activeId);
  // Works without an endless loop because `advanceSeenBadges` returns the same object once there
  // is nothing left to change.
  if (seenNow !== seen) setSeen(seenNow);
  // Uses `seenNow` and not `seen`, so the dot of a section is already gone in the render that
  // opens it.
  return unseenSectionBadges(counts, seenNow);
}
