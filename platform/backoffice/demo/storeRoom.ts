/*
 * Fills the osteria with suppliers, areas, articles, bills and two weeks of stock movements that
 * end on chosen quantities. The tables at the top hold the data, and fillStoreRoom writes them in
 * an order that later steps rely on: ids of suppliers and areas go into the articles, ids of
 * articles into the bills. An oversized delivery opens the history of an article, past orders and
 * one loss draw on it, and a final pass shrinks that delivery until history and quantity agree.
 * Dishes and orders must be in the store before the call.
 */
import type { DishComponent, StockUnit } from '../../../src/backoffice/inventory/inventoryModel';
import type { Demo } from '../../kit/area';
import { DAY, HOUR } from '../../kit/clock';
import { dishes } from '../../menu/catalogue';
import { orders } from '../../service/orders';
import { catalogProducts } from '../barcodes';
import { replaceComponents } from '../billsOfMaterials';
import { purchaseCostBasis } from '../purchaseCosts';
import {
  inventorySettings,
  moveStock,
  stockAreas,
  stockItems,
  stockMovements,
  suppliers,
  takeIngredients,
  tidy,
} from '../stock';

/** The Osteria's store room, after two weeks of service. */

const SUPPLIERS = [
  ['Pescheria del Porto', '0541 555 0163', 'ordini@pescheria.example', 'Consegna ogni mattina alle 7'],
  ['Ortofrutta Rossi', '0541 555 0171', 'rossi@ortofrutta.example', 'Martedì e venerdì'],
  ['Molino Savio', null, 'ordini@molino.example', 'Ordine minimo 50 €'],
  ['Bevande Adriatiche', '0541 555 0188', null, null],
] as const;

/**
 * Articles refer to an area by its position here, from 0, and position 1 also gives an article its
 * storage temperature. A new area therefore belongs at the end.
 */
const AREAS = ['Dispensa', 'Cella frigo', 'Cantina'] as const;

/**
 * The supplier and area are positions in SUPPLIERS and AREAS. inHouse is the quantity left after
 * the two weeks, not the one delivered, and cost is for one unit: 0.0012 for flour in grams makes
 * 1.20 € a kilo.
 */
type Article = [
  name: string,
  unit: StockUnit,
  inHouse: number,
  threshold: number | null,
  cost: number | null,
  vatRate: string | null,
  supplier: number,
  area: number,
  shelf?: string,
  /** Days until it expires. */
  keeps?: number,
];

/**
 * Four articles end under their threshold: Cozze with 3.2 against 4, Pesce spada, Pomodorini and
 * Chinotto. BILLS and the last loop find articles by name, so names must be unique and spelled the
 * same there.
 */
const ARTICLES: Article[] = [
  ['Vongole veraci', 'KG', 9.5, 4, 14.5, '10', 0, 1, 'Cassetta 1', 2],
  ['Cozze', 'KG', 3.2, 4, 3.8, '10', 0, 1, 'Cassetta 1', 2],
  ['Gamberi', 'KG', 7.4, 3, 18, '10', 0, 1, 'Cassetta 2', 3],
  ['Polpo', 'KG', 6.8, 2, 16.5, '10', 0, 1, 'Cassetta 2', 4],
  ['Pesce spada', 'KG', 0, 2, 21, '10', 0, 1, 'Cassetta 3'],
  ['Spaghetti di Gragnano', 'KG', 18, 5, 3.4, '4', 2, 0, 'Scaffale A1'],
  ['Paccheri', 'KG', 6, 3, 3.6, '4', 2, 0, 'Scaffale A1'],
  ['Riso Carnaroli', 'KG', 11.5, 4, 4.2, '4', 2, 0, 'Scaffale A2'],
  ['Farina 00', 'G', 24_000, 10_000, 0.0012, '4', 2, 0, 'Scaffale A3', 120],
  ['Burro', 'G', 3600, 1500, 0.0094, '4', 1, 1, 'Ripiano 2', 21],
  ['Parmigiano Reggiano', 'G', 5200, 2000, 0.019, '4', 1, 1, 'Ripiano 2', 60],
  ['Limoni di Amalfi', 'PZ', 46, 20, 0.45, '4', 1, 1, undefined, 9],
  ['Pomodorini', 'KG', 2.1, 3, 3.1, '4', 1, 1, undefined, 5],
  ['Olio extravergine', 'L', 14, 5, 9.8, '4', 1, 0, 'Scaffale B1'],
  ['Albana secco', 'L', 21, 9, 6.2, '22', 3, 2],
  ['Acqua naturale 0,75 L', 'PZ', 132, 48, 0.42, '22', 3, 2],
  ['Chinotto 0,275 L', 'PZ', 18, 24, 0.68, '22', 3, 2],
  ['Detersivo piatti', 'L', 5, 2, null, '22', 3, 0, 'Scaffale C'],
];

