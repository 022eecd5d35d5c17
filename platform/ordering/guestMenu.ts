/*
 * Serves a venue's public details, its menu and the modifiers of its dishes to guests, whom the
 * guest guard matches to a venue by the slug in the address. For the menu, smartMenu first decides
 * what the page opens with: one menu, a list of menus to choose from, or the whole offer.
 * guestMenuOf then groups the available dishes by category and describes them in the guest's
 * language. The takeaway and kiosk routes build their menus with guestMenuOf too, passing their
 * own dish ids.
 */
import { byDisplayOrder, type Translations } from '../../src/menu/categories/categoriesModel';
import type { Dish } from '../../src/menu/dishes/dishesModel';
import type {
  PublicDish,
  PublicMenuCategory,
  PublicVenueInfo,
  SmartMenu,
} from '../../src/ordering/publicVenueModel';
import { categories } from '../menu/catalogue';
import { modifiersByDish } from '../menu/dishModifiers';
import { availableDishes } from '../menu/dishes';
import { guest, type GuestRequest } from './guests';
import { reviewSettings } from './guestFeedback';
import { issuesInvoices } from '../cassa/fiscal';
import type { Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { loyaltyProgram } from '../marketing/loyalty';
import { visibleMenus } from '../menu/menus';
import { paymentOffer } from '../cassa/paymentOffer';
import { takesKioskOrders } from '../venue/kioskSettings';

/** The venue and its menu, as guests see them, in their language. */

function describeVenue({ restaurant, venue }: GuestRequest): PublicVenueInfo {
  const reviews = reviewSettings(venue).get();
  const { menuDefaultLocale } = restaurant;
  // The default language is left out of menuLocales: with default 'it' and locales 'it' and 'en',
  // guests get just 'en' there. The Google link is null while its prompt is off, even if an
  // address is stored.
  return {
    name: restaurant.name,
    menuDefaultLocale,
    menuLocales: restaurant.menuLocales.filter((locale) => locale !== menuDefaultLocale),
    ayceEnabled: restaurant.ayceEnabled,
    aycePrice: restaurant.aycePrice,
    ayceDefaultMaxPerTable: restaurant.ayceDefaultMaxPerTable,
    ...paymentOffer(restaurant),
    fiscalInvoiceEnabled: issuesInvoices(venue),
    kioskEnabled: takesKioskOrders(restaurant),
    loyaltyEnabled: loyaltyProgram(venue).get().enabled,
    anonymousNotesEnabled: restaurant.anonymousNotesEnabled,
    dishReviewsEnabled: reviews.reviewsEnabled,
    googleReviewUrl: reviews.googleReviewPromptEnabled ? reviews.googleReviewUrl : null,
  };
}

/** Returns the text in the guest's language, or the original if there is no translation. */
const translated = (text: string, translations: Translations, locale: string) =>
  translations[locale]?.trim() || text;

/**
 * Fields are picked one by one, so a new field of Dish doesn't reach guests until it is added
 * here. A text without a translation, allergens included, appears in the original language instead
 * of being left out.
 */
const describeDish = (dish: Stored<Dish>, locale: string): PublicDish => ({
  id: dish.id,
  name: translated(dish.name, dish.nameTranslations, locale),
  price: dish.price,
  description: translated(dish.description, dish.descriptionTranslations, locale),
  allergens: translated(dish.allergens, dish.allergensTranslations, locale),
  allergenCodes: dish.allergenCodes,
  allergensDeclared: dish.allergensDeclared,
  rawMaterialsInfo: translated(dish.rawMaterialsInfo, dish.rawMaterialsInfoTranslations, locale),
  featured: dish.featured,
  showPriceOnMenu: dish.showPriceOnMenu,
  showRawMaterialsOnMenu: dish.showRawMaterialsOnMenu,
  showAllergensOnMenu: dish.showAllergensOnMenu,
  foodBadge: dish.foodBadge,
  imageUrl: dish.imageUrl,
  maxPerTable: dish.maxPerTable,
  ayceMaxPerTable: dish.ayceMaxPerTable,
});

/**
 * Without dishIds, the menu has every available dish. An empty list is different: includes gives
 * false for each dish, ?? keeps that false, and the menu comes out empty. Ids of unavailable
 * dishes are ignored.
 */
export function guestMenuOf(venue: Venue, locale: string, dishIds?: readonly number[]): PublicMenuCategory[] {
  const offered = availableDishes(venue).filter(({ id }) => dishIds?.includes(id) ?? true);
  // A category left without dishes is dropped, and a dish whose categoryId matches no category
  // doesn't appear.
  return categories(venue)
    .all()
    .toSorted(byDisplayOrder)
    .map(({ id, name, nameTranslations }) => ({
      id,
      name: translated(name, nameTranslations, locale),
      dishes: offered.filter(({ categoryId }) => categoryId === id).map((dish) => describeDish(dish, locale)),
    }))
    .filter((category) => category.dishes.length > 0);
}

function smartMenu(venue: Venue, now: Date, locale: string, menuId: number): SmartMenu {
  const shown = visibleMenus(venue, now);
  // A single visible menu opens whatever menuId says. With several, an id that isn't visible now
  // finds nothing, and the guest gets the list again.
  const chosen = shown.length === 1 ? shown[0] : shown.find(({ id }) => id === menuId);
  if (chosen)
    return { mode: 'single-menu', menu: { categories: guestMenuOf(venue, locale, chosen.dishIds) } };
  if (shown.length === 0) return { mode: 'all-dishes', categories: guestMenuOf(venue, locale) };
  // Counts what can be ordered now: a menu with dishes 1, 2 and 3 shows 2 while dish 2 is
  // unavailable.
  const offered = new Set(availableDishes(venue).map(({ id }) => id));
  return {
    mode: 'menu-list',
    menus: shown.map(({ id, name, description, imageUrl, dishIds }) => ({
      id,
      name,
      description,
      imageUrl,
      dishCount: dishIds.filter((id) => offered.has(id)).length,
    })),
  };
}

export function guestMenuRoutes(server: Server): void {
  server.get('/api/public/:slug/info', guest, describeVenue);

  // Without menuId, Number gives NaN, which equals no id, so several visible menus lead to the
  // list.
  server.get('/api/public/:slug/smart-menu', guest, ({ platform, venue, query }) =>
    smartMenu(venue, platform.clock.now(), query.lang ?? '', Number(query.menuId)),
  );

  server.get('/api/public/:slug/dish-modifiers', guest, ({ venue }) => modifiersByDish(venue));
}
