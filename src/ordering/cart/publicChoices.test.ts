/*
 * Runs raw menu entries through the readers and then tests the guest's choices in two stages.
 * Tapping builds up a selection and ignores whatever is closed at that moment, while checking
 * judges a finished list of choices and returns errors, charges and lines. The last tests cover
 * the defaults of the readers and the Italian labels. Going through the readers means that a
 * change to their defaults can also break the tests of the rules.
 */
import { describe, expect, test } from 'vitest';
import type { EuAllergenCode } from '../../menu/allergens/allergens';
import {
  selectionLabel,
  setOptionQuantity,
  tapOption,
  unitPriceWithOptions,
  validatePublicChoices,
  type PublicSelection,
} from './publicChoices';
import {
  priceDeltaLabel,
  publicGroupRuleLabel,
  readOptionGroups,
  readPublicModifierGroup,
  type PublicOptionGroup,
} from './publicOptions';

/**
 * The options are raw entries on purpose: a price as text, an allergen code in lower case, and
 * fields left out. SPECK has no `allergensDeclared`, so it is read as undeclared.
 */
const RUCOLA = { id: 1, name: 'rucola', priceDelta: 0, allergensDeclared: true };
const BUFALA = { id: 2, name: 'bufala', priceDelta: 2, allergensDeclared: true, allergenCodes: ['latte'] };
const SPECK = { id: 3, name: 'speck', priceDelta: '1.5' };
const TARTUFO = { id: 4, name: 'tartufo', priceDelta: 5, available: false };
const CIPOLLA = { id: 5, name: 'cipolla', kind: 'REMOVE', priceDelta: -0.5 };

/**
 * With no rules given, the reader fills in no minimum, no maximum, nothing included and one unit
 * per option. The `!` holds because the ID and name are always valid here.
 */
const groupOf = (rules: object): PublicOptionGroup =>
  readPublicModifierGroup({
    id: 9,
    name: 'Aggiunte',
    options: [RUCOLA, BUFALA, SPECK, TARTUFO, CIPOLLA],
    ...rules,
  })!;

describe('choosing', () => {
  const chosenAfter = (
    rules: object,
    taps: number[],
    { paidAllowed = true, avoided = [] as EuAllergenCode[] } = {},
  ) => {
    const group = groupOf(rules);
    // Each tap starts from the selection that the previous one returned, so the order of the IDs
    // matters. A refused tap passes the selection on unchanged.
    const selection = taps.reduce<PublicSelection>((before, id) => {
      const option = group.options.find((each) => each.id === id)!;
      return tapOption(group, option, before, { paidAllowed, avoided: new Set(avoided) });
    }, new Map());
    return [...selection.keys()];
  };

  test.each([
    ['a second choice replaces the first if only one is allowed', { maxChoices: 1 }, [1, 3], [3]],
    ['an optional choice can be removed', { maxChoices: 1 }, [1, 1], []],
    ['a required choice can only be replaced', { minChoices: 1, maxChoices: 1 }, [1, 1], [1]],
    ['a full group accepts no further options', { maxChoices: 2 }, [1, 2, 3], [1, 2]],
    ['a sold-out option cannot be chosen', {}, [4], []],
  ])('%s', (_, rules, taps, chosen) => {
    expect(chosenAfter(rules, taps)).toEqual(chosen);
  });

  test('an option with an avoided allergen cannot be chosen, but one with undeclared allergens can', () => {
    // The menu says `latte` and the filter `LATTE`. They match because the reader turns codes into
    // upper case.
    expect(chosenAfter({}, [2, 3], { avoided: ['LATTE'] })).toEqual([3]);
  });

  test('for all you can eat, extras can only be chosen if the group includes some', () => {
    // Option 5 is refused although it lowers the price: without included extras, any price
    // difference other than zero closes an option.
    expect(chosenAfter({}, [1, 2, 5], { paidAllowed: false })).toEqual([1]);
    expect(chosenAfter({ maxFree: 1 }, [2], { paidAllowed: false })).toEqual([2]);
  });

  test('the quantity of an option cannot exceed its limit', () => {
    const group = groupOf({ multiMax: 2 });
    // Every call starts again from one unit of option 1, so the results don't build on each other.
    // 3 is cut to 2, and 0 deletes the entry, hence `undefined`.
    const taken = (quantity: number) =>
      setOptionQuantity(group, group.options[0]!, new Map([[1, 1]]), quantity).get(1);
    expect([2, 3, 0].map(taken)).toEqual([2, 2, undefined]);
  });
});

