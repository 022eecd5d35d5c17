/*
 * Renders the side menu of the admin panel: the brand, the links at the top, sections that fold
 * out, and a foot with more links and the logout button. Sidebar gathers the session, venue, badge
 * counts and customization, and has the menu filtered with them. The list components then only get
 * the entries that are left, along with one shared bundle of counts, flags and tap callback. Which
 * section is open is state of the section list alone, and follows the address.
 */
import { useState } from 'react';
import { useLocation } from 'react-router';
import { platformFile } from '../../core/page/platformFile';
import { COMING_SOON_BADGE } from '../../cassa/online/platformPayments';
import { ForumUnreadDot } from '../../community/ForumUnreadDot';
import { navBadgeForPath, type BadgeKey } from '../../core/badges/badgeCounts';
import { useAdminBadgeCounts } from '../../core/badges/useBadgeCounts';
import { useAuth } from '../../core/session/staffSession';
import { Link } from '../../ui/Link';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { useAdminCustomization } from '../navigation/adminCustomizationApi';
import { findNavSectionForPath, isNavItemActive, type AdminNavItem } from '../navigation/adminNavigation';
import {
  deriveNavPlatformFlags,
  isNavItemComingSoon,
  type NavPlatformFlags,
} from '../navigation/navConditions';
import { NavLabel } from '../navigation/NavLabel';
import { useNavigationLoading } from '../navigation/useNavigationLoading';
import { visibleFooterItems, visibleNavigation, type NavSection } from '../navigation/visibleNavigation';

const DEFAULT_TITLE = 'Orvetta';
export const LOGO_SQUARE_64_URL = '/logo-square-64.png';

/** After a reload, the entry for the current page may be out of view. */
function showCurrent(nav: HTMLElement | null): void {
  // React calls this on mount, and with null on unmount. The function is defined outside the
  // component, so its identity stays the same and later renders don't scroll the menu again.
  const entry = nav?.querySelector('[aria-current]');
  // If the entry ends at 900 and the menu at 700, the menu scrolls by 200 and the entry sits on
  // its lower edge. For an entry that ends at 300 the sum is negative, and the browser keeps the
  // position at 0.
  if (nav && entry)
    nav.scrollTop += entry.getBoundingClientRect().bottom - nav.getBoundingClientRect().bottom;
}

/** Shows the venue's brand, and the sections that this member can open. */
export function Sidebar({ onNavigate, onSignOut }: Record<'onNavigate' | 'onSignOut', () => void>) {
  const auth = useAuth();
  const { data: venue } = useRestaurantMe();
  const counts = useAdminBadgeCounts(true);
  const customization = useAdminCustomization();
  const isLoading = useNavigationLoading();
  // This return must stay below the hooks, because React needs the same hooks in the same order on
  // each render. It also means that the nav is mounted with its entries in place, so showCurrent
  // can find the current one.
  if (isLoading) return <div aria-busy="true" />;

  const { brandTitle, logoUrl, hiddenKeys } = customization.data;
  const title = brandTitle ?? DEFAULT_TITLE;
  // One context for both the sections and the footer, so that they are filtered by the same facts.
  const context = { probe: auth, venue, hiddenKeys };
  const { root, sections } = visibleNavigation(context);
  const marks = { counts, flags: deriveNavPlatformFlags(venue), onNavigate };

  // Logging out is a tap on the menu like the others, so the callback for taps runs too, before
  // the session ends.
  function leave(): void {
    onNavigate();
    onSignOut();
  }

  return (
    <>
      <div className="side__brand">
        <img src={logoUrl ? platformFile(logoUrl) : LOGO_SQUARE_64_URL} alt={title} width="32" height="32" />
        <span>{title}</span>
      </div>
      <nav ref={showCurrent} className="side__nav" aria-label="Sezioni">
        <NavLinks items={root} {...marks} />
        <NavSections sections={sections} {...marks} />
        <div className="side__foot">
          <NavLinks items={visibleFooterItems(context)} {...marks} />
          <button type="button" className="side__link" onClick={leave}>
            <NavLabel icon="exit" label="🚪 Logout" />
          </button>
        </div>
      </nav>
    </>
  );
}

/** The data for the badges next to the entries, and a callback for taps on an entry. */
interface NavMarks {
  counts: Record<BadgeKey, number>;
  flags: NavPlatformFlags;
  onNavigate: () => void;
}

/** Only one section is open at a time: the one with the current page, until another is selected. */
function NavSections({ sections, ...marks }: NavMarks & { sections: NavSection[] }) {
  const { pathname } = useLocation();
  // The path is stored with the key, so that a change of page can be told from a click on a
  // section.
  const [chosen, setChosen] = useState({ pathname, key: findNavSectionForPath(pathname) });
  // Setting the state while rendering makes React start over with the new key before the old
  // section is painted. The stored path then equals the current one, which ends the repetition.
  if (chosen.pathname !== pathname) setChosen({ pathname, key: findNavSectionForPath(pathname) });

  return sections.map(({ key, label, items }) => {
    // A click on the open section stores undefined, which equals no key, so all sections are
    // closed.
    const isOpen = key === chosen.key;
    // The entries of a closed section aren't rendered, so their dots can't be seen. The section's
    // name has to carry one for them.
    const hasNews = items.some((item) => navBadgeForPath(item.to, marks.counts));
    return (
      <section key={key}>
        <button
          type="button"
          className="side__section-name"
          aria-expanded={isOpen}
          onClick={() => setChosen({ pathname, key: isOpen ? undefined : key })}
        >
          <span>{label}</span>
          {hasNews && <ForumUnreadDot label={`La categoria ${label} ha notifiche da leggere`} />}
          <span className="side__chevron" aria-hidden="true">
            ▾
          </span>
        </button>
        {isOpen && <NavLinks items={items} {...marks} />}
      </section>
    );
  });
}

/**
 * Renders one list of links. The top, the open section and the foot all use it, so marks and
 * callbacks work the same way in each.
 */
function NavLinks({ items, counts, flags, onNavigate }: NavMarks & { items: AdminNavItem[] }) {
  const { pathname } = useLocation();
  return (
    <ul className="side__links">
      {items.map((item) => {
        const badge = navBadgeForPath(item.to, counts);
        // The aria-current attribute is more than a hint for screen readers: showCurrent uses it
        // to find the entry to scroll to.
        return (
          <li key={item.key}>
            <Link
              className="side__link"
              to={item.to}
              aria-current={isNavItemActive(item, pathname) ? 'page' : undefined}
              onClick={onNavigate}
            >
              <NavLabel icon={item.icon} label={item.label} />
              {isNavItemComingSoon(item.key, flags) && (
                <span className="side__soon">{COMING_SOON_BADGE}</span>
              )}
              {badge && <ForumUnreadDot {...badge} />}
            </Link>
          </li>
        );
      })}
    </ul>
  );
}
