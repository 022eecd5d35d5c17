/*
 * Checks how a selection of options is changed, validated, priced and put into words. A selection
 * is a Map from option id to quantity, and the helpers build one along with a group of three
 * options. Each row of a table overrides only the rules it tests, so the sample group supplies the
 * rest, including the name «Salse» in the messages.
 */
import { describe, expect, it } from 'vitest';
import {
  choiceKitchenLines,
  choiceProblems,
  choicesSurcharge,
  EMPTY_CHOICES,
  groupRuleLabel,
  groupsConfigProblem,
  optionDisplayName,
  setChoiceQuantity,
  toggleChoice,
} from './modifierChoices';
import { sampleGroup, sampleOption } from '../../testing/modifierSamples';
import { cartLineKey, type DishModifierOption, type OrderingGroup } from './modifiersModel';

const option = (id: number, fields: Partial<DishModifierOption> = {}) =>
  sampleOption({ id, name: `Opzione ${id}`, ...fields });

/**
 * The given fields come last, so a row can also replace the whole list of options.
 */
const group = (fields: Partial<OrderingGroup> = {}): OrderingGroup => ({
  ...sampleGroup(),
  options: [option(1), option(2), option(3)],
  ...fields,
});

const chosen = (...quantities: [id: number, quantity: number][]) => new Map(quantities);

describe('choosing options', () => {
  const one = { maxChoices: 1 };
  // Each row has the group's rules, the selection before, the id that is tapped and the selection
  // after.
  it.each([
    ['one choice replaces another if only one is allowed', one, chosen([1, 1]), 2, chosen([2, 1])],
    ['a second tap removes an optional choice', one, chosen([1, 1]), 1, chosen()],
    [
      'a second tap keeps a required choice',
      { minChoices: 1, maxChoices: 1 },
      chosen([1, 1]),
      1,
      chosen([1, 1]),
    ],
    ['a second tap removes an option with any quantity', {}, chosen([1, 3]), 1, chosen()],
    ['a tap adds an option to the others', {}, chosen([1, 1]), 2, chosen([1, 1], [2, 1])],
  ])('%s', (_, rules, before, id, after) => {
    expect(toggleChoice(group(rules), before, id)).toEqual(after);
  });

  it('a full group refuses other options, but allows more of a chosen one', () => {
    const full = group({ maxChoices: 2, multiMax: 2 });
    const selection = chosen([1, 1], [2, 1]);
    // Compares with toBe, since a refused change has to return the very same Map and not an equal
    // copy.
    expect(toggleChoice(full, selection, 3)).toBe(selection);
    expect(setChoiceQuantity(full, selection, 3, 3)).toBe(selection);
    // The 9 is cut to the 2 that multiMax allows. That makes three units in a group with a maximum
    // of 2, so maxChoices limits different options and not units.
    expect(setChoiceQuantity(full, selection, 2, 9)).toEqual(chosen([1, 1], [2, 2]));
    expect(setChoiceQuantity(full, selection, 2, 0)).toEqual(chosen([1, 1]));
  });

  // Looks only at the first problem, and undefined means there is none. Without multiMax an option
  // may be taken once, so a quantity of 2 is refused until the rule allows it.
  it.each([
    [{ minChoices: 1 }, chosen(), "Scegli un'opzione in «Salse»."],
    [{ minChoices: 2 }, chosen([1, 1]), 'Scegli almeno 2 opzioni in «Salse».'],
    [{ maxChoices: 1 }, chosen([1, 1], [2, 1]), 'In «Salse» si possono scegliere al massimo 1 opzioni.'],
    [{}, chosen([1, 2]), '«Opzione 1» si può prendere al massimo 1 volta.'],
    [{ multiMax: 2 }, chosen([1, 2]), undefined],
  ])('checks the choice against the rule %o', (rules, selection, message) => {
    expect(choiceProblems([group(rules)], selection)[0]?.message).toBe(message);
  });

  it.each([
    [{ minChoices: 2, maxChoices: 1 }, 'va sistemato in «Voci menu»'],
    [{ minChoices: 1, options: [] }, 'è obbligatorio ma non ha opzioni disponibili'],
    [{ minChoices: 4 }, 'chiede 4 scelte ma ne sono disponibili solo 3'],
  ])('explains why a dish with the rule %o cannot be ordered at all', (rules, message) => {
    // A group in good order comes first, so the check has to look beyond it.
    expect(groupsConfigProblem([group(), group(rules)])).toContain(message);
  });
});

