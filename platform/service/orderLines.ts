/*
 * Checks the dishes a client asks for against the current menu and turns them into order lines
 * with names, prices and kitchen stations. The client sends only IDs, quantities and notes; prices
 * come from the menu. Reading the body and pricing it are separate steps, so code that already has
 * wanted dishes can start at the second. One dish or option that can't be ordered refuses the
 * whole request.
 */
import { eurosToCents } from '../../src/core/text/money';
import { choiceProblems, choicesSurcharge } from '../../src/menu/modifiers/modifierChoices';
import type { ChosenOption, OrderingGroup } from '../../src/menu/modifiers/modifiersModel';
import type { OrderItem, OrderItemModifier } from '../../src/service/orders/ordersModel';
import { categories, dishes } from '../menu/catalogue';
import { modifiersByDish } from '../menu/dishModifiers';
import { availableDishes } from '../menu/dishes';
import { atLeast, integer, json, listOf, read, readAll, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Venue } from '../kit/store';

/** Turns the dishes of a request into priced order lines, using the current menu. */

export interface WantedDish {
  dishId: number;
  quantity: number;
  note?: string;
  modifiers?: ChosenOption[];
}

/**
 * Notes and options may be missing, but a dish needs its ID and a whole quantity of at least 1. An
 * empty list is refused here, so callers get at least one dish.
 */
export function readWantedDishes(body: unknown): WantedDish[] {
  const wanted = readAll(body, { items: listOf(json) }).items.map((line) => ({
    ...readAll(line, { dishId: integer, quantity: atLeast(1, integer) }),
    ...read(line, { note: text }),
    modifiers: (read(line, { modifiers: listOf(json) }).modifiers ?? []).map((option) =>
      readAll(option, { modifierId: integer, quantity: atLeast(1, integer) }),
    ),
  }));
  return wanted.length > 0 ? wanted : refuse(400, 'Aggiungi almeno un piatto.');
}

/** Returns the dishes that can be ordered now, and their options, by dish ID. */
export const readOffer = (venue: Venue) => ({
  dishes: new Map(availableDishes(venue).map((dish) => [dish.id, dish])),
  groups: new Map(modifiersByDish(venue).map(({ dishId, groups }) => [dishId, groups])),
});

/**
 * A caller with many orders can pass an offer it has read before; otherwise the menu is read anew
 * for each call.
 */
export function toOrderItems(
  venue: Venue,
  wanted: readonly WantedDish[],
  { ayceMode = false, offer = readOffer(venue) } = {},
): OrderItem[] {
  return wanted.map(({ dishId, quantity, note, modifiers = [] }) => {
    const dish = offer.dishes.get(dishId) ?? refuseSoldOut(nameOf(venue, dishId));
    const { surcharge, chosen } = priceOptions(offer.groups.get(dishId) ?? [], modifiers);
    // Guests pay a fixed price per person in this mode, so an option with a surcharge is refused.
    // Options that add nothing remain allowed.
    if (ayceMode && surcharge !== 0)
      refuse(
        400,
        `Le opzioni scelte per «${dish.name}» hanno un supplemento: in All You Can Eat non si può.`,
      );
    // Name and price are copied into the line, so it keeps them when the menu changes. The price
    // is for one portion with its options, added in cents to avoid fractions: 7.9 and 1.5 give 790
    // + 150 = 940 cents, or 9.4.
    return {
      id: venue.store.nextId('orderItems'),
      dishId,
      dishName: dish.name,
      dishPrice: (eurosToCents(dish.price) + eurosToCents(surcharge)) / 100,
      quantity,
      deliveredQuantity: 0,
      kdsStation: categories(venue).get(dish.categoryId).kdsStation,
      modifiers: chosen,
      note: note?.trim() || null,
    };
  });
}

/**
 * Looks among all dishes, not just those on offer, so that a sold-out dish can be named in the
 * message. A deleted one gets a general description.
 */
const nameOf = (venue: Venue, dishId: number) =>
  dishes(venue).find(({ id }) => id === dishId)?.name ?? 'Un piatto del carrello';

const refuseSoldOut = (name: string) =>
  refuse(409, `«${name}» non è più disponibile: toglilo per inviare il resto.`);

function priceOptions(groups: readonly OrderingGroup[], wanted: readonly ChosenOption[]) {
  // Keyed by option ID: if an option is sent twice, the last quantity counts.
  const selection = new Map(wanted.map(({ modifierId, quantity }) => [modifierId, quantity]));
  const options = new Map(groups.flatMap((group) => group.options).map((option) => [option.id, option]));

  // Runs before the check of the group rules, so a guest whose option has vanished or sold out is
  // told that, not that a choice is missing.
  const chosen = [...selection].map(([modifierId, quantity]): OrderItemModifier => {
    const option = options.get(modifierId) ?? refuse(409, "Un'opzione scelta non c'è più: scegli di nuovo.");
    if (!option.available) refuseSoldOut(option.name);
    return { action: option.kind, name: option.name, quantity };
  });
  // Only the first problem is reported; the guest meets the next one after correcting it.
  const [problem] = choiceProblems(groups, selection);
  if (problem) refuse(400, problem.message);
  return { surcharge: choicesSurcharge(groups, selection), chosen };
}
