import { isFilledText } from '../../core/text/json';
import { asArray } from '../../core/text/values';
import type { Restaurant } from '../../venue/restaurant';
import { DEFAULT_SOCIAL_POSITION } from '../../venue/socialPositions';

/** The navigation bar of the venue's site, and an estimate of the screen width below which it becomes a menu. */

type NavSide = 'LEFT' | 'RIGHT';
type NavSpacing = 'COMPACT' | 'NORMAL' | 'AIRY';

export interface SiteNavItem {
  pageId: number;
  title: string;
  slug: string;
  side: NavSide;
  /** Hides the page from the bar and the phone's menu. The page stays published. */
  hidden: boolean;
}

export interface SiteNavConfig {
  /** False while the server arranges the bar. */
  configured: boolean;
  items: SiteNavItem[];
  spacing: NavSpacing;
  ctaEnabled: boolean;
  ctaLabel: string;
  ctaHref: string;
  ctaSide: NavSide;
}

export const textOr = (value: unknown, otherwise = '') => (isFilledText(value) ? value : otherwise);
export const readSide = (value: unknown): NavSide => (value === 'LEFT' ? 'LEFT' : 'RIGHT');
export const readSpacing = (value: unknown): NavSpacing =>
  value === 'COMPACT' || value === 'AIRY' ? value : 'NORMAL';

export const parseSiteNavConfig = (answer: Record<string, unknown>): SiteNavConfig => ({
  configured: answer.configured === true,
  items: asArray<Record<string, unknown> | null>(answer.items).flatMap((item) =>
    typeof item?.pageId === 'number'
      ? {
          pageId: item.pageId,
          title: textOr(item.title, '(senza titolo)'),
          slug: textOr(item.slug),
          side: readSide(item.side),
          hidden: item.hidden === true,
        }
      : [],
  ),
  spacing: readSpacing(answer.spacing),
  ctaEnabled: answer.ctaEnabled === true,
  ctaLabel: textOr(answer.ctaLabel),
  ctaHref: textOr(answer.ctaHref),
  ctaSide: readSide(answer.ctaSide),
});

/** Saving this config, which has no items, lets the server arrange the bar again. */
export const DEFAULT_SITE_NAV_CONFIG = parseSiteNavConfig({});

export const NAV_SPACING_OPTIONS = [
  { value: 'COMPACT', label: 'Compatta' },
  { value: 'NORMAL', label: 'Normale' },
  { value: 'AIRY', label: 'Ariosa' },
];

const NAV_ITEM_WIDTH = 130;
const NAV_BASE_WIDTH = 430;
const NAV_SOCIAL_WIDTH = 200;
export const NAV_SPACING_GAP = { COMPACT: 4, NORMAL: 6, AIRY: 14 };
export const NAV_PHONE_WIDTH = 640;
const NAV_BREAKPOINTS = [NAV_PHONE_WIDTH, 768, 1024, 1280, 1440, 1680, 1920];

export function estimateSiteNavWidth(
  titles: readonly string[],
  spacing: NavSpacing,
  ctaLabel: string | undefined,
  hasSocialIcons: boolean,
): number {
  const gap = NAV_SPACING_GAP[spacing];
  const links = titles.length * NAV_ITEM_WIDTH + Math.max(0, titles.length - 1) * gap;
  return (
    NAV_BASE_WIDTH +
    links +
    (ctaLabel?.trim() ? NAV_ITEM_WIDTH + gap : 0) +
    (hasSocialIcons ? NAV_SOCIAL_WIDTH : 0)
  );
}

/** Returns the screen width from which the links fit on one line, or undefined if they never do. */
export const siteNavCollapseWidth = (width: number) =>
  NAV_BREAKPOINTS.find((breakpoint) => breakpoint >= width);

/** Returns the parts of the bar that are shown, and the screen width below which it collapses. */
export function layOutSiteNav({ items, spacing, ctaEnabled, ctaLabel }: SiteNavConfig, socialIcons: number) {
  const shown = items.filter(({ hidden }) => !hidden);
  const cta = (ctaEnabled && ctaLabel.trim()) || undefined;
  const width = estimateSiteNavWidth(
    shown.map(({ title }) => title),
    spacing,
    cta,
    socialIcons > 0,
  );
  return {
    left: shown.filter(({ side }) => side === 'LEFT'),
    right: shown.filter(({ side }) => side === 'RIGHT'),
    cta,
    collapseWidth: siteNavCollapseWidth(width),
  };
}

export const isSiteNavCollapsed = (screenWidth: number, collapseWidth: number | undefined) =>
  screenWidth <= NAV_PHONE_WIDTH || collapseWidth === undefined || screenWidth < collapseWidth;

/** Returns how many social icons the site shows in its bar. */
export function socialIconsInBar(venue: Partial<Restaurant>): number {
  const inBar =
    venue.socialShowInHeader === true && (venue.socialPosition ?? DEFAULT_SOCIAL_POSITION) === 'NAV';
  return inBar
    ? [venue.socialFacebookUrl, venue.socialInstagramUrl, venue.socialTiktokUrl].filter((url) => url?.trim())
        .length
    : 0;
}
