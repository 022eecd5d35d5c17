/*
 * Reads and changes menus, their dishes and their schedules on the server, and maintains two
 * cached views: the list of menus and the detail of each one. Several changes patch these views
 * once the server has accepted them, while others, such as adding dishes or saving a schedule,
 * show only after a refetch. The `confirmed…` functions look at the server's data after a lost
 * answer to find out whether a change was made.
 */
import { queryOptions, type QueryClient } from '@tanstack/react-query';
import { apiClient, postRecord, readList, readRecord } from '../../core/http/apiClient';
import { withDefaults } from '../../core/http/withDefaults';
import { queryClient } from '../../core/http/queryClient';
import { asArray } from '../../core/text/values';
import { isSame } from '../../ui/forms/mergeEdits';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { byDisplayOrder } from '../categories/categoriesModel';
import { normalizeDish, type Dish } from '../dishes/dishesModel';
import {
  EMPTY_MENU_FORM,
  type Menu,
  type MenuFormData,
  type MenuSchedule,
  type MenuWithDishes,
} from './menusModel';
import type { AiMenuOptions, MenuSuggestion } from './menuSuggestions';
import { scheduleBody, scheduleToForm, type ScheduleBody, type ScheduleFormData } from './schedules';

const PATH = '/api/menus';

/**
 * A missing `dishCount` becomes 0, so a 0 in the list doesn't prove that a menu is empty.
 * `switchOffEmptyMenus` therefore reads the menu itself before it acts.
 */
const normalizeMenu = withDefaults<Menu>({ ...EMPTY_MENU_FORM, dishCount: 0 });

export const menusQuery = queryOptions({
  queryKey: ['menus'],
  queryFn: async () => (await readList<Menu>(PATH)).map(normalizeMenu).toSorted(byDisplayOrder),
  refetchOnMount: 'always',
});

/**
 * The id in the key is a string. Numeric ids must go through `String(id)`, because ['menu', 3] and
 * ['menu', '3'] are different cache entries.
 */
export const menuQuery = (id: string) =>
  queryOptions({
    queryKey: ['menu', id],
    queryFn: async (): Promise<MenuWithDishes> => {
      const sent = await readRecord<MenuWithDishes>(`${PATH}/${encodeURIComponent(id)}/with-dishes`);
      return {
        ...normalizeMenu(sent),
        dishes: asArray<Dish>(sent.dishes).map(normalizeDish),
        schedules: asArray<MenuSchedule>(sent.schedules),
      };
    },
    refetchOnMount: 'always',
  });

/** Checks after a lost answer whether the menu is switched on or off as requested. */
export const confirmedSwitch = (id: number, active: boolean) =>
  confirmedBy(menusQuery, (menus) => menus.some((menu) => menu.id === id && menu.active === active));

/** Checks after a lost answer whether the menu contains all of these dishes, or none of them. */
export const confirmedDishes = (id: number, dishIds: readonly number[], areInMenu: boolean) =>
  confirmedBy(menuQuery(String(id)), ({ dishes }) =>
    dishIds.every((dishId) => dishes.some((dish) => dish.id === dishId) === areInMenu),
  );

/** Checks after a lost answer whether the schedule was saved as sent. A new one isn't in `schedules` yet. */
export function confirmedSchedule(
  { id, schedules }: MenuWithDishes,
  form: ScheduleFormData,
  scheduleId: number | undefined,
) {
  // `schedules` must be the list from before the save: an id that isn't in it belongs to a
  // schedule added since.
  const isNew = (now: MenuSchedule) => schedules.every((known) => known.id !== now.id);
  // Both sides go through `scheduleBody`, so only fields that the type uses are compared: for
  // MANUAL, just the type and `enabled`. `scheduleToForm` also drops seconds, so "12:30:00" equals
  // "12:30".
  const matches = (now: MenuSchedule) =>
    (scheduleId === undefined ? isNew(now) : now.id === scheduleId) &&
    isSame(scheduleBody(scheduleToForm(now)), scheduleBody(form));
  const look = confirmedBy(menuQuery(String(id)), (menu) => menu.schedules.some(matches));
  // Returns `undefined` instead of `false` when there is no match, so the caller never gets a
  // definite no.
  return async (client: QueryClient) => (await look(client)) || undefined;
}

/**
 * React Query matches keys by their beginning, so ['menu'] covers the details of all menus. It
 * doesn't cover ['menus'], which is a different first element.
 */
