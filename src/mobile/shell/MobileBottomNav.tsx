/*
 * Draws the bottom bar from data that its parent has already worked out: one link for each section
 * it is given, and a last button that asks the parent to open the sheet. It keeps no state of its
 * own. The dots come from counts in `badges`, looked up by section id, and from one total for the
 * sections that aren't in the bar.
 */
import type { NavPlatformFlags } from '../../admin/navigation/navConditions';
import { COMING_SOON_BADGE } from '../../cassa/online/platformPayments';
import { hapticTap } from '../../core/native/haptics';
import { Link } from '../../ui/Link';
import { OvtIcon } from '../../ui/OvtIcon';
import {
  badgeDotLabel,
  isSectionComingSoon,
  type MobileNavSection,
  type SectionCounts,
} from './mobileNavigation';

interface MobileBottomNavProps {
  items: readonly MobileNavSection[];
  /**
   * Undefined on a page that belongs to no section; then no link is marked as current.
   */
  activeId: string | undefined;
  onMore: () => void;
  /**
   * While the sheet is open, the highlight moves from the active section to the "Altro" button.
   * `aria-current` stays on the section, because the page behind the sheet hasn't changed.
   */
  moreOpen?: boolean;
  badges: SectionCounts;
  moreBadge: number | null;
  platformFlags: NavPlatformFlags;
}

/** Shows the member's first sections, and a button for all the others. */
export function MobileBottomNav(props: MobileBottomNavProps) {
  const { items, activeId, onMore, moreOpen = false, badges, moreBadge, platformFlags } = props;
  return (
    <nav className="m-nav" aria-label="Sezioni dell'app">
      {items.map((section) => (
        <Link
          key={section.id}
          className={`m-nav__place${section.id === activeId && !moreOpen ? ' m-nav__place--on' : ''}`}
          to={section.route}
          aria-current={section.id === activeId ? 'page' : undefined}
          onClick={hapticTap}
        >
          <OvtIcon name={section.icon} size={22} />
          <span>{section.label}</span>
          {isSectionComingSoon(section, platformFlags) && <span className="m-soon">{COMING_SOON_BADGE}</span>}
          <NewsDot count={badges[section.id]} />
        </Link>
      ))}
      <button
        type="button"
        className={`m-nav__place${moreOpen ? ' m-nav__place--on' : ''}`}
        aria-haspopup="dialog"
        aria-expanded={moreOpen}
        onClick={() => {
          hapticTap();
          onMore();
        }}
      >
        <OvtIcon name="more" size={22} />
        <span>Altro</span>
        <NewsDot count={moreBadge} where=" in altre sezioni" />
      </button>
    </nav>
  );
}

/**
 * Null, undefined and 0 all give no dot. Undefined does occur: a section without badge sources has
 * no entry in the counts. The dot has no text, so its label has to say everything; `where` is
 * added to it directly and must bring its own leading space.
 */
function NewsDot({ count, where = '' }: { count: number | null | undefined; where?: string }) {
  return count ? <span className="m-nav__dot" role="img" aria-label={badgeDotLabel(count) + where} /> : null;
}
