/*
 * Turns the loose JSON record of a venue's look into a complete SiteTheme, and compares and checks
 * such themes. Data enters through parseSiteTheme or directly through normalizeSiteTheme, which
 * cleans a shallow copy, reads current and older field names and fills gaps from the defaults. The
 * key lists and option lists here drive both that cleaning and the form fields, so changing a list
 * also changes what happens to themes already stored. Normalising doesn't validate colours:
 * isSiteThemeComplete tests them during editing, and other code resolves them for display.
 */
import { parseRecord } from '../../core/text/json';
import { isDarkBackground, isThemeColorValue, relativeLuminance } from '../siteColors';
import { validateSiteCtaHref } from '../siteLinks';
import { DEFAULT_SITE_FONT, findSiteFont } from './siteFonts';

/** The theme of a venue's public site. It is stored as JSON in the venue's `themeColors`. */

export const SITE_THEME_LAYOUT_DEFAULTS = {
  navButtonBorderRadius: '6px',
  /** The position of the links relative to the logo: "external", "center", "right" or "left". */
  navButtonPosition: 'external',
  /** "inline", "above" or "below". */
  navButtonVertical: 'inline',
  logoNameVisible: true,
  logoNamePosition: 'below',
};

/**
 * The keys matter as much as the values: they make up SITE_THEME_COLOR_KEYS, decide which fields
 * siteThemesEqual compares without regard to case, and form the base of ThemeColorKey. A key added
 * here also needs its own line in normalizeSiteTheme.
 */
const DEFAULT_COLORS = {
  navBarColor: '#e86000',
  navButtonTextColor: '#ffffff',
  navButtonInactiveColor: '#f07830',
  navButtonActiveColor: '#b84800',
  navButtonHoverColor: '#cc5200',
  logoNameColor: '#ffffff',
  sectionBackgroundColor: '#fff5ee',
  welcomeTitleColor: '#1a1a1a',
  welcomeBodyColor: '#4b5563',
  ctaPrimaryBgColor: '#cc5200',
  ctaPrimaryTextColor: '#ffffff',
  ctaSecondaryBgColor: 'transparent',
  ctaSecondaryTextColor: '#e86000',
};

/**
 * The 8px of ctaButtonBorderRadius isn't one of BORDER_RADIUS_OPTIONS. It still survives
 * normalising, because the lookup fails and the fallback is the same 8px.
 */
export const DEFAULT_SITE_THEME = {
  ...DEFAULT_COLORS,
  welcomeTitleFontFamily: DEFAULT_SITE_FONT,
  welcomeBodyFontFamily: DEFAULT_SITE_FONT,
  ctaButtonBorderRadius: '8px',
  ...SITE_THEME_LAYOUT_DEFAULTS,
  navButtonFontFamily: DEFAULT_SITE_FONT,
  logoNameFontFamily: DEFAULT_SITE_FONT,
  logoNameFontSize: '0.75rem',
};

export type CtaPrefix = 'ctaPrimary' | 'ctaSecondary';
/**
 * The two border colours have no default, so they are valid keys for a colour field but aren't
 * part of SITE_THEME_COLOR_KEYS, and loops over that list don't reach them.
 */
export type ThemeColorKey = keyof typeof DEFAULT_COLORS | `${CtaPrefix}BorderColor`;

/**
 * Feeds both the CtaFields type and the runtime clean-up, so a suffix added here is typed and
 * checked for both buttons at once.
 */
const CTA_TEXTS = ['Text', 'Href', 'BorderColor', 'FontFamily', 'FontSize'] as const;

/** The optional settings of the welcome buttons. The site decides about missing ones. */
type CtaFields = { [Key in `${CtaPrefix}${(typeof CTA_TEXTS)[number]}`]?: string } & {
  [Key in `${CtaPrefix}Visible`]?: boolean;
};

/** Removes button settings that aren't strings, because AI proposals may contain lists or numbers. */
function dropUnreadableCtaTexts(theme: Record<string, unknown>): void {
  // Deletes from the object it is given, which is why normalizeSiteTheme passes its own copy.
  // Deleting a missing field does nothing. The Visible flags aren't touched, since they are
  // booleans.
  for (const cta of ['ctaPrimary', 'ctaSecondary'])
    for (const field of CTA_TEXTS) if (typeof theme[cta + field] !== 'string') delete theme[cta + field];
}

export type SiteTheme = typeof DEFAULT_SITE_THEME & CtaFields;
export type ThemePatch = Partial<SiteTheme>;

export const SITE_THEME_COLOR_KEYS = Object.keys(DEFAULT_COLORS) as (keyof typeof DEFAULT_COLORS)[];
export const THEME_FONT_KEYS = [
  'navButtonFontFamily',
  'logoNameFontFamily',
  'welcomeTitleFontFamily',
  'welcomeBodyFontFamily',
] as const;

export interface ThemeOption {
  value: string;
  label: string;
}

export const themeOptions = (...pairs: [value: string, label: string][]): ThemeOption[] =>
  pairs.map(([value, label]) => ({ value, label }));