/** The articles that a portion of each dish needs, in the units of the articles. */
const BILLS: Record<string, Record<string, number>> = {
  'Spaghetti alle vongole': {
    'Spaghetti di Gragnano': 0.12,
    'Vongole veraci': 0.25,
    'Olio extravergine': 0.02,
  },
  'Sauté di cozze e vongole': { Cozze: 0.3, 'Vongole veraci': 0.2, 'Albana secco': 0.05 },
  'Paccheri al pesce spada': { Paccheri: 0.12, 'Pesce spada': 0.13, Pomodorini: 0.08 },
  'Risotto al limone': {
    'Riso Carnaroli': 0.09,
    Burro: 30,
    'Parmigiano Reggiano': 25,
    'Limoni di Amalfi': 1,
  },
  'Polpo alla griglia': { Polpo: 0.2, 'Olio extravergine': 0.015 },
  'Tagliolini al nero con gamberi': { 'Farina 00': 100, Gamberi: 0.12, Burro: 15 },
  'Acqua naturale': { 'Acqua naturale 0,75 L': 1 },
  Chinotto: { 'Chinotto 0,275 L': 1 },
  'Calice di Albana secco': { 'Albana secco': 0.15 },
};

const FORTNIGHT = 14 * DAY;
/** More than two weeks can use up. The rest is deducted from the first delivery at the end. */
const PLENTY = 1_000_000;

export function fillStoreRoom({ platform, osteria }: Demo): void {
  const now = platform.clock.now().getTime();
  // Takes milliseconds before now, so a negative value gives a moment in the future. Because now
  // is read once, instant(FORTNIGHT) is the same text wherever it is used.
  const instant = (ago: number) => new Date(now - ago).toISOString();
  const supplierIds = SUPPLIERS.map(
    ([name, phone, email, notes]) => suppliers(osteria).add({ name, phone, email, notes }).id,
  );
  const areaIds = AREAS.map((name) => stockAreas(osteria).add({ name }).id);

  const itemIds = new Map<string, number>();
  for (const [
    name,
    unit,
    ,
    reorderThreshold,
    costPerUnit,
    purchaseVatRate,
    supplier,
    area,
    shelf,
    keeps,
  ] of ARTICLES) {
    // The quantity starts at 0 because the delivery below adds to it. An article that keeps 2 days
    // passes -2 * DAY, and the first ten characters of the result are its expiry date.
    const { id } = stockItems(osteria).add({
      name,
      unit,
      reorderThreshold,
      costPerUnit,
      purchaseVatRate,
      quantity: 0,
      supplierId: supplierIds[supplier] ?? null,
      areaId: areaIds[area] ?? null,
      shelfLocation: shelf ?? null,
      shelfRow: null,
      shelfLevel: null,
      storageTemperature: area === 1 ? '2-4 °C' : null,
      expiryDate: keeps ? instant(-keeps * DAY).slice(0, 10) : null,
      notes: null,
      active: true,
      barcode: null,
    });
    itemIds.set(name, id);
    moveStock(platform, osteria, id, 'CARICO', PLENTY, {
      createdAt: instant(FORTNIGHT),
      note: 'Inventario iniziale',
    });
  }

  for (const [dishName, bill] of Object.entries(BILLS)) {
    const dish = dishes(osteria).find(({ name }) => name === dishName);
    // A name without an article is left out of the bill without an error, so check the spelling
    // against ARTICLES when you change a bill.
    const components = Object.entries(bill).flatMap(([name, qtyPerPortion]): DishComponent[] => {
      const inventoryItemId = itemIds.get(name);
      return inventoryItemId ? [{ inventoryItemId, qtyPerPortion, auto86: false }] : [];
    });
    if (dish) replaceComponents(osteria, dish.id, components);
  }

  inventorySettings(osteria).change({
    orderDepletionEnabled: true,
    orderDepletionEnabledAt: instant(FORTNIGHT),
  });
  purchaseCostBasis(osteria).change({
    declared: true,
    vatDeductsInputTax: true,
    purchaseCostBasis: 'NETTO',
  });
  // Replays the orders placed after the opening delivery, each at its own time; pending ones take
  // nothing. ISO texts of the same form sort by time, so comparing them as strings works.
  for (const { id, createdAt, status, items } of orders(osteria).where(
    (order) => order.createdAt > instant(FORTNIGHT),
  ))
    if (status !== 'PENDING')
      takeIngredients(platform, osteria, { refType: 'ORDER', refId: id, createdAt }, items);

  const waste = itemIds.get('Cozze');
  if (waste)
    moveStock(platform, osteria, waste, 'SPRECO', -0.8, {
      createdAt: instant(20 * HOUR),
      note: 'Gusci rotti',
    });

  // Suppose orders took 5.1 of Cozze and 0.8 was wasted: 999,994.1 remain, the surplus over 3.2 is
  // 999,990.9, and the delivery becomes 9.1. Then 9.1 - 5.1 - 0.8 gives 3.2, so the movements add
  // up to the stock. This has to run last, because a later movement would break that sum.
  for (const [name, , inHouse] of ARTICLES) {
    const item = stockItems(osteria).find((candidate) => candidate.name === name);
    // The opening delivery was recorded before the orders and the loss, so it is the first
    // movement found for the article.
    const first = stockMovements(osteria).find(({ itemId }) => itemId === item?.id);
    if (!item || !first) continue;
    const surplus = item.quantity - inHouse;
    stockMovements(osteria).change(first.id, { qtyDelta: tidy(first.qtyDelta - surplus) });
    stockItems(osteria).change(item.id, { quantity: inHouse });
  }

  catalogProducts(platform).add({
    barcode: '8001234567897',
    name: 'Passata di pomodoro',
    brand: 'Orto Sole',
    packageSize: '700 g',
    suggestedUnit: 'PZ',
    venueId: null,
    addedOn: platform.clock.today(),
  });
}
