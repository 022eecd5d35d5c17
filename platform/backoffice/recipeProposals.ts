import type { BomProposal, BomProposalLine, StockUnit } from '../../src/backoffice/inventory/inventoryModel';
import { parseRecipeIngredients } from '../../src/backoffice/recipes/recipesModel';
import type { Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { recipes } from './recipes';
import { stockItems, tidy, type StoredItem } from './stock';

/** Turns a recipe into a list of articles: finds the article for each ingredient, and the quantity for a portion. */

/** Each measure in grams, millilitres or pieces. There are no spoons, because their size isn't known. */
const MEASURES: Record<string, [amount: number, kind: 'weight' | 'volume' | 'count']> = {
  g: [1, 'weight'],
  gr: [1, 'weight'],
  kg: [1000, 'weight'],
  hg: [100, 'weight'],
  ml: [1, 'volume'],
  cl: [10, 'volume'],
  dl: [100, 'volume'],
  l: [1000, 'volume'],
  '': [1, 'count'],
  pz: [1, 'count'],
};
const UNITS: Record<StockUnit, [amount: number, kind: 'weight' | 'volume' | 'count']> = {
  G: [1, 'weight'],
  KG: [1000, 'weight'],
  ML: [1, 'volume'],
  L: [1000, 'volume'],
  PZ: [1, 'count'],
};

/** Converts "1,5 kg" or "1.500 g" to the article's unit. Null for "q.b.", and for pieces if the article is weighed. */
function quantityIn(unit: StockUnit, written: string): number | null {
  const [, number = '', measure = ''] = /^\s*(\d+(?:\.\d+)*(?:,\d+)?)\s*([a-z]*)\.?\s*$/i.exec(written) ?? [];
  const [amount, kind] = MEASURES[measure.toLowerCase()] ?? [];
  const [size, wanted] = UNITS[unit];
  const isGrouped = /^[1-9]\d{0,2}(\.\d{3})+(,|$)/.test(number);
  const plain = Number((isGrouped ? number.replaceAll('.', '') : number).replace(',', '.'));
  return plain && amount && kind === wanted ? (plain * amount) / size : null;
}

/** Returns the first letters of each word, so that "limone" matches "Limoni di Amalfi". */
const stemsOf = (name: string) =>
  (name.toLowerCase().match(/\p{L}{3,}/gu) ?? []).map((word) => word.slice(0, 5));

function findArticle(venue: Venue, ingredient: string): Stored<StoredItem> | undefined {
  const [first, ...others] = stemsOf(ingredient);
  if (!first) return undefined;
  const alike = (item: Stored<StoredItem>) => {
    const stems = stemsOf(item.name);
    return stems.includes(first) ? 1 + others.filter((stem) => stems.includes(stem)).length : 0;
  };
  return stockItems(venue)
    .where((item) => item.active && alike(item) > 0)
    .toSorted((left, right) => alike(right) - alike(left))[0];
}

function proposeBill(venue: Venue, recipeId: number): BomProposal {
  const { ingredients, servings } = recipes(venue).get(recipeId);
  const portions = servings && servings > 0 ? servings : 1;
  const lines = parseRecipeIngredients(ingredients).map(({ name, quantity }): BomProposalLine => {
    const item = findArticle(venue, name);
    const whole = item && quantity ? quantityIn(item.unit, quantity) : null;
    return {
      ingredientName: name,
      rawQuantity: quantity || null,
      inventoryItemId: item?.id ?? null,
      itemName: item?.name ?? null,
      itemUnit: item?.unit ?? null,
      qtyPerPortion: whole === null ? null : tidy(whole / portions),
    };
  });
  return { servings: portions, lines };
}

export function recipeProposalRoutes(server: Server): void {
  const mayUse = staff('INVENTORY');
  server.get('/api/inventory/recipes', mayUse, ({ venue }) =>
    recipes(venue)
      .all()
      .map(({ id, name, servings }) => ({ id, name, servings })),
  );
  server.get('/api/inventory/recipes/:id/bom-proposal', mayUse, ({ venue, id }) => proposeBill(venue, id));
}
