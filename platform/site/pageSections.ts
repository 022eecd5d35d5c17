import { html } from 'hono/html';
import {
  mergeContentJson,
  readStoredContent,
  type ClosingContent,
  type HeroButtons,
  type HeroContent,
} from '../../src/site/editor/contentModel';
import { ABOUT_BLOCKS, ABOUT_PAGE, type AboutPageContent } from '../../src/site/pages/aboutContent';
import { HOME_PAGE, type HomeContent } from '../../src/site/pages/homeContent';
import { VERTICAL_PAGE_VARIANTS, type VerticalPageContent } from '../../src/site/pages/verticalContent';
import { normalizeHexColor } from '../../src/site/siteColors';
import type { Restaurant } from '../../src/venue/restaurant';
import type { SitePage } from '../../src/venue/sitePagesApi';

/** What the editors saved, as the sections of the plain public page. */

export const SECTION_STYLE = `
  .band { position: relative; isolation: isolate; padding: 5rem 1rem; color: #fff; text-align: center; }
  .band h2 { color: inherit; }
  .band > img, .band > .veil { position: absolute; inset: 0; z-index: -1; width: 100%; height: 100%; object-fit: cover; }
  .block { display: flex; flex-wrap: wrap; align-items: center; gap: 1.5rem; padding: 1.5rem; }
  .block > * { flex: 1 1 12rem; min-width: 0; }
  main { overflow-wrap: anywhere; }
  main p { white-space: pre-line; }`;

const picture = (url: string) => (url ? html`<img src="${url}" alt="" />` : '');
const paint = (property: string, color = '') => `${property}:${normalizeHexColor(color, 'inherit')};`;
const veilColor = (color: string) =>
  /^rgba\([\d\s.,]+\)$/.test(color) ? color : normalizeHexColor(color, '#0008');

const band = (title: string, text: string, imageUrl: string, veil: string, buttons?: unknown) =>
  html`<section class="band">
    ${picture(imageUrl)}
    <div class="veil" style="background:${veilColor(veil)}"></div>
    <h2>${title}</h2>
    <p>${text}</p>
    ${buttons}
  </section>`;

interface Block {
  title?: string;
  text: string;
  imageUrl?: string;
  isImageLeft?: boolean;
  background?: string;
  color?: string;
}

const block = (isShown: boolean, { title, text, imageUrl = '', isImageLeft, background, color }: Block) =>
  isShown
    ? html`<section class="block" style="${paint('background', background)}${paint('color', color)}">
        ${isImageLeft ? picture(imageUrl) : ''}
        <div>
          ${title ? html`<h2 style="${color ? 'color:inherit' : ''}">${title}</h2>` : ''}
          <p>${text}</p>
        </div>
        ${isImageLeft ? '' : picture(imageUrl)}
      </section>`
    : '';

const homeSections = (home: HomeContent) => [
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
  home.eleganceEnabled ? band(home.eleganceTitle, home.eleganceText, home.eleganceImageUrl, '') : '',
];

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

type Framed = HeroContent & Partial<HeroButtons> & ClosingContent;

function readPage(restaurant: Restaurant, page: SitePage): [content: Framed, sections: unknown[]] {
  if (page.slug === 'home') {
    const home = readStoredContent(HOME_PAGE, restaurant.homeContent);
    return [home, homeSections(home)];
  }
  if (page.pageType === 'about') {
    const about = readStoredContent(ABOUT_PAGE, page.content);
    return [about, aboutSections(about)];
  }
  const vertical = Object.values(VERTICAL_PAGE_VARIANTS).find(({ pageType }) => pageType === page.pageType);
  if (vertical) {
    const content = readStoredContent(vertical, page.content);
    return [content, verticalSections(content)];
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

/** The home's hero takes its buttons from the theme. */
export function drawSections(restaurant: Restaurant, page: SitePage, themeButtons: unknown) {
  const [content, sections] = readPage(restaurant, page);
  const button = (text?: string, link = '') =>
    text ? html`<a class="button" href="/${restaurant.slug}/${encodeURIComponent(link)}">${text}</a>` : '';
  const heroButtons =
    page.slug === 'home'
      ? themeButtons
      : [
          button(content.heroCta1Text, content.heroCta1Link),
          button(content.heroCta2Text, content.heroCta2Link),
        ];
  return [
    band(
      content.heroTitle,
      content.heroSubtitle,
      content.heroImageUrl,
      content.heroImageUrl ? '' : content.heroBgColor,
      heroButtons,
    ),
    ...sections,
    content.closingEnabled
      ? band(content.closingTitle, content.closingText, content.closingImageUrl, content.closingOverlay, [
          button(content.closingCta1Text, content.closingCta1Link),
          button(content.closingCta2Text, content.closingCta2Link),
        ])
      : '',
  ];
}
