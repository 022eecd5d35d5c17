/*
 * Builds a complete HTML page for a price list from the menu's data and the venue's style. The
 * layout function turns the sheet's width into the scale and width that the page builder expects.
 * Colours and sizes become CSS variables on the root element, and the fixed style sheet reads them
 * from there. Small functions write the categories, subcategories and dishes as strings, from the
 * outside in. Plain texts are escaped where they enter the markup, while descriptions are parsed
 * and rewritten with a short list of elements.
 */
import { escapeHtml } from '../../core/text/escapeHtml';
import { isDarkBackground } from '../../site/siteColors';
import type { PrintedCategory, PrintedMenu, PrintMenuDish, PrintMenuStyle } from '../printApi';

/** A price list as an HTML page that looks like the venue's public menu. */

const DEFAULT_FONTS = 'Inter, sans-serif';
/**
 * Sizes in rem refer to the html element, for which the page sets no font size. The conversion
 * therefore counts on the usual browser default.
 */
const BASE_PX = 16;
/**
 * These names are compared in lower case. They stand for fonts that the device already has, so
 * there is nothing to load.
 */
const GENERIC = new Set(['sans-serif', 'serif', 'system-ui', 'cursive', 'monospace', 'fantasy']);

/** Returns the price list's width and margin on a sheet. `scale` doesn't enlarge its text, which has sizes in rem. */
export function menuImportLayout(sheetWidth: number) {
  // Sheets up to 470 pixels wide keep scale 1. At 1250 pixels, the scale is 1170 / 390 = 3, the
  // margin 120 and the width 1010. The sheet must be wider than 80 pixels for any width to remain.
  const scale = Math.max(1, (sheetWidth - 80) / 390);
  const margin = Math.round(40 * scale);
  return { scale, margin, width: sheetWidth - 2 * margin };
}

