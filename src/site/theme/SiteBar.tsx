/*
 * Draws a static picture of the site's navigation bar: a logo block between two groups of links
 * that the caller passes in as ready nodes. The bar's colours, font and radius leave the resolved
 * theme as CSS custom properties, and the layout leaves it as data attributes on the row. The logo
 * block gets the unresolved theme instead, because it works out its name's colour, font, size and
 * position with resolvers of its own.
 */
import type { CSSProperties, ReactNode } from 'react';
import { platformFile } from '../../core/page/platformFile';
import type { SiteTheme } from './siteTheme';
import {
  resolveLogoNameColor,
  resolveLogoNameFont,
  resolveLogoNameFontSize,
  resolveLogoNamePosition,
  resolveSiteThemeColors,
} from './themeDisplay';
import '../../styles/site/preview.css';

/** The venue and the theme that a preview shows. */
export interface SiteLook {
  theme: SiteTheme;
  restaurantName: string;
  /**
   * A missing or blank address makes the bar show the placeholder.
   */
  logoUrl?: string;
}

interface SiteBarProps extends SiteLook {
  left: ReactNode;
  right: ReactNode;
  /** Shown instead of a missing logo. */
  placeholder?: ReactNode;
  /** Shown after the links, at the end of the bar. */
  children?: ReactNode;
  /**
   * Hides both groups of links and centres the logo, whatever the theme says. The children stay,
   * so a caller can put a menu sign there.
   */
  collapsed?: boolean;
  /**
   * Spread after the theme's variables, so it wins where both set the same property.
   */
  style?: CSSProperties;
}

/**
 * 'left' isn't listed because it is the fallback for a value that isn't found here.
 */
const POSITIONS = ['external', 'center', 'right'];

/** A preview of the site's navigation bar. Nothing in it is interactive. */
export function SiteBar({ left, right, placeholder, children, collapsed, style, ...look }: SiteBarProps) {
  const theme = resolveSiteThemeColors(look.theme);
  const position = POSITIONS.includes(theme.navButtonPosition) ? theme.navButtonPosition : 'left';
  // Built apart and spread into the style, because TypeScript rejects keys such as '--site-bar'
  // written straight into a style object.
  const variables = {
    '--site-bar': theme.navBarColor,
    '--site-link': theme.navButtonInactiveColor,
    '--site-link-active': theme.navButtonActiveColor,
    '--site-link-text': theme.navButtonTextColor,
    '--site-link-font': theme.navButtonFontFamily,
    '--site-link-radius': theme.navButtonBorderRadius,
  };
  return (
    <div className="site-bar" style={{ ...variables, ...style }} inert>
      <div
        className="site-bar__row"
        data-position={collapsed ? 'center' : position}
        data-vertical={collapsed ? 'inline' : theme.navButtonVertical}
      >
        <div className="site-bar__links site-bar__links--left">{!collapsed && left}</div>
        <Logo {...look} placeholder={placeholder} />
        <div className="site-bar__links site-bar__links--right">{!collapsed && right}</div>
      </div>
      {children}
    </div>
  );
}

export const SiteBarLink = ({ children, active }: { children: string; active?: boolean }) => (
  <span className={active ? 'site-bar__link site-bar__link--active' : 'site-bar__link'}>{children}</span>
);

function Logo({ theme, restaurantName, logoUrl, placeholder }: SiteLook & { placeholder: ReactNode }) {
  const logo = logoUrl?.trim();
  // The size also depends on whether a logo stands beside the name. The name is left out only if
  // logoNameVisible is exactly false, so a theme without that field shows it.
  const name = {
    color: resolveLogoNameColor(theme),
    fontFamily: resolveLogoNameFont(theme),
    fontSize: resolveLogoNameFontSize(theme, Boolean(logo)),
  };
  return (
    <div className="site-bar__logo" data-name={resolveLogoNamePosition(theme)}>
      {logo ? <img src={platformFile(logo)} alt="" /> : placeholder}
      {theme.logoNameVisible !== false && (
        <span className="site-bar__name" style={name}>
          {restaurantName}
        </span>
      )}
    </div>
  );
}
