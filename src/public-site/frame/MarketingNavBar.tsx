/*
 * Renders the top bar in two forms, chosen by the device class. On desktop, `LinkPill` shows links
 * and dropdown menus; on tablet and mobile, a burger button opens `NavPanel`. `MarketingNavBar`
 * owns the panel's `open` state, and the burger, the scrim, the panel's links and `OpenPanelLayer`
 * all change it through callbacks. The panel is rendered even while closed, so the class
 * `ovt-nav--open` is what tells the styles to show it.
 */
import { useRef, useState } from 'react';
import { funnelTracker } from '../../core/page/funnelTracker';
import { useEscapableOverlay } from '../../ui/dialogs/useEscapableOverlay';
import { Link, NavLink } from '../../ui/Link';
import { OvtIcon } from '../../ui/OvtIcon';
import { MarketingLogo } from './MarketingLogo';
import {
  NAV_CTA,
  NAV_DISCOVER,
  NAV_RESOURCES,
  NAV_SECTION_LINKS,
  NAV_SOLUTIONS,
  REGISTER_PATH,
  SIGN_IN_PATH,
  type MenuLink,
} from './siteNavigation';
import type { DeviceClass } from './useDeviceClass';
import { useScrolledPast } from './useScrolledPast';
import '../../styles/public-site/nav.css';

/**
 * Brings together the links that desktop spreads over the pill and its three dropdowns. The titles
 * are React keys, so they must differ.
 */
const PANEL_GROUPS = [
  { title: 'Prodotto', links: NAV_SECTION_LINKS },
  { title: 'Soluzioni', links: NAV_SOLUTIONS },
  { title: 'Scopri & prenota', links: NAV_DISCOVER },
  { title: 'Risorse & account', links: NAV_RESOURCES },
];

export function MarketingNavBar({ device }: { device: DeviceClass }) {
  // Isn't reset when the window grows to desktop width. That is why the class and `OpenPanelLayer`
  // also check `!wide`; without this, a panel left open would still count as open on desktop.
  const [open, setOpen] = useState(false);
  const burger = useRef<HTMLButtonElement>(null);
  const scrolled = useScrolledPast();
  const wide = device === 'desktop';
  // Conditions that don't hold leave `false` in the list, which is filtered out before joining. A
  // closed, scrolled bar gives "ovt-nav ovt-nav--scrolled".
  const classes = ['ovt-nav', open && !wide && 'ovt-nav--open', scrolled && 'ovt-nav--scrolled'];

  return (
    <header className={classes.filter(Boolean).join(' ')}>
      <div className="ovt-nav__row">
        <MarketingLogo />
        {wide && <LinkPill />}
        <div className="ovt-nav__actions">
          {wide && (
            <>
              <Link className="ovt-nav__link" to={SIGN_IN_PATH}>
                Accedi
              </Link>
              <span className="ovt-nav__divider" />
            </>
          )}
          <Link
            className="button button--main ovt-nav__cta"
            to={REGISTER_PATH}
            onClick={() => funnelTracker()}
          >
            {NAV_CTA}
            <span className="ovt-nav__arrow" aria-hidden="true">
              →
            </span>
          </Link>
          {!wide && (
            <button
              ref={burger}
              type="button"
              className="button button--icon ovt-nav__burger"
              aria-label="Menu"
              aria-expanded={open}
              onClick={() => setOpen(!open)}
            >
              <OvtIcon name={open ? 'cross' : 'more'} />
            </button>
          )}
        </div>
      </div>
      {!wide && <NavPanel onClose={() => setOpen(false)} />}
      {!wide && open && (
        <OpenPanelLayer
          onLeave={() => {
            // Returns the focus to the burger, because the focused element may be a link in the
            // panel that is being closed. Closing through a link or the scrim goes through
            // `NavPanel` instead and leaves the focus alone.
            setOpen(false);
            burger.current?.focus();
          }}
        />
      )}
    </header>
  );
}

/**
 * Has the same label as the panel's navigation. This doesn't clash, because the bar renders one or
 * the other.
 */
function LinkPill() {
  return (
    <nav className="ovt-nav__pill" aria-label="Sito">
      {NAV_SECTION_LINKS.map(({ label, to }) => (
        <Link key={to} className="ovt-nav__link" to={to}>
          {label}
        </Link>
      ))}
      <div className="ovt-nav__menus">
        <MarketingNavDropdown label="Soluzioni" links={NAV_SOLUTIONS} />
        <MarketingNavDropdown label="Scopri" links={NAV_DISCOVER} />
        <MarketingNavDropdown label="Risorse" links={NAV_RESOURCES} />
      </div>
    </nav>
  );
}

/** Has no state, because CSS opens the menu on hover and focus. */
function MarketingNavDropdown({ label, links }: { label: string; links: MenuLink[] }) {
  // The button has no click handler and exists to receive the focus. The emoji is hidden from
  // screen readers, so an item is read as its label and description.
  return (
    <div className="ovt-dropdown">
      <button type="button" className="ovt-nav__link" aria-haspopup="true">
        {label}
        <span className="ovt-dropdown__chevron" />
      </button>
      <div className="ovt-dropdown__menu" role="menu" aria-label={label}>
        {links.map((link) => (
          <NavLink key={link.to} className="ovt-dropdown__item" role="menuitem" to={link.to}>
            <span className="ovt-dropdown__emoji" aria-hidden="true">
              {link.emoji}
            </span>
            <span>
              {link.label}
              <small>{link.desc}</small>
            </span>
          </NavLink>
        ))}
      </div>
    </div>
  );
}

/** Closes the panel with Escape or the back button. Separate, because the panel itself always stays in the DOM. */
function OpenPanelLayer({ onLeave }: { onLeave: () => void }) {
  // A hook can't be called conditionally, so the bar mounts this component when the panel opens
  // and unmounts it when the panel closes.
  useEscapableOverlay(onLeave);
  return null;
}

/**
 * Every link calls `onClose`, because the panel would otherwise stay open over the new page if the
 * bar stays mounted during navigation. The scrim is hidden from screen readers and closes the
 * panel on a click beside it.
 */
function NavPanel({ onClose }: { onClose: () => void }) {
  return (
    <>
      <div className="ovt-nav__scrim" aria-hidden="true" onClick={onClose} />
      <nav className="ovt-nav__panel" aria-label="Sito">
        {PANEL_GROUPS.map(({ title, links }) => (
          <div key={title} className="ovt-nav__group">
            <p className="ovt-landing__group-title">{title}</p>
            {links.map(({ label, to }) => (
              <NavLink key={to} to={to} onClick={onClose}>
                {label}
              </NavLink>
            ))}
          </div>
        ))}
        <div className="ovt-nav__account">
          <Link className="button button--line" to={SIGN_IN_PATH} onClick={onClose}>
            Accedi
          </Link>
          <Link className="button button--main" to={REGISTER_PATH} onClick={onClose}>
            {NAV_CTA}
          </Link>
        </div>
      </nav>
    </>
  );
}