/** Returns the fonts that must be loaded before rendering. */
export const menuFontFamilies = (fonts: string | null | undefined) =>
  (fonts?.trim() || DEFAULT_FONTS)
    .split(',')
    .map((name) => name.trim().replace(/["']/g, ''))
    .filter((name) => name && !GENERIC.has(name.toLowerCase()));

/**
 * A missing price gives an empty text, but 0 is a real price and gives "€ 0,00". Thousands get no
 * separator.
 */
export const formatMenuPrice = (euros: number | null | undefined) =>
  euros == null ? '' : `€ ${euros.toFixed(2).replace('.', ',')}`;

/**
 * Missing, zero, negative and non-finite sizes use the standard one. Three decimals are kept: 17
 * pixels are 1.0625, written as 1.063rem.
 */
export function menuFontSizeRem(size: number | null | undefined, standard: number): string {
  const px = typeof size === 'number' && Number.isFinite(size) && size > 0 ? size : standard;
  return `${Math.round((px / BASE_PX) * 1000) / 1000}rem`;
}

/**
 * The keys must match the variables in the style sheet below. Empty strings and sizes of 0 also
 * fall back, which is why this uses || instead of ??. The price takes the dish name's colour and
 * size before the general default.
 */
const menuStyleVariables = (style: PrintMenuStyle) => ({
  '--menu-cat': style.categoryColor || '#1a1a1a',
  '--menu-sub': style.subcategoryColor || '#e85d04',
  '--menu-dish': style.dishNameColor || '#e85d04',
  '--menu-dish-price': style.dishPriceColor || style.dishNameColor || '#e85d04',
  '--menu-list-bg': style.listBackgroundColor || '#ffffff',
  '--menu-dish-list-bg': style.dishListBackgroundColor || '#f9fafb',
  '--secondary': style.secondaryColor || '#f48c06',
  '--menu-cat-size': menuFontSizeRem(style.categoryFontSizePx, 17),
  '--menu-sub-size': menuFontSizeRem(style.subcategoryFontSizePx, 15),
  '--menu-dish-name-size': menuFontSizeRem(style.dishNameFontSizePx, 16),
  '--menu-dish-price-size': menuFontSizeRem(style.dishPriceFontSizePx || style.dishNameFontSizePx, 16),
  '--menu-dish-desc-size': menuFontSizeRem(style.dishDescriptionFontSizePx, 14),
  '--menu-dish-desc-color': style.dishDescriptionColor || '#6b7280',
  '--menu-allergens': isDarkBackground(style.dishListBackgroundColor) ? '#fde68a' : '#92400e',
});

// ── Texts ───────────────────────────────────────────────────────────────────────────────────────────

const KEPT = new Set('P BR STRONG B EM I U UL OL LI H1 H2 H3 H4 SPAN DIV'.split(' '));

/** Keeps the structure of a description, but removes its styles, links and pictures. */
export function sanitizeMenuRichText(html: string): string {
  // Works from the inside out: the children are written first, then wrapped if their element is on
  // the list. Attributes are never copied.
  const write = (node: Node): string => {
    if (node.nodeType === Node.TEXT_NODE) return escapeHtml(node.textContent ?? '');
    // Comments, scripts and styles disappear together with their content.
    if (!(node instanceof Element) || ['SCRIPT', 'STYLE'].includes(node.tagName)) return '';
    const within = [...node.childNodes].map(write).join('');
    // An element that isn't on the list loses its tags but keeps its text, so a link leaves its
    // words behind.
    if (!KEPT.has(node.tagName)) return within;
    const name = node.tagName.toLowerCase();
    return name === 'br' ? '<br>' : `<${name}>${within}</${name}>`;
  };
  // The parser closes open elements and doesn't run scripts. Only the body is read, so anything it
  // moves to the head is dropped.
  const { body } = new DOMParser().parseFromString(html, 'text/html');
  return [...body.childNodes].map(write).join('');
}

/**
 * The callback gets text that is already trimmed and escaped, and must not escape it again. Blank
 * text gives no element at all, so no empty box with padding appears.
 */
const filled = (text: string | null | undefined, markup: (text: string) => string) =>
  text?.trim() ? markup(escapeHtml(text.trim())) : '';

/**
 * Inserts its arguments as they are, so callers must pass finished HTML. An empty price still
 * leaves its element in the row.
 */
function dishRow(name: string, price: string, more = '', badge = ''): string {
  return `<div class="dish"><div class="dish-head"><div class="dish-title"><span class="dish-name">${name}</span>${badge}</div>
    <span class="dish-price">${price}</span></div>${more}</div>`;
}

/**
 * The amount is in cents, unlike dish prices, which are in euros: 250 becomes "€ 2,50 a persona".
 * Zero, negative and non-finite amounts add no row.
 */
const menuCopertoHtml = (cents: number) =>
  Number.isFinite(cents) && cents > 0 ? dishRow('Coperto', `${formatMenuPrice(cents / 100)} a persona`) : '';

function menuDishHtml(dish: PrintMenuDish): string {
  // Only an explicit false hides the price. A dish without this setting shows it.
  const price = dish.showPriceOnMenu === false ? '' : formatMenuPrice(dish.price);
  // The description may hold markup, so it is rewritten instead of escaped. Allergens are plain
  // text and go through the escaping helper.
  const description = dish.description?.trim()
    ? `<div class="dish-text">${sanitizeMenuRichText(dish.description)}</div>`
    : '';
  const allergens = filled(dish.allergens, (text) => `<div class="allergens">${text}</div>`);
  const badge = dish.featured ? '<span class="badge">In evidenza</span>' : '';
  return dishRow(escapeHtml(dish.name), price, description + allergens, badge);
}

const dishesHtml = (dishes: readonly PrintMenuDish[]) => dishes.map(menuDishHtml).join('');

const menuSubcategoryHtml = ({ name, preface, dishes }: PrintedCategory['subcategories'][number]) =>
  `<section class="sub">${filled(preface, (text) => `<p class="preface">${text}</p>`)}
    <h3>${escapeHtml(name)}</h3><div class="sub-body">${dishesHtml(dishes)}</div></section>`;

/**
 * Dishes without a subcategory come after all the subcategories, directly in the category's body.
 */
const menuCategoryHtml = ({ name, subcategories, orphanDishes }: PrintedCategory) =>
  `<section class="category"><h2>${escapeHtml(name)}</h2><div class="category-body">
    ${subcategories.map(menuSubcategoryHtml).join('')}${dishesHtml(orphanDishes)}</div></section>`;

// ── Page ────────────────────────────────────────────────────────────────────────────────────────────

const MENU_IMPORT_STYLES = `
  * { box-sizing: border-box; overflow-wrap: anywhere; -webkit-font-smoothing: antialiased; }
  h1, h2, h3, p { margin: 0; }
  .category { margin-bottom: .85rem; overflow: hidden; border-radius: 14px; box-shadow: 0 1px 8px rgba(0,0,0,.08); break-inside: avoid; }
  .category > h2 { padding: 1.1rem 1.35rem; background: var(--menu-cat); color: #fff; font-size: var(--menu-cat-size); line-height: 1.25; text-align: left; }
  .category-body { padding: .75rem 1rem 1rem; border-top: 1px solid #f3f4f6; background: var(--menu-dish-list-bg); }
  .sub { margin-bottom: .55rem; overflow: hidden; border-radius: 10px; background: #fff; box-shadow: 0 1px 4px rgba(0,0,0,.05); break-inside: avoid; }
  .preface { padding: .9rem 1.15rem; border-bottom: 1px solid #f3f4f6; color: var(--menu-sub); font-size: var(--menu-dish-desc-size); line-height: 1.55; white-space: pre-line; }
  .sub > h3 { padding: .95rem 1.15rem; background: var(--secondary); color: #fff; font-size: var(--menu-sub-size); }
  .sub-body { padding: 0 1.1rem; background: var(--menu-dish-list-bg); }
  .dish { padding: .9rem 0; border-bottom: 1px solid #f3f4f6; break-inside: avoid; }
  .dish:last-child { border-bottom: 0; }
  .dish-head { display: flex; align-items: flex-start; justify-content: space-between; gap: 1rem; }
  .dish-title { display: flex; flex-wrap: wrap; align-items: center; gap: .5rem; }
  .dish-name { color: var(--menu-dish); font-size: var(--menu-dish-name-size); font-weight: 700; line-height: 1.3; }
  .dish-price { flex: none; color: var(--menu-dish-price); font-size: var(--menu-dish-price-size); font-weight: 700; white-space: nowrap; }
  .badge { padding: .15rem .55rem; border: 1px solid #f59e0b; border-radius: 999px; background: linear-gradient(135deg, #fef3c7, #fde68a); color: #92400e; font-size: .68rem; font-weight: 700; white-space: nowrap; }
  .dish-text { margin-top: 4px; color: var(--menu-dish-desc-color); font-size: var(--menu-dish-desc-size); line-height: 1.55; }
  .dish-text p + p { margin-top: .35em; }
  .allergens { margin-top: 4px; color: var(--menu-allergens); font-size: .8rem; font-style: italic; line-height: 1.5; }
  .menu-title { margin-bottom: .5rem; color: var(--menu-cat); font-size: 1.45rem; line-height: 1.2; }
  .menu-text { margin-bottom: 1rem; color: var(--menu-dish-desc-color); font-size: var(--menu-dish-desc-size); line-height: 1.45; }
`;

interface MenuPage {
  menu: PrintedMenu;
  style: PrintMenuStyle;
  copertoCents: number;
  scale: number;
  width: number;
  /** The URL of the fonts for the venues' sites. */
  fontsAddress: string;
}

/**
 * Whoever mounts the page finds the element to measure and draw by this ID.
 */
export const MENU_ROOT_ID = 'pmi-root';

export function buildMenuImportHtml({ menu, style, copertoCents, scale, width, fontsAddress }: MenuPage) {
  // Variables set on the root reach every element within it. The scaled font size affects only
  // what inherits it, because sizes in rem ignore it.
  const look = Object.entries({
    ...menuStyleVariables(style),
    width: `${width}px`,
    'font-size': `${Math.round(BASE_PX * scale)}px`,
    'font-family': style.fontFamily?.trim() || DEFAULT_FONTS,
    background: 'var(--menu-list-bg)',
  })
    .map((entry) => entry.join(':'))
    .join(';');
  // A style with only generic fonts, such as "serif", needs no link. A missing font does need one,
  // since the default list starts with Inter.
  const fonts =
    menuFontFamilies(style.fontFamily).length > 0
      ? `<link rel="stylesheet" href="${escapeHtml(fontsAddress)}">`
      : '';
  // The style is escaped as a whole, because a font name in double quotes would otherwise end the
  // attribute.
  return `<!doctype html><html lang="it"><head><meta charset="utf-8">${fonts}<style>${MENU_IMPORT_STYLES}</style></head>
    <body style="margin:0;padding:0"><div id="${MENU_ROOT_ID}" style="${escapeHtml(look)}">
    ${filled(menu.name, (text) => `<h1 class="menu-title">${text}</h1>`)}
    ${filled(menu.description, (text) => `<p class="menu-text">${text}</p>`)}
    ${menuCopertoHtml(copertoCents)}${menu.categories.map(menuCategoryHtml).join('')}</div></body></html>`;
}
