/*
 * Manages the choices that come with a dish, such as extras or ways of cooking, and serves them
 * over HTTP. A group keeps its options inside its own record, so changing an option means storing
 * the group's whole `modifiers` list again. Separate link records tie dishes to groups and can
 * override whether a choice is required. modifiersByDish joins links and groups into what each
 * dish really asks, and both the ordering endpoint and withoutRequiredChoice build on that result.
 */
import { EU_ALLERGEN_CODES } from '../../src/menu/allergens/allergens';
import type {
  DishModifierGroup,
  DishModifierLink,
  DishModifierOption,
  OrderingGroup,
} from '../../src/menu/modifiers/modifiersModel';
import { dishes, modifierGroups, modifierLinks } from './catalogue';
import {
  atLeast,
  decimal,
  filledText,
  flag,
  integer,
  listOf,
  oneOf,
  orNull,
  read,
  readAll,
  text,
} from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { staff } from '../venue/staff';

/** Option groups, and the dishes that they belong to. */

type GroupFields = Partial<Omit<DishModifierGroup, 'id' | 'modifiers'>>;
type OptionFields = Partial<Omit<DishModifierOption, 'id'>>;

/**
 * Positions can repeat, so the lower id breaks the tie. With groups at 0, 1 and 2, removing the
 * first leaves two, and the next new group gets position 2 as well.
 */
const byPosition = (left: { id: number; position: number }, right: { id: number; position: number }) =>
  left.position - right.position || left.id - right.id;

export function addModifierGroup(
  venue: Venue,
  fields: GroupFields & Pick<DishModifierGroup, 'name'>,
): Stored<DishModifierGroup> {
  // The defaults come before `fields`, so whatever the caller gives wins. The number of existing
  // groups as position puts a new one at the end, and a null `maxChoices` means that there is no
  // upper limit.
  const group = {
    description: null,
    position: modifierGroups(venue).all().length,
    minChoices: 0,
    maxChoices: null,
    maxFree: 0,
    multiMax: null,
    active: true,
    ...fields,
  };
  // Runs before the store is touched, so a refused group leaves nothing behind.
  checkCounts(group);
  return modifierGroups(venue).add({ ...group, modifiers: [] });
}

export function changeModifierGroup(
  venue: Venue,
  id: number,
  fields: GroupFields,
): Stored<DishModifierGroup> {
  // Checks the stored group with the changes applied, because a request may send just one of the
  // two counts. With a stored minimum of 2, a lone `maxChoices` of 1 is refused.
  checkCounts({ ...modifierGroups(venue).get(id), ...fields });
  return modifierGroups(venue).change(id, fields);
}

function checkCounts({ minChoices, maxChoices }: Pick<DishModifierGroup, 'minChoices' | 'maxChoices'>): void {
  // Null has to be ruled out first: JavaScript treats it as 0 in a comparison, so an unlimited
  // group with a minimum of 1 would be refused. Equal counts are fine.
  if (maxChoices !== null && maxChoices < minChoices)
    refuse(400, `Il massimo (${maxChoices}) non può essere minore del minimo (${minChoices}).`);
}

function removeModifierGroup(venue: Venue, id: number): void {
  // Links hold only the group's id, so removing a group that is in use would leave them pointing
  // at nothing.
  if (modifierLinks(venue).find(({ groupId }) => groupId === id))
    refuse(409, 'Scollega prima i piatti, oppure spegni il gruppo per nasconderlo senza perderlo.');
  modifierGroups(venue).remove(id);
}

// ── Options ─────────────────────────────────────────────────────────────────────────────────────────

export function addModifierOption(
  venue: Venue,
  groupId: number,
  fields: OptionFields & Pick<DishModifierOption, 'name'>,
): DishModifierOption {
  const { modifiers } = modifierGroups(venue).get(groupId);
  // Option ids come from one counter for the whole venue, not one per group. withDeclaration has
  // the last word on the allergens, after the defaults and the caller's fields.
  const option = withDeclaration({
    id: venue.store.nextId('modifierOptions'),
    position: modifiers.length,
    priceDelta: 0,
    available: true,
    kind: 'ADD',
    allergenCodes: null,
    allergensDeclared: false,
    ...fields,
  });
  modifierGroups(venue).change(groupId, { modifiers: [...modifiers, option] });
  return option;
}

