/*
 * Turns saved content into the list of sections that make up the body of a public page. The page's
 * slug or type decides which format its content is read with, and reading gives two things: the
 * fields for the hero and closing bands, and the sections of that kind of page. The final list has
 * a fixed order: hero, action button, own sections, closing band. Empty strings stand for parts
 * that are switched off. The style and address helpers are also used for the navigation bar.
 */
import { html } from 'hono/html';
import {
  readStoredContent,
  type ClosingContent,
  type ContentFormat,
  type HeroButtons,
  type HeroContent,
} from '../../src/site/editor/contentModel';
import { CONTACTS_PAGE } from '../../src/site/contacts/contactsContent';
import { MENU_PAGE } from '../../src/site/menu-page/menuPageContent';
import { ABOUT_BLOCKS, ABOUT_PAGE, type AboutPageContent } from '../../src/site/pages/aboutContent';
import { readReservationsHero } from '../../src/reservations/settings/reservationSections';
import { HOME_PAGE, type HomeContent } from '../../src/site/pages/homeContent';
import { VERTICAL_PAGE_VARIANTS, type VerticalPageContent } from '../../src/site/pages/verticalContent';
import type { CtaPrefix } from '../../src/site/theme/siteTheme';
import { resolveCta } from '../../src/site/theme/themeDisplay';
import { validateSiteCtaHref } from '../../src/site/siteLinks';
import type { SitePage } from '../../src/venue/sitePagesApi';
import { suggestHeroTitle } from '../../src/site/pages/heroTitle';
import { fitSampleTexts } from '../../src/site/pages/bookingTexts';
import { hasRestaurantVertical } from '../../src/venue/businessVerticals';
import { findTown } from '../venue/italy';
import { contactSections } from './contactSections';
import { menuSections } from './menuSections';
import { describeBookingCta } from './navigation';
import { band, block, pageButton, type SiteVisit } from './pageParts';
import { roomSections } from './roomSections';
import { offersTables, servesFood } from './siteAddresses';

/** The content that was saved in the editors, as sections of the simple public page. */

const homeSections = (visit: SiteVisit, home: HomeContent) => [
  html`<section style="padding:1rem;text-align:center">
    ${themeButton(visit, 'ctaPrimary', describeBookingCta(visit.venue).label || home.ctaText, home.ctaLink)}
    ${servesFood(visit.venue) ? themeButton(visit, 'ctaSecondary', '', 'menu') : ''}
  </section>`,
  block(home.welcomeEnabled, {
    title: home.welcomeTitle,
    text: home.welcomeText,
    imageUrl: home.welcomeImageUrl,
    background: home.welcomeBgColor,
    color: home.welcomeTextColor,
  }),
  block(home.introEnabled, { text: home.introText, color: introColor(home) }),
  block(home.introEnabled, { text: home.introSubtitle, color: home.introSubtitleColor }),
  ...home.cards.map((card) => block(home.cardsEnabled, { ...card, title: `${card.icon} ${card.title}` })),
  block(home.qualityEnabled, {
    title: home.qualityTitle,
    text: home.qualityText,
    imageUrl: home.qualityImageUrl,
  }),
  home.eleganceEnabled
    ? band({
        title: home.eleganceTitle,
        text: home.eleganceText,
        imageUrl: home.eleganceImageUrl,
        veil: '',
      })
    : '',
];

/** Ignores the default grey, which is made for light sites and can't be read on dark ones. */
const introColor = ({ introTextColor }: HomeContent) =>
  introTextColor === HOME_PAGE.defaults.introTextColor ? undefined : introTextColor;

/** Both buttons are on the theme's own background, because their colours were chosen for it. */
function themeButton(visit: SiteVisit, cta: CtaPrefix, ownText: string, ownPage: string) {
  // The theme decides whether the button is visible and how it looks. Its text is the first that
  // isn't empty of the theme's own text, the caller's text and the default label, so a theme text
  // of only spaces counts as missing.
  const { visible, label, href, style } = resolveCta(visit.theme, cta);
  const text = visit.theme[`${cta}Text`]?.trim() || ownText || label;
  // A link set in the theme wins over the page that the caller suggests. A hidden button or a page
  // without an address gives a falsy value here, and nothing is drawn.
  const address = visible && (href ? siteAddress(visit, href) : visit.pageAddress(ownPage));
  return address ? html`<a class="button" style="${inlineStyle(style)}" href="${address}">${text}</a>` : '';
}

