/*
 * Defines the sections of the menu page editor and turns the current content into the one-line
 * summary and the field count of a section. The list of names is the source of the section type,
 * and the metadata and summaries are keyed by that type. Summaries that depend on the catalogue go
 * through chosenIds, so ids of items that are not in the given lists don't inflate the numbers.
 */
import { pluralize } from '../../core/text/values';
import { summarizeClosing, truncateSummary, type SectionMeta } from '../editor/contentModel';
import type { MenuPageContent } from './menuPageContent';
import { chosenIds, type Items } from './visibleItems';

/** The sections of the menu page, and their summaries. */

export const MENU_PAGE_SECTIONS = [
  'slideshow',
  'appearance',
  'courseBox',
  'allergens',
  'categories',
  'closing',
] as const;

/**
 * The union comes from the tuple above, so a name added there makes the compiler demand an entry
 * in the metadata record.
 */
export type MenuPageSection = (typeof MENU_PAGE_SECTIONS)[number];

/**
 * The 0 for categories is not what menuPageSectionFieldCount returns: it takes the longer of the
 * two catalogue lists, and at least 1. With 4 categories and 9 subcategories it returns 9.
 */
export const MENU_PAGE_SECTION_META: Record<MenuPageSection, SectionMeta> = {
  slideshow: { title: 'Slideshow immagini', fieldCount: 7 },
  appearance: { title: 'Aspetto menu pubblico', fieldCount: 12 },
  courseBox: { title: 'Box stato portate (al tavolo)', fieldCount: 9 },
  allergens: { title: 'Filtro allergeni per il cliente', fieldCount: 8 },
  categories: { title: 'Categorie e sottocategorie visibili', fieldCount: 0 },
  closing: { title: 'Sezione di chiusura', fieldCount: 8 },
};

/** The section for visible categories has as many switches as the catalogue has entries. */
export const menuPageSectionFieldCount = (
  section: MenuPageSection,
  categories: Items,
  subCategories: Items,
): number =>
  section === 'categories'
    ? Math.max(categories.length, subCategories.length, 1)
    : MENU_PAGE_SECTION_META[section].fieldCount;

/**
 * The object is built in full before one entry is picked, so all the summaries are computed on
 * each call and must cope with whatever content and catalogue they get, even when another section
 * was asked for.
 */
export const summarizeMenuPageSection = (
  section: MenuPageSection,
  content: MenuPageContent,
  categories: Items,
  subCategories: Items,
) =>
  ({
    slideshow: slideshowSummary(content),
    appearance: 'Colori, font e anteprima lista menu',
    courseBox: truncateSummary(content.courseBoxTitle) || 'Stato delle portate · testi e colori',
    allergens: allergensSummary(content, categories),
    categories: menuPageCategoriesSummary(content, categories, subCategories),
    closing: summarizeClosing(content),
  })[section];

/**
 * A disabled filter hides its scope and styling from the summary. Otherwise one non-blank title or
 * colour is enough to add the suffix for a custom look.
 */
function allergensSummary(content: MenuPageContent, categories: Items): string {
  if (!content.allergenFilterEnabled) return 'Non offerto ai clienti';
  // Blank or whitespace-only values count as not customized.
  const isCustom = [
    content.allergenFilterTitle,
    content.allergenFilterBgColor,
    content.allergenFilterTextColor,
    content.allergenFilterAccentColor,
  ].some((text) => String(text).trim());
  return allergenScope(content, categories) + (isCustom ? ' · aspetto personalizzato' : '');
}

function allergenScope(content: MenuPageContent, categories: Items): string {
  const { allergenFilterPlacement: placement, allergenFilterCategories: choice } = content;
  // TOP is tested first because a single filter above the menu makes the choice of categories
  // irrelevant to the summary.
  if (placement === 'TOP') return 'Un filtro solo, sopra tutto il menu';
  // Null means no restriction, so there is nothing to count; an empty array is different and means
  // that no category was chosen.
  if (choice === null) {
    return placement === 'CATEGORY'
      ? 'Un filtro per categoria, sottocategorie comprese'
      : 'Attivo in ogni categoria e sottocategoria con piatti';
  }
  // With categories 3, 5 and 8 and the choice ["3", "9"], only 3 matches, which gives 1 out of 3.
  // If the category list is empty, the stored choice is counted as it is and also serves as the
  // total, so two ids read as 2 out of 2.
  const count = (categories.length > 0 ? chosenIds(choice, categories) : choice).length;
  return count === 0
    ? 'Acceso ma in nessuna categoria: non compare'
    : `Attivo in ${pluralize(count, 'categoria', 'categorie')} su ${categories.length || count}`;
}

export function slideshowSummary({ slideshowEnabled, images, effect, duration }: MenuPageContent): string {
  if (!slideshowEnabled) return 'Slideshow disabilitato';
  // Empty image slots are skipped, so ["a.jpg", ""] counts as one image. The duration is divided
  // by 1000 below, so 4500 is shown as 4.5s.
  const count = images.filter(Boolean).length;
  return count > 0
    ? `${pluralize(count, 'immagine', 'immagini')} · ${effect} · ${duration / 1000}s`
    : 'Abilitato · nessuna immagine caricata';
}

export function menuPageCategoriesSummary(
  content: MenuPageContent,
  categories: Items,
  subCategories: Items,
): string {
  if (categories.length === 0) return 'Nessuna categoria';
  // A null choice selects every category, so the total stands alone. With 3 of 5 chosen the text
  // starts with "3 di 5"; with all 5 it starts with just "5".
  const shown = chosenIds(content.visibleCategories, categories).length;
  const summary = `${shown === categories.length ? shown : `${shown} di ${categories.length}`} categorie visibili`;
  // Without subcategories the second half is left out, since 0 of 0 would otherwise read as all of
  // them being visible.
  if (subCategories.length === 0) return summary;
  const shownBelow = chosenIds(content.visibleSubCategories, subCategories).length;
  return shownBelow === subCategories.length
    ? `${summary} · tutte le sottocategorie`
    : `${summary} · ${shownBelow} di ${subCategories.length} sottocategorie`;
}
