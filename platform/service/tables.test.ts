/*
 * Tests the table endpoints against a running demo, signed in as one staff member, and the reading
 * of table wishes by calling the function directly. The endpoint tests share the demo and its
 * data, so tables created by the first test are still there for the later ones. They therefore
 * compare with what they read first instead of assuming fixed numbers.
 */
import { expect, it } from 'vitest';
import type { DiningRoom, DiningTable } from '../../src/service/tables/tablesModel';
import { readQrPicture } from '../testing/readQrPicture';
import { runningDemo } from '../testing/runningDemo';
import { staffCalls, staffToken } from '../testing/staffCalls';
import { readTableWish } from './tableWish';

const OWNER = 'titolare@lido.example';

const running = await runningDemo();
const call = await staffCalls(running, OWNER);

const readTables = async () => (await call<DiningTable[]>('GET', '/api/tables')).data;

it('creates many tables together or not at all, numbered after the highest existing one', async () => {
  const before = await readTables();
  // The endpoint sorts tables by number, so the last one has the highest.
  const highest = before.at(-1)!.tableNumber;
  const create = (...groups: object[]) => call<DiningTable[]>('POST', '/api/tables/bulk', { groups });

  // The first group is valid and the second isn't. The comparison below shows that the valid one
  // wasn't created either.
  expect((await create({ count: 3, capacity: 4 }, { count: 0, capacity: 4 })).status).toBe(400);
  // Each group alone would fit, but 150 + 51 = 201 exceeds the limit of 200 for one request.
  expect((await create({ count: 150, capacity: 4 }, { count: 51, capacity: 4 })).status).toBe(400);
  expect(await readTables()).toEqual(before);

  const { data } = await create({ count: 2, capacity: 4 }, { count: 1, capacity: null });
  expect(data.map(({ tableNumber, capacity }) => [tableNumber - highest, capacity])).toEqual([
    [1, 4],
    [2, 4],
    [3, null],
  ]);
  // The only table without a capacity is the one just created.
  expect((await call('GET', '/api/tables/null-capacity-count')).data).toEqual({ nullCapacityCount: 1 });
  expect((await call('POST', '/api/tables', { tableNumber: highest, capacity: 2 })).status).toBe(409);
});

it('a table stays when its room is deleted', async () => {
  // The spaces around the name must be gone when the table shows its room.
  const { data: room } = await call<DiningRoom>('POST', '/api/rooms', { name: ' Veranda ' });
  const [table] = await readTables();
  const path = `/api/tables/${table?.id}/room`;
  expect((await call('PATCH', path, { roomId: room.id })).data).toMatchObject({ roomName: 'Veranda' });
  await call('DELETE', `/api/rooms/${room.id}`);
  expect((await readTables())[0]).toMatchObject({ id: table?.id, roomId: null, roomName: null });
});

it("the QR code leads to the table's own page", async () => {
  const [table] = await readTables();
  const headers = { Authorization: `Bearer ${staffToken(running, OWNER)}` };
  // The reply is a picture, so it is fetched directly and read as bytes.
  const picture = await fetch(`${running.origin}/api/tables/${table?.id}/qr`, { headers });
  const address = readQrPicture(Buffer.from(await picture.arrayBuffer())) ?? '';
  // Given a string, `toMatch` looks for it literally, so the question mark and dots need no
  // escaping.
  expect(address).toMatch(`${running.origin}/r/lido-smeraldo/order?t=${table?.tableNumber}&qr=`);

  const token = new URL(address).searchParams.get('qr');
  const progress = `/api/public/lido-smeraldo/tables/${table?.tableNumber}/course-progress?qr=`;
  expect((await call('GET', progress + token)).status).toBe(200);
  // A token other than the table's own is answered with 410.
  expect((await call('GET', `${progress}altro`)).status).toBe(410);
});

// Covers a count alone, first and remaining sizes, last sizes written as words, a count derived
// from the text (3 + 1 = 4), text without sizes, and a wish with no usable count.
it.each([
  [{ count: 6, defaultCapacity: 4, instructions: null }, [4, 4, 4, 4, 4, 4]],
  [
    { count: 5, defaultCapacity: 4, instructions: 'I primi 2 tavoli da 2 posti, gli altri da 6.' },
    [2, 2, 6, 6, 6],
  ],
  [{ count: 4, defaultCapacity: 4, instructions: 'Gli ultimi due da otto' }, [4, 4, 8, 8]],
  [{ instructions: 'tre tavoli tondi da 6 e un tavolo da 10' }, [6, 6, 6, 10]],
  [{ count: 2, defaultCapacity: 3, instructions: 'vicino alla finestra' }, [3, 3]],
  [{ instructions: 'Vorrei dei tavoli' }, []],
])('reads which tables are wanted: %j', (wish, capacities) => {
  expect(readTableWish(wish).capacities).toEqual(capacities);
});
