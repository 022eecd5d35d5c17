/*
 * Builds the list of ready-made themes from the colour palettes, recognises which of them a theme
 * matches, and suggests colours for the pickers. Each palette shape has its own mapping function,
 * and all of them go through preset, which lays the colours over the default theme. The list is
 * built once when the module loads, and its order matters to both presetOf and the suggestions.
 */
import { isHexColor, normalizeHexColor } from '../siteColors';
import {
  DEFAULT_SITE_THEME,
  normalizeSiteTheme,
  siteThemesEqual,
  type SiteTheme,
  type ThemePatch,
} from './siteTheme';
import { DARK_ACCENT_PALETTES, LIGHT_NAVBAR_PALETTES, VENUE_TYPE_PALETTES } from './themePalettes';

export interface SiteThemePreset {
  id: string;
  label: string;
  hint: string;
  theme: SiteTheme;
}

export const RECOMMENDED_PRESET_ID = 'arancio-classico';

/**
 * Picks out id, label and hint, so a whole palette can be passed without its other fields ending
 * up in the preset. A field explicitly set to undefined would overwrite its default, so the
 * callers settle optional palette fields with ?? first.
 */
const preset = ({ id, label, hint }: Omit<SiteThemePreset, 'theme'>, theme: ThemePatch): SiteThemePreset => ({
  id,
  label,
  hint,
  theme: { ...DEFAULT_SITE_THEME, ...theme },
});

/**
 * Just two palettes, 'oro-e-notte' and 'neon-notturno', have a logoName; the others show the name
 * in the colour of the bar's text. Layout and corners stay at the defaults.
 */
const venuePalettePreset = (palette: (typeof VENUE_TYPE_PALETTES)[number]) =>
  preset(palette, {
    navBarColor: palette.bar,
    navButtonTextColor: palette.onBar,
    navButtonInactiveColor: palette.barInactive,
    navButtonActiveColor: palette.barActive,
    navButtonHoverColor: palette.barHover,
    navButtonFontFamily: palette.titleFont,
    logoNameColor: palette.logoName ?? palette.onBar,
    logoNameFontFamily: palette.titleFont,
    sectionBackgroundColor: palette.surface,
    welcomeTitleColor: palette.ink,
    welcomeBodyColor: palette.inkSoft,
    welcomeTitleFontFamily: palette.titleFont,
    welcomeBodyFontFamily: palette.bodyFont,
    ctaPrimaryBgColor: palette.accent,
    ctaPrimaryTextColor: palette.onAccent,
    ctaSecondaryTextColor: palette.secondaryText,
  });

/**
 * navTextColor is set for pale bars that need dark text. It also goes to the secondary button: for
 * 'bianco' the primary #f0f0f0 would hardly show on the white section, so #1a1a1a is used. For
 * 'ciclamino', without that field, the bar's text is white and the secondary button takes #9c0050.
 */
function lightNavbarPreset(palette: (typeof LIGHT_NAVBAR_PALETTES)[number]) {
  const onBar = palette.navTextColor ?? '#ffffff';
  return preset(palette, {
    navBarColor: palette.primary,
    navButtonTextColor: onBar,
    navButtonInactiveColor: palette.primaryLight,
    navButtonActiveColor: palette.primaryDark,
    navButtonHoverColor: palette.primaryHover,
    logoNameColor: onBar,
    sectionBackgroundColor: palette.sectionBg,
    welcomeTitleColor: palette.titleColor ?? '#1a1a1a',
    ctaPrimaryBgColor: palette.primaryHover,
    ctaPrimaryTextColor: onBar,
    ctaSecondaryTextColor: palette.navTextColor ?? palette.primary,
  });
}

/**
 * The welcome texts are set to white because the defaults are dark and the section is black. The
 * bar's text and the logo name keep their default white.
 */