/**
 * Normalising accepts just these sizes for the logo name. If one is removed, a stored theme that
 * uses it falls back to 0.75rem.
 */
export const LOGO_NAME_SIZE_OPTIONS = themeOptions(
  ['0.65rem', 'Molto piccolo'],
  ['0.75rem', 'Piccolo'],
  ['0.85rem', 'Medio-piccolo'],
  ['1rem', 'Medio'],
  ['1.15rem', 'Grande'],
  ['1.4rem', 'Molto grande'],
);
/**
 * Normalising doesn't check the button sizes against this list; resolveCta does so when it builds
 * the style.
 */
export const CTA_FONT_SIZE_OPTIONS = themeOptions(
  ['0.85rem', 'Piccolo'],
  ['0.95rem', 'Medio-piccolo'],
  ['1.05rem', 'Medio'],
  ['1.2rem', 'Grande'],
  ['1.35rem', 'Molto grande'],
);
export const BORDER_RADIUS_OPTIONS = themeOptions(
  ['0', 'Squadrato'],
  ['6px', 'Arrotondato'],
  ['12px', 'Molto arrotondato'],
  ['999px', 'Pill'],
);
export const LOGO_NAME_POSITION_OPTIONS = themeOptions(
  ['below', 'Sotto il logo'],
  ['above', 'Sopra il logo'],
  ['right', 'A destra del logo'],
  ['left', 'A sinistra del logo'],
);

/** Returns the value if it is one of the options. */
export const amongOptions = (options: readonly ThemeOption[], value: string | undefined) =>
  options.find((option) => option.value === value)?.value;

/**
 * Replaces a text colour only if the background counts as dark and the text is too dim for it.
 * With background #000000, the title #1a1a1a has a luminance of about 0.01, below 0.58, and
 * becomes #f8fafc. Both replacement colours lie above their own limits, so normalising a second
 * time leaves them as they are.
 */
export function lightenWelcomeTexts(background: string, title: string, body: string) {
  const isDark = isDarkBackground(background);
  return {
    welcomeTitleColor: isDark && relativeLuminance(title) < 0.58 ? '#f8fafc' : title,
    welcomeBodyColor: isDark && relativeLuminance(body) < 0.52 ? '#e2e8f0' : body,
  };
}

/** Completes a stored or proposed theme. Older field names replace missing ones. Unknown fields are kept. */
export function normalizeSiteTheme(input?: object | null): SiteTheme {
  // Spreading null or undefined gives an empty object, so a missing input ends up with fallback
  // values.
  const stored: Record<string, unknown> = { ...input };
  dropUnreadableCtaTexts(stored);
  // The names go from preferred to oldest, and the first non-empty string wins. Numbers, lists and
  // empty strings are passed over, but a string of blanks counts as found; trimmed then turns it
  // into undefined so that the fallback applies.
  const first = (...names: string[]) =>
    names
      .map((name) => stored[name])
      .find((value): value is string => typeof value === 'string' && value !== '');
  const trimmed = (name: string) => first(name)?.trim() || undefined;
  const fallback = DEFAULT_SITE_THEME;

  // The base font isn't looked up in the catalogue. An unknown body font is therefore kept as it
  // is, while an unknown title, bar or logo font is replaced by the body font.
  const baseFont = first('welcomeBodyFontFamily', 'fontFamily') ?? DEFAULT_SITE_FONT;
  const font = (name: string) => findSiteFont(first(name))?.css ?? baseFont;
  // The bar colour and the primary button's background are worked out first because other fields
  // fall back on them. With just primaryColor '#112233' stored, the bar, the inactive links and
  // the secondary button's text all become #112233, while the active and hover colours take
  // #cc5200 from the primary button.
  const navBarColor = first('navBarColor', 'primaryColor') ?? fallback.navBarColor;
  const ctaPrimaryBgColor = first('ctaPrimaryBgColor', 'secondaryColor') ?? fallback.ctaPrimaryBgColor;
  const sectionBackgroundColor =
    first('sectionBackgroundColor', 'backgroundColor') ?? fallback.sectionBackgroundColor;

  // The stored fields come first so that the cleaned values below overwrite them. Fields without a
  // line here, such as the button texts and older names, pass through.
  return {
    ...stored,
    navBarColor,
    navButtonTextColor: first('navButtonTextColor', 'buttonTextColor') ?? fallback.navButtonTextColor,
    navButtonInactiveColor: first('navButtonInactiveColor', 'navButtonColor', 'buttonColor') ?? navBarColor,
    navButtonActiveColor:
      first('navButtonActiveColor', 'navButtonHoverColor', 'buttonHoverColor') ?? ctaPrimaryBgColor,
    navButtonHoverColor: first('navButtonHoverColor', 'buttonHoverColor') ?? ctaPrimaryBgColor,
    logoNameColor: trimmed('logoNameColor') ?? fallback.logoNameColor,
    sectionBackgroundColor,
    ...lightenWelcomeTexts(
      sectionBackgroundColor,
      first('welcomeTitleColor', 'textColor') ?? fallback.welcomeTitleColor,
      first('welcomeBodyColor', 'textColor') ?? fallback.welcomeBodyColor,
    ),
    welcomeTitleFontFamily: font('welcomeTitleFontFamily'),
    welcomeBodyFontFamily: font('welcomeBodyFontFamily'),
    ctaPrimaryBgColor,
    ctaPrimaryTextColor: first('ctaPrimaryTextColor') ?? fallback.ctaPrimaryTextColor,
    ctaSecondaryBgColor: trimmed('ctaSecondaryBgColor') ?? fallback.ctaSecondaryBgColor,
    ctaSecondaryTextColor: first('ctaSecondaryTextColor', 'primaryColor') ?? navBarColor,
    ctaButtonBorderRadius:
      amongOptions(BORDER_RADIUS_OPTIONS, first('ctaButtonBorderRadius', 'navButtonBorderRadius')?.trim()) ??
      fallback.ctaButtonBorderRadius,
    navButtonBorderRadius:
      amongOptions(BORDER_RADIUS_OPTIONS, trimmed('navButtonBorderRadius')) ?? fallback.navButtonBorderRadius,
    navButtonPosition: first('navButtonPosition') ?? fallback.navButtonPosition,
    navButtonVertical: first('navButtonVertical') ?? fallback.navButtonVertical,
    logoNameVisible: stored.logoNameVisible !== false,
    logoNamePosition:
      amongOptions(LOGO_NAME_POSITION_OPTIONS, first('logoNamePosition')) ?? fallback.logoNamePosition,
    navButtonFontFamily: font('navButtonFontFamily'),
    logoNameFontFamily: font('logoNameFontFamily'),
    logoNameFontSize:
      amongOptions(LOGO_NAME_SIZE_OPTIONS, trimmed('logoNameFontSize')) ?? fallback.logoNameFontSize,
    ctaSecondaryBorderColor: trimmed('ctaSecondaryBorderColor') ?? '',
  };
}

