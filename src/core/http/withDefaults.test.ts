/*
 * Checks that a default replaces null, but not an empty string, zero or false.
 */
import { expect, it } from 'vitest';
import { withDefaults } from './withDefaults';

it('fills in null and missing fields, and keeps empty ones', () => {
  const fill = withDefaults<{ id: number; name: string; price: number; on: boolean; tables: number[] }>({
    name: '—',
    price: 5,
    on: true,
    tables: [],
  });
  const sent = { id: 1, name: '', price: 0, on: false, tables: null as unknown as number[] };
  expect(fill(sent)).toEqual({ ...sent, tables: [] });
  // The filling is done on a copy, so the record passed in still holds its null.
  expect(sent.tables).toBeNull();
});