/** Changes an option. A new name voids its allergen declaration. */
export function changeModifierOption(
  venue: Venue,
  groupId: number,
  optionId: number,
  fields: OptionFields,
): DishModifierOption {
  const { modifiers } = modifierGroups(venue).get(groupId);
  const before = modifiers.find(({ id }) => id === optionId) ?? refuse(404, 'Questa opzione non esiste più.');
  // Sending the old name again doesn't count as a new one, so a form that submits all its fields
  // keeps the declaration.
  const renamed = fields.name !== undefined && fields.name !== before.name;
  // The reset comes after `fields` and so beats a declaration in the same request. Renaming an
  // option declared with `['LATTE']` stores false and null.
  const option = withDeclaration({ ...before, ...fields, ...(renamed && { allergensDeclared: false }) });
  modifierGroups(venue).change(groupId, {
    modifiers: modifiers.map((candidate) => (candidate.id === optionId ? option : candidate)),
  });
  return option;
}

/** Keeps the allergens only if the option adds something, and only if somebody has declared them. */
function withDeclaration(option: DishModifierOption): DishModifierOption {
  // Flag and codes must come together: the flag with null codes is stored as undeclared, and codes
  // without the flag are dropped. An empty list does count, as a declaration of no allergens.
  const declared = option.kind === 'ADD' && option.allergensDeclared && option.allergenCodes !== null;
  return { ...option, allergensDeclared: declared, allergenCodes: declared ? option.allergenCodes : null };
}

function removeModifierOption(venue: Venue, groupId: number, optionId: number): void {
  const { modifiers } = modifierGroups(venue).get(groupId);
  // An unknown option id leaves the list as it was, without an error. The other options keep their
  // positions, gaps included.
  modifierGroups(venue).change(groupId, { modifiers: modifiers.filter(({ id }) => id !== optionId) });
}

// ── Dishes ──────────────────────────────────────────────────────────────────────────────────────────

/** Adds the group to the dish, or changes how it applies there. */
export function linkDishToGroup(venue: Venue, { dishId, groupId, ...how }: DishModifierLink): void {
  dishes(venue).get(dishId);
  modifierGroups(venue).get(groupId);
  const links = modifierLinks(venue);
  // A dish and a group share at most one link, so repeating the request updates that link instead
  // of adding the group twice.
  const link = links.find((candidate) => candidate.dishId === dishId && candidate.groupId === groupId);
  if (link) links.change(link.id, how);
  else links.add({ dishId, groupId, ...how });
}

/** Venues only declare the allergens of options that add something. Leaving an ingredient out adds none. */
const withKnownAllergens = (option: DishModifierOption): DishModifierOption =>
  option.kind === 'REMOVE' ? { ...option, allergensDeclared: true, allergenCodes: [] } : option;

/** Returns the option groups of each dish that has any, with that dish's own rules. Includes sold-out options. */
export function modifiersByDish(venue: Venue): { dishId: number; groups: OrderingGroup[] }[] {
  const groups = new Map(
    modifierGroups(venue)
      .all()
      .map((group) => [group.id, group]),
  );
  const byDish = new Map<number, OrderingGroup[]>();
  // The link's position decides the order of a dish's groups, so the same group can come first for
  // one dish and last for another.
  for (const { dishId, groupId, requiredOverride } of modifierLinks(venue).all().toSorted(byPosition)) {
    const group = groups.get(groupId);
    // Also skips a link whose group no longer exists.
    if (!group?.active) continue;
    const { modifiers, ...rules } = group;
    // The dish's own setting wins, and null leaves it to the group. A minimum of 0 with an
    // override of true becomes 1, 2 with false becomes 0, and 2 with null stays 2.
    const required = requiredOverride ?? rules.minChoices > 0;
    const minChoices = required ? Math.max(1, rules.minChoices) : 0;
    // There is nothing to choose from an optional group that is still empty.
    if (!required && modifiers.length === 0) continue;
    const applied = { ...rules, minChoices, options: modifiers.toSorted(byPosition).map(withKnownAllergens) };
    byDish.set(dishId, [...(byDish.get(dishId) ?? []), applied]);
  }
  return [...byDish].map(([dishId, applied]) => ({ dishId, groups: applied }));
}

