import { asArray } from '../core/text/values';
import type { Dish } from '../menu/dishes/dishesModel';
import type { DeliveryFeeBand, TablePaymentMode } from '../venue/restaurant';

/** What a venue tells its guests. Servers leave out what they don't know. */
export interface PublicVenueInfo {
  name?: string;
  customDomain?: string | null;
  menuDefaultLocale?: string;
  /** The languages besides the default one. */
  menuLocales?: string[];

  ayceEnabled?: boolean;
  /** For each person, in euros. */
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

/** A dish as guests read it, in their language. */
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

/** How the menu is offered: a choice of menus, one of them, or all that can be ordered. */
export type SmartMenu =
  | { mode: 'menu-list'; menus: PublicMenuSummary[] }
  | { mode: 'single-menu'; menu: { categories: PublicMenuCategory[] } }
  | { mode: 'all-dishes'; categories: PublicMenuCategory[] };

/** Guests are charged by the price: it is a number here, however it was sent. */
export const readDishes = (dishes: unknown) =>
  asArray<PublicDish>(dishes).map((dish) => ({ ...dish, price: Number(dish.price) || 0 }));

/** The dishes that the answer brings; none while a menu has yet to be chosen. */
export function categoriesOf(menu: SmartMenu | undefined): PublicMenuCategory[] {
  const sent = menu?.mode === 'single-menu' ? menu.menu?.categories : undefined;
  return asArray<PublicMenuCategory>(menu?.mode === 'all-dishes' ? menu.categories : sent).map(
    (category) => ({ ...category, dishes: readDishes(category.dishes) }),
  );
}
