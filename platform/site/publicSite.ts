/*
 * Serves the venue's public website, takes the messages from its contact form and draws QR codes
 * for its pages. Visits and messages both look up the venue by its slug and then a published page,
 * and go no further without one. A visit is counted, the theme is read, and everything the drawing
 * needs is gathered in one object. The page is then drawn around the sections of its content, with
 * a style sheet made from the theme. QR codes are for staff and take the venue from the request
 * instead of from the address.
 */
import { html, raw } from 'hono/html';
import { todayInRome } from '../../src/core/text/dates';
import { resolveSharePreview, searchFormOf } from '../../src/site/seo/searchTexts';
import { layOutSiteNav, NAV_SPACING_GAP, socialIconsInBar } from '../../src/site/theme/siteNav';
import { parseSiteTheme, type SiteTheme } from '../../src/site/theme/siteTheme';
import { resolveCta, resolveSiteThemeColors } from '../../src/site/theme/themeDisplay';
import type { Restaurant } from '../../src/venue/restaurant';
import type { SitePage } from '../../src/venue/sitePagesApi';
import { hotelCin } from '../hotel/settings';
import { drawQrCode } from '../kit/png';
import { refuse } from '../kit/refusal';
import { file, type Request, type Server } from '../kit/server';
import type { Stored } from '../kit/store';
import { postalAddress } from '../venue/geography';
import { findTown } from '../venue/italy';
import { staff, venueOf } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { socialLinks } from './contactSections';
import { MENU_STYLE } from './menuSections';
import { describeBookingCta, describeNav } from './navigation';
import { PARTS_STYLE, type SiteVisit } from './pageParts';
import { drawSections, inlineStyle, siteAddress } from './pageSections';
import { countVisit, sitePages } from './site';
import { isPublished, siteAddresses } from './siteAddresses';

/** The venue's public website. Rendering it is the platform's job, so this is a simple one to show what was saved. */

export function publicSiteRoutes(server: Server): void {
  server.page('/:slug/:page?', (request) => {
    const { platform, query } = request;
    const found = findPage(request);
    if (!found) return undefined;
    const { restaurant, venue, page } = found;
    const now = platform.clock.now();
    // Counted only after a published page was found, so wrong addresses don't add visits. The day
    // is the one in Rome, which can differ from the server's around midnight.
    countVisit(venue, todayInRome(now));
    const theme = parseSiteTheme(restaurant.themeColors);
    const pageAddress = siteAddresses(platform, restaurant, venue);
    return drawPage({ platform, restaurant, venue, theme, now, query, pageAddress }, page);
  });

  server.page('/:slug/:page', takeMessage, 'POST');

  server.get('/api/restaurant/me/qr', staff(), ({ platform, venue, query: { path = '' } }) => {
    // Accepts an empty path or up to two parts of 1 to 60 letters, digits, "_" or "-". "/menu"
    // passes, "/menu/" doesn't.
    if (!/^(\/[\w-]{1,60}){0,2}$/.test(path)) refuse(400, 'Questa pagina del sito non esiste.');
    // An empty path, which stands for the site's front address, matches no page here. Neither does
    // a path without a row among the site's pages, so the check below is skipped for both.
    const page = sitePages(venue).find(({ slug }) => path === `/${slug}`);
    // Refuse QR codes for unpublished pages: a printed code can't be corrected later.
    if (page && !isPublished(venue, page))
      refuse(409, `La pagina «${page.title}» non è online: il QR non porterebbe da nessuna parte.`);
    // The code holds the full link, so a venue with the slug "bar-sole" and the path "/menu" gets
    // "/bar-sole/menu". Changing the venue's slug would break codes that are already printed.
    const { slug } = restaurants(platform).get(venue.id);
    return file(drawQrCode(platform.link(`/${slug}${path}`)), 'image/png');
  });
}

function findPage({ platform, params }: Request) {
  const restaurant = restaurants(platform).find(({ slug }) => slug === params.slug);
  if (!restaurant) return undefined;
  const venue = venueOf(platform, restaurant.id);
  // An address with only the venue's slug shows the home page. An unpublished page gives the same
  // result as one that doesn't exist, so visitors can't tell them apart.
  const page = sitePages(venue).find(({ slug }) => slug === (params.page ?? 'home'));
  return page && isPublished(venue, page) ? { restaurant, venue, page } : undefined;
}