export function parseSiteTheme(text: string | null | undefined): SiteTheme {
  // Without a readable record the shared DEFAULT_SITE_THEME object itself is returned, so callers
  // must not change it. An empty record takes the other path, where navButtonInactiveColor follows
  // the bar and becomes #e86000 instead of #f07830.
  const stored = parseRecord(text);
  return stored ? normalizeSiteTheme(stored) : DEFAULT_SITE_THEME;
}

/** A preset replaces the whole theme, including the layout of the bar. */
export const themeFromPreset = (theme: SiteTheme) =>
  normalizeSiteTheme({ ...theme, ...SITE_THEME_LAYOUT_DEFAULTS });

/** The text, link and visibility of the welcome buttons. */
const BUTTON_FIELDS = /^cta(Primary|Secondary)(Text|Href|Visible)$/;

/** Applies another look to the site. The buttons keep the texts, links and visibility that the owner has chosen. */
export const restyled = (theme: SiteTheme, look: SiteTheme): SiteTheme => ({
  ...look,
  ...Object.fromEntries(Object.entries(theme).filter(([name]) => BUTTON_FIELDS.test(name))),
});

/** Ignores the texts, links and borders of the buttons. */
export function siteThemesEqual(one: object, other: object): boolean {
  // Normalising both sides first lets a theme with older field names or gaps equal its complete
  // form. The keys come from the defaults, so the buttons' visibility, fonts and sizes don't
  // count, while the layout of the bar does.
  const [left, right] = [normalizeSiteTheme(one), normalizeSiteTheme(other)];
  const keys = Object.keys(DEFAULT_SITE_THEME) as (keyof typeof DEFAULT_SITE_THEME)[];
  // Colours differ only by spelling in case here: '#E86000' equals '#e86000', but '#fff' and
  // '#ffffff' count as different.
  return keys.every((key) =>
    key in DEFAULT_COLORS
      ? String(left[key]).toLowerCase() === String(right[key]).toLowerCase()
      : left[key] === right[key],
  );
}

/** Checks the theme as it is being edited, without normalising it. */
export function isSiteThemeComplete(theme: ThemePatch): boolean {
  // A hidden logo name needs no valid colour, so its field can't block the theme. The secondary
  // frame below may also be blank.
  const colorKeys = SITE_THEME_COLOR_KEYS.filter(
    (key) => key !== 'logoNameColor' || theme.logoNameVisible !== false,
  );
  const frame = theme.ctaSecondaryBorderColor?.trim();
  return (
    colorKeys.every((key) => isThemeColorValue(theme[key])) &&
    (!frame || isThemeColorValue(frame)) &&
    THEME_FONT_KEYS.every((key) => findSiteFont(theme[key]))
  );
}

/**
 * A blank link is no problem and gives undefined. Otherwise the validator's answer is passed on,
 * with a falsy answer also becoming undefined.
 */
const linkProblem = (href: string | undefined) => (href?.trim() && validateSiteCtaHref(href)) || undefined;

/** Returns why the links of the welcome buttons are refused, if they are. */
export const themeLinkProblems = (theme: ThemePatch) => ({
  ctaPrimary: linkProblem(theme.ctaPrimaryHref),
  ctaSecondary: linkProblem(theme.ctaSecondaryHref),
});
