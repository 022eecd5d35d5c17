import { counted } from '../../core/text/values';
import type { MenuPageContent } from './menuPageContent';
import { chosenIds, type Items } from './visibleItems';

/** The lines that sum up the sections of the menu page. */

export function slideshowSummary({ slideshowEnabled, images, effect, duration }: MenuPageContent): string {
  if (!slideshowEnabled) return 'Slideshow disabilitato';
  const count = images.filter(Boolean).length;
  return count > 0
    ? `${counted(count, 'immagine', 'immagini')} · ${effect} · ${duration / 1000}s`
    : 'Abilitato · nessuna immagine caricata';
}

export function menuPageCategoriesSummary(
  content: MenuPageContent,
  categories: Items,
  subCategories: Items,
): string {
  if (categories.length === 0) return 'Nessuna categoria';
  const shown = chosenIds(content.visibleCategories, categories).length;
  const summary = `${shown === categories.length ? shown : `${shown} di ${categories.length}`} categorie visibili`;
  if (subCategories.length === 0) return summary;
  const shownBelow = chosenIds(content.visibleSubCategories, subCategories).length;
  return shownBelow === subCategories.length
    ? `${summary} · tutte le sottocategorie`
    : `${summary} · ${shownBelow} di ${subCategories.length} sottocategorie`;
}