/** Sends a message from the contact form to the venue's email address. */
function takeMessage(request: Request): Response | undefined {
  const found = findPage(request);
  // This also covers the case where no page was found, since the optional chaining then gives
  // undefined. Pages other than the contact page take no messages.
  if (found?.page.pageType !== 'contacts') return undefined;
  const { restaurant, page } = found;
  // Missing fields become empty strings and are refused below. Trimming comes before the cut, so
  // spaces at the start don't use up the 4000 characters.
  const [name, email, message] = ['name', 'email', 'message'].map((field) =>
    String(request.form.get(field) ?? '')
      .trim()
      .slice(0, 4000),
  );
  if (!name || !email || !message) refuse(400, 'Scrivi il tuo nome, la tua email e il messaggio.');
  request.platform.mail.send({
    to: restaurant.businessEmail,
    subject: 'Un messaggio dal tuo sito',
    text: `${name} (${email}):\n\n${message}`,
  });
  const Location = `/${restaurant.slug}/${page.slug}?inviato=1#scrivici`;
  // Status 303 makes the browser load the page again with GET, so reloading it doesn't send the
  // message twice.
  return new Response(null, { status: 303, headers: { Location } });
}

/** The side of the navigation bar where the logo is, if it isn't in the middle. */
const LOGO_SIDES: Record<string, string> = { right: 'left', left: 'right' };

/** Places the logo among the links, or above or below them, in the same way as the theme's preview. */
function placeLogo({ navButtonPosition, navButtonVertical }: SiteTheme): string {
  // Undefined for positions other than left and right, including the centre.
  const side = LOGO_SIDES[navButtonPosition];
  // The full width gives the logo a row of its own. The setting describes the buttons, so the logo
  // goes the other way: with buttons "above", order 1 puts it after them.
  if (navButtonVertical === 'above' || navButtonVertical === 'below')
    return `order: ${navButtonVertical === 'above' ? 1 : -1}; flex-basis: 100%; text-align: ${side ?? 'center'};`;
  // The automatic margin takes up the free space and pushes the links to the opposite side.
  // Buttons on the right, for example, put the logo first, with the margin on its right.
  if (side) return side === 'left' ? 'order: -1; margin-right: auto;' : 'order: 1; margin-left: auto;';
  // In the centre, the logo needs no rule, because the markup already has it between the left and
  // right links.
  return navButtonPosition === 'center' ? '' : 'margin-inline: auto;';
}

/** The position of the venue's name relative to its logo. */
const NAME_PLACES: Record<string, string> = { above: 'column-reverse', right: 'row', left: 'row-reverse' };

/** The theme only contains values that are safe in a style sheet: colours, listed sizes, and names of fonts. */
const drawStyle = (theme: SiteTheme, gap: number, collapseWidth = 100_000) => `
  body { margin: 0; background: ${theme.sectionBackgroundColor}; color: ${theme.welcomeBodyColor}; font: 1.125rem/1.5 ${theme.welcomeBodyFontFamily}; }
  nav { display: flex; flex-wrap: wrap; align-items: center; justify-content: center; gap: ${gap}px; padding: 1rem; background: ${theme.navBarColor}; }
  nav a { padding: .5rem 1rem; border-radius: ${theme.navButtonBorderRadius}; background: ${theme.navButtonInactiveColor}; color: ${theme.navButtonTextColor}; font-family: ${theme.navButtonFontFamily}; }
  nav a:hover { background: ${theme.navButtonHoverColor}; }
  nav a[aria-current="page"] { background: ${theme.navButtonActiveColor}; }
  nav h1 a, nav h1 a:hover { display: inline-flex; flex-direction: ${NAME_PLACES[theme.logoNamePosition] ?? 'column'}; align-items: center; gap: .25rem .5rem; background: none; color: ${theme.logoNameColor}; font: 800 1.4rem ${theme.logoNameFontFamily}; }
  nav img { height: 3rem; }
  nav h1 { ${placeLogo(theme)} }
  @media (width < ${collapseWidth}px) { nav h1 { order: -1; flex-basis: 100%; margin-inline: 0; text-align: center; } }
  main, footer { max-width: 44rem; margin: auto; padding: 1rem; }
  h2, h3 { color: ${theme.welcomeTitleColor}; font-family: ${theme.welcomeTitleFontFamily}; }
  a { color: inherit; } nav a, .button { text-decoration: none; }
  img { max-width: 100%; }
  .button { display: inline-block; margin: .25rem; padding: .6rem 1.2rem; font-weight: 700; }
  .button:not([style]) { border: 1px solid; border-radius: ${theme.navButtonBorderRadius}; }${PARTS_STYLE}`;

