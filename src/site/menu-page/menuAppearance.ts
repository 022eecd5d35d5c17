/*
 * Turns a few colours per palette into the full set of menu colour fields, and turns the stored
 * fields into CSS variables for the list. Each palette is expanded once, when the module loads,
 * into a preset with its field values and a small swatch. Applying a preset means copying its
 * appearance into the page content, and menuAppearanceMatches later recognises it by comparing
 * those same fields. resolveMenuAppearance doesn't use the presets: it reads only the content and
 * replaces blank or invalid values with fixed defaults.
 */
import { isDarkBackground, isHexColor } from '../siteColors';
import { DARK_ACCENT_PALETTES, DARK_LIST_ELEVATED_COLOR, darkMenuListHint } from '../theme/themePalettes';
import type { MenuPageContent } from './menuPageContent';

/** The appearance of the public menu: its ready-made palettes, and the defaults for blank fields. */

interface Palette {
  id: string;
  label: string;
  hint: string;
  /** The colour of the category titles. Defaults to that of the dish names. */
  category?: string;
  /**
   * Colours the subcategories, and also the prices if the list is dark.
   */
  accent: string;
  /**
   * Colours the dish names, and the category titles too if the palette has no category colour.
   */
  title: string;
  /**
   * Decides through isDarkBackground whether the palette is treated as light or dark.
   */
  listBg: string;
  /** The colour of raised surfaces in a dark list. */
  elevated?: string;
}

// oxfmt-ignore
const PALETTES: Palette[] = [
  { id: 'arancio-classico', label: 'Arancio classico', hint: 'Lista pesca — accenti arancio vivace',
    category: '#c04000', accent: '#e86000', title: '#2c1000', listBg: '#fff5ee' },
  { id: 'giallo-sole', label: 'Giallo sole', hint: 'Lista giallo pastello — accenti ambra dorato',
    category: '#c47800', accent: '#f5a500', title: '#3a2000', listBg: '#fffbee' },
  { id: 'ciclamino', label: 'Ciclamino', hint: 'Lista rosa antico — accenti magenta',
    category: '#6c0038', accent: '#9c0050', title: '#300018', listBg: '#fff0f5' },
  { id: 'rosso-scarlatto', label: 'Rosso scarlatto', hint: 'Lista rosa pallido — accenti cremisi',
    category: '#900810', accent: '#c01820', title: '#300408', listBg: '#fff0f0' },
  { id: 'viola-profondo', label: 'Viola profondo', hint: 'Lista lavanda — accenti viola profondo',
    category: '#340860', accent: '#4e1888', title: '#180430', listBg: '#f5f0ff' },
  { id: 'bordeaux', label: 'Bordeaux', hint: 'Lista crema — accenti bordeaux scuro',
    category: '#340408', accent: '#500a1a', title: '#180208', listBg: '#fff0f2' },
  { id: 'marrone-terra', label: 'Marrone terra', hint: 'Lista crema calda — accenti cacao',
    category: '#300e00', accent: '#4a1e00', title: '#1a0800', listBg: '#f8f3ed' },
  { id: 'bianco', label: 'Bianco', hint: 'Lista bianca — accenti grigio neutro',
    category: '#383838', accent: '#606060', title: '#1a1a1a', listBg: '#ffffff' },
  { id: 'grigio-chiaro', label: 'Grigio chiaro', hint: 'Lista grigio chiaro — accenti antracite',
    category: '#303030', accent: '#484848', title: '#1a1a1a', listBg: '#f4f4f4' },
  { id: 'verde-smeraldo', label: 'Verde smeraldo', hint: 'Lista menta — accenti verde foresta',
    category: '#0c3820', accent: '#1a5430', title: '#082010', listBg: '#eefaf2' },
  { id: 'blu-regale', label: 'Blu regale', hint: 'Lista azzurro — accenti blu royal',
    category: '#082490', accent: '#0f3ab0', title: '#041040', listBg: '#eef4fc' },
  { id: 'grafite', label: 'Grafite', hint: 'Lista scura grafite — accenti perla su antracite',
    accent: '#c0b8c0', title: '#f0eef0', listBg: '#1e1a1e', elevated: '#2c282c' },
  ...DARK_ACCENT_PALETTES.map((dark) => ({ ...dark, hint: darkMenuListHint(dark),
    category: dark.accent, title: '#ffffff', listBg: '#000000', elevated: DARK_LIST_ELEVATED_COLOR })),
];

/**
 * The defaults rely on the order of the destructuring: title and listBg must come before the
 * values that fall back on them. "giallo-sole" has a light list, so prices take the category
 * colour #c47800 and all surfaces are #fffbee. "grafite" has no category colour, so its category
 * titles take #f0eef0, its prices the accent #c0b8c0 and its raised surfaces #2c282c. A pure white
 * list gets #f9fafb behind the dishes, so that they still stand out from it.
 */