/**
 * Turns camel-case names into CSS names and leaves out empty values: { backgroundColor: '#fff',
 * color: '' } becomes "background-color:#fff".
 */
export const inlineStyle = (style: Record<string, string>) =>
  Object.entries(style)
    .filter(([, value]) => value)
    .map(([name, value]) => `${name.replace(/[A-Z]/g, '-$&').toLowerCase()}:${value}`)
    .join(';');

/** Resolves an address from the theme or the navigation bar: "/menu", or a full one for another site. */
export function siteAddress({ restaurant, pageAddress }: SiteVisit, href: string): string | undefined {
  // Any truthy answer from the check sends the link to the venue's home page. Otherwise "/menu" is
  // looked up as "menu", which can give undefined, and other links are returned unchanged.
  if (validateSiteCtaHref(href)) return `/${restaurant.slug}`;
  return href.startsWith('/') ? pageAddress(href.slice(1)) : href;
}

/**
 * Each name in ABOUT_BLOCKS is the prefix of a group of fields, so its order is also the order on
 * the page. The "wide" layout has no picture, even if one is saved and switched on.
 */
const aboutSections = (about: AboutPageContent) =>
  ABOUT_BLOCKS.map((name) =>
    block(about[`${name}Enabled`], {
      title: about[`${name}Title`],
      text: about[`${name}Text`],
      imageUrl:
        about[`${name}ShowImage`] && about[`${name}TextLayout`] !== 'wide' ? about[`${name}ImageUrl`] : '',
      isImageLeft: about[`${name}ImageLeft`],
      background: about[`${name}BgColor`],
      color: about[`${name}TextColor`],
    }),
  );

const verticalSections = (page: VerticalPageContent) => [
  block(page.introEnabled, { title: page.introTitle, text: page.introText }),
  block(page.infoEnabled, { text: page.infoText }),
];

/** The home page before it was ever saved. Its editor starts with the same content. */
function unwrittenHome({ restaurant }: SiteVisit): HomeContent {
  // Venues with the restaurant vertical keep the default title. Others get one suggested from
  // their name, town and categories, and the default if there is no suggestion. The spread makes a
  // copy, so the shared defaults stay unchanged.
  const { name, businessCategories } = restaurant;
  if (hasRestaurantVertical(businessCategories)) return HOME_PAGE.defaults;
  const town = findTown(restaurant.geoMunicipalityId)?.denominazione;
  const heroTitle = suggestHeroTitle(name, town, businessCategories) ?? HOME_PAGE.defaults.heroTitle;
  return { ...HOME_PAGE.defaults, heroTitle };
}

/**
 * What the hero and closing bands need from any kind of page. The hero fields may be missing, but
 * the closing ones must be there.
 */
interface Framed extends Partial<HeroContent & HeroButtons>, ClosingContent {
  heroTextColor?: string;
  closingTextColor?: string;
}

/**
 * The home page is recognised by its slug, because it is created without a page type. The other
 * branches compare the page type, and what matches none of them is read as a page with only a
 * hero.
 */
