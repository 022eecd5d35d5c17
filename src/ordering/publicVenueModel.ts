import { asArray } from '../core/text/values';
import type { Dish } from '../menu/dishes/dishesModel';
import type { DeliveryFeeBand, TablePaymentMode } from '../venue/restaurant';

/** The public data of a venue. Servers leave out fields that they don't know. */
export interface PublicVenueInfo {
  name?: string;
  customDomain?: string | null;
  menuDefaultLocale?: string;
  /** The languages besides the default one. */
  menuLocales?: string[];

  ayceEnabled?: boolean;
  /** Per person, in euros. */
  aycePrice?: number | null;
  ayceDefaultMaxPerTable?: number | null;
  copertoCents?: number;
  takeawayEnabled?: boolean;
  deliveryEnabled?: boolean;
  deliveryFeeCents?: number;
  deliveryEstimatedMinutes?: number | null;
  deliveryFeeBands?: DeliveryFeeBand[];
  kioskEnabled?: boolean;

  tablePaymentMode?: TablePaymentMode;
  stripePaymentsEnabled?: boolean;
  minOnlinePaymentCents?: number;
  tipsEnabled?: boolean;
  romanaBillEnabled?: boolean;
  fiscalEnabled?: boolean;
  fiscalInvoiceEnabled?: boolean;

  dishReviewsEnabled?: boolean;
  googleReviewUrl?: string | null;
  anonymousNotesEnabled?: boolean;
  loyaltyEnabled?: boolean;
}

/** A dish as guests see it, in their language. */
export type PublicDish = Pick<Dish, 'id' | 'name' | 'price'> &
  Partial<
    Pick<
      Dish,
      | 'description'
      | 'allergens'
      | 'allergenCodes'
      | 'allergensDeclared'
      | 'rawMaterialsInfo'
      | 'featured'
      | 'showPriceOnMenu'
      | 'showRawMaterialsOnMenu'
      | 'showAllergensOnMenu'
      | 'foodBadge'
      | 'imageUrl'
      | 'maxPerTable'
      | 'ayceMaxPerTable'
    >
  >;

export interface PublicMenuCategory {
  id: number;
  name: string;
  dishes: PublicDish[];
}

export interface PublicMenuSummary {
  id: number;
  name: string;
  description?: string;
  imageUrl?: string;
  dishCount?: number;
}

/** Guests first see a list of menus, a single menu, or all dishes that can be ordered. */
export type SmartMenu =
  | { mode: 'menu-list'; menus: PublicMenuSummary[] }
  | { mode: 'single-menu'; menu: { categories: PublicMenuCategory[] } }
  | { mode: 'all-dishes'; categories: PublicMenuCategory[] };

/** Returns how many units of the dish one order may contain, or null if there is no limit. */
export const dishLimit = (dish: PublicDish, ayce: boolean, ayceDefault: number | undefined) =>
  (ayce ? (dish.ayceMaxPerTable ?? ayceDefault) : dish.maxPerTable) ?? null;

/** Converts the price to a number, whatever the server sends, because guests are charged by it. */
export const readDishes = (dishes: unknown) =>
  asArray<PublicDish>(dishes).map((dish) => ({ ...dish, price: Number(dish.price) || 0 }));

/** Returns no categories while the guest still has to choose a menu. */
export function categoriesOf(menu: SmartMenu | undefined): PublicMenuCategory[] {
  const sent = menu?.mode === 'single-menu' ? menu.menu?.categories : undefined;
  return asArray<PublicMenuCategory>(menu?.mode === 'all-dishes' ? menu.categories : sent).map(
    (category) => ({ ...category, dishes: readDishes(category.dishes) }),
  );
}
