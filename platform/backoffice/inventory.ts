/*
 * Serves the store room to staff: articles, areas, suppliers, movements, settings and CSV exports.
 * Quantities change here through moveStock, even for the first stock of a new article, while
 * editing an article leaves them alone. Answers are built from the stored records on request:
 * describeItem adds names and the low-stock mark, and findMovements filters and sorts for both the
 * page and the export. Removing an article merely deactivates it, so the low-stock list and the
 * summary start from activeItems, whereas the article list, its export and the counts include
 * inactive ones.
 */
import {
  formatStockQuantity,
  MOVEMENT_KIND_LABELS,
  movementReference,
  PURCHASE_VAT_RATES,
  STOCK_UNIT_OPTIONS,
  unitSymbol,
  type InventorySummary,
  type MovementKind,
  type StockItem,
  type StockMovement,
} from '../../src/backoffice/inventory/inventoryModel';
import { toCsv, type CsvCell } from '../../src/core/text/csv';
import { eurosToCents } from '../../src/core/text/money';
import { inItaly } from '../kit/clock';
import {
  atLeast,
  calendarDay,
  decimal,
  filledText,
  flag,
  integer,
  oneOf,
  orNull,
  read,
  readAll,
  text,
} from '../kit/fields';
import { refuse } from '../kit/refusal';
import { file, type Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { costOf } from './purchaseCosts';
import {
  inventorySettings,
  isBelowThreshold,
  moveStock,
  stockAreas,
  stockItems,
  stockMovements,
  suppliers,
  type StoredItem,
} from './stock';

/** The store room: articles and their places, suppliers, and movements of stock. */

const anyText = orNull(text);
/**
 * Used for both new and changed articles. The quantity is not among the fields, so an edit can't
 * alter the stock without a movement. A null cost means that it is unknown, which is not the same
 * as 0.
 */
const itemFields = {
  name: filledText,
  unit: oneOf(...STOCK_UNIT_OPTIONS.map(({ value }) => value)),
  reorderThreshold: orNull(decimal),
  costPerUnit: orNull(atLeast(0, decimal)),
  purchaseVatRate: orNull(oneOf(...PURCHASE_VAT_RATES)),
  supplierId: orNull(integer),
  areaId: orNull(integer),
  shelfLocation: anyText,
  shelfRow: anyText,
  shelfLevel: anyText,
  storageTemperature: anyText,
  expiryDate: orNull(calendarDay),
  notes: anyText,
};
const supplierFields = { name: filledText, phone: anyText, email: anyText, notes: anyText };

/**
 * Names are looked up at each call, and an id that matches no supplier or area gives null instead
 * of an error.
 */
export function describeItem(venue: Venue, item: Stored<StoredItem>): StockItem {
  return {
    ...item,
    belowThreshold: isBelowThreshold(item),
    supplierName: suppliers(venue).find(({ id }) => id === item.supplierId)?.name ?? null,
    areaName: stockAreas(venue).find(({ id }) => id === item.areaId)?.name ?? null,
  };
}

const byName = (left: { name: string }, right: { name: string }) => left.name.localeCompare(right.name, 'it');

const activeItems = (venue: Venue) => stockItems(venue).where(({ active }) => active);

const countWhere = (venue: Venue, test: (item: Stored<StoredItem>) => boolean) =>
  stockItems(venue).where(test).length;

/**
 * An article with negative stock or without a cost counts as 0 in the value, so a shortage of one
 * can't reduce the worth of the others. Rounded one by one, two articles worth 0.444 € each make
 * 0.88 €, not 0.89 €.
 */
function summarize(venue: Venue): InventorySummary {
  const items = activeItems(venue);
  // Round the value of each article, as in the list, so that the total matches to the cent.
  const cents = items.reduce(
    (sum, item) => sum + eurosToCents(Math.max(item.quantity, 0) * (costOf(venue, item) ?? 0)),
    0,
  );
  return {
    itemCount: items.length,
    lowStockCount: items.filter(isBelowThreshold).length,
    totalValue: cents / 100,
  };
}

/**
 * Applies the filters of the query; a missing or empty one lets everything through. Names come
 * from the full list, so movements of inactive articles keep theirs. clientRequestId serves to
 * detect repeated requests and is taken out of the answer.
 */
function findMovements(venue: Venue, { itemId, type, from, to }: Record<string, string>): StockMovement[] {
  const names = new Map(
    stockItems(venue)
      .all()
      .map(({ id, name }) => [id, name]),
  );
  return stockMovements(venue)
    .where((movement) => {
      // The filter goes by the day in Italy, not in UTC: 23:30 UTC on 10 January is already 11
      // January there.
      const date = inItaly(new Date(movement.createdAt)).day;
      return (
        (!itemId || movement.itemId === Number(itemId)) &&
        (!type || movement.type === type) &&
        (!from || date >= from) &&
        (!to || date <= to)
      );
    })
    .toSorted((left, right) => right.createdAt.localeCompare(left.createdAt) || right.id - left.id)
    .map(({ itemId: id, clientRequestId: _request, ...movement }) => ({
      ...movement,
      itemName: names.get(id) ?? '',
    }));
}

const dayAndTime = (instant: string) => {
  const { day, time } = inItaly(new Date(instant));
  return `${day} ${time}`;
};

/**
 * The leading mark tells spreadsheet programs that the text is UTF-8. Without it, Excel may garble
 * letters such as the à of 'Unità'.
 */
const csv = (...rows: CsvCell[][]) =>
  file(new TextEncoder().encode(`\uFEFF${toCsv(rows)}`), 'text/csv; charset=utf-8');

/** Returns by how much a movement changes the stock. A count replaces it. */
function deltaOf(type: MovementKind, quantity: number, stock: number): number {
  // A count of 7.5 with 9.5 in stock gives -2. It returns before the check below, since an empty
  // shelf, counted as 0, is valid.
  if (type === 'RETTIFICA') return quantity - stock;
  if (quantity <= 0) refuse(400, 'La quantità deve essere maggiore di zero.');
  // Waste is sent as a positive amount, so 0.8 becomes -0.8.
  return type === 'SPRECO' ? -quantity : quantity;
}

const BASE = '/api/inventory';
const mayUse = staff('INVENTORY');

export function inventoryRoutes(server: Server): void {
  itemRoutes(server);
  movementRoutes(server);
  areaRoutes(server);
  supplierRoutes(server);

  server.get(`${BASE}/low-stock`, mayUse, ({ venue }) =>
    activeItems(venue)
      .filter(isBelowThreshold)
      .map((item) => describeItem(venue, item)),
  );
  server.get(`${BASE}/summary`, mayUse, ({ venue }) => summarize(venue));

  server.get(`${BASE}/settings`, mayUse, ({ venue }) => inventorySettings(venue).get());
  server.put(`${BASE}/settings`, mayUse, ({ platform, venue, body }) => {
    const { orderDepletionEnabled } = readAll(body, { orderDepletionEnabled: flag });
    // The moment is set when the setting goes from off to on. Saving it again while it is on
    // doesn't move the moment, and switching it off leaves the old one in place.
    const wasOff = !inventorySettings(venue).get().orderDepletionEnabled;
    return inventorySettings(venue).change({
      orderDepletionEnabled,
      ...(wasOff && orderDepletionEnabled && { orderDepletionEnabledAt: platform.clock.now().toISOString() }),
    });
  });
}

function itemRoutes(server: Server): void {
  server.get(`${BASE}/items`, mayUse, ({ venue }) =>
    stockItems(venue)
      .all()
      .toSorted(byName)
      .map((item) => describeItem(venue, item)),
  );
  server.post(`${BASE}/items`, mayUse, ({ platform, venue, body }) => {
    const { initialQuantity } = read(body, { initialQuantity: orNull(atLeast(0, decimal)) });
    // The article starts at 0 and moveStock adds the initial quantity, so that the history
    // accounts for the whole stock.
    const { id } = stockItems(venue).add({
      ...readAll(body, itemFields),
      quantity: 0,
      active: true,
      barcode: null,
    });
    if (initialQuantity) moveStock(platform, venue, id, 'CARICO', initialQuantity);
    // Reads the article again, because the delivery may have changed its quantity since it was
    // added.
    return describeItem(venue, stockItems(venue).get(id));
  });
  server.put(`${BASE}/items/:id`, mayUse, ({ venue, id, body }) =>
    describeItem(venue, stockItems(venue).change(id, readAll(body, itemFields))),
  );
  // Keeps the record, because movements still refer to it by id and take their article name from
  // it.
  server.delete(`${BASE}/items/:id`, mayUse, ({ venue, id }) => {
    stockItems(venue).change(id, { active: false });
  });
  server.get(`${BASE}/items/export/csv`, mayUse, ({ venue }) =>
    csv(
      [
        'Articolo',
        'Unità',
        'Giacenza',
        'Soglia',
        'Costo per unità',
        'Fornitore',
        'Area',
        'Scadenza',
        'Attivo',
      ],
      ...stockItems(venue)
        .all()
        .toSorted(byName)
        .map((item) => describeItem(venue, item))
        .map((item) => [
          item.name,
          unitSymbol(item.unit),
          formatStockQuantity(item.quantity),
          item.reorderThreshold === null ? '' : formatStockQuantity(item.reorderThreshold),
          item.costPerUnit === null ? '' : String(item.costPerUnit).replace('.', ','),
          item.supplierName,
          item.areaName,
          item.expiryDate,
          item.active ? 'sì' : 'no',
        ]),
    ),
  );
}

function movementRoutes(server: Server): void {
  server.post(`${BASE}/items/:id/movements`, mayUse, ({ platform, venue, id, body }) => {
    const { type, quantity } = readAll(body, {
      type: oneOf('CARICO', 'SPRECO', 'RETTIFICA'),
      quantity: decimal,
    });
    const { note = null, clientRequestId = null } = read(body, { note: anyText, clientRequestId: anyText });
    // A client that sends the same request again, for example after a lost answer, must not book
    // the movement twice: a known id ends here without an error. Requests without an id are not
    // compared.
    const isKnown =
      clientRequestId &&
      stockMovements(venue).find((movement) => movement.clientRequestId === clientRequestId);
    if (isKnown) return;
    // The difference for a count depends on the stock at this moment, so it is worked out right
    // before the move.
    const delta = deltaOf(type, quantity, stockItems(venue).get(id).quantity);
    moveStock(platform, venue, id, type, delta, { note, clientRequestId });
  });
  server.get(`${BASE}/movements`, mayUse, ({ venue, query }) => {
    const found = findMovements(venue, query);
    // Pages start at 0. With 60 movements and size 25, page 2 holds the last 10, and there are 3
    // pages. A missing, zero or unreadable size falls back to 25.
    const [page, size] = [Number(query.page) || 0, Number(query.size) || 25];
    return {
      content: found.slice(page * size, (page + 1) * size),
      number: page,
      totalPages: Math.ceil(found.length / size),
    };
  });
  // Takes the same filters as the page above but exports every match, since page and size are
  // ignored.
  server.get(`${BASE}/movements/export/csv`, mayUse, ({ venue, query }) =>
    csv(
      ['Data', 'Articolo', 'Tipo', 'Quantità', 'Riferimento', 'Nota'],
      ...findMovements(venue, query).map((movement) => [
        dayAndTime(movement.createdAt),
        movement.itemName,
        MOVEMENT_KIND_LABELS[movement.type],
        formatStockQuantity(movement.qtyDelta),
        movementReference(movement),
        movement.note,
      ]),
    ),
  );
}

function areaRoutes(server: Server): void {
  server.get(`${BASE}/areas`, mayUse, ({ venue }) =>
    stockAreas(venue)
      .all()
      .map((area) => ({ ...area, itemCount: countWhere(venue, ({ areaId }) => areaId === area.id) })),
  );
  server.post(`${BASE}/areas`, mayUse, ({ venue, body }) => ({
    ...stockAreas(venue).add(readAll(body, { name: filledText })),
    itemCount: 0,
  }));
  server.put(`${BASE}/areas/:id`, mayUse, ({ venue, id, body }) =>
    stockAreas(venue).change(id, readAll(body, { name: filledText })),
  );
  server.delete(`${BASE}/areas/:id`, mayUse, ({ venue, id }) => {
    stockAreas(venue).remove(id);
    // Articles of the area, inactive ones included, lose the reference, so that none points to an
    // area that is gone.
    for (const item of stockItems(venue).where(({ areaId }) => areaId === id))
      stockItems(venue).change(item.id, { areaId: null });
  });
}

function supplierRoutes(server: Server): void {
  // Staff who keep the expenses may read the suppliers too, because an expense or a document can
  // name one. Changes still need INVENTORY.
  const maySupply = staff('INVENTORY', 'EXPENSES');
  server.get(`${BASE}/suppliers`, maySupply, ({ venue }) =>
    suppliers(venue)
      .all()
      .toSorted(byName)
      .map((supplier) => ({
        ...supplier,
        itemCount: countWhere(venue, ({ supplierId }) => supplierId === supplier.id),
      })),
  );
  server.post(`${BASE}/suppliers`, mayUse, ({ venue, body }) => ({
    ...suppliers(venue).add(readAll(body, supplierFields)),
    itemCount: 0,
  }));
  server.put(`${BASE}/suppliers/:id`, mayUse, ({ venue, id, body }) =>
    suppliers(venue).change(id, readAll(body, supplierFields)),
  );
  server.delete(`${BASE}/suppliers/:id`, mayUse, ({ venue, id }) => suppliers(venue).remove(id));
}
