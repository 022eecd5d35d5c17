import type { EuAllergenCode } from '../allergens/allergens';
import { byDisplayOrder, type Translations } from '../categories/categoriesModel';
import { withDefaults } from '../../core/http/withDefaults';

export type FoodBadgeCode = 'FRESCO' | 'CONGELATO' | 'DASCALDARE' | 'DACUCINARE';

export interface Dish {
  id: number;
  categoryId: number;
  subcategoryId: number | null;
  name: string;
  description: string;
  ingredients: string;
  /** Free text that is shown beside the declared allergens. */
  allergens: string;
  /** Only reliable if `allergensDeclared` is true. Otherwise, nothing is known about the dish. */
  allergenCodes: EuAllergenCode[] | null;
  allergensDeclared: boolean;
  rawMaterialsInfo: string;
  /** In euros, not cents. */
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

/** Shown at every price field that contains 0. */
export const FREE_DISH_NOTE = 'A 0,00 € i clienti lo ordinano gratis.';

/** True if nobody has declared the allergens. Any codes were then only guessed from the note. */
export const isAllergenUndeclared = (dish: Partial<Dish>) => dish.allergensDeclared !== true;

/** Dishes whose VAT rate may be wrong. */
export interface DishVatNotice {
  /** True while all rates are still the old default, which nobody has chosen or confirmed. */
  show: boolean;
  dishesWithoutRate: number;
  dishesAtLegacyRate: number;
}

/** Dishes are sorted like their categories: by position, then by ID. */
export const compareByDisplayOrder = byDisplayOrder;
