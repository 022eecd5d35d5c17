import { html } from 'hono/html';
import { normalizeHexColor } from '../../src/site/siteColors';
import type { SiteTheme } from '../../src/site/theme/siteTheme';
import type { Restaurant } from '../../src/venue/restaurant';
import type { Platform } from '../kit/platform';
import type { Stored, Venue } from '../kit/store';

/** The pieces of which the plain public pages are made. */

export interface SiteVisit {
  platform: Platform;
  restaurant: Stored<Restaurant>;
  venue: Venue;
  theme: SiteTheme;
  now: Date;
  query: Record<string, string>;
  /** The address of a page by its name; none for one that isn't there. The booking page's leads wherever bookings are taken. */
  pageAddress: (slug: string) => string | undefined;
}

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
  main p { white-space: pre-line; }`;

export const picture = (url: string) => (url ? html`<img src="${url}" alt="" />` : '');
const paint = (property: string, color = '') => `${property}:${normalizeHexColor(color, 'inherit')};`;
const veilColor = (color: string) =>
  /^rgba\([\d\s.,]+\)$/.test(color) ? color : normalizeHexColor(color, '#0008');

interface Band {
  title: string;
  text: string;
  imageUrl: string;
  /** Over the picture, or in its place. */
  veil: string;
  color?: string;
  buttons?: unknown;
}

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

/** A part of the page in colours of its own. What is blank stays the theme's. */
export function strip(
  [background, color, accent = '']: [background: string, color: string, accent?: string],
  content: unknown,
) {
  const accentColor = normalizeHexColor(accent, '');
  const style = [
    background && paint('background', background),
    color && paint('color', color),
    accentColor && `--accent:${accentColor};`,
  ];
  return html`<section class="strip" style="${style.filter(Boolean).join('')}">${content}</section>`;
}

/** A button without a text is not shown, nor is one that leads nowhere. */
export function pageButton({ pageAddress }: SiteVisit, text = '', slug = '') {
  const address = text && pageAddress(slug);
  return address ? html`<a class="button" href="${address}">${text}</a>` : '';
}
