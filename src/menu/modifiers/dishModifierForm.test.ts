/*
 * Checks the rules, conversions and warnings of the modifier forms, and the plans that decide
 * which positions and links to save. Most cases are rows of a table, and each row changes only the
 * fields it is about, on top of an empty form or a sample group. Messages are mostly matched by a
 * fragment, so their wording can change around it.
 */
import { describe, expect, it } from 'vitest';
import {
  discountWarning,
  EMPTY_GROUP_FORM,
  EMPTY_OPTION_FORM,
  groupFormProblem,
  groupFormToUpsert,
  groupRuleSentence,
  groupWarnings,
  optionFormToUpsert,
  optionToForm,
  parsePriceDelta,
} from './dishModifierForm';
import { linkPlan, reorderPlan } from './modifierLinks';
import { sampleGroup, sampleOption } from '../../testing/modifierSamples';

describe('the form of a group', () => {
  // The base form is valid once it has a name, so only the fields in a row can cause its problem.
  // The description has 500 letters and a space: it is refused because its length is checked
  // before trimming. '1.0' is refused because a count may contain only digits.
  it.each([
    [{ name: ' ' }, 'Dai un nome al gruppo'],
    [{ name: 'x'.repeat(121) }, 'Il nome è troppo lungo'],
    [{ description: `${'x'.repeat(500)} ` }, 'La descrizione è troppo lunga'],
    [{ minChoices: '' }, 'Il minimo di scelte'],
    [{ minChoices: '1.0' }, 'Il minimo di scelte'],
    [{ maxChoices: '-1' }, 'Il massimo di scelte'],
    [{ maxFree: 'due' }, 'Le scelte incluse'],
    [{ multiMax: '0' }, 'Quante volte'],
    [{ minChoices: '2', maxChoices: '1' }, 'Il massimo (1) non può essere minore del minimo (2).'],
  ])('%o is refused', (fields, message) => {
    expect(groupFormProblem({ ...EMPTY_GROUP_FORM, name: 'Base', ...fields })).toContain(message);
  });

  // The empty maximum has to arrive as null, which means no limit, and not as 0. The position is
  // passed through as given.
  it('ignores spaces around its name and counts', () => {
    const form = { ...EMPTY_GROUP_FORM, name: ' Base ', minChoices: ' 1 ' };
    expect(groupFormProblem(form)).toBeNull();
    expect(groupFormToUpsert(form, 4)).toMatchObject({
      name: 'Base',
      minChoices: 1,
      maxChoices: null,
      position: 4,
    });
  });

  // Each rule lists the minimum, the maximum, the free choices and the repeats, in this order.
  it.each([
    [[1, 1, 0, null], 'Si deve scegliere 1 opzione.'],
    [[2, null, 0, null], 'Si deve scegliere almeno 2 opzioni.'],
    [[1, 3, 0, null], 'Si devono scegliere da 1 a 3 opzioni.'],
    [[0, null, 0, null], 'Facoltativo: si può scegliere quello che si vuole.'],
    [
      [0, 3, 1, 2],
      'Facoltativo: fino a 3 opzioni. La stessa opzione si può prendere fino a 2 volte. Una è inclusa nel prezzo: la più cara fra quelle scelte.',
    ],
  ] as const)('explains the rule %o as "%s"', ([min, max, free, repeats], sentence) => {
    expect(groupRuleSentence(min, max, free, repeats)).toBe(sentence);
  });
});

describe('the warnings of a group', () => {
  // Only the first of these may count as undeclared, so the warning below has to be in the
  // singular.
  const undeclared = [sampleOption(), sampleOption({ kind: 'REMOVE' })];
  // The number in each row is how many dishes have the group. The single available option in the
  // second row has its allergens declared, so that only the warning about too few options remains.
  it.each([
    ['a required group has no options', { minChoices: 1 }, 2, ['non ha opzioni disponibili']],
    [
      'fewer options are available than required',
      { minChoices: 2, modifiers: [sampleOption({ allergensDeclared: true })] },
      1,
      ['disponibili sono 1'],
    ],
    ['an optional group has no options', {}, 1, ['Non ha ancora opzioni']],
    [
      'allergens of a required option are undeclared, unless it leaves something out',
      { minChoices: 1, modifiers: undeclared },
      2,
      ['Un’opzione non ha'],
    ],
    ['none if the group is switched off', { minChoices: 1, active: false }, 2, []],
    ['none if no dish has the group', { minChoices: 1 }, 0, []],
  ])('%s', (_, fields, linked, expected) => {
    // The third argument is left out, so a minimum of 1 makes the group required on all linked
    // dishes.
    const warnings = groupWarnings(sampleGroup(fields), linked);
    expect(warnings).toHaveLength(expected.length);
    expected.forEach((part, index) => expect(warnings[index]).toContain(part));
  });

  it('a dish costs less than a discount', () => {
    const group = sampleGroup({ modifiers: [sampleOption({ priceDelta: -6 })] });
    const dishes = [
      { name: 'Spaghetti', price: 16 },
      { name: 'Insalata', price: 5 },
      { name: 'Gnocchi', price: 6 },
      { name: 'Astice', price: 0 },
    ];
    // The discount is 6. «Gnocchi» costs exactly 6 and isn't listed, since only lower prices
    // count. The pattern runs from the colon to the end, so an additional dish would fail it.
    expect(discountWarning(group, dishes)).toMatch(/: «Insalata», «Astice»\.$/);
    expect(discountWarning(group, dishes.slice(0, 1))).toBeNull();
    const switchedOff = sampleGroup({ modifiers: [sampleOption({ priceDelta: -6, available: false })] });
    expect(discountWarning(switchedOff, dishes)).toBeNull();
  });
});