describe('checking', () => {
  const check = (rules: object, chosen: [id: number, quantity: number][], paidAllowed = true) =>
    validatePublicChoices(
      [groupOf(rules)],
      chosen.map(([modifierId, quantity]) => ({ modifierId, quantity })),
      paidAllowed,
    );

  test.each([
    [{ minChoices: 1 }, [], 'Scegli un’opzione'],
    [{ minChoices: 2 }, [[1, 1]], 'Scegli almeno 2 opzioni'],
    [
      { maxChoices: 1 },
      [
        [1, 1],
        [2, 1],
      ],
      'Al massimo 1 opzione',
    ],
    [{}, [[4, 1]], '«tartufo» non è disponibile'],
    [{ multiMax: 2 }, [[2, 3]], '«bufala» al massimo 2 volte'],
  ] as [object, [number, number][], string][])(
    'the rules %o with the choices %o lead to the error: %s',
    (rules, chosen, message) => {
      // A group with an error adds no lines, so its options don't count towards the price either.
      // The error is stored under 9, the ID of the group.
      const { valid, groupErrors } = check(rules, chosen);
      expect([valid, groupErrors.get(9)]).toEqual([false, message]);
    },
  );

  test('the most expensive options are included first, and discounts count in full', () => {
    const { unitDeltaCents, lines, valid } = check({ maxFree: 1, multiMax: 2 }, [
      [2, 2],
      [3, 1],
      [5, 1],
    ]);
    expect(valid).toBe(true);
    // One of the two bufala units is included, which leaves 200 cents for the other, 150 for speck
    // and −50 for cipolla. That makes 300 cents, and 8 euros become 11.
    expect(unitDeltaCents).toBe(200 + 150 - 50);
    expect(unitPriceWithOptions(8, unitDeltaCents)).toBe(11);
    expect(selectionLabel(lines)).toBe('bufala ×2, speck, senza cipolla');
  });

  test('all you can eat allows included extras, but no paid ones', () => {
    const rules = { maxFree: 1, multiMax: 2 };
    // A single bufala is covered by the included unit and costs nothing extra. With two, one unit
    // is still charged 200 cents, which is an error here.
    expect(check(rules, [[2, 1]], false).valid).toBe(true);
    expect(check(rules, [[2, 2]], false).ayceError).toBe(
      '«bufala» ha un supplemento e non si può scegliere in All You Can Eat',
    );
  });

  test('an option of another dish is refused', () => {
    // No group offers option 77, so no group reports an error. The choice is invalid only because
    // its ID is unknown.
    expect(check({}, [[77, 1]]).valid).toBe(false);
  });
});

describe('the options of the public menu', () => {
  test('are read with defaults, and without invalid entries', () => {
    const groups = readOptionGroups([
      {
        dishId: '12',
        groups: [
          {
            id: 1,
            name: 'Base',
            multiMax: 0,
            minChoices: -2,
            maxChoices: '3',
            options: [null, { id: 5, name: 'riso', allergensDeclared: 'true' }],
          },
        ],
      },
      { dishId: 13, groups: [{ id: 2 }] },
      'rotto',
    ]);
    // Dish 13 is missing because its only group has no name and is dropped, which leaves the dish
    // without groups. The text ID `12` becomes a number.
    expect([...groups.keys()]).toEqual([12]);
    expect(groups.get(12)).toMatchObject([
      {
        multiMax: 1,
        minChoices: 0,
        maxChoices: 3,
        options: [{ id: 5, available: true, allergensDeclared: false }],
      },
    ]);
  });

  test.each([
    [{ minChoices: 2, maxChoices: 2 }, 'Scegli 2'],
    [{ minChoices: 1, maxChoices: 3, maxFree: 1 }, 'Scegli da 1 a 3 · 1 inclusa'],
    [{ minChoices: 1 }, 'Scegli almeno 1'],
    [{ maxChoices: 4 }, 'Fino a 4'],
    [{ maxFree: 2 }, '2 incluse'],
  ])('show the rule %o as text', (rules, label) => {
    expect(publicGroupRuleLabel(groupOf(rules))).toBe(label);
  });

  test.each([
    [1.5, '+1,50\u00a0€'],
    [-0.5, '−0,50\u00a0€'],
    [0, undefined],
  ])('show a price difference of %d', (priceDelta, label) => {
    expect(priceDeltaLabel({ priceDelta })).toBe(label);
  });
});