function menuAppearanceFromPreset({ accent, title, category = title, listBg, elevated = listBg }: Palette) {
  return {
    menuCategoryColor: category,
    menuSubcategoryColor: accent,
    menuDishNameColor: title,
    menuDishPriceColor: isDarkBackground(listBg) ? accent : category,
    menuListBackgroundColor: listBg,
    menuDishListBackgroundColor: listBg === '#ffffff' ? '#f9fafb' : elevated,
    menuCategoryAccordionBackgroundColor: elevated,
    menuSubcategoryAccordionBackgroundColor: elevated,
  };
}

type PresetColors = ReturnType<typeof menuAppearanceFromPreset>;

/**
 * Light palettes show the list colour as the last strip. Dark ones use it as the tray behind the
 * strips instead, and show the dish background as the last strip.
 */
function menuPresetSwatch(colors: PresetColors) {
  const { menuCategoryColor: category, menuSubcategoryColor: sub, menuListBackgroundColor: list } = colors;
  return isDarkBackground(list)
    ? {
        strips: [sub, category, colors.menuDishPriceColor, colors.menuDishListBackgroundColor],
        border: sub,
        tray: list,
      }
    : { strips: [category, sub, colors.menuDishNameColor, list], border: category, tray: undefined };
}

export const MENU_APPEARANCE_PRESETS = PALETTES.map((palette) => {
  const { id, label, hint } = palette;
  const appearance = menuAppearanceFromPreset(palette);
  return { id, label, hint, appearance, swatch: menuPresetSwatch(appearance) };
});

export type MenuAppearancePreset = (typeof MENU_APPEARANCE_PRESETS)[number];

/**
 * Checks only the fields that a preset sets, so font sizes and the description colour don't
 * matter. Only the content is trimmed and lowercased, which means that the colours in PALETTES
 * must be written in lower case, or their preset would never match.
 */
export const menuAppearanceMatches = (content: MenuPageContent, { appearance }: MenuAppearancePreset) =>
  Object.entries(appearance).every(
    ([key, color]) =>
      String(content[key as keyof PresetColors])
        .trim()
        .toLowerCase() === color,
  );

const colorOr = (text: string, fallback: string) => (isHexColor(text) ? text.trim() : fallback);

/** A number without a unit is in rem. */
function sizeOr(text: string, fallback: string): string {
  // Text that doesn't match gives an empty array, so number is undefined and the fallback is used.
  // "1.2" becomes "1.2rem" and "14px" stays as it is, but ".9rem" is rejected because a digit must
  // come before the point.
  const [, number, unit = 'rem'] = /^(\d+(?:\.\d+)?)(rem|em|px|ch)?$/i.exec(String(text).trim()) ?? [];
  return number ? number + unit : fallback;
}

/** Returns the list's appearance as CSS variables. */
export function resolveMenuAppearance(content: MenuPageContent) {
  const dishColor = colorOr(content.menuDishNameColor, '#1a1a1a');
  const dishSize = sizeOr(content.menuDishNameFontSize, '1rem');
  // The fallback for a blank or invalid price colour. It follows the dish names as soon as their
  // field has any text, even an invalid one: "red" gives #1a1a1a for both. Only if that field is
  // blank do prices become orange.
  const plainPrice = String(content.menuDishNameColor).trim() ? dishColor : '#e85d04';
  return {
    '--map-list-bg': colorOr(content.menuListBackgroundColor, '#ffffff'),
    '--map-cat-color': colorOr(content.menuCategoryColor, '#1a1a1a'),
    '--map-cat-size': sizeOr(content.menuCategoryFontSize, '1.06rem'),
    '--map-cat-accordion-bg': colorOr(content.menuCategoryAccordionBackgroundColor, '#ffffff'),
    '--map-sub-color': colorOr(content.menuSubcategoryColor, '#e85d04'),
    '--map-sub-size': sizeOr(content.menuSubcategoryFontSize, '0.95rem'),
    '--map-sub-accordion-bg': colorOr(content.menuSubcategoryAccordionBackgroundColor, '#ffffff'),
    '--map-dish-list-bg': colorOr(content.menuDishListBackgroundColor, '#f9fafb'),
    '--map-dish-color': dishColor,
    '--map-dish-name-size': dishSize,
    '--map-dish-price-color': colorOr(content.menuDishPriceColor, plainPrice),
    '--map-dish-price-size': sizeOr(content.menuDishPriceFontSize, dishSize),
    '--map-dish-desc-color': colorOr(content.menuDishDescriptionColor, '#6b7280'),
    '--map-dish-desc-size': sizeOr(content.menuDishDescriptionFontSize, '0.875rem'),
  };
}
