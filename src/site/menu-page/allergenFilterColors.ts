import { channelsOf, contrastRatio, isDarkBackground, MIN_TEXT_CONTRAST, toHexColor } from '../siteColors';
import type { MenuPageContent } from './menuPageContent';

/** The colours of the allergen panel for guests, which must be readable whatever the owner has chosen. */

export const DEFAULT_ALLERGEN_ACCENT = '#e85d04';
const WHITE = '#ffffff';
const INK = '#1a1a1a';
const MIN_ACCENT_CONTRAST = 3;
const MAX_DARKENING_STEPS = 24;

/** Accepts three or six digits, with or without "#", and returns "#rrggbb". */
function parseHexColor(text: string | undefined): string | undefined {
  const digits = /^#?((?:[\da-f]{3}){1,2})$/i.exec(String(text).trim())?.[1]?.toLowerCase();
  return digits && `#${digits.length === 3 ? digits.replace(/./g, '$&$&') : digits}`;
}

function darkenedForWhite(accent: string): string {
  let channels = channelsOf(accent);
  for (let step = 0; step < MAX_DARKENING_STEPS; step++) {
    if (contrastRatio(toHexColor(channels), WHITE) >= MIN_ACCENT_CONTRAST) break;
    channels = channels.map((channel) => channel * 0.88);
  }
  return toHexColor(channels);
}

export type AllergenFilterColors = ReturnType<typeof allergenFilterColors>;

export function allergenFilterColors(content: MenuPageContent, fallbackTitle?: string) {
  const chosenBg = parseHexColor(content.allergenFilterBgColor);
  const chosenTitle = parseHexColor(content.allergenFilterTextColor);
  const accent = parseHexColor(content.allergenFilterAccentColor) ?? '';
  const bg = chosenBg ?? WHITE;
  const title = chosenTitle ?? parseHexColor(fallbackTitle) ?? INK;
  const ratio = contrastRatio(title, bg);
  const isUnreadable = ratio < MIN_TEXT_CONTRAST;
  return {
    bg,
    // The public site only looks at whether the background is dark, and the preview has to match it.
    fg: !isUnreadable ? title : isDarkBackground(bg) ? '#f8fafc' : '#111827',
    mutedFg: isDarkBackground(bg) ? '#cbd5e1' : '#6b7280',
    /** True if the title colour that the owner has chosen was replaced. */
    isTitleCorrected: isUnreadable && chosenTitle !== undefined,
    chosenContrast: chosenTitle ? ratio : null,
    accent,
    accentText: accent && darkenedForWhite(accent),
    badgeFg: accent && contrastRatio(WHITE, accent) >= MIN_TEXT_CONTRAST ? WHITE : INK,
    chipOnBg: toHexColor(
      channelsOf(accent || DEFAULT_ALLERGEN_ACCENT).map((channel) => channel * 0.08 + 255 * 0.92),
    ),
  };
}