describe('an option', () => {
  // The last rows can't be read: a lone sign, three decimals, no digit before the comma, and a
  // thousands separator.
  it.each([
    ['1,50', 1.5],
    ['€ 2', 2],
    ['2 €', 2],
    ['+0,5', 0.5],
    ['-2', -2],
    ['', 0],
    ['-', null],
    ['1,555', null],
    [',5', null],
    ['1.234,5', null],
  ])('reads the surcharge "%s" as %s', (typed, euros) => expect(parsePriceDelta(typed)).toBe(euros));

  // An empty list states that there are no allergens, while null states that nobody has declared
  // them. For a REMOVE option the key has to be absent altogether.
  it('distinguishes "contains none" from "not declared", and sends neither if it leaves something out', () => {
    const saved = (fields: object) =>
      optionFormToUpsert({ ...EMPTY_OPTION_FORM, name: 'Bufala', ...fields }, 0);
    const none = { declared: true, codes: [] };
    expect(saved({ allergens: none })).toMatchObject({ allergenCodes: [], allergensDeclared: true });
    expect(saved({})).toMatchObject({ allergenCodes: null, allergensDeclared: false });
    expect(saved({ allergens: none, kind: 'REMOVE' })).not.toHaveProperty('allergenCodes');
  });

  it('only shows valid allergen codes in its form', () => {
    // The cast lets strings through that the type forbids. The first two are the same code once
    // trimmed and in capitals, and the third is dropped.
    const allergenCodes = [' latte', 'LATTE', 'MIELE'] as never;
    expect(optionToForm(sampleOption({ allergenCodes, priceDelta: 2.5 }))).toMatchObject({
      priceDelta: '2,5',
      allergens: { declared: false, codes: ['LATTE'] },
    });
  });
});

// Each row has the positions, the index to move, the step and the expected pairs of id and
// position. Ids are 10 plus the place in the list. In the second row, 10 moves below 11 and
// positions are renumbered from 0, so even 12 changes, from 9 to 2. The first item can't move up,
// so nothing is saved.
it.each([
  [
    [0, 1, 2],
    2,
    -1,
    [
      [12, 1],
      [11, 2],
    ],
  ],
  [
    [0, 5, 9],
    0,
    1,
    [
      [11, 0],
      [10, 1],
      [12, 2],
    ],
  ],
  [[0, 1, 2], 0, -1, []],
] as const)('moving an item in %o only saves positions that change', (positions, index, step, expected) => {
  const list = positions.map((position, place) => ({ id: 10 + place, position }));
  expect(reorderPlan(list, index, step).map(({ id, position }) => [id, position])).toEqual(expected);
});

it('assigning a group only saves the dishes that change', () => {
  const link = (dishId: number, position: number) => ({
    dishId,
    groupId: 1,
    position,
    requiredOverride: null,
  });
  // Maps each chosen dish to its override. Dish 1 is missing, so its link is removed. Dish 2
  // changes its override but keeps position 7, dish 3 stays as it is, and dish 4 is new and gets
  // position 5 from the last argument.
  const chosen = new Map([
    [2, false],
    [3, null],
    [4, null],
  ]);
  expect(linkPlan([link(1, 0), link(2, 7), link(3, 0)], chosen, 5)).toEqual({
    upsert: [
      { dishId: 2, position: 7, requiredOverride: false },
      { dishId: 4, position: 5, requiredOverride: null },
    ],
    remove: [1],
  });
});
