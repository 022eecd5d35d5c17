/*
 * Turns a theme, possibly incomplete or half edited, into values ready for styles and labels.
 * resolveSiteThemeColors normalises the theme and then replaces colours and fonts that can't be
 * used, and resolveCta builds on its result. The small logo name functions read the given theme
 * directly, so they see neither older field names nor normalised fallbacks. The describe functions
 * only write Italian summaries of a layout.
 */
import { trimmedText } from '../../core/text/json';
import { resolveColor } from '../siteColors';
import { DEFAULT_SITE_FONT, findSiteFont } from './siteFonts';
import {
  amongOptions,
  CTA_FONT_SIZE_OPTIONS,
  DEFAULT_SITE_THEME,
  LOGO_NAME_POSITION_OPTIONS,
  LOGO_NAME_SIZE_OPTIONS,
  normalizeSiteTheme,
  SITE_THEME_COLOR_KEYS,
  THEME_FONT_KEYS,
  type CtaPrefix,
  type SiteTheme,
  type ThemePatch,
} from './siteTheme';

/** Prepares a theme for display. Values typed by owners must pass through these functions, which make them safe. */

export function resolveSiteThemeColors(theme: ThemePatch): SiteTheme & { ctaSecondaryBorderColor: string } {
  // normalizeSiteTheme returns a new object, so the loops below can assign to it without changing
  // the caller's theme.
  const resolved = normalizeSiteTheme(theme);
  // Each colour falls back on its own default. Among fonts outside the catalogue, 'Foo, serif'
  // matches the pattern below and stays, whereas a name with quotes, brackets or a semicolon
  // becomes DEFAULT_SITE_FONT.
  for (const key of SITE_THEME_COLOR_KEYS)
    resolved[key] = resolveColor(resolved[key], DEFAULT_SITE_THEME[key]);
  // A font that isn't in the catalogue is kept if it is only a list of names.
  for (const key of THEME_FONT_KEYS)
    if (!findSiteFont(resolved[key]) && !/^[\w ,-]+$/.test(resolved[key])) resolved[key] = DEFAULT_SITE_FONT;
  // The frame falls back on the secondary text colour, which must already be resolved, so this
  // step has to follow the loop.
  return {
    ...resolved,
    ctaSecondaryBorderColor: resolveColor(resolved.ctaSecondaryBorderColor, resolved.ctaSecondaryTextColor),
  };
}

export const resolveLogoNameColor = (theme: ThemePatch) =>
  resolveColor(theme.logoNameColor, DEFAULT_SITE_THEME.logoNameColor);

export const resolveLogoNameFont = (theme: ThemePatch) =>
  findSiteFont(theme.logoNameFontFamily)?.css ?? DEFAULT_SITE_FONT;

/**
 * The fallback size depends on the logo: without one the name stands alone and gets 1.4rem. A
 * normalised theme already has a listed size, so this choice matters for themes that haven't been
 * normalised.
 */
export const resolveLogoNameFontSize = (theme: ThemePatch, hasLogo: boolean) =>
  amongOptions(LOGO_NAME_SIZE_OPTIONS, theme.logoNameFontSize?.trim()) ?? (hasLogo ? '0.75rem' : '1.4rem');

export const resolveLogoNamePosition = (theme: ThemePatch) =>
  amongOptions(LOGO_NAME_POSITION_OPTIONS, theme.logoNamePosition) ?? 'below';

/**
 * Only false itself hides a button. A missing flag, null or 0 leaves it visible.
 */
export const isButtonVisible = (flag: unknown) => flag !== false;

const CTA_LABELS = { ctaPrimary: 'Prenota ora', ctaSecondary: 'Vai al menu' };

/** Returns one of the two welcome buttons. An empty font or size means that the site's own is used. */
export function resolveCta(theme: ThemePatch, cta: CtaPrefix) {
  // Colours and corners come from the resolved theme, while text, link, font and size are read
  // from the given one and checked here.
  const colors = resolveSiteThemeColors(theme);
  const color = colors[`${cta}TextColor`];
  // The primary border colour has no fallback in resolveSiteThemeColors, so leaving it blank gives
  // no frame. The secondary one has already been given its text colour there.
  const frame = trimmedText(colors[`${cta}BorderColor`]);
  return {
    visible: isButtonVisible(theme[`${cta}Visible`]),
    label: trimmedText(theme[`${cta}Text`]) || CTA_LABELS[cta],
    href: trimmedText(theme[`${cta}Href`]),
    style: {
      backgroundColor: colors[`${cta}BgColor`],
      color,
      border: frame ? `2px solid ${resolveColor(frame, color)}` : 'none',
      borderRadius: colors.ctaButtonBorderRadius,
      fontFamily: findSiteFont(trimmedText(theme[`${cta}FontFamily`]))?.css ?? '',
      fontSize: amongOptions(CTA_FONT_SIZE_OPTIONS, trimmedText(theme[`${cta}FontSize`])) ?? '',
    },
  };
}

const POSITIONS: Record<string, string> = {
  external: 'logo centro, link esterni',
  center: 'logo centro, link vicini',
  right: 'logo sinistra, link destra',
};
const VERTICALS: Record<string, string> = { above: 'sopra al logo', below: 'sotto al logo' };

/**
 * Values without an entry use the text after ??, which is how 'left' and 'inline' are covered. A
 * missing position counts as external, so two undefined arguments give 'logo centro, link esterni,
 * in linea col logo'.
 */
export const describeNavLayout = (position: string | undefined, vertical: string | undefined) =>
  `${POSITIONS[position || 'external'] ?? 'logo destra, link sinistra'}, ${VERTICALS[vertical ?? ''] ?? 'in linea col logo'}`;

/**
 * Shows just the first name of the font list: 'Playfair Display, serif' becomes 'Playfair
 * Display'.
 */
export const describePresetLayout = (theme: ThemePatch = DEFAULT_SITE_THEME) =>
  `Font logo ${theme.logoNameFontFamily?.split(',')[0]?.trim() || 'Inter'} · ${describeNavLayout(theme.navButtonPosition, theme.navButtonVertical)}`;