/** The texts for search engines and shared links. The home page only has the owner's title, others add their own. */
function drawHead(restaurant: Stored<Restaurant>, shown: SitePage) {
  const { name, searchEngineNoindex } = restaurant;
  const form = searchFormOf(restaurant);
  const share = resolveSharePreview(form, restaurant);
  const town = findTown(restaurant.geoMunicipalityId)?.denominazione;
  const isHome = shown.slug === 'home';
  const title = form.seoTitle || name;
  const ownText = `${shown.title} di ${name}${town ? ` a ${town}` : ''}.`;
  // The home and menu pages use the owner's search text, or else the venue's description. Others
  // get a sentence such as "Contatti di Bar Sole a Lecce.", without the last part if the town
  // isn't known.
  const text = isHome || shown.pageType === 'menu' ? form.seoDescription || restaurant.description : ownText;
  return html`<title>${isHome ? title : `${title} — ${shown.title}`}</title>
    <meta name="description" content="${text}" />
    ${searchEngineNoindex ? html`<meta name="robots" content="noindex" />` : ''}
    <meta property="og:title" content="${share.title}" />
    <meta property="og:description" content="${share.description}" />
    <meta property="og:image" content="${shown.ogImageUrl || share.imageUrl}" />`;
}

function drawPage(visit: SiteVisit, shown: SitePage) {
  const { platform, restaurant, venue, theme, pageAddress } = visit;
  const { name, slug, description, phone, logoUrl, ragioneSociale, vatNumber } = restaurant;
  // Without a logo the name is shown whatever the theme says, as the heading would otherwise have
  // nothing to show.
  const shownName = theme.logoNameVisible || !logoUrl ? name : '';
  // The picture's alternative text is empty when the name stands beside it, so that screen readers
  // don't read the name twice.
  const logo = logoUrl ? html`<img src="${logoUrl}" alt="${shownName ? '' : name}" />` : '';
  const { cin } = hotelCin(venue).get();
  const nav = describeNav(venue);
  // The social icons take up room in the bar, so the layout has to know about them before it
  // divides the links.
  const bar = layOutSiteNav(nav, socialIconsInBar(restaurant));
  const booking = describeBookingCta(venue);
  // If the layout gives no collapse width, the default of 100000 pixels applies. Practically every
  // screen is narrower, so the logo then has its own row above the links.
  const style = drawStyle(resolveSiteThemeColors(theme), NAV_SPACING_GAP[nav.spacing], bar.collapseWidth);

  // The style sheet marks only links where aria-current is "page", so the other links keep the
  // inactive colour.
  const link = (page: { slug: string; title: string }) =>
    html`<a href="/${slug}/${page.slug}" aria-current="${page.slug === shown.slug && 'page'}"
      >${page.title}</a
    >`;
  const highlightedAddress = siteAddress(visit, nav.ctaHref);
  // Called once for each side of the logo, and draws the button only on the side chosen in the
  // navigation settings. It needs both a text and an address.
  const highlighted = (side: string) =>
    bar.cta && nav.ctaSide === side && highlightedAddress
      ? html`<a href="${highlightedAddress}" style="${inlineStyle(resolveCta(theme, 'ctaPrimary').style)}"
          >${bar.cta}</a
        >`
      : '';
  const bookingAddress = booking.footerEnabled && pageAddress(booking.reservationsPageSlug);
  // On the page about rooms, "Prenota" leads to a room. The navigation bar and the footer are the same everywhere.
  const content = { ...visit, pageAddress: siteAddresses(platform, restaurant, venue, shown.pageType) };

  // The html tag escapes the values put into it. The style sheet needs raw(), because browsers
  // don't decode entities inside a style element, and selectors such as ".band > img" would stop
  // working.
  return html`<!doctype html>
    <html lang="it">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      ${drawHead(restaurant, shown)}
      <link rel="stylesheet" href="/site-fonts.css" />
      <style>${raw(style + (shown.pageType === 'menu' ? MENU_STYLE : ''))}</style>
      <nav>
        ${bar.left.map(link)} ${highlighted('LEFT')}
        <h1><a href="/${slug}">${logo}${shownName}</a></h1>
        ${bar.right.map(link)} ${highlighted('RIGHT')}
        ${restaurant.socialShowInHeader ? socialLinks(restaurant).map(([network, url]) => html`<a href="${url}">${network}</a>`) : ''}
      </nav>
      <main>${drawSections(content, shown)}</main>
      <footer>
        <p>${description}</p>
        <p>${postalAddress(restaurant)}<br />${phone}</p>
        <p>
          ${[ragioneSociale, vatNumber && `P. IVA ${vatNumber}`, cin && `CIN ${cin}`].filter(Boolean).join(' · ')}
        </p>
        <p>${nav.items.map((page, place) => html`${place ? ' · ' : ''}${link(page)}`)}</p>
        <p>
          <a href="/${slug}/privacy">Privacy</a> · <a href="/terms">Termini</a> ·
          <a href="/cookie-policy">Cookie</a>
        </p>
        ${bookingAddress ? html`<a href="${bookingAddress}">${booking.label || booking.labelAutomatica}</a>` : ''}
      </footer>
    </html>`;
}
