/*
 * Takes one venue's records through changes, a save and a reload from the same file, then looks
 * for them as another venue. The table and the record are declared outside the test, because
 * declaring a name twice throws.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it, onTestFinished } from 'vitest';
import { Store, venueRecord, venueTable } from './store';

interface Dish {
  id: number;
  name: string;
  price: number | null;
}

const dishes = venueTable<Dish>('testDishes');
const hours = venueRecord('testHours', { open: '12:00', close: '23:00' });

it("keeps unchanged fields, survives a restart, and hides a venue's records from others", async () => {
  const folder = mkdtempSync(join(tmpdir(), 'orvetta-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const file = join(folder, 'records.json');

  const store = new Store(file);
  const osteria = { id: 1, store };
  const { id } = dishes(osteria).add({ name: 'Alici', price: 9 });
  // `undefined` leaves the name as it is, while `null` counts as a value and replaces the 9.
  dishes(osteria).change(id, { name: undefined, price: null });
  hours(osteria).change({ close: '24:00' });
  await store.settle();

  const restarted = new Store(file);
  expect(restarted.isEmpty).toBe(false);
  expect(dishes({ id: 1, store: restarted }).all()).toEqual([{ id, name: 'Alici', price: null }]);
  expect(hours({ id: 1, store: restarted }).get()).toEqual({ open: '12:00', close: '24:00' });

  const lido = { id: 2, store: restarted };
  expect(() => dishes(lido).get(id)).toThrow('non esiste');
  // Venues share one ID counter per table name, and the file keeps it: `Alici` got 1, so `Spritz`
  // gets 2.
  expect(dishes(lido).add({ name: 'Spritz', price: 6 }).id).not.toBe(id);
  await restarted.settle();
});
