import { queryOptions } from '@tanstack/react-query';
import { apiClient, postRecord, readList, readRecord } from '../../core/http/apiClient';
import { asArray } from '../../core/text/values';
import { byDisplayOrder } from '../categories/categoriesModel';
import { normalizeDish, type Dish } from '../dishes/dishesModel';
import {
  menuToForm,
  type Menu,
  type MenuFormData,
  type MenuSchedule,
  type MenuWithDishes,
} from './menusModel';
import type { AiMenuOptions, MenuSuggestion } from './menuSuggestions';
import type { ScheduleBody } from './schedules';

const PATH = '/api/menus';

const normalizeMenu = (sent: Menu): Menu => ({
  ...menuToForm(sent),
  id: sent.id,
  dishCount: sent.dishCount ?? 0,
});

export const menusQuery = queryOptions({
  queryKey: ['menus'],
  queryFn: async () => (await readList<Menu>(PATH)).map(normalizeMenu).toSorted(byDisplayOrder),
  refetchOnMount: 'always',
});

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

export const menuKeys = [['menus'], ['menu']] as const;

export const createMenu = (menu: Partial<MenuFormData>) => postRecord<Pick<Menu, 'id'>>(PATH, menu);
export const updateMenu = (id: number, fields: Partial<MenuFormData>) =>
  apiClient.put(`${PATH}/${id}`, fields);
export const deleteMenu = (id: number) => apiClient.delete(`${PATH}/${id}`);
export const switchMenu = ({ id, active }: Menu) =>
  apiClient.patch(`${PATH}/${id}/active`, { active: !active });

export const addMenuDishes = (id: number, dishIds: number[]) =>
  apiClient.post(`${PATH}/${id}/dishes`, { dishIds });
export const removeMenuDish = (id: number, dishId: number) =>
  apiClient.delete(`${PATH}/${id}/dishes/${dishId}`);

export const saveSchedule = (id: number, body: ScheduleBody, scheduleId?: number) =>
  scheduleId === undefined
    ? apiClient.post(`${PATH}/${id}/schedules`, body)
    : apiClient.put(`${PATH}/${id}/schedules/${scheduleId}`, body);
export const deleteSchedule = (id: number, scheduleId: number) =>
  apiClient.delete(`${PATH}/${id}/schedules/${scheduleId}`);
export const switchSchedule = (id: number, schedule: MenuSchedule) =>
  apiClient.patch(`${PATH}/${id}/schedules/${schedule.id}/enabled`, { enabled: !schedule.enabled });

export const suggestMenus = async (options: AiMenuOptions) =>
  asArray<MenuSuggestion>(
    (await postRecord<{ suggestions?: unknown }>(`${PATH}/ai-suggest-create`, options)).suggestions,
  );

export const translateMenu = (id: number, targetLanguage: string) =>
  apiClient.post(`${PATH}/${id}/translate`, { targetLanguage });