function readPage(visit: SiteVisit, page: SitePage): [content: Framed, sections: unknown[]] {
  const { businessCategories, homeContent } = visit.restaurant;
  // The sample texts are fitted to the venue before the saved JSON is read, so the defaults suit
  // its business and whether it offers tables.
  const read = <Content extends object>(format: ContentFormat<Content>, json = page.content) =>
    readStoredContent(fitSampleTexts(format, businessCategories, offersTables(visit.venue)), json);
  if (page.slug === 'home') {
    // The home content is saved with the restaurant, not with the page. The empty string matters:
    // passing undefined would bring in page.content through the default parameter.
    const home = read({ ...HOME_PAGE, defaults: unwrittenHome(visit) }, homeContent ?? '');
    return [home, homeSections(visit, home)];
  }
  if (page.pageType === 'about') {
    const about = read(ABOUT_PAGE);
    return [about, aboutSections(about)];
  }
  if (page.pageType === 'menu') {
    const menu = read(MENU_PAGE);
    return [menu, menuSections(visit, menu)];
  }
  if (page.pageType === 'contacts') {
    const contacts = read(CONTACTS_PAGE);
    return [contacts, contactSections(visit, contacts)];
  }
  // The rooms page shows its saved texts first and then the room types, which are read from the
  // venue on every visit instead of from the page's content.
  const vertical = Object.values(VERTICAL_PAGE_VARIANTS).find(({ pageType }) => pageType === page.pageType);
  if (vertical) {
    const content = read(vertical);
    const rooms = page.pageType === 'rooms' ? roomSections(visit) : [];
    return [content, [...verticalSections(content), ...rooms]];
  }
  // The reservations page only has a hero.
  const hero = readReservationsHero(page.content, businessCategories);
  // The home defaults fill in the closing fields that the type requires, and the closing band is
  // switched off. The hero is spread last so that its values win over the defaults.
  return [{ ...HOME_PAGE.defaults, closingEnabled: false, ...hero }, []];
}

/** The texts for buttons on pages where guests can book or order at once. */
const ACTIONS: Record<string, string> = {
  reservations: 'Prenota online',
  rooms: 'Prenota una camera',
  beach: 'Prenota un ombrellone',
  takeaway: 'Ordina da asporto',
};

function actionButton({ theme, pageAddress, query, venue }: SiteVisit, { pageType = '' }: SitePage) {
  // Page types without an entry give undefined, which carries through to the address, so no button
  // is drawn.
  const text = ACTIONS[pageType];
  const page = text && pageAddress(pageType === 'takeaway' ? 'ordina-asporto' : 'prenotazioni');
  // Guests who come from an event's page book a table for that event.
  const isForEvent = pageType === 'reservations' && offersTables(venue) && /^\d+$/.test(query.evento ?? '');
  // The event is added only to addresses under /cliente/. A booking address elsewhere is left as
  // it is.
  const address = isForEvent && page?.startsWith('/cliente/') ? `${page}?evento=${query.evento}` : page;
  const style = inlineStyle(resolveCta(theme, 'ctaPrimary').style);
  return address
    ? html`<p style="text-align:center"><a class="button" style="${style}" href="${address}">${text}</a></p>`
    : '';
}

/**
 * Only a missing hero title hides the hero; an empty one still draws the band. A hero with a
 * picture passes an empty veil, so the band's dark default covers the picture, and without one the
 * hero's colour fills the band. The closing band needs a title, a text or a picture besides its
 * switch, as buttons alone don't make it appear.
 */
export function drawSections(visit: SiteVisit, page: SitePage) {
  const [content, sections] = readPage(visit, page);
  const { heroTitle, heroSubtitle = '', heroImageUrl = '', heroBgColor = '' } = content;
  return [
    heroTitle === undefined
      ? ''
      : band({
          title: heroTitle,
          text: heroSubtitle,
          imageUrl: heroImageUrl,
          veil: heroImageUrl ? '' : heroBgColor,
          color: content.heroTextColor,
          buttons: [
            pageButton(visit, content.heroCta1Text, content.heroCta1Link),
            pageButton(visit, content.heroCta2Text, content.heroCta2Link),
          ],
        }),
    actionButton(visit, page),
    ...sections,
    content.closingEnabled && (content.closingTitle || content.closingText || content.closingImageUrl)
      ? band({
          title: content.closingTitle,
          text: content.closingText,
          imageUrl: content.closingImageUrl,
          veil: content.closingOverlay,
          color: content.closingTextColor,
          buttons: [
            pageButton(visit, content.closingCta1Text, content.closingCta1Link),
            pageButton(visit, content.closingCta2Text, content.closingCta2Link),
          ],
        })
      : '',
  ];
}
