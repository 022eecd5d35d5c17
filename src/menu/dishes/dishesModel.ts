import type { EuAllergenCode } from '../allergens/allergens';
import { byDisplayOrder, type Translations } from '../categories/categoriesModel';

export type FoodBadgeCode = 'FRESCO' | 'CONGELATO' | 'DASCALDARE' | 'DACUCINARE';

/** What a guest orders, the kitchen prepares and the receipt taxes. */
export interface Dish {
  id: number;
  categoryId: number;
  subcategoryId: number | null;
  name: string;
  description: string;
  ingredients: string;
  /** Free words beside the declared allergens. */
  allergens: string;
  /** Only a declaration counts: without one, nothing is known about the dish. */
  allergenCodes: EuAllergenCode[] | null;
  allergensDeclared: boolean;
  rawMaterialsInfo: string;
  /** In euros: 12.5 is 12,50 €. */
  price: number;
  imageUrl: string | null;
  available: boolean;
  active: boolean;
  displayOrder: number;
  maxPerTable: number | null;
  ayceMaxPerTable: number | null;
  featured: boolean;
  showPriceOnMenu: boolean;
  showRawMaterialsOnMenu: boolean;
  showAllergensOnMenu: boolean;
  foodBadge: FoodBadgeCode | null;
  vatRate: string | null;
  vatClass: string | null;
  kioskAvailable: boolean;
  takeawayAvailable: boolean;
  beachAvailable?: boolean;
  nameTranslations: Translations;
  descriptionTranslations: Translations;
  ingredientsTranslations: Translations;
  allergensTranslations: Translations;
  rawMaterialsInfoTranslations: Translations;
}

/** The platform may leave out, or send as null, what is empty. */
export const normalizeDish = (sent: Dish): Dish => ({
  ...sent,
  subcategoryId: sent.subcategoryId ?? null,
  description: sent.description ?? '',
  ingredients: sent.ingredients ?? '',
  allergens: sent.allergens ?? '',
  allergenCodes: sent.allergenCodes ?? null,
  rawMaterialsInfo: sent.rawMaterialsInfo ?? '',
  imageUrl: sent.imageUrl ?? null,
  maxPerTable: sent.maxPerTable ?? null,
  ayceMaxPerTable: sent.ayceMaxPerTable ?? null,
  foodBadge: sent.foodBadge ?? null,
  vatRate: sent.vatRate ?? null,
  vatClass: sent.vatClass ?? null,
  nameTranslations: sent.nameTranslations ?? {},
  descriptionTranslations: sent.descriptionTranslations ?? {},
  ingredientsTranslations: sent.ingredientsTranslations ?? {},
  allergensTranslations: sent.allergensTranslations ?? {},
  rawMaterialsInfoTranslations: sent.rawMaterialsInfoTranslations ?? {},
});

/** Nobody has said what the dish contains. Codes that it holds all the same were read out of its note. */
export const isAllergenUndeclared = (dish: Partial<Dish>) => dish.allergensDeclared !== true;

/** Whether a venue's dishes are taxed as their owner wants. */
export interface DishVatNotice {
  /** All rates are still the former default, which nobody chose or confirmed. */
  show: boolean;
  dishesWithoutRate: number;
  dishesAtLegacyRate: number;
}

/** Dishes stand in the same order as their categories: by position, then by id. */
export const compareByDisplayOrder = byDisplayOrder;
