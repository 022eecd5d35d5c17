/*
 * Reads and writes option groups, their options and their assignment to dishes through the HTTP
 * API. Groups come in two shapes, one with `modifiers` for editing and one with `options` for
 * taking orders, and both get the same defaults after they are read. Links, and the records that
 * writes return, are passed on as the request helpers give them. An update sends a full body,
 * which the two functions at the end build from a stored record and the fields to change.
 */
import { apiClient, postRecord, putRecord, readList } from '../../core/http/apiClient';
import { withDefaults } from '../../core/http/withDefaults';
import { asArray } from '../../core/text/values';
import type { groupFormToUpsert, optionFormToUpsert } from './dishModifierForm';
import {
  type DishModifierGroup,
  type DishModifierLink,
  type DishModifierOption,
  type OrderingGroup,
} from './modifiersModel';

const GROUPS = '/api/dish-modifiers/groups';

const tidyOption = withDefaults<DishModifierOption>({
  name: '',
  position: 0,
  priceDelta: 0,
  allergenCodes: null,
});

/**
 * Without `maxChoices` a group has no upper limit, and without `multiMax` an option can be taken
 * once. With `minChoices` at 0 as well, a group sent with none of these is optional.
 */
const GROUP_DEFAULTS = {
  name: '',
  description: null,
  position: 0,
  minChoices: 0,
  maxChoices: null,
  maxFree: 0,
  multiMax: null,
};
const fillGroup = withDefaults<DishModifierGroup>({ ...GROUP_DEFAULTS, modifiers: [] });
const fillOrderingGroup = withDefaults<OrderingGroup>({ ...GROUP_DEFAULTS, options: [] });

function tidyGroup(sent: DishModifierGroup): DishModifierGroup {
  // The group is filled first, because its options are mapped next and need a list even if none
  // was sent.
  const group = fillGroup(sent);
  return { ...group, modifiers: group.modifiers.map(tidyOption) };
}

function tidyOrderingGroup(sent: OrderingGroup): OrderingGroup {
  const group = fillOrderingGroup(sent);
  return { ...group, options: group.options.map(tidyOption) };
}

export const fetchModifierGroups = async () => (await readList<DishModifierGroup>(GROUPS)).map(tidyGroup);

export const fetchModifierLinks = () => readList<DishModifierLink>('/api/dish-modifiers/links');

/** Groups by dish ID. Dishes without options are missing. */
type ModifiersByDish = Partial<Record<number, OrderingGroup[]>>;

export async function fetchModifierOrdering(): Promise<ModifiersByDish> {
  const dishes = await readList<{ dishId: number; groups: OrderingGroup[] }>('/api/dish-modifiers/ordering');
  const byDish: ModifiersByDish = {};
  for (const { dishId, groups } of dishes) {
    const read = asArray<OrderingGroup>(groups).map(tidyOrderingGroup);
    // A dish whose groups are empty gets no key, so a lookup gives undefined rather than an empty
    // list.
    if (read.length > 0) byDish[dishId] = read;
  }
  return byDish;
}

/**
 * Derived from what the forms produce, so a required field added there is also demanded of the
 * bodies built here.
 */
type GroupBody = ReturnType<typeof groupFormToUpsert>;
type OptionBody = ReturnType<typeof optionFormToUpsert>;

export const createModifierGroup = (body: GroupBody) => postRecord<DishModifierGroup>(GROUPS, body);
export const updateModifierGroup = (groupId: number, body: GroupBody) =>
  putRecord<DishModifierGroup>(`${GROUPS}/${groupId}`, body);
export const deleteModifierGroup = async (groupId: number) => {
  await apiClient.delete(`${GROUPS}/${groupId}`);
};

export const createModifierOption = (groupId: number, body: OptionBody) =>
  postRecord<DishModifierOption>(`${GROUPS}/${groupId}/modifiers`, body);
export const updateModifierOption = (groupId: number, optionId: number, body: OptionBody) =>
  putRecord<DishModifierOption>(`${GROUPS}/${groupId}/modifiers/${optionId}`, body);
export const deleteModifierOption = async (groupId: number, optionId: number) => {
  await apiClient.delete(`${GROUPS}/${groupId}/modifiers/${optionId}`);
};

/** Assigns the group to the dish, or changes how it is assigned. */
export const linkDishToGroup = async (
  dishId: number,
  groupId: number,
  position: number,
  requiredOverride: boolean | null,
) => {
  // One request serves both cases. The body names a single group, and a null `requiredOverride` is
  // sent too, so that a dish can go back to the group's own rule.
  await apiClient.put(`/api/dish-modifiers/dishes/${dishId}/groups`, { groupId, position, requiredOverride });
};
export const unlinkDishFromGroup = async (dishId: number, groupId: number) => {
  await apiClient.delete(`/api/dish-modifiers/dishes/${dishId}/groups/${groupId}`);
};

/** Returns the body for changing a group without its form, for example to move it or switch it off. */
export const groupUpdateBody = (group: DishModifierGroup, changes: Partial<GroupBody>): GroupBody => ({
  name: group.name,
  description: group.description,
  position: group.position,
  minChoices: group.minChoices,
  maxChoices: group.maxChoices,
  maxFree: group.maxFree,
  multiMax: group.multiMax,
  active: group.active,
  ...changes,
});

/** The same for an option. The allergens are left out, so their declaration stays. */
export const optionUpdateBody = (option: DishModifierOption, changes: Partial<OptionBody>): OptionBody => ({
  name: option.name,
  position: option.position,
  priceDelta: Number(option.priceDelta),
  available: option.available,
  kind: option.kind === 'REMOVE' ? 'REMOVE' : 'ADD',
  ...changes,
});
