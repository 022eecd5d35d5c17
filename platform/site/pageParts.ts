/*
 * Builds the HTML pieces that public pages are put together from: bands with a picture under a
 * veil, blocks with a picture beside the text, coloured strips and link buttons. The visit object
 * carries the data of one request, and its address lookup decides whether a button appears.
 * Optional pieces come back as an empty string, so callers can place them in a list without
 * testing first. Colours go through a normaliser or a strict pattern before they reach a style
 * attribute.
 */
import { html } from 'hono/html';
import { normalizeHexColor } from '../../src/site/siteColors';
import type { SiteTheme } from '../../src/site/theme/siteTheme';
import type { Restaurant } from '../../src/venue/restaurant';
import type { Platform } from '../kit/platform';
import type { Stored, Venue } from '../kit/store';

/** The building blocks of the public pages. */

export interface SiteVisit {
  platform: Platform;
  restaurant: Stored<Restaurant>;
  venue: Venue;
  theme: SiteTheme;
  now: Date;
  query: Record<string, string>;
  /** Returns the address of a page, if it exists. For the booking page, this is wherever guests can book. */
  pageAddress: (slug: string) => string | undefined;
}

/**
 * The picture and the veil both have z-index -1, which puts them behind the band's text. Without
 * "isolation: isolate" they could also slip behind the background of the page.
 */
export const PARTS_STYLE = `
  .band { position: relative; isolation: isolate; padding: 5rem 1rem; color: #fff; text-align: center; }
  .band h2 { color: inherit; }
  .band > img, .band > .veil { position: absolute; inset: 0; z-index: -1; width: 100%; height: 100%; object-fit: cover; }
  .block { display: flex; flex-wrap: wrap; align-items: center; gap: 1.5rem; padding: 1.5rem; }
  .block > * { flex: 1 1 12rem; min-width: 0; }
  .strip { padding: 1.5rem; }
  .strip :is(h2, h3) { color: inherit; }
  .strip a { color: var(--accent, inherit); }
  form { display: grid; gap: .75rem; }
  :is(input:not([type=checkbox]), textarea) { box-sizing: border-box; width: 100%; padding: .6rem; font: inherit; }
  main { overflow-wrap: anywhere; }
  th { overflow-wrap: normal; }
  main p { white-space: pre-line; }`;

export const picture = (url: string) => (url ? html`<img src="${url}" alt="" />` : '');
const paint = (property: string, color = '') => `${property}:${normalizeHexColor(color, 'inherit')};`;
/**
 * An rgba() made of digits, spaces, dots and commas is kept, such as "rgba(0, 0, 0, .5)". Other
 * values go to the normaliser, with half-transparent black as the fallback.
 */
const veilColor = (color: string) =>
  /^rgba\([\d\s.,]+\)$/.test(color) ? color : normalizeHexColor(color, '#0008');

interface Band {
  title: string;
  text: string;
  imageUrl: string;
  /** The colour over the picture, or in its place. */
  veil: string;
  color?: string;
  buttons?: unknown;
}

/**
 * The veil must come after the picture: they share a z-index, so the later one is painted on top.
 * Without a picture, the veil alone colours the band.
 */
export const band = ({ title, text, imageUrl, veil, color, buttons }: Band) =>
  html`<section class="band" style="${color ? paint('color', color) : ''}">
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

/**
 * The heading inherits the block's colour only if one is given; otherwise the theme's heading
 * colour stays.
 */
export const block = (
  isShown: boolean,
  { title, text, imageUrl = '', isImageLeft, background, color }: Block,
) =>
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

/** A section with its own colours. Those that are empty come from the theme. */
export function strip(
  [background, color, accent = '']: [background: string, color: string, accent?: string],
  content: unknown,
) {
  // The empty fallback lets the filter below drop the accent, and links then take the colour of
  // the strip.
  const accentColor = normalizeHexColor(accent, '');
  const style = [
    background && paint('background', background),
    color && paint('color', color),
    accentColor && `--accent:${accentColor};`,
  ];
  return html`<section class="strip" style="${style.filter(Boolean).join('')}">${content}</section>`;
}

/** Shows nothing if the button has no text, or leads nowhere. */
export function pageButton({ pageAddress }: SiteVisit, text = '', slug = '') {
  const address = text && pageAddress(slug);
  return address ? html`<a class="button" href="${address}">${text}</a>` : '';
}
