/*
 * Checks `freeTimes` against the demo's osteria, by changing its rooms, tables and events and
 * comparing the times offered before and after. The tests share one running demo: the first
 * switches the rooms back on, and the second relies on that for its table.
 */
import { expect, it } from 'vitest';
import type { DiningRoom } from '../../src/service/tables/tablesModel';
import { runningDemo } from '../testing/runningDemo';
import { staffCalls } from '../testing/staffCalls';
import { venueOf } from '../venue/staff';
import { events } from '../marketing/eventRecords';
import { diningTables } from '../service/tables';
import { restaurants } from '../venue/venues';
import { freeTimes } from './availability';

const running = await runningDemo();
const call = await staffCalls(running, 'titolare@osteria.example');
const osteria = restaurants(running.platform).find(({ slug }) => slug === 'osteria-del-porto')!;
/**
 * So far ahead that the notice guests must give can't remove any time.
 */
const SATURDAY = '2099-01-03';

it('tables in a room that is switched off cannot be booked', async () => {
  const venue = venueOf(running.platform, osteria.id);
  const times = () => freeTimes(venue, new Date(), { guests: 2 }, SATURDAY);
  const { data: rooms } = await call<DiningRoom[]>('GET', '/api/rooms');
  const switchAll = (active: boolean) =>
    Promise.all(rooms.map(({ id }) => call('PATCH', `/api/rooms/${id}/active`, { active })));

  const before = times();
  expect(before).not.toEqual([]);
  await switchAll(false);
  expect(times()).toEqual([]);
  await switchAll(true);
  expect(times()).toEqual(before);
});

it('a table that was set aside for an event can be booked again after the event', () => {
  const venue = venueOf(running.platform, osteria.id);
  const [event] = events(venue).all();
  const [table] = diningTables(venue).all();
  // Thirty seats make this the one table that can hold the party, so the times depend on it alone.
  diningTables(venue).change(table!.id, { capacity: 30, menuEventId: event!.id });
  const times = () => freeTimes(venue, new Date(), { guests: 30 }, SATURDAY);
  expect(times()).not.toEqual([]);
  // Now the event lasts through Saturday, and its table is kept from a party without `eventId`.
  events(venue).change(event!.id, { endsAt: `${SATURDAY}T23:00:00`, endsAtHasTime: true });
  expect(times()).toEqual([]);
});