describe('the surcharge', () => {
  const priced = [
    option(1, { priceDelta: 0.5 }),
    option(2, { priceDelta: 1 }),
    option(3, { priceDelta: -0.5 }),
  ];
  // The number before each selection is how many units are free. With 2 free, the units cost 1, 1,
  // 1 and 0.5: two of the expensive ones drop out and 1.5 remains. With 4 free, the three at 1 and
  // one at 0.5 drop out, which leaves 0.5. A discount never uses up a free unit, so even 9 of them
  // leave -0.5.
  it.each([
    ['counts every unit if none is included in the price', 0, chosen([1, 1], [2, 2]), 2.5],
    ['includes the most expensive units in the price', 2, chosen([1, 1], [2, 3]), 1.5],
    ['uses remaining free units for the next option', 4, chosen([1, 2], [2, 3]), 0.5],
    ['always applies the whole discount', 9, chosen([1, 1], [3, 1]), -0.5],
  ])('%s', (_, maxFree, selection, euros) => {
    expect(choicesSurcharge([group({ maxFree, options: priced })], selection)).toBe(euros);
  });
});

describe('the texts', () => {
  it.each([
    [{ minChoices: 1, maxChoices: 1 }, 'Scegli 1'],
    [{ minChoices: 2 }, 'Scegli almeno 2'],
    [{ minChoices: 1, maxChoices: 3 }, 'Scegli da 1 a 3'],
    [{ maxChoices: 1 }, 'Facoltativo, al massimo 1'],
    [{ maxChoices: 3, maxFree: 2 }, 'Facoltativo, fino a 3 · 2 incluse nel prezzo'],
    [{ maxFree: 1 }, 'Facoltativo · 1 inclusa nel prezzo'],
  ])('describe the rule %o', (rules, label) => expect(groupRuleLabel(group(rules))).toBe(label));

  // A name that already starts with the word "senza" is shown unchanged, whatever its capitals and
  // spaces. «Senzatetto» only begins with the same letters, so it still gets the word.
  it.each([
    ['cipolla', 'Senza cipolla'],
    ['SENZA  lattosio', 'SENZA  lattosio'],
    ['Senzatetto', 'Senza Senzatetto'],
  ])('describe leaving out "%s"', (name, shown) => {
    expect(optionDisplayName({ kind: 'REMOVE', name })).toBe(shown);
  });

  it("list the options for the kitchen, and their order does not change the cart line's key", () => {
    // The kitchen lines follow the order of the group's options, 7 before 3, although the
    // selection lists 3 first.
    const options = [option(7, { name: 'Salsa' }), option(3, { name: 'cipolla', kind: 'REMOVE' })];
    expect(choiceKitchenLines([group({ options })], chosen([3, 1], [7, 2]))).toEqual([
      '×2 Salsa',
      'SENZA cipolla',
    ]);
    // The key begins with the first argument, 12, and sorts the options by id, so the same choices
    // made in another order share one cart line.
    expect(
      cartLineKey(12, [
        { modifierId: 7, quantity: 1 },
        { modifierId: 3, quantity: 2 },
      ]),
    ).toBe('12|3x2,7x1');
    expect(choiceKitchenLines([group({ options })], EMPTY_CHOICES)).toEqual([]);
  });
});
