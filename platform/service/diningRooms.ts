/*
 * Lets staff list, add, change, switch on or off and remove a venue's dining rooms. Any staff
 * member may read them, but changes need the table permission. Rooms and tables are stored apart
 * and linked by the table's room ID, so removing a room has to update its tables too.
 */
import { byDisplayOrder, nextDisplayOrder } from '../../src/menu/categories/categoriesModel';
import type { DiningRoom } from '../../src/service/tables/tablesModel';
import { atLeast, filledText, flag, integer, read, readAll } from '../kit/fields';
import type { Server } from '../kit/server';
import { staff } from '../venue/staff';
import { diningRooms, diningTables } from './tables';

const fields = { name: filledText, displayOrder: atLeast(0, integer) };

export function diningRoomRoutes(server: Server): void {
  const mayEdit = staff('TABLES');

  server.get('/api/rooms', staff(), ({ venue }): DiningRoom[] =>
    diningRooms(venue).all().toSorted(byDisplayOrder),
  );

  server.post('/api/rooms', mayEdit, ({ venue, body }) => {
    // The position may be left out, which puts the room after the existing ones. The name is
    // required, so it is read separately with readAll.
    const { displayOrder = nextDisplayOrder(diningRooms(venue).all()) } = read(body, fields);
    return diningRooms(venue).add({ ...readAll(body, { name: filledText }), displayOrder, active: true });
  });

  server.put('/api/rooms/:id', mayEdit, ({ venue, id, body }) =>
    diningRooms(venue).change(id, read(body, fields)),
  );

  server.patch('/api/rooms/:id/active', mayEdit, ({ venue, id, body }) =>
    diningRooms(venue).change(id, readAll(body, { active: flag })),
  );

  server.delete('/api/rooms/:id', mayEdit, ({ venue, id }) => {
    diningRooms(venue).remove(id);
    // Tables outlive their room: they stay in use without one instead of pointing to an ID that is
    // gone.
    for (const table of diningTables(venue).where(({ roomId }) => roomId === id)) {
      diningTables(venue).change(table.id, { roomId: null });
    }
  });
}