const darkAccentPreset = ({ id, label, accent, accentName }: (typeof DARK_ACCENT_PALETTES)[number]) =>
  preset(
    { id, label, hint: `Navbar nera, accenti ${accentName} — sfondo total black` },
    {
      navBarColor: '#000000',
      navButtonInactiveColor: '#323232',
      navButtonActiveColor: accent,
      navButtonHoverColor: accent,
      logoNameFontSize: '0.65rem',
      sectionBackgroundColor: '#000000',
      welcomeTitleColor: '#ffffff',
      welcomeBodyColor: '#ffffff',
      ctaPrimaryBgColor: accent,
      ctaPrimaryTextColor: '#000000',
      ctaSecondaryTextColor: '#ffffff',
    },
  );

/**
 * The body colour #a0a0a8 has a luminance of about 0.35, so once normalised on a background
 * counted as dark it becomes #e2e8f0. presetOf still recognises the preset, because it compares
 * normalised themes.
 */
const GRAPHITE = preset(
  { id: 'grigio-scuro', label: 'Grafite', hint: 'Navbar grafite — sfondo antracite scuro' },
  {
    navBarColor: '#383038',
    navButtonInactiveColor: '#504850',
    navButtonActiveColor: '#201820',
    navButtonHoverColor: '#2c242c',
    logoNameColor: '#f0f0f0',
    sectionBackgroundColor: '#1e1a1e',
    welcomeTitleColor: '#f0f0f0',
    welcomeBodyColor: '#a0a0a8',
    ctaPrimaryBgColor: '#504850',
    ctaSecondaryTextColor: '#d0d0d8',
  },
);

export const siteThemePresets: readonly SiteThemePreset[] = [
  preset(
    {
      id: RECOMMENDED_PRESET_ID,
      label: 'Arancio classico',
      hint: 'Trattoria calda — arancio vivace navbar, sfondo pesca (preset storico piattaforma)',
    },
    {},
  ),
  ...VENUE_TYPE_PALETTES.map(venuePalettePreset),
  ...LIGHT_NAVBAR_PALETTES.map(lightNavbarPreset),
  GRAPHITE,
  ...DARK_ACCENT_PALETTES.map(darkAccentPreset),
];

/**
 * Returns the first match, or undefined for a customised theme. Own button texts don't prevent a
 * match, but another link position or a hidden logo name does.
 */
export const presetOf = (theme: ThemePatch) =>
  siteThemePresets.find((one) => siteThemesEqual(theme, one.theme));

const MOST_SWATCHES = 14;
const OWN_COLORS = [
  'navBarColor',
  'navButtonInactiveColor',
  'navButtonActiveColor',
  'navButtonHoverColor',
  'ctaPrimaryBgColor',
  'sectionBackgroundColor',
  'welcomeTitleColor',
] as const;

/** Returns colours to suggest: the theme's own, then those of the presets' bars. */
export function defaultColorSwatches(theme?: ThemePatch | null): string[] {
  // Normalising fills the gaps, so each key in OWN_COLORS has a value. Without a theme, the
  // suggestions come from the presets alone.
  const whole = theme && normalizeSiteTheme(theme);
  // The theme's own colours come first so that the cut at the end removes preset colours instead.
  const colors = [
    ...(whole ? OWN_COLORS.map((key) => whole[key]) : []),
    ...siteThemePresets.map((one) => one.theme.navBarColor),
  ];
  // Values that aren't hex colours are dropped, and duplicates are removed before the cut. The
  // default theme gives seven own colours with #cc5200 twice, so six remain; its bar colour is
  // then skipped among the presets, and eight further bar colours fill the 14 places.
  return [...new Set(colors.filter(isHexColor).map((color) => normalizeHexColor(color, color)))].slice(
    0,
    MOST_SWATCHES,
  );
}

/**
 * Unlike defaultColorSwatches, a missing theme here still contributes own colours, namely those of
 * the default theme.
 */
export const heroColorSwatches = (theme?: ThemePatch | null) =>
  defaultColorSwatches(theme ?? DEFAULT_SITE_THEME);
