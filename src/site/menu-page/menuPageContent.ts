/*
 * Defines the content of the menu page and converts it from and to the stored JSON. Reading merges
 * the JSON over a base and then repairs the fields whose values could be out of range, so the form
 * can rely on four images, a known effect and a valid duration. Storing leaves out what reading
 * can fill in again. MENU_PAGE bundles both directions with the defaults for the shared page
 * editor.
 */
import { isText } from '../../core/text/json';
import { mergeContentJson, type ClosingContent, type PageKind } from '../editor/contentModel';

/** Optional colours, sizes and texts. The site decides while they are blank. Blank ones aren't stored. */
export const MENU_PAGE_OPTIONAL_STRING_KEYS = [
  'allergenFilterTitle',
  'allergenFilterBgColor',
  'allergenFilterTextColor',
  'allergenFilterAccentColor',
  'menuCategoryColor',
  'menuSubcategoryColor',
  'menuDishNameColor',
  'menuDishDescriptionColor',
  'menuDishPriceColor',
  'menuListBackgroundColor',
  'menuDishListBackgroundColor',
  'menuCategoryAccordionBackgroundColor',
  'menuSubcategoryAccordionBackgroundColor',
  'menuCategoryFontSize',
  'menuSubcategoryFontSize',
  'menuDishNameFontSize',
  'menuDishPriceFontSize',
  'menuDishDescriptionFontSize',
  'courseBoxTitle',
  'courseBoxFinishLabel',
  'courseBoxHeaderBgColor',
  'courseBoxHeaderColor',
  'courseBoxFinishBtnColor',
  'courseStatusPendingColor',
  'courseStatusConfirmedColor',
  'courseStatusReadyColor',
  'courseStatusDeliveredColor',
] as const;

/**
 * Derived from the list above, so a new key there also becomes a field of the content, gets a
 * blank default and is dropped from storage while blank.
 */
export type OptionalTextKey = (typeof MENU_PAGE_OPTIONAL_STRING_KEYS)[number];
type OptionalTexts = Record<OptionalTextKey, string>;

/**
 * The ids are also the values that the parser accepts. Any other effect is replaced by that of the
 * base.
 */
export const SLIDESHOW_EFFECTS = [
  { id: 'fade', label: 'Dissolvenza' },
  { id: 'zoom', label: 'Zoom' },
  { id: 'slide', label: 'Scorrimento' },
] as const;

/** Ids as strings, or null for all, including future ones. */
export type IdChoice = string[] | null;

export interface MenuPageContent extends ClosingContent, OptionalTexts {
  slideshowEnabled: boolean;
  /** Always four entries. Unused ones are empty. */
  images: string[];
  effect: (typeof SLIDESHOW_EFFECTS)[number]['id'];
  /** The time for each image, in milliseconds. */
  duration: number;
  visibleCategories: IdChoice;
  visibleSubCategories: IdChoice;
  allergenFilterEnabled: boolean;
  allergenFilterOpenByDefault: boolean;
  allergenFilterCategories: IdChoice;
  allergenFilterPlacement: 'TOP' | 'CATEGORY' | 'SUBCATEGORY';
}

export const MENU_PAGE_DEFAULTS: MenuPageContent = {
  slideshowEnabled: true,
  images: ['', '', '', ''],
  effect: 'fade',
  duration: 5000,
  visibleCategories: null,
  visibleSubCategories: null,
  allergenFilterEnabled: false,
  allergenFilterOpenByDefault: false,
  allergenFilterCategories: null,
  allergenFilterPlacement: 'SUBCATEGORY',
  closingEnabled: true,
  closingImageUrl: '',
  closingOverlay: 'rgba(0,0,0,0.5)',
  closingTitle: '',
  closingText: '',
  closingCta1Text: '',
  closingCta1Link: 'prenotazioni',
  closingCta2Text: '',
  closingCta2Link: '',
  ...(Object.fromEntries(MENU_PAGE_OPTIONAL_STRING_KEYS.map((key) => [key, ''])) as OptionalTexts),
};

/**
 * Keeps each image on screen for 1.5 to 15 seconds: 800 becomes 1500 and 99000 becomes 15000. NaN
 * would pass through, so the parser checks for it first.
 */
export const clampSlideDuration = (milliseconds: number) =>
  Math.round(Math.min(15_000, Math.max(1500, milliseconds)));

/**
 * Anything but an array means that all are shown. An empty array stays empty, which means that
 * none are.
 */
const readIds = (choice: unknown): IdChoice => (Array.isArray(choice) ? choice.map(String) : null);

/**
 * The base supplies the fields that the JSON doesn't mention. It is the defaults for a stored
 * page, but can also be the content on screen, so that an AI draft changes only what it contains.
 */
export function parseMenuPageContent(json: string, base = MENU_PAGE_DEFAULTS): MenuPageContent {
  const merged = mergeContentJson(json, base);
  const { images, effect, allergenFilterPlacement: placement } = merged;
  const duration = Number.parseFloat(String(merged.duration));
  // The repaired fields come after the spread, so that they replace the merged ones. Four blanks
  // are appended before the cut to four: ["", "b"] becomes ["", "b", "", ""], and a longer list
  // loses its end. An unknown placement becomes SUBCATEGORY, whatever the base has.
  return {
    ...merged,
    visibleCategories: readIds(merged.visibleCategories),
    visibleSubCategories: readIds(merged.visibleSubCategories),
    allergenFilterCategories: readIds(merged.allergenFilterCategories),
    images: [...(Array.isArray(images) ? images : []), ...MENU_PAGE_DEFAULTS.images]
      .slice(0, 4)
      .map((url: unknown) => (isText(url) ? url : '')),
    duration: Number.isNaN(duration) ? base.duration : clampSlideDuration(duration),
    effect: SLIDESHOW_EFFECTS.some(({ id }) => id === effect) ? effect : base.effect,
    allergenFilterPlacement: placement === 'TOP' || placement === 'CATEGORY' ? placement : 'SUBCATEGORY',
  };
}

export function serializeMenuPageContent(content: MenuPageContent): string {
  // A shallow copy, so the deletions below don't touch the content that is being edited. Empty
  // image slots are dropped, so images after a gap move forward when the page is read again.
  const stored: Partial<MenuPageContent> = { ...content, images: content.images.filter(Boolean) };
  for (const key of MENU_PAGE_OPTIONAL_STRING_KEYS) {
    if (String(content[key]).trim() === '') delete stored[key];
  }
  // Reading with the defaults restores this value. With another base, a missing placement takes
  // the one of that base.
  if (stored.allergenFilterPlacement === 'SUBCATEGORY') delete stored.allergenFilterPlacement;
  return JSON.stringify(stored);
}

export const MENU_PAGE: PageKind<MenuPageContent> = {
  pageType: 'menu',
  pageLabel: 'menu',
  defaults: MENU_PAGE_DEFAULTS,
  parse: parseMenuPageContent,
  serialize: serializeMenuPageContent,
};
