/*
 * Checks the calculations behind the inventory pages at their edges: the last day of a period,
 * stock below zero, a missing rate, repeated rows. The functions get their dates and articles as
 * arguments, so the tests need no server, clock or rendered component.
 */
import { expect, it, test } from 'vitest';
import { portionFigures, toBomRows, validComponents } from './billOfMaterials';
import { firstDayOf } from './ConsumptionReportTab';
import type { StockItem } from './inventoryModel';
import { costToVenue } from './purchaseCostBasis';
import { EMPTY_STOCK_ITEM_FORM, freshnessOn, reorderGroups, reorderText } from './stockItems';

/**
 * The defaults describe an active article that needs reordering, and `fields` comes last so that a
 * test states only what matters to it. The space after the supplier's name is deliberate: the
 * shopping list has to trim it.
 */
const item = (fields: Partial<StockItem>): StockItem => ({
  ...EMPTY_STOCK_ITEM_FORM,
  id: 1,
  unit: 'KG',
  quantity: 0.5,
  reorderThreshold: 2,
  supplierName: 'Caseificio ',
  areaName: null,
  active: true,
  belowThreshold: true,
  barcode: null,
  ...fields,
});

// Seven days from 28 March end on 4 April, which is still "soon". Where the clocks go forward on
// 29 March, 5 April is only 191 hours away, so dividing by 24 and rounding down would wrongly give
// 7 days.
test.each([
  ['2026-03-27', 'expired'],
  ['2026-03-28', 'soon'],
  ['2026-04-04', 'soon'],
  ['2026-04-05', 'good'],
])('on 28 March, just before the clocks change, an article that expires on %s is "%s"', (day, freshness) => {
  expect(freshnessOn('2026-03-28', day)).toBe(freshness);
});

// Both ends count: 30 June minus 29 days is 1 June, and 31 March minus 6 is 25 March.
it('a report of 30 days begins 29 calendar days earlier, even when the clocks change', () => {
  expect(firstDayOf(30, '2025-06-30')).toBe('2025-06-01');
  expect(firstDayOf(7, '2026-03-31')).toBe('2026-03-25');
});

it('the shopping list is grouped by supplier, and brings each article to twice its threshold', () => {
  const items = [
    item({ name: 'Mozzarella' }),
    item({ name: 'Burro', supplierName: 'Caseificio', quantity: -1 }),
    item({ name: 'Sale', supplierName: null, reorderThreshold: 0, quantity: 0 }),
    item({ name: 'Pepe', active: false }),
    item({ name: 'Olio', belowThreshold: false }),
  ];
  // Mozzarella needs 2 × 2 − 0.5 = 3.5, and Burro 4 + 1 = 5 because its stock is negative. Sale is
  // listed because a threshold of 0 is still a threshold.
  expect(reorderText(reorderGroups(items)).split('\n')).toEqual([
    '— Caseificio —',
    '  Mozzarella: 3,5 kg (in casa: 0,5)',
    '  Burro: 5 kg (in casa: -1)',
    '— Senza fornitore —',
    '  Sale: 0 kg (in casa: 0)',
  ]);
});

// The first two rows differ only in `declared`, which proves that an undeclared basis changes
// nothing. The others follow from 11 / 1.1 = 10 and 11 × 1.1 = 12.1.
test.each([
  ['before it has answered the question about VAT', false, 'LORDO', true, 11],
  ['costs with VAT, which is deductible', true, 'LORDO', true, 10],
  ['costs with VAT, which is not deductible', true, 'LORDO', false, 11],
  ['costs without VAT, which is deductible', true, 'NETTO', true, 11],
  ['costs without VAT, which is not deductible', true, 'NETTO', false, 12.1],
] as const)('the cost to the venue: %s', (_case, declared, purchaseCostBasis, vatDeductsInputTax, cost) => {
  const basis = { declared, purchaseCostBasis, vatDeductsInputTax };
  // Without a rate, 10% is assumed.
  expect(costToVenue({ costPerUnit: 11, purchaseVatRate: '' }, basis)).toBeCloseTo(cost);
});

it('the figures of a portion only include active articles, and add up two rows of the same article', () => {
  const items = [
    item({ id: 1, costPerUnit: 5, quantity: 0.6 }),
    item({ id: 2, costPerUnit: null, quantity: 9 }),
    item({ id: 7, costPerUnit: 3, active: false }),
  ];
  const rows = toBomRows([
    { inventoryItemId: 1, qtyPerPortion: 0.1, auto86: true },
    { inventoryItemId: 1, qtyPerPortion: 0.1, auto86: false },
    { inventoryItemId: 2, qtyPerPortion: 0.1, auto86: false },
    { inventoryItemId: 7, qtyPerPortion: 3, auto86: false },
    { inventoryItemId: 2, qtyPerPortion: 0, auto86: false },
    { inventoryItemId: 0, qtyPerPortion: 1, auto86: false },
  ]);
  const components = validComponents(rows);
  // The two rows of article 1 become one, and the rows without a quantity or an article are
  // dropped.
  expect(components.map(({ inventoryItemId }) => inventoryItemId)).toEqual([1, 2, 7]);
  expect(new Set(rows.map(({ id }) => id)).size).toBe(6);
  // Article 1 needs 0.1 + 0.1 = 0.2, so 0.6 in stock gives 3 portions at 0.2 × 5 = 1 euro. Article
  // 2 has no cost, and article 7 is inactive.
  expect(portionFigures(components, items, 10)).toEqual({
    feasible: 3,
    foodCost: 1,
    withoutCost: 1,
    switchedOff: 1,
    margin: 9,
    foodCostPercent: 10,
  });
  // Only the inactive article is left, so nothing limits the portions, and a price of 0 allows no
  // percentage.
  expect(portionFigures(components.slice(2), items, 0)).toMatchObject({
    feasible: undefined,
    foodCostPercent: undefined,
  });
});
