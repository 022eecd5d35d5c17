import { html } from 'hono/html';
import {
  mergeContentJson,
  readStoredContent,
  type ClosingContent,
  type HeroButtons,
  type HeroContent,
} from '../../src/site/editor/contentModel';
import { CONTACTS_PAGE } from '../../src/site/contacts/contactsContent';
import { MENU_PAGE } from '../../src/site/menu-page/menuPageContent';
import { ABOUT_BLOCKS, ABOUT_PAGE, type AboutPageContent } from '../../src/site/pages/aboutContent';
import { HOME_PAGE, type HomeContent } from '../../src/site/pages/homeContent';
import { VERTICAL_PAGE_VARIANTS, type VerticalPageContent } from '../../src/site/pages/verticalContent';
import type { CtaPrefix } from '../../src/site/theme/siteTheme';
import { resolveCta } from '../../src/site/theme/themeDisplay';
import { validateSiteCtaHref } from '../../src/site/siteLinks';
import type { SitePage } from '../../src/venue/sitePagesApi';
import { suggestHeroTitle } from '../../src/onboarding/wizard/heroTitle';
import { hasRestaurantVertical } from '../../src/venue/businessVerticals';
import { findTown } from '../venue/italy';
import { describeBookingCta, servesFood } from './navigation';
import { contactSections } from './contactSections';
import { menuSections } from './menuSections';
import { band, block, pageButton, type SiteVisit } from './pageParts';
import { roomSections } from './roomSections';

/** What the editors saved, as the sections of the plain public page. */

const homeSections = (visit: SiteVisit, home: HomeContent) => [
  html`<section style="padding:1rem;text-align:center">
    ${themeButton(visit, 'ctaPrimary', home.ctaText, home.ctaLink)}
    ${servesFood(visit.venue) ? themeButton(visit, 'ctaSecondary', '', 'menu') : ''}
  </section>`,
  block(home.welcomeEnabled, {
    title: home.welcomeTitle,
    text: home.welcomeText,
    imageUrl: home.welcomeImageUrl,
    background: home.welcomeBgColor,
    color: home.welcomeTextColor,
  }),
  block(home.introEnabled, { text: home.introText, color: home.introTextColor }),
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

/** The theme's two buttons stand on the theme's own ground, for which its colours are chosen. */
function themeButton(visit: SiteVisit, cta: CtaPrefix, ownText: string, ownPage: string) {
  const { visible, label, href, style } = resolveCta(visit.theme, cta);
  const text = visit.theme[`${cta}Text`]?.trim() || ownText || label;
  return visible
    ? html`<a
        class="button"
        style="${inlineStyle(style)}"
        href="${href ? siteAddress(visit, href) : visit.pageAddress(ownPage)}"
        >${text}</a
      >`
    : '';
}

const inlineStyle = (style: Record<string, string>) =>
  Object.entries(style)
    .filter(([, value]) => value)
    .map(([name, value]) => `${name.replace(/[A-Z]/g, '-$&').toLowerCase()}:${value}`)
    .join(';');

/** An address as the theme and the bar store it: "/menu", or one of another site. */
export function siteAddress({ restaurant, pageAddress }: SiteVisit, href: string): string {
  if (validateSiteCtaHref(href)) return `/${restaurant.slug}`;
  return href.startsWith('/') ? pageAddress(href.slice(1)) : href;
}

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

/**
 * The sample texts describe a restaurant. A venue without one shows its name, and links to its rooms or
 * umbrellas.
 */
function unwrittenHome({ restaurant, venue }: SiteVisit): HomeContent {
  const { name, businessCategories, description } = restaurant;
  const town = findTown(restaurant.geoMunicipalityId)?.denominazione;
  const heroTitle = suggestHeroTitle(name, town, businessCategories) ?? HOME_PAGE.defaults.heroTitle;
  if (hasRestaurantVertical(businessCategories)) return { ...HOME_PAGE.defaults, heroTitle };
  const ctaText = describeBookingCta(venue).labelAutomatica;
  return { ...HOME_PAGE.defaults, heroTitle, heroSubtitle: description, ctaText, closingEnabled: false };
}

interface Framed extends Partial<HeroContent & HeroButtons>, ClosingContent {
  heroTextColor?: string;
  closingTextColor?: string;
}

function readPage(visit: SiteVisit, page: SitePage): [content: Framed, sections: unknown[]] {
  if (page.slug === 'home') {
    const home = visit.restaurant.homeContent
      ? readStoredContent(HOME_PAGE, visit.restaurant.homeContent)
      : unwrittenHome(visit);
    return [home, homeSections(visit, home)];
  }
  if (page.pageType === 'about') {
    const about = readStoredContent(ABOUT_PAGE, page.content);
    return [about, aboutSections(about)];
  }
  if (page.pageType === 'menu') {
    const menu = readStoredContent(MENU_PAGE, page.content);
    return [menu, menuSections(visit, menu)];
  }
  if (page.pageType === 'contacts') {
    const contacts = readStoredContent(CONTACTS_PAGE, page.content);
    return [contacts, contactSections(visit, contacts)];
  }
  const vertical = Object.values(VERTICAL_PAGE_VARIANTS).find(({ pageType }) => pageType === page.pageType);
  if (vertical) {
    const content = readStoredContent(vertical, page.content);
    const rooms = page.pageType === 'rooms' ? roomSections(visit) : [];
    return [content, [...verticalSections(content), ...rooms]];
  }
  // Any other page shows the hero and the closing that it has.
  const defaults: Framed = {
    ...HOME_PAGE.defaults,
    heroTitle: page.title,
    heroSubtitle: '',
    closingEnabled: false,
  };
  return [
    readStoredContent({ pageLabel: page.title, defaults, parse: mergeContentJson<Framed> }, page.content),
    [],
  ];
}

/** Pages on which guests book or order, and where the client does it. */
const doorways: Record<string, [text: string, path: (slug: string) => string]> = {
  reservations: ['Prenota online', (slug) => `/cliente/prenota/${slug}`],
  rooms: ['Prenota una camera', (slug) => `/cliente/prenota/${slug}?m=dormire`],
  beach: ['Prenota un ombrellone', (slug) => `/cliente/prenota/${slug}?m=mare`],
  takeaway: ['Ordina da asporto', (slug) => `/r/${slug}/ordina-asporto`],
};

function doorway({ restaurant, theme }: SiteVisit, { pageType }: SitePage) {
  const [text, path] = doorways[pageType ?? ''] ?? [];
  const style = inlineStyle(resolveCta(theme, 'ctaPrimary').style);
  return path
    ? html`<p style="text-align:center">
        <a class="button" style="${style}" href="${path(restaurant.slug)}">${text}</a>
      </p>`
    : '';
}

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
    doorway(visit, page),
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