/** Returns only dishes without required options, for guests who can't choose any. */
export function withoutRequiredChoice<Row extends { id: number }>(
  venue: Venue,
  offered: readonly Row[],
): Row[] {
  // Looks at the minimum after overrides, so a dish whose link makes the group optional is still
  // offered. A required group without any options still excludes its dish.
  const asking = new Set(
    modifiersByDish(venue)
      .filter(({ groups }) => groups.some(({ minChoices }) => minChoices > 0))
      .map(({ dishId }) => dishId),
  );
  return offered.filter(({ id }) => !asking.has(id));
}

// ── Endpoints ───────────────────────────────────────────────────────────────────────────────────────

const shortName = (value: unknown, name: string) => {
  const given = filledText(value, name);
  return given.length <= 120 ? given : refuse(400, 'Il nome è troppo lungo (massimo 120 caratteri).');
};
const count = atLeast(0, integer);

/**
 * The options are not among these fields, so editing a group can't replace them. They change
 * through their own endpoints.
 */
const groupFields = {
  name: shortName,
  description: orNull(text),
  position: integer,
  minChoices: count,
  maxChoices: orNull(count),
  maxFree: count,
  multiMax: orNull(atLeast(1, integer)),
  active: flag,
};
const optionFields = {
  name: shortName,
  position: integer,
  priceDelta: decimal,
  available: flag,
  kind: oneOf('ADD', 'REMOVE'),
  allergenCodes: orNull(listOf(oneOf(...EU_ALLERGEN_CODES))),
  allergensDeclared: flag,
};
const linkFields = { groupId: integer, position: integer, requiredOverride: orNull(flag) };

const GROUP = '/api/dish-modifiers/groups/:id';
const OPTION = `${GROUP}/modifiers/:optionId`;

export function dishModifierRoutes(server: Server): void {
  const mayEdit = staff('MENU_DISHES');

  server.get('/api/dish-modifiers/groups', staff(), ({ venue }) =>
    modifierGroups(venue)
      .all()
      .toSorted(byPosition)
      .map((group) => ({ ...group, modifiers: group.modifiers.toSorted(byPosition) })),
  );
  // readAll comes on top of read because a new group must have a name, while a change may leave it
  // out.
  server.post('/api/dish-modifiers/groups', mayEdit, ({ venue, body }) =>
    addModifierGroup(venue, { ...read(body, groupFields), ...readAll(body, { name: shortName }) }),
  );
  server.put(GROUP, mayEdit, ({ venue, id, body }) =>
    changeModifierGroup(venue, id, read(body, groupFields)),
  );
  server.delete(GROUP, mayEdit, ({ venue, id }) => removeModifierGroup(venue, id));

  server.post(`${GROUP}/modifiers`, mayEdit, ({ venue, id, body }) =>
    addModifierOption(venue, id, { ...read(body, optionFields), ...readAll(body, { name: shortName }) }),
  );
  // The option's id is converted to a number to match the stored ids. Text that isn't a number
  // becomes NaN, which equals no id and ends in the 404.
  server.put(OPTION, mayEdit, ({ venue, id, params, body }) =>
    changeModifierOption(venue, id, Number(params.optionId), read(body, optionFields)),
  );
  server.delete(OPTION, mayEdit, ({ venue, id, params }) =>
    removeModifierOption(venue, id, Number(params.optionId)),
  );

  server.get('/api/dish-modifiers/links', staff(), ({ venue }) =>
    modifierLinks(venue)
      .all()
      .map(({ id: _id, ...link }) => link),
  );
  server.put('/api/dish-modifiers/dishes/:id/groups', mayEdit, ({ venue, id, body }) =>
    linkDishToGroup(venue, { dishId: id, ...readAll(body, linkFields) }),
  );
  server.delete('/api/dish-modifiers/dishes/:id/groups/:groupId', mayEdit, ({ venue, id, params }) =>
    modifierLinks(venue).removeWhere(
      ({ dishId, groupId }) => dishId === id && groupId === Number(params.groupId),
    ),
  );

  /** For orders taken by staff: only the options that are available now. */
  server.get('/api/dish-modifiers/ordering', staff(), ({ venue }) =>
    modifiersByDish(venue).map(({ dishId, groups }) => ({
      dishId,
      groups: groups.map((group) => ({
        ...group,
        options: group.options.filter(({ available }) => available),
      })),
    })),
  );
}
