/** Parses colours that venues type. The formats differ on purpose: themes know "transparent", pages know rgba(). */

type Text = string | null | undefined;

const TRANSPARENT = 'transparent';

const trimmed = (text: Text) => (typeof text === 'string' ? text.trim() : '');
const isTransparent = (text: Text) => trimmed(text).toLowerCase() === TRANSPARENT;

export const isHexColor = (text: Text) => /^#([\da-f]{3}){1,2}$/i.test(trimmed(text));
export const isThemeColorValue = (text: Text) => isTransparent(text) || isHexColor(text);

const expanded = (hex: string) => (hex.length === 4 ? hex.replace(/\w/g, '$&$&').toLowerCase() : hex);

/** Returns a theme's colour in a form that can be displayed. */
export function resolveColor(text: Text, fallback: string): string {
  if (isTransparent(text)) return TRANSPARENT;
  if (isHexColor(text)) return expanded(trimmed(text));
  if (isTransparent(fallback)) return TRANSPARENT;
  return isHexColor(fallback) ? fallback : '#000000';
}

/** Returns the colour for a colour picker, which can't show "transparent". */
export function colorInputValue(text: Text, fallback: string): string {
  const base = isTransparent(fallback) ? '#ffffff' : fallback;
  return [resolveColor(text, base), base].find(isHexColor) ?? '#000000';
}

/** Returns red, green and blue of "#rrggbb". */
export const channelsOf = (hex: string) => [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16));

export const toHexColor = (channels: number[]) =>
  `#${channels.map((channel) => Math.min(255, Math.round(channel)).toString(16).padStart(2, '0')).join('')}`;

/** Returns 0 for black, up to 1 for white. Invalid colours count as white. */
export function relativeLuminance(text: Text): number {
  if (!isHexColor(text)) return 1;
  const [red = 0, green = 0, blue = 0] = channelsOf(expanded(trimmed(text)))
    .map((channel) => channel / 255)
    .map((share) => (share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4));
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

export const MIN_TEXT_CONTRAST = 4.5;

/** Returns the contrast of two hex colours, from 1 for equal ones to 21 for black on white. */
export function contrastRatio(one: string, other: string): number {
  const luminances = [one, other].map((color) => relativeLuminance(color) + 0.05);
  return Math.max(...luminances) / Math.min(...luminances);
}

export const isDarkBackground = (text: Text) => relativeLuminance(text) < 0.35;

/** Invisible characters that come with texts copied from web pages. */
const INVISIBLE_ENDS =
  /^[\u200B-\u200F\u202A-\u202E\u2060\uFEFF]+|[\u200B-\u200F\u202A-\u202E\u2060\uFEFF]+$/g;
const RGB = /^rgba?\(\s*(\d+)\s*,\s*(\d+)\s*,\s*(\d+)/i;

export const withoutInvisibleEnds = (text: Text) =>
  (typeof text === 'string' ? text : '').replace(INVISIBLE_ENDS, '');

/** Returns a page's colour as lower-case "#rrggbb", without its transparency. */
export function normalizeHexColor(text: Text, fallback: string): string {
  const color = withoutInvisibleEnds(text).trim();
  if (isHexColor(color)) return expanded(color).toLowerCase();
  const channels = RGB.exec(color)?.slice(1);
  return channels ? toHexColor(channels.map(Number)) : fallback;
}
