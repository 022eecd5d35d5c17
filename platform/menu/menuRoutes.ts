/*
 * Serves menus to staff and lets those with the right permission edit them. A menu holds the ids
 * of its dishes and its own list of schedules, so changes to either rewrite that list on the menu.
 * Schedules are checked in full before they are stored, since the visibility check later compares
 * their times and dates as plain text. Responses with dishes look them up in the catalogue on each
 * request.
 */
import { byDisplayOrder, nextDisplayOrder } from '../../src/menu/categories/categoriesModel';
import { EMPTY_MENU_FORM, type MenuSchedule } from '../../src/menu/menus/menusModel';
import { filledText, flag, integer, listOf, matching, oneOf, read, readAll, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { dishes } from './catalogue';
import { menus, type StoredMenu } from './menus';

/** Endpoints for menus and their schedules. */

const menuFields = {
  name: filledText,
  description: text,
  imageUrl: text,
  displayOrder: integer,
  active: flag,
  kioskAvailable: flag,
};

/**
 * Two digits for the hour are required, so that times sort correctly as text: "09:30" passes,
 * "9:30" and "24:00" don't.
 */
const time = matching(/^([01]\d|2[0-3]):[0-5]\d$/, 'Scrivi gli orari come 12:30.');
/**
 * The year comes first and months and days have two digits, so comparing these texts compares the
 * dates.
 */
const day = matching(/^\d{4}-\d\d-\d\d$/, 'Indica le date di inizio e di fine.');
const hours = { startTime: time, endTime: time };
const period = { startDate: day, endDate: day };
/**
 * Days are numbers from 1 for Monday to 7 for Sunday, separated by commas without spaces: "6,7" is
 * the weekend.
 */
const week = { daysOfWeek: matching(/^[1-7](,[1-7])*$/, 'Scegli almeno un giorno della settimana.') };
/**
 * What each type can't do without. Other times and dates may still be sent and are kept, such as
 * hours for a range of dates.
 */
const NEEDED = { MANUAL: {}, DAILY_RECURRING: hours, WEEKLY: { ...hours, ...week }, DATE_RANGE: period };

export const NO_TIMES = { startTime: null, endTime: null, daysOfWeek: null, startDate: null, endDate: null };

function readSchedule(body: unknown): Omit<MenuSchedule, 'id'> {
  const kind = readAll(body, {
    scheduleType: oneOf('MANUAL', 'DAILY_RECURRING', 'WEEKLY', 'DATE_RANGE'),
    enabled: flag,
  });
  // Called just for its refusal when a needed field is missing. The next line then reads whatever
  // was sent, needed or not.
  readAll(body, NEEDED[kind.scheduleType]);
  const sent = read(body, { ...hours, ...period, ...week });
  // A period of one day passes, because equal dates aren't smaller. A start without an end is
  // refused, since the empty text sorts before every date.
  if ((sent.endDate ?? '') < (sent.startDate ?? ''))
    refuse(400, 'La data di fine viene prima di quella di inizio.');
  // Equal times would cover no minute of the day. An end before the start is accepted, because it
  // means a range over midnight.
  if (sent.startTime && sent.startTime === sent.endTime)
    refuse(400, "L'ora di fine è uguale a quella di inizio.");
  // The nulls come first, so fields that weren't sent are stored as null instead of being left
  // out.
  return { ...NO_TIMES, ...kind, ...sent };
}

/** Leaves out dishes that were removed from the catalogue. */
function describe(venue: Venue, { dishIds, schedules, ...menu }: Readonly<StoredMenu>) {
  const held = dishIds.flatMap((dishId) => dishes(venue).find(({ id }) => id === dishId) ?? []);
  // Counts the dishes found, not the stored ids: with ids 3 and 8, and 8 gone from the catalogue,
  // the count is 1.
  return { menu: { ...menu, dishCount: held.length }, dishes: held, schedules };
}

/**
 * Shared by the endpoints that replace, switch and delete a schedule. The callback returns what
 * takes the place of the old one: a list with one schedule, or an empty list to delete it. Other
 * schedules keep their place.
 */
function replaceSchedule(
  venue: Venue,
  id: number,
  scheduleId: string | undefined,
  by: (old: MenuSchedule) => MenuSchedule[],
) {
  const { schedules } = menus(venue).get(id);
  // Ids are compared as text, because the one from the path is text.
  const old =
    schedules.find((one) => String(one.id) === scheduleId) ?? refuse(404, 'Schedulazione non trovata.');
  menus(venue).change(id, { schedules: schedules.flatMap((one) => (one === old ? by(old) : one)) });
}

export function menuRoutes(server: Server): void {
  const mayEdit = staff('MENU_DISHES');

  server.get('/api/menus', staff(), ({ venue }) =>
    menus(venue)
      .all()
      .toSorted(byDisplayOrder)
      .map((menu) => describe(venue, menu).menu),
  );
  server.get('/api/menus/:id/with-dishes', staff(), ({ venue, id }) => {
    const { menu, ...lists } = describe(
      venue,
      menus(venue).find((one) => one.id === id) ?? refuse(404, 'Menù non trovato.'),
    );
    return { ...menu, ...lists };
  });
  server.post('/api/menus', mayEdit, ({ venue, body }) => {
    // The name is required and the rest is optional. A displayOrder sent by the client wins over
    // the computed one, because the fields are spread after it.
    const fields = { ...read(body, menuFields), ...readAll(body, { name: filledText }) };
    const displayOrder = nextDisplayOrder(menus(venue).all());
    return describe(
      venue,
      menus(venue).add({ ...EMPTY_MENU_FORM, displayOrder, ...fields, dishIds: [], schedules: [] }),
    ).menu;
  });
  server.put(
    '/api/menus/:id',
    mayEdit,
    ({ venue, id, body }) => void menus(venue).change(id, read(body, menuFields)),
  );
  server.patch(
    '/api/menus/:id/active',
    mayEdit,
    ({ venue, id, body }) => void menus(venue).change(id, readAll(body, { active: flag })),
  );
  server.delete('/api/menus/:id', mayEdit, ({ venue, id }) => menus(venue).remove(id));

  server.post('/api/menus/:id/dishes', mayEdit, ({ venue, id, body }) => {
    const added = readAll(body, { dishIds: listOf(integer) }).dishIds.map(
      (dishId) => dishes(venue).get(dishId).id,
    );
    // The set drops repeated ids and keeps the first position of each: [3, 5] with [5, 9] added
    // gives [3, 5, 9].
    menus(venue).change(id, { dishIds: [...new Set([...menus(venue).get(id).dishIds, ...added])] });
  });
  server.delete('/api/menus/:id/dishes/:dishId', mayEdit, ({ venue, id, params }) => {
    menus(venue).change(id, {
      dishIds: menus(venue)
        .get(id)
        .dishIds.filter((dishId) => String(dishId) !== params.dishId),
    });
  });

  server.post('/api/menus/:id/schedules', mayEdit, ({ venue, id, body }) => {
    const { schedules } = menus(venue).get(id);
    // Ids of schedules are unique only within their menu. The 0 covers a menu without schedules,
    // whose first one gets id 1; after 1 and 3 comes 4.
    const added = { ...readSchedule(body), id: Math.max(0, ...schedules.map((one) => one.id)) + 1 };
    menus(venue).change(id, { schedules: [...schedules, added] });
  });
  const SCHEDULE = '/api/menus/:id/schedules/:scheduleId';
  // Replaces all fields but keeps the id, so that the schedule can still be reached at the same
  // path.
  server.put(SCHEDULE, mayEdit, ({ venue, id, params, body }) =>
    replaceSchedule(venue, id, params.scheduleId, (old) => [{ ...readSchedule(body), id: old.id }]),
  );
  server.patch(`${SCHEDULE}/enabled`, mayEdit, ({ venue, id, params, body }) =>
    replaceSchedule(venue, id, params.scheduleId, (old) => [{ ...old, ...readAll(body, { enabled: flag }) }]),
  );
  server.delete(SCHEDULE, mayEdit, ({ venue, id, params }) =>
    replaceSchedule(venue, id, params.scheduleId, () => []),
  );
}
