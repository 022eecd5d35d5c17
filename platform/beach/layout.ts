/*
 * Shows staff the layout of the beach and lets them change its view settings, rows and sectors.
 * Rows and sectors are tables of the same shape, so the same helpers list, extend and reorder
 * both. Their sequence depends on displayOrder alone, which addName and reorder maintain.
 */
import { SEA_SIDES, type BeachLayout } from '../../src/beach/beachModel';
import { byDisplayOrder } from '../../src/menu/categories/categoriesModel';
import { filledText, integer, listOf, oneOf, readAll } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { beachRows, beachSectors, beachStaff, beachView } from './beach';

type Names = ReturnType<typeof beachRows>;

const listed = (names: Names) =>
  names
    .all()
    .toSorted(byDisplayOrder)
    .map(({ id, name }) => ({ id, name }));

export const layoutOf = (venue: Venue): BeachLayout => ({
  ...beachView(venue).get(),
  rows: listed(beachRows(venue)),
  sectors: listed(beachSectors(venue)),
});

export function addName(names: Names, name: string) {
  // Ignores upper and lower case: «dune» is refused if «Dune» exists.
  if (names.find((entry) => entry.name.toLowerCase() === name.toLowerCase()))
    refuse(409, `«${name}» c'è già.`);
  // The 0 covers an empty table, where Math.max would otherwise return -Infinity: the first name
  // gets 1. With 0, 1 and 4 in use, the next is 5, so gaps aren't filled.
  const displayOrder = Math.max(0, ...names.all().map((entry) => entry.displayOrder)) + 1;
  return { id: names.add({ name, displayOrder }).id, name };
}

function reorder(names: Names, body: unknown): void {
  const { orderedIds } = readAll(body, { orderedIds: listOf(integer) });
  const all = names.all();
  // With equal lengths and every stored id included, the list can't contain repeated or unknown
  // ids. Without this check, a name added by someone else in the meantime would keep its old
  // position and could share it with another.
  if (all.length !== orderedIds.length || all.some(({ id }) => !orderedIds.includes(id)))
    refuse(409, "L'elenco è cambiato nel frattempo: riprova.");
  orderedIds.forEach((id, displayOrder) => names.change(id, { displayOrder }));
}

export function layoutRoutes(server: Server): void {
  server.get('/api/beach/layout', beachStaff, ({ venue }) => layoutOf(venue));
  server.put('/api/beach/layout/sea-side', beachStaff, ({ venue, body }) => {
    beachView(venue).change(readAll(body, { seaSide: oneOf(...SEA_SIDES) }));
  });
  server.put('/api/beach/layout/view-mode', beachStaff, ({ venue, body }) => {
    beachView(venue).change(readAll(body, { layoutMode: oneOf('FLOW', 'CANVAS') }));
  });

  server.post('/api/beach/rows', beachStaff, ({ venue, body }) =>
    addName(beachRows(venue), readAll(body, { label: filledText }).label),
  );
  server.post('/api/beach/sectors', beachStaff, ({ venue, body }) =>
    addName(beachSectors(venue), readAll(body, { name: filledText }).name),
  );
  // The keys become part of the paths, so both tables get the same two routes.
  for (const [list, names] of Object.entries({ rows: beachRows, sectors: beachSectors })) {
    server.put(`/api/beach/${list}/reorder`, beachStaff, ({ venue, body }) => reorder(names(venue), body));
    server.delete(`/api/beach/${list}/:id`, beachStaff, ({ venue, id }) => names(venue).remove(id));
  }
}
