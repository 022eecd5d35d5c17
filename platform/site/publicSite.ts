import { html, raw } from 'hono/html';
import { todayInRome } from '../../src/core/text/dates';
import { validateSiteCtaHref } from '../../src/site/siteLinks';
import { layOutSiteNav, NAV_SPACING_GAP, socialIconsInBar } from '../../src/site/theme/siteNav';
import { parseSiteTheme, type CtaPrefix, type SiteTheme } from '../../src/site/theme/siteTheme';
import { resolveCta, resolveSiteThemeColors } from '../../src/site/theme/themeDisplay';
import type { Restaurant } from '../../src/venue/restaurant';
import type { SitePage } from '../../src/venue/sitePagesApi';
import type { Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { venueOf } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { describeBookingCta, describeNav } from './navigation';
import { drawSections, SECTION_STYLE } from './pageSections';
import { countVisit, sitePages } from './site';

/** The venue's public site is the platform's to draw. This is a plain one, so that what was saved can be seen. */

export function publicSiteRoutes(server: Server): void {
  server.page('/:slug/:page?', ({ platform, params }) => {
    const restaurant = restaurants(platform).find(({ slug }) => slug === params.slug);
    if (!restaurant) return undefined;
    const venue = venueOf(platform, restaurant.id);
    const page = sitePages(venue).find(({ slug }) => slug === (params.page ?? 'home'));
    if (!page || (page.pageType === 'reservations' && describeBookingCta(venue).external)) return undefined;
    if (page.pageType === 'rooms' && !restaurant.hotelModuleEnabled) return undefined;
    countVisit(venue, todayInRome(platform.clock.now()));
    return drawPage(restaurant, venue, page);
  });
}

/** Only resolved values reach the sheet: colours, listed sizes, and names of fonts. */
const drawStyle = (theme: SiteTheme, gap: number, collapseWidth = 100_000) => `
  body { margin: 0; background: ${theme.sectionBackgroundColor}; color: ${theme.welcomeBodyColor}; font: 1.125rem/1.5 ${theme.welcomeBodyFontFamily}; }
  nav { display: flex; flex-wrap: wrap; align-items: center; justify-content: center; gap: ${gap}px; padding: 1rem; background: ${theme.navBarColor}; }
  nav a { padding: .5rem 1rem; border-radius: ${theme.navButtonBorderRadius}; background: ${theme.navButtonInactiveColor}; color: ${theme.navButtonTextColor}; font-family: ${theme.navButtonFontFamily}; }
  nav a:hover { background: ${theme.navButtonHoverColor}; }
  nav a[aria-current="page"] { background: ${theme.navButtonActiveColor}; }
  nav h1 a, nav h1 a:hover { background: none; color: ${theme.logoNameColor}; font: 800 1.4rem ${theme.logoNameFontFamily}; }
  @media (width < ${collapseWidth}px) { nav h1 { order: -1; flex-basis: 100%; text-align: center; } }
  main, footer { max-width: 44rem; margin: auto; padding: 1rem; }
  h2, h3 { color: ${theme.welcomeTitleColor}; font-family: ${theme.welcomeTitleFontFamily}; }
  a { color: inherit; } nav a, .button { text-decoration: none; }
  img { max-width: 100%; }
  .button { display: inline-block; margin: .25rem; padding: .6rem 1.2rem; font-weight: 700; }${SECTION_STYLE}`;

const inlineStyle = (style: Record<string, string>) =>
  Object.entries(style)
    .filter(([, value]) => value)
    .map(([name, value]) => `${name.replace(/[A-Z]/g, '-$&').toLowerCase()}:${value}`)
    .join(';');

function drawPage(restaurant: Stored<Restaurant>, venue: Venue, shown: SitePage) {
  const { name, slug, description, address, phone } = restaurant;
  const theme = parseSiteTheme(restaurant.themeColors);
  const nav = describeNav(venue);
  const bar = layOutSiteNav(nav, socialIconsInBar(restaurant));
  const booking = describeBookingCta(venue);

  const url = (href: string) => (validateSiteCtaHref(href) ? `/${slug}` : href.replace(/^\//, `/${slug}/`));
  const bookingHref = booking.external ? booking.href : `/${booking.href || booking.reservationsPageSlug}`;
  const link = (page: { slug: string; title: string }) =>
    html`<a href="/${slug}/${page.slug}" aria-current="${page.slug === shown.slug && 'page'}"
      >${page.title}</a
    >`;
  const highlighted = (side: string) =>
    bar.cta && nav.ctaSide === side ? html`<a href="${url(nav.ctaHref)}"><b>${bar.cta}</b></a>` : '';
  const button = (cta: CtaPrefix, usualHref: string) => {
    const { visible, label, href, style } = resolveCta(theme, cta);
    return visible
      ? html`<a class="button" style="${inlineStyle(style)}" href="${url(href || usualHref)}">${label}</a>`
      : '';
  };

  return html`<!doctype html>
    <html lang="it">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>${shown.title} · ${name}</title>
      ${shown.ogImageUrl ? html`<meta property="og:image" content="${shown.ogImageUrl}" />` : ''}
      <link rel="stylesheet" href="/site-fonts.css" />
      <style>${raw(drawStyle(resolveSiteThemeColors(theme), NAV_SPACING_GAP[nav.spacing], bar.collapseWidth))}</style>
      <nav>
        ${bar.left.map(link)} ${highlighted('LEFT')}
        <h1><a href="/${slug}">${name}</a></h1>
        ${bar.right.map(link)} ${highlighted('RIGHT')}
      </nav>
      <main>
        ${drawSections(restaurant, shown, [button('ctaPrimary', bookingHref), button('ctaSecondary', '/menu')])}
      </main>
      <footer>
        <p>${description}</p>
        <p>${address}<br />${phone}</p>
        <p>${nav.items.map((page) => html`${link(page)} `)}</p>
        ${booking.footerEnabled ? html`<a href="${url(bookingHref)}">${booking.label || booking.labelAutomatica}</a>` : ''}
      </footer>
    </html>`;
}
