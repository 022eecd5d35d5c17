/** The two levels of the catalogue. */

/** From a menu language's code to the text in that language. */
export type Translations = Record<string, string>;

export interface Category {
  id: number;
  name: string;
  displayOrder?: number;
  active: boolean;
  backgroundImageUrl: string;
  backgroundColor: string;
  nameTranslations: Translations;
  /** The kitchen station that prepares its dishes. */
  kdsStation: string | null;
}

export interface SubCategory {
  id: number;
  name: string;
  categoryId: number;
  displayOrder?: number;
  active: boolean;
  backgroundImageUrl: string;
  backgroundColor: string;
  nameTranslations: Translations;
  preface: string;
  prefaceTranslations: Translations;
  prefaceBackgroundColor: string;
  prefaceColor: string;
}

/** The order in which every screen lists categories, sub-categories and dishes. */
export function byDisplayOrder(
  left: { id: number; displayOrder?: number },
  right: { id: number; displayOrder?: number },
): number {
  return (left.displayOrder ?? 0) - (right.displayOrder ?? 0) || left.id - right.id;
}