export const menuKeys = [['menus'], ['menu']] as const;

// Update the cache immediately, so that a saved change is shown even if the refresh fails.
const showInList = (id: number, fields: Partial<Menu>) =>
  queryClient.setQueryData(menusQuery.queryKey, (menus) =>
    menus?.map((menu) => (menu.id === id ? { ...menu, ...fields } : menu)),
  );
/**
 * `change` receives the menu as cached at that moment, so earlier patches are kept. If the detail
 * isn't cached, `undefined` is returned and no entry is created.
 */
const showInDetail = (id: number, change: (menu: MenuWithDishes) => Partial<MenuWithDishes>) =>
  queryClient.setQueryData(menuQuery(String(id)).queryKey, (menu) => menu && { ...menu, ...change(menu) });

/** New menus are switched off, see `waitsForDishes`. */
export const createMenu = (menu: Partial<MenuFormData>) =>
  postRecord<Pick<Menu, 'id'>>(PATH, { ...menu, active: false });

export async function updateMenu(id: number, fields: Partial<MenuFormData>): Promise<void> {
  // Wait for the server first: if it refuses, this throws and the cache keeps the old values.
  await apiClient.put(`${PATH}/${id}`, fields);
  showInList(id, fields);
}

export async function deleteMenu(id: number): Promise<void> {
  await apiClient.delete(`${PATH}/${id}`);
  queryClient.setQueryData(menusQuery.queryKey, (menus) => menus?.filter((menu) => menu.id !== id));
}

/**
 * Both views contain `active`, so both are patched. Otherwise the list and the detail could
 * disagree until the next refetch.
 */
export async function setMenuActive(id: number, active: boolean): Promise<void> {
  await apiClient.patch(`${PATH}/${id}/active`, { active });
  showInList(id, { active });
  showInDetail(id, () => ({ active }));
}

/**
 * Sends the wanted state rather than a request to toggle, so a repeated request has the same
 * result, and `confirmedSwitch` has a definite state to look for.
 */
export const switchMenu = ({ id, active }: Menu) => setMenuActive(id, !active);

export async function addMenuDishes(id: number, dishIds: number[]): Promise<void> {
  await apiClient.post(`${PATH}/${id}/dishes`, { dishIds });
}

export async function removeMenuDish(id: number, dishId: number): Promise<void> {
  await apiClient.delete(`${PATH}/${id}/dishes/${dishId}`);
  showInDetail(id, ({ dishes }) => ({ dishes: dishes.filter((dish) => dish.id !== dishId) }));
}

/**
 * Compares with `undefined` rather than testing for a falsy value, so an id of 0 would still
 * update a schedule instead of adding one.
 */
export const saveSchedule = (id: number, body: ScheduleBody, scheduleId?: number) =>
  scheduleId === undefined
    ? apiClient.post(`${PATH}/${id}/schedules`, body)
    : apiClient.put(`${PATH}/${id}/schedules/${scheduleId}`, body);

export async function deleteSchedule(id: number, scheduleId: number): Promise<void> {
  await apiClient.delete(`${PATH}/${id}/schedules/${scheduleId}`);
  showInDetail(id, ({ schedules }) => ({ schedules: schedules.filter((other) => other.id !== scheduleId) }));
}

export async function switchSchedule(id: number, schedule: MenuSchedule): Promise<void> {
  // Worked out once, before the request, so that the server and the cache get the same value.
  const enabled = !schedule.enabled;
  await apiClient.patch(`${PATH}/${id}/schedules/${schedule.id}/enabled`, { enabled });
  showInDetail(id, ({ schedules }) => ({
    schedules: schedules.map((other) => (other.id === schedule.id ? { ...other, enabled } : other)),
  }));
}

/**
 * The reply is typed as unknown because its shape isn't guaranteed. Entries that are null or have
 * no name are dropped, so callers can rely on `name`.
 */
export const suggestMenus = async (options: Omit<AiMenuOptions, 'autoAddDishes' | 'autoSchedule'>) =>
  asArray<MenuSuggestion>(
    (await postRecord<{ suggestions?: unknown }>(`${PATH}/ai-suggest-create`, options)).suggestions,
  ).filter((suggestion) => suggestion?.name);

export const translateMenu = (id: number, targetLanguage: string) =>
  apiClient.post(`${PATH}/${id}/translate`, { targetLanguage });
