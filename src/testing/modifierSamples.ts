import type { DishModifierGroup, DishModifierOption } from '../menu/modifiers/modifiersModel';

/** Sample options and groups. Tests only specify the fields that matter to them. */

export const sampleOption = (fields: Partial<DishModifierOption> = {}): DishModifierOption => ({
  id: 1,
  name: 'Bufala',
  position: 0,
  priceDelta: 0,
  available: true,
  kind: 'ADD',
  allergenCodes: null,
  allergensDeclared: false,
  ...fields,
});

export const sampleGroup = (fields: Partial<DishModifierGroup> = {}): DishModifierGroup => ({
  id: 1,
  name: 'Salse',
  description: null,
  position: 0,
  minChoices: 0,
  maxChoices: null,
  maxFree: 0,
  multiMax: null,
  active: true,
  modifiers: [],
  ...fields,
});
