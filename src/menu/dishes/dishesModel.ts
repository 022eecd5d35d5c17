import type { EuAllergenCode } from '../allergens/allergens';
import { byDisplayOrder, type Translations } from '../categories/categoriesModel';
import { withDefaults } from '../../core/http/withDefaults';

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

export const normalizeDish = withDefaults<Dish>({
  subcategoryId: null,
  name: '',
  description: '',
  ingredients: '',
  allergens: '',
  allergenCodes: null,
  rawMaterialsInfo: '',
  imageUrl: null,
  maxPerTable: null,
  ayceMaxPerTable: null,
  foodBadge: null,
  vatRate: null,
  vatClass: null,
  nameTranslations: {},
  descriptionTranslations: {},
  ingredientsTranslations: {},
  allergensTranslations: {},
  rawMaterialsInfoTranslations: {},
});

/** Stands at a price of nothing, wherever one is set. */
export const FREE_DISH_NOTE = 'A 0,00 € i clienti lo ordinano gratis.';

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
